import { random } from '../core/chance';

const whole = (yuan: number): number => Math.max(1, Math.round(yuan) || 0);

/** The least that a top relic of this value is worth. */
export const tierFloorValue = (value: number): number => whole(value * 0.7);

/** What a new top relic of this value is worth. */
export function tierRollValue(value: number): number {
  const low = tierFloorValue(value);
  return Math.round(low + (whole(value) - low) * random());
}
