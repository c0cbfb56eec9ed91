import { afterFrame, runInIdleBatches } from '../../../core/quiet';
import { $ } from '../../../page/draw';
import type { Three } from '../../fields';
import { RINGS, type RingSymbol, type TierId } from './rings.table';

export const ARC = Math.PI / 4;
const TURN = Math.PI * 2;
const TOP = -Math.PI / 2;

interface Band {
  outer: number;
  inner: number;
  glyph: number;
  /** Distance of its needle from the centre. */
  needle: number;
}

/** Radii and sizes of the three rings, as fractions of the compass's width. */
export const BANDS: Readonly<Three<Band>> = [
  { outer: 0.368, inner: 0.276, glyph: 0.04, needle: 0.325 },
  { outer: 0.267, inner: 0.181, glyph: 0.04, needle: 0.224 },
  { outer: 0.172, inner: 0.103, glyph: 0.034, needle: 0.139 },
];

/** Text colour of the signs on the rings. The signs that come up are drawn over them, by `Compass`. */
const SIGN_INK: Readonly<Record<TierId, string>> = { G: '#9bbaa4', P: '#d0bd8d', B: '#c48675' };

const DULL_BRASS = '#8a6d3c';
const NIGHT = ['#131d19', '#1d2a24'] as const;
const FACE = '"Noto Serif SC",SimSun,serif';

export const ringName = (ring: number): string => `${RINGS[ring]?.title[0]}盘`;

function pen(canvas: HTMLCanvasElement, side: number): CanvasRenderingContext2D | null {
  const context = canvas.getContext('2d');
  context?.scale(canvas.width / side, canvas.width / side);
  context?.translate(side / 2, side / 2);
  return context;
}

/** Traces the segment of sign `k` on a ring rotated by `angle`. */
function place(c: CanvasRenderingContext2D, s: number, { outer, inner }: Band, k: number, angle = 0): void {
  const start = TOP + angle + (k - 0.5) * ARC;
  c.beginPath();
  c.arc(0, 0, outer * s, start + 0.012, start + ARC - 0.012);
  c.arc(0, 0, inner * s, start + ARC - 0.012, start + 0.012, true);
  c.closePath();
}

function character(c: CanvasRenderingContext2D, s: number, band: Band, { glyph }: RingSymbol): void {
  const y = (-(band.outer + band.inner) / 2) * s;
  c.strokeText(glyph, 0, y);
  c.fillText(glyph, 0, y);
}

/** The canvases of a ring: one sharp, and one blurred for full speed. */
interface Disc {
  ring: HTMLCanvasElement;
  rush: HTMLCanvasElement;
}

/** Draws a ring's canvases. Yields before each sign, as each takes a slow phone a moment. */
function* drawRingCanvases(band: Band, ring: number, s: number): Generator<undefined, Disc> {
  const side = Math.ceil(band.outer * s + 2) * 2;
  // The blur has no sharp details: a quarter of the pixels is enough, and the rings can start sooner.
  const [still, rush] = [side, Math.ceil(side / 2)].map((points) => {
    const canvas = document.createElement('canvas');
    canvas.width = points;
    canvas.height = points;
    const share = (side / s) * 100;
    const [size, back] = [`${share}%`, `${-share / 2}%`];
    Object.assign(canvas.style, { width: size, height: size, marginLeft: back, marginTop: back });
    return canvas;
  }) as [HTMLCanvasElement, HTMLCanvasElement];
  const shade = (c: CanvasRenderingContext2D, stops: readonly (readonly [number, string])[]) => {
    const gradient = c.createRadialGradient(0, 0, band.inner * s, 0, 0, band.outer * s);
    for (const [at, colour] of stops) gradient.addColorStop(at, colour);
    return gradient;
  };
  const c = pen(still, side);
  if (c) {
    const grounds = NIGHT.map((colour) =>
      shade(c, [
        [0, '#0a100d'],
        [0.14, colour],
        [0.86, colour],
        [1, '#0a100d'],
      ]),
    );
    c.textAlign = 'center';
    c.textBaseline = 'middle';
    c.lineJoin = 'round';
    c.font = `600 ${Math.round(band.glyph * s)}px ${FACE}`;
    for (const [k, sign] of RINGS[ring]?.items.entries() ?? []) {
      yield;
      c.save();
      c.rotate(k * ARC);
      place(c, s, band, 0);
      c.fillStyle = grounds[k % 2] ?? '';
      c.fill();
      c.lineWidth = 0.003 * s;
      c.strokeStyle = DULL_BRASS;
      c.stroke();
      // Engraved look: dark outlines on all sides, as the ring rotates.
      c.lineWidth = 0.005 * s;
      c.strokeStyle = 'rgba(0,0,0,.8)';
      c.fillStyle = SIGN_INK[sign.tier];
      character(c, s, band, sign);
      c.restore();
    }
  }
  yield;
  const r = pen(rush, side);
  if (r) {
    const half = band.glyph / (band.outer - band.inner) / 2;
    r.fillStyle = shade(r, [
      [0, '#6e5833'],
      [0.04, '#111a16'],
      [0.5 - half, '#1a2620'],
      [0.5 - half * 0.6, '#4b5645'],
      [0.5, '#3c463a'],
      [0.5 + half * 0.6, '#4f5a48'],
      [0.5 + half, '#1d2a24'],
      [0.96, '#16201b'],
      [1, '#6e5833'],
    ]);
    r.arc(0, 0, band.outer * s, 0, TURN);
    r.arc(0, 0, band.inner * s, TURN, 0, true);
    r.fill();
  }
  rush.style.opacity = '0';
  return { ring: still, rush };
}

