import { rwRows } from '../money/money-tables';

export interface AdTier {
  name: string;
  price: number;
  /** Visitors that it adds to every week from now on. */
  gain: number;
}

/** Advertising tiers, each bought once and in this order. */
export const AD_TIERS: AdTier[] = [
  { name: '街头传单', price: 90_000, gain: 1 },
  { name: '社区海报', price: 216_000, gain: 2 },
  { name: '报纸广告', price: 324_000, gain: 4 },
  { name: '交通广播', price: 432_000, gain: 6 },
  { name: '本地电视', price: 540_000, gain: 8 },
  { name: '短视频推流', price: 756_000, gain: 12 },
];

rwRows(AD_TIERS, { price: [1800, 5000, 12_000, 26_000, 50_000, 90_000] });

/** Reputation required for each tier. */
export const AD_NEED_REP = [0, 8, 16, 26, 36, 46] as const;
