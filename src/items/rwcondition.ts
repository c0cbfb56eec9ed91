import { clamp } from '../core/chance';
import { dimStateObj, dimStates } from './condition';
import { DIMS } from './dims.table';
import type { Item, Tone } from './item';
import {
  type DimWeights,
  RW_DIM_DAMP,
  RW_DIM_DOWN,
  RW_DIM_UP,
  RW_DIM_W,
  RW_DIM_W_BY_CAT,
} from './rwdims.table';

/** The weights of the item's category. */
export const rwDimWeightOf = (item?: Pick<Item, 'cat'> | null): DimWeights =>
  RW_DIM_W_BY_CAT[item?.cat ?? ''] ?? RW_DIM_W;

/** The strongest offset among a dimension's good or bad states. */
const strongest = (dimension: string, tone: Tone): number =>
  Math.max(
    0.0001,
    ...dimStates(dimension)
      .filter((state) => state.tone === tone)
      .map((state) => Math.abs(state.mod)),
  );

/** The score of a state within its dimension: 1 for the best, -0.9 for the worst. The sign of its offset decides. */
export function rwDimScore(dimension: string, id: string | null | undefined): number {
  const mod = dimStateObj(dimension, id)?.mod ?? 0;
  return mod >= 0
    ? Math.min(1, mod / strongest(dimension, 'good'))
    : -Math.min(1, -mod / strongest(dimension, 'bad')) * RW_DIM_DAMP;
}

/** What the condition does to the price in the real-world economy: -0.85 to +2. */
export function rwDimModOf(item: Pick<Item, 'cat' | 'dims'>): number {
  const weight = rwDimWeightOf(item);
  let sum = 0;
  for (const dim of DIMS) {
    const id = item.dims?.[dim]?.trueState;
    if (id) sum += weight[dim] * rwDimScore(dim, id);
  }
  const offset = sum >= 0 ? (sum / 0.95) * RW_DIM_UP : (sum / (0.95 * RW_DIM_DAMP)) * RW_DIM_DOWN;
  return clamp(offset, -RW_DIM_DOWN, RW_DIM_UP);
}
