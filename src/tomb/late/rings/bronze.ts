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
  /** How far from the centre its needle stands. */
  needle: number;
}

/** The three rings, in parts of the compass's width. */
export const BANDS: Readonly<Three<Band>> = [
  { outer: 0.368, inner: 0.276, glyph: 0.04, needle: 0.325 },
  { outer: 0.267, inner: 0.181, glyph: 0.04, needle: 0.224 },
  { outer: 0.172, inner: 0.103, glyph: 0.034, needle: 0.139 },
];

/** A sign's character until it has been drawn. */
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

/** The place of sign number k while its ring stands at this angle. */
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

/** What is in motion: a ring, and what the eye keeps of it at full speed. */
interface Disc {
  ring: HTMLCanvasElement;
  rush: HTMLCanvasElement;
}

/** Casts a ring, sign by sign: each takes a cheap phone a moment. */
function* drawRingCanvases(band: Band, ring: number, s: number): Generator<undefined, Disc> {
  const side = Math.ceil(band.outer * s + 2) * 2;
  // A streak has nothing sharp: a quarter of the points will do, and the rings start that much sooner.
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
      // Cut into the metal: its edges lie in shadow, however the ring stands.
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

/** The rings as they are cast for this screen; one that is missing is cast when it is needed. */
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

/** Casts those that are still missing. One that was needed meanwhile, or no longer fits the screen, isn't kept. */
function* drawMissingRings(): Generator<undefined, void> {
  for (const [ring, band] of BANDS.entries()) {
    const side = cast;
    if (discs[ring]) continue;
    const ready = yield* drawRingCanvases(band, ring, side);
    if (side === cast) discs[ring] ??= ready;
  }
}

/** Where the rings lie, and the outermost of them. */
let laid: { plate?: Element; outer?: HTMLCanvasElement } = {};

/**
 * Lays the rings onto their plate, one with each frame after the plate itself: the page has to copy every one of them
 * when it shows it first.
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
  // With the next frame comes the rest of the room.
  afterFrame(() => afterFrame(() => lay(0)));
}

/** From here on a turning ring is seen as a whole, and from there on only as a streak. In radians a millisecond. */
const BLUR_START_SPEED = 0.007;
const FULL_BLUR_SPEED = 0.022;
/** So many steps of a turn are worked out; between them the ring turns evenly. */
const STEPS = 48;

export interface Turn {
  from: number;
  /** How far it goes, in radians. */
  way: number;
  wait: number;
  lasts: number;
}

/**
 * Lets a ring go: fast, then ever slower. The browser turns it by itself, however busy the page is. Answers
 * what turns, or nothing where the browser can't.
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
  // It gathers speed within a moment.
  blurred[0] = { opacity: 0 };
  return [face.animate(turned, how), rush.animate(blurred, how)];
}

/** How sharp a compass has to be; the panel may stand on the screen larger than it was laid out. */
export const panelScale = { zoom: 1 };

const points = (width: number): number =>
  Math.round(width * panelScale.zoom * Math.min(2, window.devicePixelRatio || 1));

/** The compass at its widest. */
export const MAX_COMPASS_WIDTH = 330;

/** Melts the rings down if they don't fit the screen as it is. */
function measure(): void {
  const side = points(MAX_COMPASS_WIDTH);
  if (cast === side) return;
  cast = side;
  discs = [];
}

/** Lays the rings onto the compass, at these angles. */
export function drawAncient(wheel: Element, angles: readonly number[]): void {
  measure();
  mountRings(wheel.parentElement?.firstElementChild ?? null);
  angles.forEach((angle, ring) => {
    disc(ring).ring.style.transform = `rotate(${angle}rad)`;
  });
}

let letters = false;

/** Casts the rings in small steps, while the player's hands rest. Their characters have to be there first. */
export async function predrawRings(redraw: () => void): Promise<void> {
  const signs = RINGS.flatMap(({ items }) => items.map(({ glyph }) => glyph)).join('');
  if (!letters) {
    try {
      await Promise.all(
        [600, 900].map((weight) => document.fonts.load(`${weight} 20px "Noto Serif SC"`, signs)),
      );
    } catch {
      // The phone's own letters do.
    }
    letters = true;
    discs = [];
  }
  measure();
  runInIdleBatches(drawMissingRings(), redraw);
}

/** What stands still over the rings of the compass on show. */
export const wheel = (): HTMLElement | null => $('rgWheel');
