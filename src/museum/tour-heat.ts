import type { Item } from '../items/item';
import { rw257Price } from '../money/realworld';
import { WEALTH } from '../money/wealth.table';
import type { GameState } from '../record/state';

/** Freshness starts at 1: what each finished tour takes off, and the minimum. */
export const TOUR_FRESH_STEP = 0.18;
export const TOUR_FRESH_FLOOR = 0.45;

/** Average freshness of the exhibits, 0.45 to 1. */
export function tourFreshnessMul(exhibits: readonly Pick<Item, 'tourCount'>[]): number {
  if (!exhibits.length) return 1;
  const sum = exhibits.reduce((total, { tourCount }) => {
    const tours = Math.max(0, Number(tourCount) || 0);
    return total + Math.max(TOUR_FRESH_FLOOR, 1 - TOUR_FRESH_STEP * tours);
  }, 0);
  return sum / exhibits.length;
}

/** Heat per week by the price of the player's most expensive car: minimum price, heat. */
const CAR_HEAT = [
  [2_000_000_000, 150],
  [200_000_000, 105],
  [20_000_000, 75],
  [3_000_000, 50],
  [400_000, 30],
  [80_000, 18],
  [15_000, 10],
  [1, 5],
] as const;

/** Extra weekly heat of a tour from the player's cars. Only the most expensive one counts. */
export function tourVehicleHeatBonus({ wealth }: GameState): number {
  const owned = WEALTH.cars.filter(({ id }) => wealth?.cars?.includes(id));
  const dearest = Math.max(0, ...owned.map(({ price }) => price));
  return CAR_HEAT.find(([from]) => dearest >= rw257Price(from))?.[1] ?? 0;
}
