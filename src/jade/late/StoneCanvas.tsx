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
  /** In CSS pixels. */
  width: number;
  height: number;
  /** Initial rotation, if the stone was visible elsewhere before. */
  turn?: number;
}

const waiting: Iterator<void>[] = [];

/** Runs these steps one by one, each after a frame: setting up three stones at once would block the main thread. */
function queueSteps(steps: Iterator<void>): void {
  waiting.push(steps);
  if (waiting.length === 1) afterFrame(runNextStep);
}

function runNextStep(): void {
  if (waiting[0]?.next().done) waiting.shift();
  if (waiting.length) afterFrame(runNextStep);
}

/** Rows of a rock's mesh built per frame. */
const MESH_ROWS_PER_FRAME = 7;

/** Distance from the middle of a stall canvas down to the cloth, as a fraction of the canvas height. */
const CLOTH_OFFSET = 0.36;

/** How far a flat or small stone is lowered, in CSS pixels, so that it lies on the cloth like the others. */
const sinkOf = (view: View): number => Math.max(0, CLOTH_OFFSET - footOf(view)) * view.height;

/** Puts a stone's canvas into `place`. Returns a function that removes it. */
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
  // A stone that can be drawn at once doesn't fade in.
  if (showStone(view)) canvas.classList.add('at-once');
  _bindS3DVisibility();
  startS3DLoop();
  return () => {
    // The canvas may already be elsewhere, with the same stone.
    if (canvas.parentNode === place) canvas.remove();
    if (view.surface === surface && !canvas.isConnected) view.surface = null;
  };
}

/** A turning 3D stone. It borrows its canvas from the pool (`surface-pool.ts`). */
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
    // The stone in hand is set up at once, not step by step.
    if (width === S3D_W) takeAway = mountStoneCanvas(props, holder);
    else queueSteps(lay());
    return () => {
      gone = true;
      takeAway?.();
    };
  }, [stone, width, height]);
  return <span class="stone-place" ref={place} />;
}
