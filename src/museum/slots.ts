import { clamp } from '../core/chance';
import { state } from '../record/state';

/** The shop level that unlocks the museum hall. */
export const HALL_LEVEL = 2;

/** Display slots by shop level, and the slots added by each further glass cabinet. */
const HALL_BASE_BY_SHLV = [0, 2, 6, 10, 14, 18, 22, 26, 30, 34];
export const HALL_CAB_GAIN = [
  6, 6, 6, 8, 10, 12, 16, 20, 24, 28, 30, 30, 32, 34, 36, 38, 40, 42, 48,
] as const;
const HALL_MAX_SLOTS = 500;

/** Display slots added by `n` cabinets. */
export const hallCabBonus = (n: number): number =>
  HALL_CAB_GAIN.slice(0, Math.max(0, Math.floor(n) || 0)).reduce((sum, gain) => sum + gain, 0);

/** How many items can be on display. */
export function maxDisplaySlots(): number {
  const level = clamp(Math.floor(state?.shopLv ?? 1), 0, HALL_BASE_BY_SHLV.length - 1);
  const base = Math.max(2, HALL_BASE_BY_SHLV[level] ?? 0);
  return Math.min(HALL_MAX_SLOTS, base + hallCabBonus(state?.decor?.cabinet ?? 0));
}
