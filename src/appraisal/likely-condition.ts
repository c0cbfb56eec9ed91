import { dimStates } from '../items/condition';
import { DIMS, type Dimension } from '../items/dims.table';
import type { DimState, Dims } from '../items/item';
import { toneWeights } from '../items/make';
import { dimPart } from '../items/price/modifiers';

/** What a condition adds up to: most likely, and how far such pieces stray from that. */
export interface Likely {
  mean: number;
  spread: number;
}

/**
 * What the condition of a genuine piece adds up to, as far as the player's readings tell. A guest's shows its age more
 * often than what lies on a stall.
 */
export function likelyCondition(cat: string, readings: Dims, fromGuest = true): Likely {
  const parts = DIMS.map((dim) => likelyPart(cat, dim, fromGuest, readings[dim]));
  const total = (of: (part: Likely) => number) => parts.reduce((sum, part) => sum + of(part), 0);
  return { mean: total(({ mean }) => mean), spread: Math.sqrt(total(({ spread }) => spread ** 2)) };
}

/**
 * The same for one dimension. Any of its states may be there, as often as sellers bring it; a reading speaks for
 * the one that it names as far as its tool can be trusted.
 */
export function likelyPart(cat: string, dim: Dimension, fromGuest: boolean, reading?: DimState): Likely {
  const states = dimStates(dim);
  const { seen, playerState, rel = 1 } = reading ?? {};
  const read = seen ? playerState : null;
  const common = toneWeights(dim, true, fromGuest);
  const likely = states.map(({ id, tone }) => ({
    part: dimPart(cat, dim, id),
    weight: common[tone] * (!read ? 1 : id === read ? rel : (1 - rel) / (states.length - 1)),
  }));
  const all = likely.reduce((sum, { weight }) => sum + weight, 0);
  const mean = likely.reduce((sum, { part, weight }) => sum + part * weight, 0) / all;
  const variance = likely.reduce((sum, { part, weight }) => sum + (part - mean) ** 2 * weight, 0) / all;
  return { mean, spread: Math.sqrt(variance) };
}

/** The condition of what named guests bring: the best in everything. */
export const flawlessCondition = (cat: string): Likely => ({
  mean: DIMS.reduce((sum, dim) => sum + dimPart(cat, dim, dimStates(dim)[0]?.id ?? ''), 0),
  spread: 0,
});
