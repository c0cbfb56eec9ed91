import { attempt } from '../../core/attempt';
import { isRealWorld } from '../../money/realworld';
import { type GameState, state } from '../../record/state';
import { GOOD_TIER_NW_GATE, GOOD_TIERS, RW_GOOD_TIER } from './good-tiers.table';
import { netWorth } from './net-worth';
import { meritOf } from './standing';

/** The goods tier that a save has reached, 0 to 6. */
export function goodTierOf(save: GameState | null = state): number {
  if (!save) return 0;
  const rep = Number(save.rep) || 0;
  const merit = meritOf(save);
  // Negative net worth counts as 0. If it can't be computed, this requirement is skipped.
  const worth = attempt('身家', () => netWorth(save));
  const means = worth !== undefined && Number.isFinite(worth) ? Math.max(0, worth) : Infinity;
  const reached = GOOD_TIERS.filter(
    (row) => rep >= row.rep && merit >= row.merit && means >= goodTierMinWorth(row.tier),
  );
  return reached.pop()?.tier ?? 0;
}

/** The tier's values in the current economy. */
const goods = (tier: number) =>
  isRealWorld() ? RW_GOOD_TIER[tier] : GOOD_TIERS.find((row) => row.tier === tier);

/** Maximum item value of a tier; 0 for a tier that doesn't exist. */
export const goodTierCapOf = (tier: number): number => goods(tier)?.itemCap ?? 0;

export const goodTierMinWorth = (tier: number): number => Math.round(goodTierCapOf(tier) * GOOD_TIER_NW_GATE);

/** Factor on the value of walk-in goods at the current tier. */
export const goodTierBoost = (): number => goods(goodTierOf())?.boost ?? 1;

/** Minimum item value at the current tier, for guests who bring valuable pieces. */
export const goodTierFloor = (): number => goods(goodTierOf())?.floor ?? 0;
