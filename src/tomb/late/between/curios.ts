import { pick, random } from '../../../core/chance';
import type { CurioSlot, Ring, RogueRun } from '../../fields';
import { hasItem } from '../caps';
import { type CurioDef, ITEMS, type Quality } from './curios.table';

/** A curio as a run carries it, with all its charges. */
export const slotOf = ({ id, charges }: CurioDef): CurioSlot => ({
  id,
  pickRing: 0 as Ring,
  ...(charges && { chargeLeft: charges.n }),
});

/** The curios that the run doesn't have. */
export const unheld = (run: RogueRun): CurioDef[] => ITEMS.filter(({ id }) => !hasItem(run, id));

/** Draws a curio of this quality, or any where there is none. */
export function drawCurio(pool: readonly CurioDef[], quality: Quality): CurioDef | undefined {
  const fitting = pool.filter(({ q }) => q === quality);
  return pick(fitting.length ? fitting : pool);
}

/** Draws how good a curio on offer is. */
export function drawQuality(): Quality {
  const drawn = random();
  return drawn < 0.6 ? 'common' : drawn < 0.92 ? 'rare' : 'epic';
}
