/** Chance of an ordinary find, and its worth in units of `costU`. */
export interface LootRow {
  p: number;
  u: number;
}

/** By the three signs, sorted good, plain, bad. */
export const LOOT_TABLE: Readonly<Record<string, LootRow>> = {
  GGG: { p: 1, u: 12 },
  GGP: { p: 0.8, u: 5 },
  GGB: { p: 0.65, u: 4 },
  GPP: { p: 0.6, u: 2.4 },
  GPB: { p: 0.4, u: 1.8 },
  GBB: { p: 0.25, u: 1.5 },
  PPP: { p: 0.7, u: 1.8 },
  PPB: { p: 0.2, u: 0.7 },
  PBB: { p: 0, u: 0 },
  BBB: { p: 0, u: 0 },
};
