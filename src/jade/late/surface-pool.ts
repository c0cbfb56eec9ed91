import { runInIdleBatches } from '../../core/quiet';
import { detectChipTier } from '../../page/effects/perf';
import { state } from '../../record/state';
import { gambleState, layOutStones } from '../stall';
import { buildRock } from './rock';
import { Surface } from './surface';

/** Canvas sizes of the stones on the stall, in CSS pixels. The third stone is nearer to the player. */
export const STALL_CANVAS_SIZES = [
  [190, 200],
  [190, 200],
  [228, 240],
] as const;

const surfaces: { surface: Surface; last: string }[] = [];

function addSurface(id: string, width: number, height: number) {
  const one = { surface: new Surface(width, height), last: id };
  surfaces.push(one);
  return one;
}

/** Returns an unused canvas, preferably the one that last showed this stone. */
export function getFreeSurface(id: string, width: number, height: number): Surface {
  const free = surfaces.filter(({ surface }) => !surface.canvas.isConnected);
  const one = free.find(({ last }) => last === id) ?? free[0] ?? addSurface(id, width, height);
  one.last = id;
  one.surface.fit(width, height);
  return one.surface;
}

/** Delay before the preparation starts, in ms: first the player looks around the shop. */
const PREPARE_DELAY_MS = 2000;
/** Pause after each stone, in ms: the GPU is still busy with it, and a further request would have to wait. */
const PAUSE_AFTER_STONE_MS = 900;

/** Prepares the stall's canvases one by one while the player is idle, so that it opens without a delay. */
export function prepareStall(done: () => void): void {
  const next = () => {
    const size = STALL_CANVAS_SIZES[surfaces.length];
    if (size)
      runInIdleBatches(nextStone(surfaces.length, size), () => setTimeout(next, PAUSE_AFTER_STONE_MS));
    else done();
  };
  setTimeout(() => {
    detectChipTier()
      .catch((error) => console.error('[显卡]', error))
      .then(next);
  }, PREPARE_DELAY_MS);
}

function* nextStone(place: number, [width, height]: (typeof STALL_CANVAS_SIZES)[number]): Iterator<void> {
  if (state) {
    layOutStones();
    const stone = gambleState().picks[place];
    if (stone) yield* buildRock(stone);
  }
  yield;
  // The player may have opened the stall meanwhile.
  if (surfaces.length > place) return;
  const { surface } = addSurface('', width, height);
  for (const brush of ['painter', 'shadow', 'covered'] as const) {
    yield;
    surface.prepare(brush);
  }
}
