// What the choices of incidents are made of. Every text names what was really done.

import { chance, clamp, pick, rand, randInt } from '../../../core/chance';
import { fmtSigned } from '../../../core/figures';
import { newId } from '../../../core/ids';
import { fmtMoney, pay } from '../../../core/money';
import { gainItem, recordAcquired } from '../../../items/acquire';
import { itemBusyElsewhere } from '../../../items/busy';
import { ITEM_DB_NONXS } from '../../../items/catalogue/catalogue';
import type { Item, ItemTemplate } from '../../../items/item';
import { type MakeOptions, sealItem } from '../../../items/make';
import { netWorth, withCachedNetWorth } from '../../../items/price/net-worth';
import { baseRangeFor, fakeBaseOf, fakeValueMul } from '../../../items/price/range';
import { addRep } from '../../../items/price/reputation';
import { leaveWarehouse } from '../../../items/stock';
import { isRealWorld } from '../../../money/realworld';
import { CONTACTS } from '../../../people/contacts.table';
import { pickNoRepeat } from '../../../record/no-repeat';
import type { GameState } from '../../../record/state';

type Outcome = ((save: GameState) => string) & { cost?: number };

/** Lets the player read beforehand what an outcome costs. */
export const priced = (cost: number, outcome: (save: GameState) => string): Outcome =>
  Object.assign(outcome, { cost });

/** Only a text. */
export const says =
  (text: string): Outcome =>
  () =>
    text;

/** Pays a price first; without the cash nothing happens but this text. */
export const costs = (price: number, poor: string, then: Outcome): Outcome =>
  priced(price, (save) => {
    if (save.cash < price) return poor;
    pay(save, price);
    return then(save);
  });

/** Asks for a change of reputation and says what became of it. */
export function fame(save: GameState, n: number): string {
  const before = save.rep;
  addRep(save, n);
  const change = save.rep - before;
  if (!change) return n > 0 ? '（声望未涨）' : '（声望未扣）';
  return `（声望${fmtSigned(change)}）`;
}

/** Takes a sum, at most what is there, and names what was taken. */
export const lose = (save: GameState, sum: number): string => fmtMoney(pay(save, Math.round(sum)));

/** A trained eye makes it likelier. */
export const skilled = (save: GameState, base: number, each: number, most: number): boolean =>
  chance(clamp(base + each * (save.level || 0), base, most));

export interface Drawn extends Omit<MakeOptions, 'authentic'> {
  /** The chance that it is genuine; a half when absent. */
  genuine?: number;
}

/** So dear a find may come to the smallest shop. */
const MIN_ITEM_BUDGET = 20_000;

/**
 * What can come in by the way. In the regular economy some objects are worth a hundred shops: there only what suits
 * the player's means comes, or a single incident would decide the game.
 */
function incidentItemTemplates(save: GameState): readonly ItemTemplate[] {
  if (isRealWorld()) return ITEM_DB_NONXS;
  return withCachedNetWorth(() => {
    const means = Math.max(MIN_ITEM_BUDGET, netWorth(save));
    return ITEM_DB_NONXS.filter((template) => {
      const [low, high] = baseRangeFor(template);
      return (low + high) / 2 <= means;
    });
  });
}

/** An object of the trade comes in. The warehouse always has room for it. */
export function gainRandomItem(save: GameState, { genuine = 0.5, ...opts }: Drawn): Item {
  const template = pickNoRepeat(incidentItemTemplates(save), 'item', 12) as ItemTemplate;
  return gainItem(save, template, { ...opts, authentic: chance(genuine) });
}

export const gainRandomItems = (save: GameState, count: number, opts: Drawn): Item[] =>
  Array.from({ length: count }, () => gainRandomItem(save, opts));

export const named = ({ name }: Pick<Item, 'name'>): string => `「${name}」`;

/** An object bought on the spot, without a past. */
export function addBoughtItem(
  save: GameState,
  { buy, genuine = 0.5, valueScale }: { buy: number; genuine?: number; valueScale: number },
): Item {
  const template = pick(incidentItemTemplates(save)) as ItemTemplate;
  const authentic = chance(genuine);
  const worth = authentic
    ? rand(...baseRangeFor(template)) * valueScale
    : rand(...fakeBaseOf(template)) * fakeValueMul(template);
  const item = addShapedItem(save, template, { authentic, buy }, Math.round(worth));
  save.stats.buys++;
  save.stats[authentic ? 'buysAuthentic' : 'fakes']++;
  return item;
}

type Made = Pick<Item, 'authentic' | 'buy'> & Partial<Item>;

/** An object as it is, without any draw for its condition. */
export const shapeItem = (template: ItemTemplate, made: Made, worth: number): Item =>
  sealItem<Item>({
    id: newId('it'),
    name: template.name,
    cat: template.cat,
    type: { ...template },
    trueValue: made.authentic ? worth : 0,
    genuineValue: worth,
    era: pick(template.era) ?? '清',
    known: false,
    econV2: true,
    cond: rand(0.7, 1),
    risky: false,
    traits: [],
    ...made,
  });

/** Puts such an object into the warehouse and files it. */
export function addShapedItem(save: GameState, template: ItemTemplate, made: Made, worth: number): Item {
  const item = shapeItem(template, made, worth);
  save.inv.push(item);
  recordAcquired(save, item);
  return item;
}

/** What the player may give away or sell: nothing locked, nothing committed elsewhere. */
export const freeItems = (save: GameState): Item[] =>
  save.inv.filter((item) => item && !item.locked && !itemBusyElsewhere(item.id));

/** A disaster takes an object, locked or not. */
export function loseItem(save: GameState, which: 'last' | 'any'): Item | null {
  const there = save.inv.filter(({ id }) => !itemBusyElsewhere(id));
  const item = which === 'last' ? there[there.length - 1] : pick(there);
  if (item) leaveWarehouse(save, item);
  return item ?? null;
}

export const hasRisky = (save: GameState): boolean => save.inv.some(({ risky }) => risky);

/** Another seizure is on the book: answers how many there are. */
export const seized = (save: GameState): number => {
  save.caught = (save.caught || 0) + 1;
  return save.caught;
};

/** Somebody of the trade who can still become a closer friend does; his name, or null. */
export function befriend(save: GameState, stranger = false): string | null {
  const open = Object.entries(CONTACTS).filter(([id, { maxFriend }]) => {
    const friend = save.contacts[id]?.friend ?? 0;
    return stranger ? friend < 1 : friend < maxFriend;
  });
  const drawn = pick(open);
  if (!drawn) return null;
  const [id, { name }] = drawn;
  save.contacts[id] = { ...save.contacts[id], friend: (save.contacts[id]?.friend ?? 0) + 1 };
  return name;
}

export const pickEither = (a: string, b: string, chanceOfA = 0.5): string => (chance(chanceOfA) ? a : b);

export { chance, fmtMoney, randInt };
