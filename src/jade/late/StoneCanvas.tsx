import { useLayoutEffect, useRef } from 'preact/hooks';
import { afterFrame } from '../../core/quiet';
import type { Stone } from '../fields';
import { _bindS3DVisibility, showStone, startS3DLoop } from './loop';
import { S3D_W } from './mask';
import { buildRock } from './rock';
import { getFreeSurface } from './surface-pool';
import { ensureStone3D, footOf, type View } from './view';

interface Place {
  stone: Stone;
  /** In points of the page. */
  width: number;
  height: number;
  /** How the stone lies at first, when it comes from somewhere. */
  turn?: number;
}

const waiting: Iterator<void>[] = [];

/** Goes through these steps after the next frames, one after each: three stones at once would hold up the page. */
function queueSteps(steps: Iterator<void>): void {
  waiting.push(steps);
  if (waiting.length === 1) afterFrame(runNextStep);
}

function runNextStep(): void {
  if (waiting[0]?.next().done) waiting.shift();
  if (waiting.length) afterFrame(runNextStep);
}

/** Rows of a rock's surface that are shaped with one frame. */
const MESH_ROWS_PER_FRAME = 7;

/** Where the cloth carries the stones of the stall: so far below the middle of a canvas, as a part of its height. */
const CLOTH_OFFSET = 0.36;

/** A flat or small stone lies on the cloth like the others, at the string of its tag. */
const sinkOf = (view: View): number => Math.max(0, CLOTH_OFFSET - footOf(view)) * view.height;

/** Puts a stone on its place. Answers how to take it away again. */
function mountStoneCanvas({ stone, width, height, turn }: Place, place: HTMLElement): () => void {
  const surface = getFreeSurface(stone.id, width, height);
  const { canvas } = surface;
  const view = ensureStone3D(stone, turn);
  Object.assign(view, { surface, width, height, maskDirty: true });
  if (width === S3D_W) surface.prepare('worked', 'half', 'jade', 'rind');
  else place.style.top = `${sinkOf(view)}px`;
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
    function* lay(): Iterator<void> {
      let rows = 0;
      for (const _ of buildRock(stone)) if (++rows % MESH_ROWS_PER_FRAME === 0) yield;
      yield;
      if (!gone) getFreeSurface(stone.id, width, height);
      yield;
      if (!gone) takeAway = mountStoneCanvas(props, holder);
    }
    // The stone in hand is there at once.
    if (width === S3D_W) takeAway = mountStoneCanvas(props, holder);
    else queueSteps(lay());
    return () => {
      gone = true;
      takeAway?.();
    };
  }, [stone, width, height]);
  return <span class="stone-place" ref={place} />;
}
