import { type GameState, state } from '../record/state';
import { doubaoBusy } from './duel-stakes';
import type { Item } from './item';
import { LIVE } from './live';

const holds = (items: unknown, id: string): boolean =>
  Array.isArray(items) && items.some((item: Item | null) => item?.id === id);

/** The exhibits of a tour in each of its stages: under way, on the curator's desk, back but not settled. */
const tourStages = (save: GameState): unknown[] => [
  save.tour?.items,
  save.tourSetup?.items,
  save.pendingTourResult?.items,
];

/** The item is on a tour, in any of its stages. */
export const itemInTour = (id: string | null | undefined): boolean =>
  !!id && !!state && tourStages(state).some((items) => holds(items, id));

/** The ids of all items on tour, for lists that test many. */
export function tourHeldIds(): Set<string> {
  const items = state ? tourStages(state).flatMap((stage) => (Array.isArray(stage) ? stage : [])) : [];
  return new Set(items.filter((item: Item | null) => item?.id).map((item: Item) => item.id));
}

/** One way in which an item can be committed; a feature that commits items in a new way adds its own. */
export type BusyGuard = (id: string, save: GameState) => boolean;

/** Asked in this order. */
export const BUSY_GUARDS: BusyGuard[] = [
  doubaoBusy,
  (id, save) => Array.isArray(save.consign) && save.consign.some((entry) => entry?.item?.id === id),
  (id) => LIVE.session?.item?.id === id,
  (id, save) => !!save.privAuction?.active && save.privAuction.itemId === id,
  (id, save) => holds(save.gallery?.items, id),
];

/**
 * The item is committed elsewhere: staked, on tour, consigned, listed or on display. Every feature that
 * takes an item asks first. With `ignoreTour` it is up to the caller to ask about tours.
 */
export const itemBusyElsewhere = (id: string | null | undefined, ignoreTour = false): boolean =>
  !!id &&
  !!state &&
  ((!ignoreTour && itemInTour(id)) || BUSY_GUARDS.some((guard) => guard(id, state as GameState)));
