import { state } from '../record/state';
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
