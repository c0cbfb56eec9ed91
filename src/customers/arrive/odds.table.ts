import { type ArchetypeTag, mapArchetypes } from '../archetypes.table';
import type { GuestTag } from './titles.table';

/** Chance by week that an item is a fake, or that the seller knows it; interpolated linearly. */
export type Curve = readonly (readonly [week: number, value: number])[];

// biome-ignore format: a curve to a line
export const RISK_CURVES = {
  fake: [[1, 0.05], [5, 0.075], [15, 0.11], [40, 0.13], [90, 0.14]],
  fakeRealWorld: [[1, 0.12], [8, 0.2], [25, 0.27], [60, 0.3]],
  scam: [[1, 0], [5, 0.01], [15, 0.025], [40, 0.04], [90, 0.05]],
} as const satisfies Record<string, Curve>;

/** Highest ask per archetype, as a multiple of the item value that the reputation allows (`repItemCap`). */
export const CUST_BUDGET_MUL_V200: Record<ArchetypeTag | Extract<GuestTag, '特殊客'>, number> = {
  ...mapArchetypes(({ prices }) => prices.budget),
  特殊客: 1.6,
};

/** Per archetype, the ranges from which reserve and markup are drawn. */
export const CUST_PARAM_V212 = mapArchetypes(({ prices: { markup, reserve } }) => ({ markup, reserve }));

/** Limits for a regular seller's item value and ask, as shares of the player's cash. */
export const CUSTOMER_CASH_TRUE_RATIO = 0.55;
export const CUSTOMER_CASH_ASK_RATIO = 0.78;
/** Chance that a seller ignores these two limits. */
export const CUSTOMER_HEAVY_CHANCE = 0.15;

/** Limits for a fake's ask: a multiple of its value, or a share of the genuine price that grows with its quality. */
export const FAKE_ASK_CAP = 30;
export const FAKE_QUOTE_LO = 0.35;
export const FAKE_QUOTE_HI = 0.6;
/** A perfect forgery is worth this share of the genuine piece. */
export const FAKE_QUOTE_REF = 0.024;
