/** A tier of walk-in goods: what the shop needs to reach it, and what sellers then bring. */
interface GoodTier {
  tier: number;
  rep: number;
  merit: number;
  /** Maximum value of items in the pool. */
  itemCap: number;
  /** Factor on the value of the drawn items. */
  boost: number;
  /** Minimum item value for guests who bring valuable pieces. */
  floor: number;
  label: string;
}

// biome-ignore format: a tier to a line
export const GOOD_TIERS: readonly GoodTier[] = [
  { tier: 1, rep: 60, merit: 10, itemCap: 5_000_000, boost: 1, floor: 0, label: '小有名气' },
  { tier: 2, rep: 80, merit: 20, itemCap: 50_000_000, boost: 1, floor: 0, label: '一方名家' },
  { tier: 3, rep: 95, merit: 35, itemCap: 500_000_000, boost: 1, floor: 0, label: '名动四方' },
  { tier: 4, rep: 96, merit: 48, itemCap: 2_000_000_000, boost: 1.5, floor: 5_000_000, label: '声闻远近' },
  { tier: 5, rep: 98, merit: 60, itemCap: 5_000_000_000, boost: 2.5, floor: 10_000_000, label: '名重海内' },
  { tier: 6, rep: 100, merit: 75, itemCap: 10_000_000_000, boost: 5, floor: 20_000_000, label: '天下藏家' },
];

/** Values for real-world saves, by tier. */
export const RW_GOOD_TIER: Record<number, Pick<GoodTier, 'itemCap' | 'boost' | 'floor'>> = {
  1: { itemCap: 375_000, boost: 1, floor: 0 },
  2: { itemCap: 1_875_000, boost: 1, floor: 0 },
  3: { itemCap: 7_500_000, boost: 1, floor: 0 },
  4: { itemCap: 31_250_000, boost: 1.15, floor: 150_000 },
  5: { itemCap: 100_000_000, boost: 1.3, floor: 400_000 },
  6: { itemCap: 312_500_000, boost: 1.45, floor: 800_000 },
};

/** A tier also requires a net worth of this share of its `itemCap`. */
export const GOOD_TIER_NW_GATE = 0.08;