/** Cache of the rings drawn for the current resolution (`cast`). A missing one is drawn on demand. */
let discs: (Disc | undefined)[] = [];
let cast = 0;

function disc(ring: number): Disc {
  const ready = discs[ring];
  if (ready) return ready;
  const steps = drawRingCanvases(BANDS[ring] as Band, ring, cast);
  let step = steps.next();
  while (!step.done) step = steps.next();
  discs[ring] = step.value;
  return step.value;
}

/** Draws the missing rings. A result is dropped if the ring was drawn on demand meanwhile or the resolution changed. */
function* drawMissingRings(): Generator<undefined, void> {
  for (const [ring, band] of BANDS.entries()) {
    const side = cast;
    if (discs[ring]) continue;
    const ready = yield* drawRingCanvases(band, ring, side);
    if (side === cast) discs[ring] ??= ready;
  }
}

/** The element that holds the ring canvases, and the outermost canvas. */
let laid: { plate?: Element; outer?: HTMLCanvasElement } = {};

/**
 * Appends the ring canvases to their plate, one ring per frame, starting after the plate itself: the browser has to
 * copy each canvas when it first paints it.
 */
function mountRings(plate: Element | null): void {
  const outer = disc(0).ring;
  if (!plate || (laid.plate === plate && laid.outer === outer)) return;
  const mine = { plate, outer };
  laid = mine;
  const lay = (ring: number): void => {
    if (laid !== mine) return;
    if (!ring) plate.textContent = '';
    plate.append(disc(ring).ring, disc(ring).rush);
    if (ring < 2) afterFrame(() => lay(ring + 1));
  };
  // The next frame draws the rest of the room.
  afterFrame(() => afterFrame(() => lay(0)));
}

/** Speeds in radians per ms: up to the first the ring is sharp, from the second on fully blurred. */
const BLUR_START_SPEED = 0.007;
const FULL_BLUR_SPEED = 0.022;
/** Number of steps in a spin. Within a step, the ring turns at a constant speed. */
const STEPS = 48;

export interface Turn {
  from: number;
  /** Angle to turn by, in radians. */
  way: number;
  wait: number;
  lasts: number;
}

/**
 * Spins a ring, fast at first and then slowing down. Uses the Web Animations API, so a busy main thread doesn't
 * interrupt it. Returns the animations, or none if the browser doesn't support it.
 */
export function spinRing(ring: number, { from, way, wait, lasts }: Turn): Animation[] {
  const { ring: face, rush } = disc(ring);
  if (!face.animate) return [];
  const steps = Array.from({ length: STEPS + 1 }, (_, step) => 1 - step / STEPS);
  const how = { delay: wait, duration: lasts, fill: 'both' } as const;
  const turned = steps.map((left) => ({ transform: `rotate(${from + way * (1 - left ** 4)}rad)` }));
  const blurred = steps.map((left) => {
    const speed = (4 * way * left ** 3) / lasts;
    return {
      opacity: Math.max(0, Math.min(1, (speed - BLUR_START_SPEED) / (FULL_BLUR_SPEED - BLUR_START_SPEED))),
    };
  });
  // No blur at the start: the ring takes a moment to gather speed.
  blurred[0] = { opacity: 0 };
  return [face.animate(turned, how), rush.animate(blurred, how)];
}

/** Scale of the panel on the screen, at least 1. The canvases need that many more pixels. */
export const panelScale = { zoom: 1 };

const points = (width: number): number =>
  Math.round(width * panelScale.zoom * Math.min(2, window.devicePixelRatio || 1));

/** Maximum width of the compass, in CSS pixels. */
export const MAX_COMPASS_WIDTH = 330;

/** Clears the cached rings if the screen now needs another resolution. */
function measure(): void {
  const side = points(MAX_COMPASS_WIDTH);
  if (cast === side) return;
  cast = side;
  discs = [];
}

/** Shows the rings on the compass, rotated by these angles (radians). */
export function drawAncient(wheel: Element, angles: readonly number[]): void {
  measure();
  mountRings(wheel.parentElement?.firstElementChild ?? null);
  angles.forEach((angle, ring) => {
    disc(ring).ring.style.transform = `rotate(${angle}rad)`;
  });
}

let letters = false;

/** Draws the rings in small steps while the player is idle, once their font has loaded. */
export async function predrawRings(redraw: () => void): Promise<void> {
  const signs = RINGS.flatMap(({ items }) => items.map(({ glyph }) => glyph)).join('');
  if (!letters) {
    try {
      await Promise.all(
        [600, 900].map((weight) => document.fonts.load(`${weight} 20px "Noto Serif SC"`, signs)),
      );
    } catch {
      // Falls back to a system font.
    }
    letters = true;
    discs = [];
  }
  measure();
  runInIdleBatches(drawMissingRings(), redraw);
}

/** The fixed SVG layer of the compass on screen. */
export const wheel = (): HTMLElement | null => $('rgWheel');
