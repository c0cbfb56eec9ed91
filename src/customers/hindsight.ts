import type { SelfVerdict } from '../appraisal/fields';
import { dimStateLabel } from '../items/condition';
import { DIMS } from '../items/dims.table';
import type { Item } from '../items/item';
import { dimModOf } from '../items/modifiers';

/** What the eye got wrong about a piece, now that the truth is known. */
export interface Hindsight {
  /** Dimensions that were read, and those of them that were misread. */
  read: number;
  wrong: number;
  /** The one that moved the price furthest from what the player had to expect. */
  worst: { dim: string; seen: string | null; truth: string } | null;
}

/** From this share of the price on a dimension is worth a word. */
const MATTERS = 0.08;

/** Looks back from the truth at what was read of an object before it was bought. */
export function lookBack({ cat, dims, authentic, fixedSell }: Item): Hindsight {
  const effect = (dim: string, id: string | null | undefined) =>
    id ? dimModOf({ cat, dims: { [dim]: { trueState: id, playerState: null, seen: false } } }) : 0;
  const hindsight: Hindsight = { read: 0, wrong: 0, worst: null };
  let most = MATTERS;
  for (const dim of DIMS) {
    const { seen, playerState, trueState } = dims?.[dim] ?? {};
    const read = (seen && playerState) || null;
    if (read) hindsight.read++;
    if (!trueState || read === trueState) continue;
    if (read) hindsight.wrong++;
    const off = Math.abs(effect(dim, trueState) - effect(dim, read));
    // A fake has no price to speak of, and an agreed one doesn't depend on the condition.
    if (!authentic || fixedSell || off <= most) continue;
    most = off;
    hindsight.worst = { dim, seen: read && dimStateLabel(dim, read), truth: dimStateLabel(dim, trueState) };
  }
  return hindsight;
}

/** Whether the price that came out lies in the range that was expected. */
export const foretold = ({ estLow, estHigh }: SelfVerdict, price: number): boolean =>
  price >= estLow && price <= estHigh;
