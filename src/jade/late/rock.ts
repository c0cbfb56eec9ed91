import type { Stone } from '../fields';

const TAU = Math.PI * 2;

/** Segments of the mesh around the rock, and from bottom to top. */
const SEGMENTS_AROUND = 64;
const SEGMENTS_UP = 40;
const ROW = SEGMENTS_AROUND + 1;

export type Point = readonly [x: number, y: number, z: number];

export interface Mesh {
  pos: Float32Array;
  nrm: Float32Array;
  uv: Float32Array;
  idx: Uint16Array;
  /** Triangle indexes for the same surface with every second vertex. */
  coarse?: Uint16Array;
}

/** A rock's mesh, with its radii before the lumps (`ex`, `ey`, `ez`), its largest radius and its lowest point. */
export interface Rock extends Mesh {
  ex: number;
  ey: number;
  ez: number;
  maxR: number;
  low: number;
  seed: number;
  /** The surface point at `u` around and `v` up, from 0 to 1. */
  at: (u: number, v: number) => Point;
}

export function hash2(i: number, j: number, seed: number): number {
  const n = Math.sin(127.1 * i + 311.7 * j + 53.3 * seed) * 43758.5453;
  return n - Math.floor(n);
}

export function vnoise(x: number, y: number, seed: number): number {
  const [i, j] = [Math.floor(x), Math.floor(y)];
  let [f, g] = [x - i, y - j];
  f = f * f * (3 - 2 * f);
  g = g * g * (3 - 2 * g);
  const a = hash2(i, j, seed);
  const b = hash2(i + 1, j, seed);
  const c = hash2(i, j + 1, seed);
  const d = hash2(i + 1, j + 1, seed);
  return a + (b - a) * f + (c - a) * g + (a - b - c + d) * f * g;
}

/** Fractal noise of four octaves, from 0 to below 0.9375. */
export function fbm(x: number, y: number, seed: number): number {
  let sum = 0;
  for (let octave = 0, k = 1; octave < 4; octave++, k *= 2) {
    sum += vnoise(x * k, y * k, seed + 19.7 * octave) / (k * 2);
  }
  return sum;
}

function smooth(from: number, to: number, x: number): number {
  const t = Math.max(0, Math.min(1, (x - from) / (to - from)));
  return t * t * (3 - 2 * t);
}

/** Basic shapes of a stone: round, tall and thin, flat and wide, craggy. */
const BODIES = [
  { x: 1, y: 1, z: 1, lumps: 0.28, many: 3 },
  { x: 0.8, y: 1.44, z: 0.84, lumps: 0.28, many: 2.6 },
  { x: 1.24, y: 0.66, z: 1.18, lumps: 0.28, many: 3.2 },
  { x: 1.14, y: 1.1, z: 1.1, lumps: 0.4, many: 4.8 },
] as const;

type Shaped = Pick<Stone, 'id' | 'shape'>;

const built = new WeakMap<Shaped, Rock>();

/** Returns a stone's mesh, cached. It depends only on the id and shape, so it reveals nothing of what is inside. */
export function buildRockGeo(stone: Shaped): Rock {
  const known = built.get(stone);
  if (known) return known;
  const steps = buildRock(stone);
  while (!steps.next().done);
  return built.get(stone) as Rock;
}

/** Builds a stone's mesh in advance, one row per step: building it at once would block the main thread. */
export function* buildRock(stone: Shaped): Generator<void, void> {
  if (built.has(stone)) return;
  let seed = 8;
  for (const letter of String(stone.id || '')) seed = (seed * 31 + letter.charCodeAt(0)) % 9973;
  const body = BODIES[Math.abs(Math.trunc(stone.shape || 0)) % 4] ?? BODIES[0];
  const ex = (0.86 + 0.22 * hash2(1, seed, 11)) * body.x;
  const ey = (0.82 + 0.22 * hash2(2, seed, 11)) * body.y;
  const ez = (0.86 + 0.22 * hash2(3, seed, 11)) * body.z;
  const lump = (u: number, v: number): number =>
    body.lumps * fbm(u * body.many, v * (0.7 * body.many + 0.4), seed) +
    0.028 * (fbm(u * 8 + 3, v * 7 + 1, seed + 5) - 0.5);
  const [foot, top] = [lump(0.3, 0), lump(0.3, 1)];
  const worn = facets(seed);

  const at = (round: number, v: number): Point => {
    const u = round - Math.floor(round);
    // Blend the surface at the seam and at both poles, where it would otherwise show edges.
    const seam = smooth(0.72, 1, u);
    let r = seam ? lump(u, v) * (1 - seam) + lump(u - 1, v) * seam : lump(u, v);
    const low = smooth(0.2, 0, v);
    const high = smooth(0.8, 1, v);
    r = 0.86 + (r * (1 - low) + foot * low) * (1 - high) + top * high;
    const lon = u * TAU;
    const lat = (v - 0.5) * Math.PI;
    const x = Math.cos(lat) * Math.sin(lon);
    const y = Math.sin(lat);
    const z = Math.cos(lat) * Math.cos(lon);
    for (const [fx, fy, fz, reach] of worn) {
      const d = x * fx + y * fy + z * fz;
      const over = d * r - reach;
      if (over <= -0.06) continue;
      r -= ((over > 0.06 ? over : ((over + 0.06) * (over + 0.06)) / 0.24) * 0.86) / Math.max(d, 0.4);
    }
    return [x * ex * r, y * ey * r, z * ez * r];
  };

  const pos = new Float32Array(ROW * (SEGMENTS_UP + 1) * 3);
  const uv = new Float32Array(ROW * (SEGMENTS_UP + 1) * 2);
  let maxR = 0;
  let low = 0;
  for (let j = 0, n = 0; j <= SEGMENTS_UP; j++) {
    yield;
    for (let i = 0; i <= SEGMENTS_AROUND; i++, n++) {
      const point = at(i / SEGMENTS_AROUND, j / SEGMENTS_UP);
      pos.set(point, n * 3);
      uv[n * 2] = i / SEGMENTS_AROUND;
      uv[n * 2 + 1] = j / SEGMENTS_UP;
      maxR = Math.max(maxR, Math.hypot(...point));
      low = Math.min(low, point[1]);
    }
  }
  yield;
  const nrm = normalsOf(pos);
  built.set(stone, { pos, nrm, uv, idx: FINE, coarse: COARSE, ex, ey, ez, maxR, low, seed, at });
}

