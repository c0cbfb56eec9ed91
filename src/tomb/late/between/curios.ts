import { pick, random } from '../../../core/chance';
import type { CurioSlot, Ring, RogueRun } from '../../fields';
import { hasItem } from '../caps';
import { type CurioDef, ITEMS, type Quality } from './curios.table';

/** Returns a new slot for a curio, with all its charges. */
export const slotOf = ({ id, charges }: CurioDef): CurioSlot => ({
  id,
  pickRing: 0 as Ring,
  ...(charges && { chargeLeft: charges.n }),
});

/** Curios that the run doesn't have. */
export const unheld = (run: RogueRun): CurioDef[] => ITEMS.filter(({ id }) => !hasItem(run, id));

/** Draws a random curio of this quality, or of any if there is none. */
export function drawCurio(pool: readonly CurioDef[], quality: Quality): CurioDef | undefined {
  const fitting = pool.filter(({ q }) => q === quality);
  return pick(fitting.length ? fitting : pool);
}

/** Draws the quality of a curio on offer: 60% common, 32% rare, 8% epic. */
export function drawQuality(): Quality {
  const drawn = random();
  return drawn < 0.6 ? 'common' : drawn < 0.92 ? 'rare' : 'epic';
}
