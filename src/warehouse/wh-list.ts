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

/** An item's value in the list: the sale price if appraised, else the price paid. Cached until the next change. */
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

/** Calculates all prices in the next idle moment, so that sorting the list is instant. */
export function precomputePrices(): void {
  cancelPrecompute?.();
  cancelPrecompute = whenInputPauses(() => withCachedNetWorth(() => state?.inv.forEach(rowValue)), 300);
}

/** Sorts items by value. Equal ones keep their order, even where `Array.sort` is unstable. */
function byValue(list: readonly Item[], valOf: (item: Item) => number, dearestFirst = false): Item[] {
  const sign = dearestFirst ? -1 : 1;
  return list
    .map((item, at) => ({ item, value: sign * valOf(item), at }))
    .sort((a, b) => a.value - b.value || a.at - b.at)
    .map(({ item }) => item);
}

/**
 * Groups items by name, at the position of the first one; within a group, the most expensive come first. With `unkOf`,
 * groups with a pending item come before all others, and pending items lead their group. Once `atLeast` items are
 * sorted, the rest is left out, which saves pricing and sorting it.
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

/** Sorts items as the player chose: 1 cheapest first, 2 most expensive first, else grouped by name. */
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

/** Whether an item passes the filter and the rare-only switch. */
const visible = (item: Item): boolean =>
  (!whFilterActive() || whFilterMatch(item)) && (!game().whRareOnly || isRareItem(item));

/** All items that pass the filter and the rare-only switch, in warehouse order, rendered or not. */
export const whVisibleList = (): Item[] => game().inv.filter(visible);

export interface WarehouseList {
  /** The result of `whVisibleList`. */
  visible: Item[];
  /** The first rows, sorted as the player chose. */
  rows: Item[];
  /** An item's value in the list. */
  valOf: (item: Item) => number;
}

/**
 * The first `count` rows of the list. Hidden items are sorted too: a group keeps its position even if the filter hides
 * the item that determined it.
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

/** Whether the player knows that the item is a fake, including own forgeries. */
export const isKnownFake = (item: Item): boolean => !!item.forged || whAuthOf(item) === 'fake';

/**
 * Items that a purge would destroy: known fakes and forgeries, unless locked or committed elsewhere. Items not yet
 * appraised are spared, since they may be genuine.
 */
export function whFakeList(): Item[] {
  const held = busyItemIds(game());
  return game().inv.filter((item) => item && !item.locked && isKnownFake(item) && !held.has(item.id));
}

export const whFakeCount = (): number => attempt('去伪候选', () => whFakeList().length) ?? 0;
