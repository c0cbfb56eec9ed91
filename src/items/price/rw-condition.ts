import { clamp } from '../../core/chance';
import { DIM_STATES, DIMS } from '../dims.table';
import type { Item, Tone } from '../item';
import {
  type DimWeights,
  RW_DIM_DAMP,
  RW_DIM_DOWN,
  RW_DIM_UP,
  RW_DIM_W,
  RW_DIM_W_BY_CAT,
} from './rw-dims.table';

/** The weights of the item's category. */
const rwDimWeightOf = (item?: Pick<Item, 'cat'> | null): DimWeights =>
  RW_DIM_W_BY_CAT[item?.cat ?? ''] ?? RW_DIM_W;

/** Score of every state within its dimension, with the sign of its `mod`: 1 for the best, -0.9 for the worst. */
const SCORES = new Map(
  DIMS.map((dim) => {
    const strongest = (tone: Tone) =>
      Math.max(...DIM_STATES[dim].filter((state) => state.tone === tone).map(({ mod }) => Math.abs(mod)));
    const score = (mod: number) =>
      mod >= 0 ? mod / strongest('good') : -Math.min(1, -mod / strongest('bad')) * RW_DIM_DAMP;
    return [dim as string, new Map(DIM_STATES[dim].map(({ id, mod }) => [id, score(mod)]))];
  }),
);

/** The score of a state within its dimension; 0 if it isn't in the table. */
const rwDimScore = (dimension: string, id: string | null | undefined): number =>
  SCORES.get(dimension)?.get(id ?? '') ?? 0;

/** Price offset from the condition in the real-world economy: -0.85 to +2. */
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
