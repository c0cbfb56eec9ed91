import { attempt } from '../../core/attempt';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { whenTextsLoaded } from '../texts';
import { genCustomer } from './arrival';
import { CUST_STORY_GENERIC } from './greetings.table';
import { CUSTOMER_CASH_ASK_RATIO } from './odds.table';
import { customerPublicTagV186, custTitleOf, insertItemName, storiesOf } from './presentation';
import { rumorEntry } from './rumors';

/** Puts right how a seller out of an older save presents himself. His object and his prices stay. */
export function customerRepairPresentationV186(customer: Customer): void {
  if (customer.name === '迷魂局主') customer.name = '瓷器藏友';
  const { arch } = customer;
  if (customerPublicTagV186(arch) !== arch) customer.custTitle = custTitleOf(customerPublicTagV186(arch));
  whenTextsLoaded(() => replaceRevealingStory(customer));
}

function replaceRevealingStory(customer: Customer): void {
  const { arch, name, rumorId, item } = customer;
  // A swindler once gave himself away by greeting with the very rumour about him.
  const clue = rumorId ? rumorEntry(rumorId) : null;
  if (clue?.kind !== 'trap' || customer.story !== `「${clue.text}」`) return;
  const pool = (storiesOf(arch) ?? CUST_STORY_GENERIC).filter((line) => line.includes('%N%'));
  const sum = [...`${name}${rumorId}`].reduce((total, char) => total + char.charCodeAt(0), 0);
  const line = pool[sum % pool.length];
  if (line) customer.story = insertItemName(line, item.type.name || clue.item || '老物件');
}

/**
 * Sends a seller away who asks far more than the player could ever pay, unless he comes with a
 * story. One whom the shop manager left takes his place, or the next visitor of the week.
 */
export function customerDropUnaffordableV219(): boolean {
  const record = game();
  const { customer, cash, custHold, dayCustomers, dayMax } = record;
  if (!customer || customer.special || customer.partyGuest) return false;
  const purse = Math.max(0, cash || 0);
  if (!(customer.ask > Math.max(5000, Math.round(purse / CUSTOMER_CASH_ASK_RATIO)))) return false;
  record.customerDroppedV219 = true;
  record.customer = custHold.shift() ?? null;
  if (!record.customer && dayCustomers < dayMax) attempt('下一位客人', genCustomer);
  return true;
}

/** An old save's counter may stand empty while visitors of the week are still to come: the next one steps up. */
export function callNextVisitor(): void {
  const { customer, dayCustomers, dayMax, jail, ending } = game();
  if (!customer && dayCustomers < dayMax && !jail?.active && !ending) genCustomer();
}
