import { attempt } from '../../core/attempt';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { whenTextsLoaded } from '../texts';
import { genCustomer } from './arrival';
import { CUST_STORY_GENERIC } from './greetings.table';
import { CUSTOMER_CASH_ASK_RATIO } from './odds.table';
import { customerPublicTagV186, custTitleOf, insertItemName, storiesOf } from './presentation';
import { rumorEntry } from './rumors';

/** Repairs the name, subtitle and story of a seller from an older save. Item and prices stay the same. */
export function customerRepairPresentationV186(customer: Customer): void {
  if (customer.name === '迷魂局主') customer.name = '瓷器藏友';
  const { arch } = customer;
  if (customerPublicTagV186(arch) !== arch) customer.custTitle = custTitleOf(customerPublicTagV186(arch));
  whenTextsLoaded(() => replaceRevealingStory(customer));
}

function replaceRevealingStory(customer: Customer): void {
  const { arch, name, rumorId, item } = customer;
  // In older saves a swindler's greeting was the text of the rumour itself, which gave the swindle away.
  const clue = rumorId ? rumorEntry(rumorId) : null;
  if (clue?.kind !== 'trap' || customer.story !== `「${clue.text}」`) return;
  const pool = (storiesOf(arch) ?? CUST_STORY_GENERIC).filter((line) => line.includes('%N%'));
  const sum = [...`${name}${rumorId}`].reduce((total, char) => total + char.charCodeAt(0), 0);
  const line = pool[sum % pool.length];
  if (line) customer.story = insertItemName(line, item.type.name || clue.item || '老物件');
}

/**
 * Removes a seller who asks far more than the player could pay, except special and party guests. A seller held by the
 * shop manager comes forward, or else the week's next visitor.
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

/** In older saves the counter may be empty although the week still has visitors: then the next one comes in. */
export function callNextVisitor(): void {
  const { customer, dayCustomers, dayMax, jail, ending } = game();
  if (!customer && dayCustomers < dayMax && !jail?.active && !ending) genCustomer();
}
