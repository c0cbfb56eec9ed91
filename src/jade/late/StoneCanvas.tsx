import { useLayoutEffect, useRef } from 'preact/hooks';
import type { Stone } from '../fields';
import { STONE3D } from '../views';
import { _bindS3DVisibility, showStone, startS3DLoop } from './loop';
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

const surfaces: { surface: Surface; last: string }[] = [];

/** A canvas that lies nowhere on the page: the one that showed this stone last, if that is free. */
function freeSurface(id: string): Surface {
  const free = surfaces.filter(({ surface }) => !surface.canvas.isConnected);
  let one = free.find(({ last }) => last === id) ?? free[0];
  if (!one) {
    one = { surface: new Surface(), last: id };
    surfaces.push(one);
  }
  one.last = id;
  return one.surface;
}

/** Where a stone lies and turns. Its canvas is lent to it, and goes on to the next stone afterwards. */
export function StoneCanvas({ stone, width, height, turn }: Place) {
  const place = useRef<HTMLSpanElement>(null);
  useLayoutEffect(() => {
    const surface = freeSurface(stone.id);
    const { canvas } = surface;
    const view = ensureStone3D(stone, turn);
    Object.assign(view, { surface, width, height });
    view.maskDirty = true;
    surface.fit(width, height);
    canvas.id = `s3d_${stone.id}`;
    canvas.className = '';
    if (width > 250) surface.prepare('worked', 'half', 'jade', 'rind');
    const holder = place.current;
    holder?.append(canvas);
    // A stone that was on show a moment ago doesn't come up out of the dark.
    if (showStone(view)) canvas.classList.add('at-once');
    _bindS3DVisibility();
    startS3DLoop();
    return () => {
      // It may have moved on with the stone.
      if (canvas.parentNode === holder) canvas.remove();
      if (STONE3D.of[stone.id]?.surface === surface && !canvas.isConnected) view.surface = null;
    };
  }, [stone, width, height]);
  return <span class="stone-place" ref={place} />;
}
