import { state } from '../record/state';
import type { Item } from './item';
import { isHeldBy } from './places';

/** Whether the item is on a tour: running, being set up, or back but not settled. */
export const itemInTour = (id: string | null | undefined): boolean =>
  !!id && !!state && isHeldBy('tour', id, state);

/**
 * Whether the item is in use elsewhere: staked, on tour, consigned, listed or on display. Every feature that takes an
 * item checks this first. With `ignoreTour` the caller has to check tours itself.
 */
export const itemBusyElsewhere = (id: string | null | undefined, ignoreTour = false): boolean =>
  !!id && !!state && ((!ignoreTour && itemInTour(id)) || isHeldBy('other', id, state));

/** Overrides for the default messages. */
interface RefusalTexts {
  locked?: string;
  /** `false` skips the tour check. */
  tour?: string | false;
  busy?: string;
}

/**
 * Returns why a warehouse item can't be used for `deed` ("出售", "销毁"), or false if it can: the player has locked it, or
 * it is on tour or in use elsewhere.
 */
export function itemUseRefusal(
  { id, name, locked }: Item,
  deed: string,
  own: RefusalTexts = {},
): string | false {
  const busy = own.busy ?? `「${name || '该藏品'}」另有安排，眼下不能${deed}`;
  return (
    (!!locked && (own.locked ?? `🔒 该藏品已锁定，长按解锁后才能${deed}`)) ||
    (own.tour !== false && itemInTour(id) && (own.tour ?? busy)) ||
    (itemBusyElsewhere(id, true) && busy)
  );
}
