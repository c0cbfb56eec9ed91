import { isRealWorld } from '../../money/realworld';
import type { WealthEntry } from '../../money/wealth.table';

/** The sums that a shop manager's settings offer, in the regular economy and in the real world. */
const PRESETS = {
  /** The least price at which she still buys. */
  min: {
    regular: [5000, 20_000, 50_000, 100_000, 1_000_000, 10_000_000, 100_000_000],
    real: [200, 500, 1000, 3000, 8000, 20_000, 60_000],
  },
  /** The highest price at which she sells by herself. */
  max: {
    regular: [10_000, 100_000, 1_000_000, 10_000_000, 100_000_000, 1_000_000_000, 10_000_000_000],
    real: [1000, 5000, 20_000, 80_000, 250_000, 600_000, 1_500_000],
  },
};

/** The sums that a shop manager's settings offer in the present economy. */
export const rwPricePresets = (kind: keyof typeof PRESETS): readonly number[] =>
  PRESETS[kind][isRealWorld() ? 'real' : 'regular'];

/** What one attention to a partner costs. */
export const loveCultivateCost259 = ({ price }: Pick<WealthEntry, 'price'>): number =>
  Math.max(isRealWorld() ? 300 : 5000, Math.round(price * 0.04));
