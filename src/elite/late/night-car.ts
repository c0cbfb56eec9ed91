// The player's car for the night auction, and the stars and seat that it brings.

import { clamp } from '../../core/chance';
import { RW_SEAT_FEE } from '../../money/gates.table';
import { isRealWorld, rwG } from '../../money/realworld';
import { WEALTH, type WealthEntry } from '../../money/wealth.table';
import { game } from '../../record/state';
import { NP_SEAT_FEE } from './night.table';

export interface NightCar extends Pick<WealthEntry, 'id' | 'name' | 'price' | 'img'> {
  /** Borrowed from the contact 马承军. */
  lent?: true;
}

/** The player's own cars, one of each model. */
export function npCarList(): NightCar[] {
  const held = new Set(game().wealth.cars);
  return WEALTH.cars
    .filter(({ id }) => held.has(id))
    .map(({ id, name, price, img }) => ({ id, name, price, img }));
}

/** The car that 马承军 lends: the better the friendship, the dearer it is. */
function lentCar(): NightCar | undefined {
  const level = game().contacts.machejun?.friend ?? 0;
  const row = level >= 1 && WEALTH.cars.find(({ id }) => id === `c${4 + Math.min(8, level)}`);
  return row ? { id: row.id, name: row.name, price: row.price, img: row.img, lent: true } : undefined;
}

/** All cars available tonight, the dearest first. */
export function carsTonight(): NightCar[] {
  const own = npCarList();
  const lent = lentCar();
  const all = lent && !own.some(({ id }) => id === lent.id) ? [...own, lent] : own;
  return all.sort((a, b) => b.price - a.price);
}

const gradeOf = (price: number, steps: readonly (readonly [grade: number, from: number])[]): number =>
  steps.find(([, from]) => price >= from)?.[0] ?? 1;

/** Stars for the evening, 1 to 5: those of the car, and one for each kit. */
export const starsOf = (price: number, kits: number): number =>
  clamp(
    gradeOf(price, [
      [5, rwG('star5', 2_000_000_000)],
      [4, rwG('star4', 200_000_000)],
      [3, rwG('star3', 20_000_000)],
      [2, rwG('star2', 3_000_000)],
    ]) + kits,
    1,
    5,
  );

/** Number of halls that this car gives access to, 1 to 4. */
export const accessibleHallCount = (price: number): number =>
  gradeOf(price, [
    [4, rwG('seat4', 2_000_000_000)],
    [3, rwG('seat3', 20_000_000)],
    [2, rwG('seat2', 3_000_000)],
  ]);

export const seatFee = (venue: number): number => (isRealWorld() ? RW_SEAT_FEE : NP_SEAT_FEE)[venue] ?? 0;
