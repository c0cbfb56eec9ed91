// Building blocks for the choices of incidents. Every text names what was really done.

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

/** Adds its cost to an outcome, so that the choice can say beforehand if the cash is too low. */
export const priced = (cost: number, outcome: (save: GameState) => string): Outcome =>
  Object.assign(outcome, { cost });

/** An outcome that is only a text. */
export const says =
  (text: string): Outcome =>
  () =>
    text;

/** Charges a price first; with too little cash it only returns `poor`. */
export const costs = (price: number, poor: string, then: Outcome): Outcome =>
  priced(price, (save) => {
    if (save.cash < price) return poor;
    pay(save, price);
    return then(save);
  });

/** Changes reputation and returns a text with the actual change. */
export function fame(save: GameState, n: number): string {
  const before = save.rep;
  addRep(save, n);
  const change = save.rep - before;
  if (!change) return n > 0 ? '（声望未涨）' : '（声望未扣）';
  return `（声望${fmtSigned(change)}）`;
}

/** Takes a sum, at most the cash there is; returns the formatted amount. */
export const lose = (save: GameState, sum: number): string => fmtMoney(pay(save, Math.round(sum)));

/** A random success, more likely with every level of the player. */
export const skilled = (save: GameState, base: number, each: number, most: number): boolean =>
  chance(clamp(base + each * (save.level || 0), base, most));

export interface Drawn extends Omit<MakeOptions, 'authentic'> {
  /** The chance that it is genuine; 0.5 by default. */
  genuine?: number;
}

/** Items up to this value may come to the smallest shop. */
const MIN_ITEM_BUDGET = 20_000;

/**
 * The templates that an incident may draw from. In the regular economy some are worth a hundred shops, so only those up
 * to the player's net worth are allowed: a single incident would decide the game.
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

/** Adds a random item. The warehouse always has room for it. */
export function gainRandomItem(save: GameState, { genuine = 0.5, ...opts }: Drawn): Item {
  const template = pickNoRepeat(incidentItemTemplates(save), 'item', 12) as ItemTemplate;
  return gainItem(save, template, { ...opts, authentic: chance(genuine) });
}

export const gainRandomItems = (save: GameState, count: number, opts: Drawn): Item[] =>
  Array.from({ length: count }, () => gainRandomItem(save, opts));

export const named = ({ name }: Pick<Item, 'name'>): string => `「${name}」`;

/** Adds an item bought on the spot, without any history. The caller charges the price. */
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

/** Creates an item of exactly this value: no random traits change it, as they do in `makeItem`. */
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

/** Creates such an item, adds it to the warehouse and records it. */
export function addShapedItem(save: GameState, template: ItemTemplate, made: Made, worth: number): Item {
  const item = shapeItem(template, made, worth);
  save.inv.push(item);
  recordAcquired(save, item);
  return item;
}

/** The items that the player may give away or sell: not locked, and not in use elsewhere. */
export const freeItems = (save: GameState): Item[] =>
  save.inv.filter((item) => item && !item.locked && !itemBusyElsewhere(item.id));

/** Removes an item in a disaster, even a locked one. */
export function loseItem(save: GameState, which: 'last' | 'any'): Item | null {
  const there = save.inv.filter(({ id }) => !itemBusyElsewhere(id));
  const item = which === 'last' ? there[there.length - 1] : pick(there);
  if (item) leaveWarehouse(save, item);
  return item ?? null;
}

export const hasRisky = (save: GameState): boolean => save.inv.some(({ risky }) => risky);

/** Counts another seizure; returns their number. */
export const seized = (save: GameState): number => {
  save.caught = (save.caught || 0) + 1;
  return save.caught;
};

/** Raises the friendship with a random contact below the maximum, or with a `stranger`; returns the name, or null. */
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
