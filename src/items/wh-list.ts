import { guard } from '../core/guard';
import { game } from '../state/state';
import { isRareItem } from './exclusive';
import type { Item } from './item';
import { itemSellPrice } from './sell-price';
import { whAuthOf, whIsBusy } from './wh-class';
import { whFilterActive, whFilterMatch } from './wh-filter';

/** What an item counts for in the list: its sale price once it is appraised, else what was paid for it. */
export const rowValue = (item: Item): number =>
  Number(item.known ? itemSellPrice(item).price : item.buy) || 0;

/** Items in the order of the list's keys; equal ones keep their places, also where sorting is unstable. */
function sortedBy(list: readonly Item[], keysOf: (item: Item) => number[]): Item[] {
  const entries = list.map((item, at) => ({ item, keys: [...keysOf(item), at] }));
  return entries
    .sort((a, b) => {
      const first = a.keys.findIndex((key, i) => key !== b.keys[i]);
      return first < 0 ? 0 : (a.keys[first] as number) - (b.keys[first] as number);
    })
    .map(({ item }) => item);
}

/**
 * Gathers items of one name at the place of the first of them, the dearest first. With `unkOf`, names
 * that hold a pending item come before all others, and that item leads its group.
 */
export function groupByNameStable(
  list: readonly Item[],
  valOf: (item: Item) => number,
  unkOf: (item: Item) => boolean = () => false,
): Item[] {
  const places = new Map<string, number>();
  const pending = new Set<string>();
  const nameOf = (item: Item) => item.name || '';
  for (const item of list) {
    if (!places.has(nameOf(item))) places.set(nameOf(item), places.size);
    if (unkOf(item)) pending.add(nameOf(item));
  }
  return sortedBy(list, (item) => [
    pending.has(nameOf(item)) ? 0 : 1,
    places.get(nameOf(item)) as number,
    unkOf(item) ? 0 : 1,
    -valOf(item),
  ]);
}

/** Puts items into the player's order: 1 the cheapest first, 2 the dearest first, else by name. */
export function inOrder(
  list: readonly Item[],
  order: number | undefined,
  valOf: (item: Item) => number,
  unkOf?: (item: Item) => boolean,
): Item[] {
  if (order === 1) return sortedBy(list, (item) => [valOf(item)]);
  if (order === 2) return sortedBy(list, (item) => [-valOf(item)]);
  return groupByNameStable(list, valOf, unkOf);
}

/** Whether the filter and the rare-only switch let an item through. */
const visible = (item: Item): boolean =>
  (!whFilterActive() || whFilterMatch(item)) && (!game().whRareOnly || isRareItem(item));

/** What the warehouse shows now, in warehouse order, rows that are not drawn yet included. */
export const whVisibleList = (): Item[] => game().inv.filter(visible);

/**
 * The same items in the player's order, and what each counts for. Hidden items take part in the order:
 * a name keeps its place while the filter hides the item that gave it.
 */
export function whSortedList(): { items: Item[]; values: Map<Item, number> } {
  const values = new Map(whVisibleList().map((item) => [item, rowValue(item)]));
  const { inv, invSort } = game();
  const all = inOrder(
    inv,
    invSort,
    (item) => values.get(item) ?? 0,
    (item) => !item.known,
  );
  return { items: all.filter((item) => values.has(item)), values };
}

/** The player knows that it is a fake, made by himself or not. */
export const isKnownFake = (item: Item): boolean => ['forged', 'fake'].includes(whAuthOf(item));

/** What a purge would destroy: known fakes and forgeries that are free. Unappraised goods may be genuine. */
export const whFakeList = (): Item[] =>
  game().inv.filter((item) => item && !item.locked && isKnownFake(item) && !whIsBusy(item));

export const whFakeCount = (): number => guard('去伪候选', () => whFakeList().length) ?? 0;
