import { clamp } from '../core/chance';
import { dimModOf } from '../items/price/modifiers';
import type { Tour } from './fields';
import { tourFreshnessMul } from './tour-heat';
import { TOUR_ROUTES, type TourRoute } from './tour-routes.table';

const routeOf = ({ type, route, routeId }: Tour): TourRoute | undefined =>
  TOUR_ROUTES[type]?.find(({ id, name }) => name === route || id === routeId);

/** The cost of a tour in the real-world economy. Its income is based on it. */
export const rw257TourCost = (tour: Tour): number =>
  tour.rwPaidCost || routeOf(tour)?.cost || (tour.type === 'global' ? 22_000 : 9000);

/**
 * Income of a finished tour in the real-world economy; `roll` is its luck, 0 to 1. Rarely much more than the tour's
 * cost, and less when the same pieces travel again.
 */
export function rw257TourIncome(tour: Tour, roll: number): number {
  const { items, heat, rwFreshness } = tour;
  const weeks = Math.max(1, tour.weeks || 3);
  const wanted = routeOf(tour)?.pref ?? [];
  const share = (worth: (item: Tour['items'][number]) => number) =>
    items.length ? items.reduce((sum, item) => sum + worth(item), 0) / items.length : 0;
  const match = share(({ cat }) => (wanted.includes(cat) ? 1 : 0));
  const quality = Math.min(
    1,
    share((item) => Math.max(0, dimModOf(item))),
  );
  const kinds = new Set(items.map(({ cat }) => cat)).size;
  const fame = Math.min(1, heat / (weeks * 130));
  const ratio = 0.65 + 0.48 * fame + 0.18 * match + 0.12 * quality + 0.02 * Math.min(4, kinds);
  const fresh = rwFreshness || tourFreshnessMul(items);
  return Math.round(
    rw257TourCost(tour) * clamp(ratio, 0.6, 1.5) * (0.9 + 0.2 * roll) * (0.75 + 0.25 * fresh),
  );
}
