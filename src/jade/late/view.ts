import { rand } from '../../core/chance';
import type { Readings, Stone } from '../fields';
import { STONE3D } from '../views';
import { buildMaskFromScratches, grindHole, type Mask, S3D_H, S3D_W } from './mask';
import { m4mul, m4rotX, m4rotY } from './matrix';
import { buildRockGeo, type Point, type Rock } from './rock';
import type { Paint, Surface } from './surface';

export const S3D_CAMZ = 3.1;
export const S3D_FOV = Math.PI / 4;
/** Half the height that the camera sees at a distance of 1. */
const HALF = Math.tan(S3D_FOV / 2);

export type StoneMode = 'observe' | 'light' | 'wipe' | 'window';

/** Position of the two halves of a cut stone, in view units and radians. */
export interface Halves {
  gap: number;
  turn: number;
  tilt: number;
  lean: number;
  near: number;
  drop: number;
  /** Where the light between them is. */
  lamp: [number, number, number];
}

/** State of a cut animation. */
export interface Cut {
  /** Start time (`performance.now()`), and the stone's `rotY` at that time. */
  since: number;
  from: number;
  /** The result; set when the blade is through. */
  found?: { kind: number; color: number; crack: number; win: boolean };
  /** When the halves were first drawn, and when last. */
  seen?: number;
  drawn?: number;
}

/** Display state of a stone; not saved. */
export interface View {
  stone: Stone;
  rotX: number;
  rotY: number;
  /** Automatic rotation per 1/60 s, in radians. */
  spin: number;
  mode: StoneMode;
  /** Position of the torch, as fractions of the canvas size. */
  lightX: number;
  lightY: number;
  /** Brightness of the torch. */
  lit: number;
  dragging: boolean;
  geo: Rock;
  mask: Mask;
  maskDirty: boolean;
  /** The hole being ground, with the mask to display meanwhile. */
  wheel: { u: number; v: number; r: number; t: number; mask: Mask } | null;
  lastScratch: { u: number; v: number; r: number } | null;
  surface: Surface | null;
  /** Parameters of the latest skin. */
  paint?: Paint;
  /** Cached surface point under the torch, with the torch position and rotation it was calculated for. */
  spot?: { x: number; y: number; rotX: number; rotY: number; point: Point };
  cut: Cut | null;
  halves: Halves | null;
  /** Half the width of the cut face; calculated when first needed. */
  face?: number;
  /** Canvas size in CSS pixels. */
  width: number;
  height: number;
}

/** Returns a stone's view, created on first use. `turn` keeps the rotation that a stone had on the stall. */
export function ensureStone3D(stone: Stone, turn?: number): View {
  const known = STONE3D.of[stone.id];
  if (known) return known;
  const view: View = {
    stone,
    rotX: 0,
    rotY: turn ?? rand(0, 6.28),
    spin: rand(0.0045, 0.0085),
    mode: 'observe',
    lightX: 0.5,
    lightY: 0.28,
    lit: 0,
    dragging: false,
    geo: buildRockGeo(stone),
    mask: buildMaskFromScratches(stone),
    maskDirty: true,
    wheel: null,
    lastScratch: null,
    surface: null,
    cut: null,
    halves: null,
    width: S3D_W,
    height: S3D_H,
  };
  STONE3D.of[stone.id] = view;
  return view;
}

/** Scale of the rock: its own size, or less if the canvas is too small. */
export function fitOf({ stone, geo, width, height }: View): number {
  const size = stone.sz || 1;
  const limit = HALF * S3D_CAMZ * Math.min(width / height, 1) * 0.9;
  return Math.min(size, limit / geo.maxR);
}

/** Distance of the stone's lowest point below the middle of its canvas, as a fraction of the canvas height. */
export const footOf = (view: View): number => (-view.geo.low * fitOf(view)) / (2 * HALF * S3D_CAMZ);

/** A point of the surface under a point of the canvas. */
export interface Hit {
  u: number;
  v: number;
  point: Point;
}

/**
 * Returns the surface point under a canvas point, on the side that faces the player; null beside the stone. The rock is
 * approximated by an ellipsoid that gets closer with each round.
 */
export function raycastStone({ id }: Pick<Stone, 'id'>, x: number, y: number): Hit | null {
  const view = STONE3D.of[id];
  return view ? pickOf(view, x, y) : null;
}

