import { isRealWorld } from '../../money/realworld';
import type { WealthEntry } from '../../money/wealth.table';

/** Preset amounts in the shop manager's settings, for both economies. */
const PRESETS = {
  /** Minimum asking price. */
  min: {
    regular: [5000, 20_000, 50_000, 100_000, 1_000_000, 10_000_000, 100_000_000],
    real: [200, 500, 1000, 3000, 8000, 20_000, 60_000],
  },
  /** Maximum price for automatic sales. */
  max: {
    regular: [10_000, 100_000, 1_000_000, 10_000_000, 100_000_000, 1_000_000_000, 10_000_000_000],
    real: [1000, 5000, 20_000, 80_000, 250_000, 600_000, 1_500_000],
  },
};

/** Preset amounts for the current economy. */
export const rwPricePresets = (kind: keyof typeof PRESETS): readonly number[] =>
  PRESETS[kind][isRealWorld() ? 'real' : 'regular'];

/** The price of raising a partner's affection once. */
export const loveCultivateCost259 = ({ price }: Pick<WealthEntry, 'price'>): number =>
  Math.max(isRealWorld() ? 300 : 5000, Math.round(price * 0.04));
