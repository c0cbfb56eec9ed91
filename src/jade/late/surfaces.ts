import { whenQuiet } from '../../core/quiet';
import { state } from '../../record/state';
import { buildRockGeo } from './rock';
import { Surface } from './surface';

/** The stones of the stall, in points of the page. The third lies in front, nearer to the player. */
export const SIZES = [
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

/** A canvas that lies nowhere on the page: the one that showed this stone last, if that is free. */
export function freeSurface(id: string, width: number, height: number): Surface {
  const free = surfaces.filter(({ surface }) => !surface.canvas.isConnected);
  const one = free.find(({ last }) => last === id) ?? free[0] ?? addSurface(id, width, height);
  one.last = id;
  one.surface.fit(width, height);
  return one.surface;
}

const AHEAD = 900;

/** Gets the stall ready while the player's hands rest, one stone at a time: it opens without a wait. */
export function prepareStall(): void {
  const next = SIZES[surfaces.length];
  if (!next) return;
  const stone = state?.gamble.picks[surfaces.length];
  const { surface } = addSurface('', next[0], next[1]);
  surface.prepare('painter', 'shadow', 'covered');
  if (stone) buildRockGeo(stone);
  whenQuiet(prepareStall, AHEAD);
}
