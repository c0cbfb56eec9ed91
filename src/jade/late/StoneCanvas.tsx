import { useLayoutEffect, useRef } from 'preact/hooks';
import { whenQuiet } from '../../core/quiet';
import { state } from '../../record/state';
import type { Stone } from '../fields';
import { _bindS3DVisibility, showStone, startS3DLoop } from './loop';
import { buildRockGeo } from './rock';
import { Surface } from './surface';
import { ensureStone3D } from './view';

interface Place {
  stone: Stone;
  /** In points of the page. */
  width: number;
  height: number;
  /** How the stone lies at first, when it comes from somewhere. */
  turn?: number;
}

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
function freeSurface(id: string, width: number, height: number): Surface {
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

const waiting: (() => void)[] = [];

/** Does this with one of the next frames, each time one: three stones at once would hold up the page. */
function inTurn(step: () => void): void {
  waiting.push(step);
  if (waiting.length === 1) requestAnimationFrame(takeTurn);
}

function takeTurn(): void {
  waiting.shift()?.();
  if (waiting.length) requestAnimationFrame(takeTurn);
}

/** Puts a stone on its place. Answers how to take it away again. */
function layDown({ stone, width, height, turn }: Place, place: HTMLElement): () => void {
  const surface = freeSurface(stone.id, width, height);
  const { canvas } = surface;
  const view = ensureStone3D(stone, turn);
  Object.assign(view, { surface, width, height, maskDirty: true });
  if (width > 250) surface.prepare('worked', 'half', 'jade', 'rind');
  canvas.id = `s3d_${stone.id}`;
  canvas.className = '';
  place.append(canvas);
  // A stone that was on show a moment ago doesn't come up out of the dark.
  if (showStone(view)) canvas.classList.add('at-once');
  _bindS3DVisibility();
  startS3DLoop();
  return () => {
    // It may have moved on with the stone.
    if (canvas.parentNode === place) canvas.remove();
    if (view.surface === surface && !canvas.isConnected) view.surface = null;
  };
}

/** Where a stone lies and turns. Its canvas is lent to it, and goes on to the next stone afterwards. */
export function StoneCanvas(props: Place) {
  const { stone, width, height } = props;
  const place = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    const holder = place.current as HTMLElement;
    let takeAway: (() => void) | undefined;
    let gone = false;
    const lay = () => {
      if (!gone) takeAway = layDown(props, holder);
    };
    // The stone in hand is there at once.
    if (width > 250) lay();
    else inTurn(lay);
    return () => {
      gone = true;
      takeAway?.();
    };
  }, [stone, width, height]);
  return <span class="stone-place" ref={place} />;
}
