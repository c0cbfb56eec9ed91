import { rwRows } from '../money/money-tables';

export type MgrStyle = 'safe' | 'balanced' | 'brave';

/** What a partner can do as shop manager. Omitted fields have no effect. */
export interface ShopMgrAbility {
  /** Highest asking price that the manager decides on alone. */
  cap: number;
  /** Chance to judge an item correctly; it also sets how far estimates are off. */
  eye: number;
  /** How far the manager gets a price down towards the seller's reserve, as a ratio. */
  haggle: number;
  style: MgrStyle;

  /** Extra visitors per week. */
  traffic?: number;
  /** Multiplies the share of fakes among what visitors bring. */
  fakeBias?: number;
  capMul?: number;
  /** Multiplies the seller's ask when the manager haggles. */
  askMod?: number;
  /**
   * Change the price paid: `priceMod` multiplies it always, `firstNPriceMod` for the first `firstN` sellers of a week;
   * `softHeart` is a share added for sellers in need.
   */
  priceMod?: number;
  softHeart?: number;
  firstN?: number;
  firstNPriceMod?: number;
  hagglePenalty?: number;
  /** Recognises every second missed fake at a second look. */
  fakeGuard?: boolean;
  /** Refuses items worth less than this share of net worth, in a worse condition, or of a modern era. */
  minEstNw?: number;
  minCond?: number;
  eraPref?: 'old';
  /** Never drops a great bargain, whatever `rejectBias` says. */
  lootSniffer?: boolean;
  /** Chance to drop a purchase at the last moment. */
  rejectBias?: number;
  /** Raise the sale price of items that the manager bought: by this share, or by an endorsement in the manager's name. */
  sellBonus?: number;
  endorse?: boolean;

  /** Chances per week: an extra special guest, the manager absent, the manager leaving halfway. */
  specialChance?: number;
  absentChance?: number;
  halfChance?: number;
  /** How many of a week's first sellers only come to look. */
  windowShopper?: number;
  /** Weekly fee: a share of the week's purchases, or a share of net worth up to `weekFeeCap` of the purchases. */
  feeRate?: number;
  weekFeeNw?: number;
  weekFeeCap?: number;
  /** Chance that a week costs a point of reputation. */
  repRisk?: number;
}

/** Each partner as shop manager. The two of one rank stand together. */
// biome-ignore format: one partner to a line
export const SHOP_MGR_ABILITIES: Readonly<Record<string, ShopMgrAbility>> = {
  lm1: { cap: 100_000, eye: 0.55, haggle: 0.3, style: 'safe', priceMod: 0.97 },
  lf1: { cap: 100_000, eye: 0.55, haggle: 0.3, style: 'safe', priceMod: 0.97, softHeart: 0.12 },
  lm2: { cap: 300_000, eye: 0.63, haggle: 0.45, style: 'safe', fakeGuard: true, rejectBias: 0.15 },
  lf2: { cap: 300_000, eye: 0.63, haggle: 0.45, style: 'safe', fakeGuard: true, capMul: 0.8 },
  lm3: { cap: 800_000, eye: 0.65, haggle: 0.55, style: 'balanced', traffic: 1, priceMod: 1.06 },
  lf3: { cap: 800_000, eye: 0.65, haggle: 0.55, style: 'balanced', traffic: 1, firstN: 2, firstNPriceMod: 1.08 },
  lm4: { cap: 2_000_000, eye: 0.66, haggle: 0.6, style: 'balanced', traffic: 2, fakeBias: 1.4 },
  lf4: { cap: 2_000_000, eye: 0.66, haggle: 0.6, style: 'balanced', traffic: 2, hagglePenalty: 0.15 },
  lm5: { cap: 5_000_000, eye: 0.7, haggle: 0.65, style: 'balanced', sellBonus: 0.04, minCond: 0.78 },
  lf5: { cap: 5_000_000, eye: 0.7, haggle: 0.65, style: 'balanced', sellBonus: 0.04, hagglePenalty: 0.1 },
  lm6: { cap: 10_000_000, eye: 0.74, haggle: 0.65, style: 'brave', specialChance: 0.35, priceMod: 1.05 },
  lf6: { cap: 10_000_000, eye: 0.74, haggle: 0.65, style: 'brave', specialChance: 0.35, repRisk: 0.2 },
  lm7: { cap: 30_000_000, eye: 0.78, haggle: 0.7, style: 'balanced', lootSniffer: true, halfChance: 0.25 },
  lf7: { cap: 30_000_000, eye: 0.78, haggle: 0.7, style: 'balanced', lootSniffer: true, absentChance: 0.25 },
  lm8: { cap: 80_000_000, eye: 0.82, haggle: 0.75, style: 'balanced', askMod: 0.92, feeRate: 0.05 },
  lf8: { cap: 80_000_000, eye: 0.82, haggle: 0.75, style: 'balanced', askMod: 0.92, minEstNw: 0.005 },
  lm9: { cap: 200_000_000, eye: 0.85, haggle: 0.78, style: 'brave', traffic: 3, sellBonus: 0.06, hagglePenalty: 0.15 },
  lf9: { cap: 200_000_000, eye: 0.85, haggle: 0.78, style: 'brave', traffic: 3, sellBonus: 0.06, windowShopper: 1 },
  lm10: { cap: 500_000_000, eye: 0.88, haggle: 0.82, style: 'balanced', sellBonus: 0.09, specialChance: 0.25, absentChance: 0.2 },
  lf10: { cap: 500_000_000, eye: 0.88, haggle: 0.82, style: 'balanced', sellBonus: 0.09, specialChance: 0.25, feeRate: 0.03 },
  lm11: { cap: 2_000_000_000, eye: 0.94, haggle: 0.86, style: 'balanced', minEstNw: 0.005 },
  lf11: { cap: 2_000_000_000, eye: 0.94, haggle: 0.86, style: 'balanced', eraPref: 'old' },
  lm12: { cap: Infinity, eye: 0.97, haggle: 0.9, style: 'balanced', traffic: 5, endorse: true, weekFeeNw: 0.0005, weekFeeCap: 0.08 },
  lf12: { cap: Infinity, eye: 0.97, haggle: 0.9, style: 'balanced', traffic: 5, endorse: true, askMod: 1.05 },
};

/** `cap` in the real-world economy, for the two partners of each rank. */
const REAL_CAPS = [
  5000,
  15_000,
  30_000,
  60_000,
  100_000,
  150_000,
  250_000,
  400_000,
  600_000,
  900_000,
  1_500_000,
  Infinity,
];

rwRows(SHOP_MGR_ABILITIES, { cap: (_regular, place) => REAL_CAPS[place >> 1] as number });
