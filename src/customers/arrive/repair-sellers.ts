import { attempt } from '../../core/attempt';
import { ensureDimStruct } from '../../items/condition';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { dropNonTexts, fill, isRecord } from '../../record/shape';
import type { GameState } from '../../record/state';
import type { Customer, CustomerPerson } from '../customer';
import { customerTicketBudgetV200 } from './budget';
import { PORTRAIT_SEX } from './identity.table';
import { FAKE_ASK_CAP } from './odds.table';
import { pickPortrait } from './people';
import { bandOf } from './seller';
import { customerRepairPresentationV186 } from './stored';

/** Makes sure that every seller has a sex and a matching portrait. Keeps the portrait where possible. */
export function migrateCustomerSex(save: GameState): void {
  const people = Array.isArray(save.customerPeople) ? save.customerPeople.filter(isRecord) : [];
  for (const person of people) fill(person, { name: '客人', visits: 0, deals: 0, rapport: 0, nextWeek: 0 });
  if (save.customerPeople !== undefined) save.customerPeople = people;
  for (const person of [...people, save.customer]) if (isRecord(person)) repairSexAndPortrait(person);
}

function repairSexAndPortrait(person: Customer | CustomerPerson): void {
  const face = PORTRAIT_SEX[person.portrait];
  if (person.sex !== 'M' && person.sex !== 'F') person.sex = face ?? 'M';
  if (face && face !== person.sex) person.portrait = pickPortrait(person.sex);
}

/** Removes sellers without an item, and fills in missing fields of the others. */
export function repairCounter(save: GameState): void {
  const hasGoods = (seller: Customer | null) => isRecord(seller?.item) && isRecord(seller.item.type);
  save.custHold = save.custHold.filter(hasGoods);
  // If the counter is empty, the first seller held by the shop manager comes forward.
  if (!hasGoods(save.customer)) save.customer = save.custHold.shift() ?? null;
  for (const seller of [save.customer, ...save.custHold]) if (seller) repairSeller(seller);
}

function repairSeller(customer: Customer): void {
  const { item } = customer;
  if (!isRecord(customer.clueUsed)) customer.clueUsed = {};
  if (!isRecord(item.dims) && isRecord(customer.dims)) item.dims = customer.dims;
  // Must be the item's own map, since appraisals write to it; a save contains a second copy.
  customer.dims = ensureDimStruct(item);

  fill(customer, { bottom: 100, patienceMax: 100, round: 0, counter: null, verdict: null });
  const { bottom, patienceMax } = customer;
  fill(customer, {
    ask: Math.round(bottom * 1.18),
    psych: Math.round(bottom * 0.88),
    patience: Math.round(patienceMax),
    farReacted: false,
    hintBottom: false,
  });
  fill(customer, { band: bandOf(customer) });

  dropNonTexts(customer, ['custTitle', 'spTitle', 'portrait', 'tell', 'quirk', 'rumorId', 'specialId']);
  fill(customer, { name: '客人', arch: '普通客', story: '「您给掌掌眼？」', lastLine: '' });
  customer.risky = !!customer.risky;
  repairSexAndPortrait(customer);
  customer.portrait ||= pickPortrait(customer.sex);
  customerRepairPresentationV186(customer);
}

/**
 * Lowers the prices of sellers created under older rules to today's limits, once. Sellers created since are left alone:
 * the price of a fake would fall most, so reloading the game would expose the fakes.
 */
export function lowerOutdatedPrices(save: GameState): void {
  for (const seller of [save.customer, ...save.custHold]) {
    if (!seller || seller.econV2) continue;
    rebaseInflightCustomerV195(seller);
    seller.econV2 = true;
  }
}

/** Lowers a seller's prices to today's limits. Returns whether any price changed. */
export function rebaseInflightCustomerV195(customer: Customer | null): boolean {
  if (!customer?.item) return false;
  const { ask, psych, item } = customer;
  lower(customer, 'ask', customerTicketBudgetV200(customer.arch || '普通客'));
  const worth = item.authentic ? item.trueValue || item.genuineValue : worthOfFake(item);
  // The ask is limited to a multiple of the item's value; small asks are always allowed.
  if (worth > 0) {
    lower(customer, 'ask', Math.max(item.authentic ? 5000 : 30, Math.round(worth * FAKE_ASK_CAP)));
  }
  lower(customer, 'psych', customer.ask);
  lower(customer, 'bottom', customer.psych);
  lower(customer, 'counter', customer.ask);
  if (customer.ask === ask && customer.psych === psych) return false;
  customer.band = bandOf(customer);
  return true;
}

const worthOfFake = (item: Item): number =>
  attempt('仿品估价', () => itemSellPrice({ ...item, cat: item.cat || item.type.cat, buy: 0 }).price) ?? 0;

function lower(customer: Customer, price: 'ask' | 'psych' | 'bottom' | 'counter', most: number): void {
  if ((customer[price] ?? 0) > most) customer[price] = most;
}
