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

/** Gives every seller a sex, and a face that goes with it. A known face stays where it can. */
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

/** Sends sellers without goods away, and makes the others whole. */
export function repairCounter(save: GameState): void {
  const hasGoods = (seller: Customer | null) => isRecord(seller?.item) && isRecord(seller.item.type);
  save.custHold = save.custHold.filter(hasGoods);
  // The first whom the manager left takes an empty counter.
  if (!hasGoods(save.customer)) save.customer = save.custHold.shift() ?? null;
  for (const seller of [save.customer, ...save.custHold]) if (seller) repairSeller(seller);
}

function repairSeller(customer: Customer): void {
  const { item } = customer;
  if (!isRecord(customer.clueUsed)) customer.clueUsed = {};
  if (!isRecord(item.dims) && isRecord(customer.dims)) item.dims = customer.dims;
  // Readings are written to the item's own map; a save holds a second copy of it.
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
 * Brings every seller who came under older rules within today's prices, once. Any other keeps his:
 * a fake's price would fall most, and the player had only to open the game again to find the fakes.
 */
export function lowerOutdatedPrices(save: GameState): void {
  for (const seller of [save.customer, ...save.custHold]) {
    if (!seller || seller.econV2) continue;
    rebaseInflightCustomerV195(seller);
    seller.econV2 = true;
  }
}

/** Lowers a seller's prices to what today's rules allow. Returns whether that changed any. */
export function rebaseInflightCustomerV195(customer: Customer | null): boolean {
  if (!customer?.item) return false;
  const { ask, psych, item } = customer;
  lower(customer, 'ask', customerTicketBudgetV200(customer.arch || '普通客'));
  const worth = item.authentic ? item.trueValue || item.genuineValue : worthOfFake(item);
  // Nobody asks more than so many times what his object is worth; a small ask is always his.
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