export function pickOf(view: View, x: number, y: number): Hit | null {
  const { geo, width, height } = view;
  const size = fitOf(view);
  const turn = m4mul(m4rotY(view.rotY), m4rotX(view.rotX));
  const intoStone = (v: Point): Point => {
    const axis = (c: number) =>
      (turn[c] as number) * v[0] + (turn[c + 1] as number) * v[1] + (turn[c + 2] as number) * v[2];
    return [axis(0), axis(4), axis(8)];
  };
  const eye = intoStone([0, 0, S3D_CAMZ]);
  const nx = (2 * x) / S3D_W - 1;
  const ny = 1 - (2 * y) / S3D_H;
  const ray = intoStone([nx * HALF * (width / height), ny * HALF, -1]);
  let reach = geo.maxR / Math.max(geo.ex, geo.ey, geo.ez);
  let hit: Hit | null = null;
  for (let round = 0; round < 6; round++) {
    const radii = [geo.ex * size * reach, geo.ey * size * reach, geo.ez * size * reach] as const;
    let [a, b, c] = [0, 0, -1];
    for (const axis of [0, 1, 2] as const) {
      const r2 = radii[axis] ** 2;
      a += ray[axis] ** 2 / r2;
      b += (2 * eye[axis] * ray[axis]) / r2;
      c += eye[axis] ** 2 / r2;
    }
    const root = b * b - 4 * a * c;
    if (root < 0) return hit;
    // The nearer of the two points: the far one lies behind the stone.
    const t = (-b - Math.sqrt(root)) / (2 * a);
    const on = (axis: 0 | 1 | 2) => (eye[axis] + t * ray[axis]) / radii[axis];
    const [bx, by, bz] = [on(0), on(1), on(2)];
    const u = Math.atan2(bx, bz) / (2 * Math.PI);
    const v = Math.asin(Math.max(-1, Math.min(1, by / Math.hypot(bx, by, bz)))) / Math.PI + 0.5;
    const point = geo.at(u, v);
    reach = Math.hypot(point[0] / geo.ex, point[1] / geo.ey, point[2] / geo.ez);
    hit = { u: u - Math.floor(u), v, point };
  }
  return hit;
}

/** Holes closer than this to the last one count as the same hole. */
const SAME_HOLE_DISTANCE = 0.04;

/**
 * Grinds a hole into the skin under a canvas point. The save and the mask are final at once; on screen the hole grows
 * under the tool.
 */
export function grindAt(stone: Stone, x: number, y: number, r: number): void {
  const view = STONE3D.of[stone.id];
  const hit = view && pickOf(view, x, y);
  if (!hit) return;
  const { u, v } = hit;
  view.wheel = { u, v, r, t: 0, mask: view.mask.slice() };
  grindHole(view.mask, { u, v, r });
  view.maskDirty = true;
  const last = view.lastScratch;
  // A wider hole in the same place is stored as well.
  if (last && Math.hypot(last.u - u, last.v - v) <= SAME_HOLE_DISTANCE && r <= last.r) return;
  stone.skinScratches = [...(stone.skinScratches ?? []), { u, v, r }];
  view.lastScratch = { u, v, r };
}

/** Lets the displayed hole grow by `step`, in 1/60 s. */
export function growHole(view: View, step: number): void {
  const { wheel } = view;
  if (!wheel) return;
  wheel.t = Math.min(1, wheel.t + step / (wheel.r > 0.1 ? 42 : 22));
  grindHole(wheel.mask, { u: wheel.u, v: wheel.v, r: wheel.r * (1 - (1 - wheel.t) ** 2) });
  view.maskDirty = true;
  if (wheel.t === 1) view.wheel = null;
}

/**
 * The painter's `uMark`: fineness of the sand, pine flower, moss, python band. Until the skin is wiped, these are
 * derived from the stone's id, so that nothing hidden shows; afterwards from the readings.
 */
export function skinMarksOf(
  { wiped, seen }: { wiped: boolean; seen: Readings },
  seed: number,
): readonly number[] {
  if (!wiped || seen.sand === undefined) return [((seed * 7) % 10) / 10, 0, seed % 5 ? 0 : 0.25, 0];
  return [1 - seen.sand / 2, (seen.song ?? 0) / 3, (seen.moss ?? 0) * 0.4, seen.python ? 1 : 0];
}
