import { rwG } from './realworld';
import { WEALTH, type WealthEntry } from './wealth.table';

export const gradeOf = (price: number, steps: readonly (readonly [grade: number, from: number])[]): number =>
  steps.find(([, from]) => price >= from)?.[0] ?? 1;

/** How far into the house of the night auction a car lets its owner, 1 to 4. */
export const seatOf = (price: number): number =>
  gradeOf(price, [
    [4, rwG('seat4', 2_000_000_000)],
    [3, rwG('seat3', 20_000_000)],
    [2, rwG('seat2', 3_000_000)],
  ]);

/** The car that a friend with a car factory lends: the better the friendship, the dearer it is. */
export const carLentAt = (level: number): WealthEntry | undefined =>
  level >= 1 ? WEALTH.cars.find(({ id }) => id === `c${4 + Math.min(8, level)}`) : undefined;