/** Nine flattened sides of the rock: the direction each one faces, and its distance from the centre. */
function facets(seed: number): (readonly [number, number, number, number])[] {
  return Array.from({ length: 9 }, (_, i) => {
    const z = 2 * hash2(i, seed, 3) - 1;
    const turn = TAU * hash2(i, seed, 5);
    const r = Math.sqrt(1 - z * z);
    return [r * Math.sin(turn), z * 0.8, r * Math.cos(turn), 0.86 + 0.12 * hash2(i, seed, 7)] as const;
  });
}

/** Vertex normals, calculated from the neighbours in the grid. */
function normalsOf(pos: Float32Array): Float32Array {
  const nrm = new Float32Array(pos.length);
  for (let j = 0, n = 0; j <= SEGMENTS_UP; j++) {
    for (let i = 0; i <= SEGMENTS_AROUND; i++, n += 3) {
      if (j === 0 || j === SEGMENTS_UP) {
        nrm[n + 1] = j ? 1 : -1;
        continue;
      }
      const right = (j * ROW + ((i + 1) % SEGMENTS_AROUND)) * 3;
      const left = (j * ROW + ((i + SEGMENTS_AROUND - 1) % SEGMENTS_AROUND)) * 3;
      const above = n + ROW * 3;
      const below = n - ROW * 3;
      const d = (a: number, b: number, axis: number) => (pos[a + axis] as number) - (pos[b + axis] as number);
      const [ux, uy, uz] = [d(right, left, 0), d(right, left, 1), d(right, left, 2)];
      const [vx, vy, vz] = [d(above, below, 0), d(above, below, 1), d(above, below, 2)];
      let [x, y, z] = [uy * vz - uz * vy, uz * vx - ux * vz, ux * vy - uy * vx];
      let length = Math.hypot(x, y, z) || 1;
      if (x * (pos[n] as number) + y * (pos[n + 1] as number) + z * (pos[n + 2] as number) < 0)
        length = -length;
      [x, y, z] = [x / length, y / length, z / length];
      nrm.set([x, y, z], n);
    }
  }
  return nrm;
}

/** Triangle indexes between vertices that are `apart` steps apart in the grid. */
function triangles(apart: number): Uint16Array {
  const idx: number[] = [];
  const up = ROW * apart;
  for (let j = 0; j < SEGMENTS_UP; j += apart) {
    for (let i = 0; i < SEGMENTS_AROUND; i += apart) {
      const a = j * ROW + i;
      const b = a + apart;
      idx.push(a, a + up, b, b, a + up, b + up);
    }
  }
  return new Uint16Array(idx);
}

const FINE = triangles(1);
const COARSE = triangles(2);

/** Mesh of a flat disc, for the shadow on the cloth. */
export function buildDiscGeo(segments = 32): Mesh {
  const pos = [0, 0, 0];
  const nrm = [0, 0, 1];
  const uv = [0.5, 0.5];
  const idx: number[] = [];
  for (let i = 0; i <= segments; i++) {
    const [x, y] = [Math.cos((i / segments) * TAU), Math.sin((i / segments) * TAU)];
    pos.push(x, y, 0);
    nrm.push(0, 0, 1);
    uv.push(0.5 * x + 0.5, 0.5 * y + 0.5);
    if (i) idx.push(0, i, i + 1);
  }
  return {
    pos: new Float32Array(pos),
    nrm: new Float32Array(nrm),
    uv: new Float32Array(uv),
    idx: new Uint16Array(idx),
  };
}
