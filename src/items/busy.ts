import { state } from '../record/state';
import type { Item } from './item';
import { isHeldBy } from './places';

/** The item is on a tour: under way, on the curator's desk, or back but not settled. */
export const itemInTour = (id: string | null | undefined): boolean =>
  !!id && !!state && isHeldBy('tour', id, state);

/**
 * The item is committed elsewhere: staked, on tour, consigned, listed or on display. Every feature that
 * takes an item asks first. With `ignoreTour` it is up to the caller to ask about tours.
 */
export const itemBusyElsewhere = (id: string | null | undefined, ignoreTour = false): boolean =>
  !!id && !!state && ((!ignoreTour && itemInTour(id)) || isHeldBy('other', id, state));

/** What is said in other words than the usual. */
interface RefusalTexts {
  locked?: string;
  /** False where tours are left aside. */
  tour?: string | false;
  busy?: string;
}

/**
 * Why a piece of the warehouse can't be taken for this ("出售", "销毁"), if it can't: the player has locked it, it is on
 * tour or committed elsewhere. Whatever takes a piece asks first.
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
