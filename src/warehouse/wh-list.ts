import { attempt } from '../core/attempt';
import { whenInputPauses } from '../core/quiet';
import { isRareItem } from '../items/catalogue/exclusive';
import type { Item } from '../items/item';
import { busyItemIds } from '../items/places';
import { withCachedNetWorth } from '../items/price/net-worth';
import { itemSellPrice } from '../items/price/sell-price';
import { game, state } from '../record/state';
import { untilChanged } from '../record/until-changed';
import { whAuthOf } from './wh-class';
import { whFilterActive, whFilterMatch } from './wh-filter';

const worked = untilChanged(() => new Map<Item, number>());

/** What an item counts for in the list: its sale price once it is appraised, else what was paid for it. */
export function rowValue(item: Item): number {
  const values = worked();
  let value = values.get(item);
  if (value === undefined) {
    value = Number(item.known ? itemSellPrice(item).price : item.buy) || 0;
    values.set(item, value);
  }
  return value;
}

let cancelPrecompute: (() => void) | undefined;

/** Prices everything in the next quiet moment, so that the list can be put into another order at once. */
export function precomputePrices(): void {
  cancelPrecompute?.();
  cancelPrecompute = whenInputPauses(() => withCachedNetWorth(() => state?.inv.forEach(rowValue)), 300);
}

/** Items by what they count for; equal ones keep their places, also where sorting is unstable. */
function byValue(list: readonly Item[], valOf: (item: Item) => number, dearestFirst = false): Item[] {
  const sign = dearestFirst ? -1 : 1;
  return list
    .map((item, at) => ({ item, value: sign * valOf(item), at }))
    .sort((a, b) => a.value - b.value || a.at - b.at)
    .map(({ item }) => item);
}

/**
 * Gathers items of one name at the place of the first of them, the dearest first. With `unkOf`, names
 * that hold a pending item come before all others, and that item leads its group. Who needs only the
 * beginning says how much: the rest is neither priced nor sorted.
 */
export function groupByNameStable(
  list: readonly Item[],
  valOf: (item: Item) => number,
  unkOf: (item: Item) => boolean = () => false,
  atLeast = Infinity,
): Item[] {
  const groups = new Map<string, { pending: Item[]; others: Item[] }>();
  for (const item of list) {
    const name = item.name || '';
    const group = groups.get(name) ?? { pending: [], others: [] };
    groups.set(name, group);
    group[unkOf(item) ? 'pending' : 'others'].push(item);
  }
  const all = [...groups.values()];
  const sorted: Item[] = [];
  for (const { pending, others } of [
    ...all.filter((group) => group.pending.length),
    ...all.filter((group) => !group.pending.length),
  ]) {
    if (sorted.length >= atLeast) break;
    sorted.push(...byValue(pending, valOf, true), ...byValue(others, valOf, true));
  }
  return sorted;
}

/** Puts items into the player's order: 1 the cheapest first, 2 the dearest first, else by name. */
export function sortItems(
  list: readonly Item[],
  order: number | undefined,
  valOf: (item: Item) => number,
  unkOf?: (item: Item) => boolean,
  atLeast?: number,
): Item[] {
  if (order === 1 || order === 2) return byValue(list, valOf, order === 2);
  return groupByNameStable(list, valOf, unkOf, atLeast);
}

/** Whether the filter and the rare-only switch let an item through. */
const visible = (item: Item): boolean =>
  (!whFilterActive() || whFilterMatch(item)) && (!game().whRareOnly || isRareItem(item));

/** What the warehouse shows now, in warehouse order, rows that are not drawn yet included. */
export const whVisibleList = (): Item[] => game().inv.filter(visible);

export interface WarehouseList {
  /** Everything that it shows, in warehouse order. */
  visible: Item[];
  /** The first rows in the player's order. */
  rows: Item[];
  /** What an item counts for. */
  valOf: (item: Item) => number;
}

/**
 * The list as it is drawn, with so many rows. Hidden items take part in the order: a name keeps its
 * place while the filter hides the item that gave it.
 */
export function whSortedList(count: number): WarehouseList {
  const { inv, invSort } = game();
  const visible = whVisibleList();
  const shown = new Set(visible);
  const valOf = (item: Item): number => (shown.has(item) ? rowValue(item) : 0);
  const atLeast = visible.length < inv.length ? Infinity : count;
  const sorted = sortItems(inv, invSort, valOf, (item) => !item.known, atLeast);
  return { visible, rows: sorted.filter((item) => shown.has(item)).slice(0, count), valOf };
}

/** The player knows that it is a fake, made by himself or not. */
export const isKnownFake = (item: Item): boolean => !!item.forged || whAuthOf(item) === 'fake';

/** What a purge would destroy: known fakes and forgeries that are free. Unappraised goods may be genuine. */
export function whFakeList(): Item[] {
  const held = busyItemIds(game());
  return game().inv.filter((item) => item && !item.locked && isKnownFake(item) && !held.has(item.id));
}

export const whFakeCount = (): number => attempt('去伪候选', () => whFakeList().length) ?? 0;
