import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Drawing } from '../src/page/icons.table.ts';

/** The parts of PathKit that are used here. */
interface PathKit {
  FromSVGString(path: string): Path;
  StrokeCap: { ROUND: unknown };
  StrokeJoin: { ROUND: unknown };
  PathOp: { UNION: unknown };
  FillType: { EVENODD: unknown };
}
interface Path {
  stroke(how: { width: number; cap: unknown; join: unknown }): Path;
  setFillType(how: unknown): void;
  simplify(): Path;
  op(other: Path, how: unknown): Path;
  /** Each command as its kind, followed by its coordinates. */
  toCmds(): number[][];
  delete(): void;
}

export type Point = readonly [x: number, y: number];

/** One closed curve: its corners, each with the control point of the curve that leads to it, or none. */
export type Contour = { to: Point; control?: Point }[];

const LINE_WIDTH = 1.7;

const require = createRequire(import.meta.url);
const load = require('pathkit-wasm/bin/pathkit.js') as (how: { wasmBinary: Buffer }) => Promise<PathKit>;

/** Turns drawings of lines and solid parts into plain outlines. */
export async function outliner(): Promise<(drawing: Drawing) => Contour[]> {
  const kit = await load({ wasmBinary: readFileSync(require.resolve('pathkit-wasm/bin/pathkit.wasm')) });
  return ({ line, solid }) => {
    const parts: Path[] = [];
    if (line) {
      const path = kit.FromSVGString(line);
      parts.push(
        path.stroke({ width: LINE_WIDTH, cap: kit.StrokeCap.ROUND, join: kit.StrokeJoin.ROUND }).simplify(),
      );
    }
    if (solid) {
      const path = kit.FromSVGString(solid);
      path.setFillType(kit.FillType.EVENODD);
      parts.push(path.simplify());
    }
    const [first, second] = parts;
    if (!first) return [];
    const whole = second ? first.op(second, kit.PathOp.UNION) : first;
    const contours = readContours(whole.toCmds());
    for (const part of new Set([...parts, whole])) part.delete();
    return turned(contours);
  };
}

const middle = (a: Point, b: Point, t = 0.5): Point => [a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t];

function readContours(commands: number[][]): Contour[] {
  const contours: Contour[] = [];
  let contour: Contour = [];
  let at: Point = [0, 0];
  const go = (to: Point, control?: Point) => {
    contour.push({ to, control });
    at = to;
  };
  for (const [kind, ...n] of commands) {
    const point = (i: number): Point => [n[i * 2] as number, n[i * 2 + 1] as number];
    if (kind === 0) {
      contour = [];
      contours.push(contour);
      at = point(0);
      contour.push({ to: at });
    } else if (kind === 1) go(point(0));
    else if (kind === 2) go(point(1), point(0));
    else if (kind === 3) halveConic(at, point(0), point(1), n[4] as number, go);
    else if (kind === 4) cutCubic(at, point(0), point(1), point(2), go);
  }
  return contours.filter((found) => found.length > 2);
}

/** Splits a conic curve (a quarter circle) into two quadratic ones. */
function halveConic(
  from: Point,
  control: Point,
  to: Point,
  weight: number,
  go: (to: Point, c: Point) => void,
): void {
  const pull = weight / (1 + weight);
  const first = middle(from, control, pull);
  const second = middle(to, control, pull);
  go(middle(first, second), first);
  go(to, second);
}

/** Splits a cubic curve into four quadratic ones. */
function cutCubic(a: Point, b: Point, c: Point, d: Point, go: (to: Point, c: Point) => void): void {
  const STEPS = 4;
  const at = (t: number): Point => {
    const [ab, bc, cd] = [middle(a, b, t), middle(b, c, t), middle(c, d, t)];
    return middle(middle(ab, bc, t), middle(bc, cd, t), t);
  };
  for (let i = 0; i < STEPS; i++) {
    const [from, half, to] = [at(i / STEPS), at((i + 0.5) / STEPS), at((i + 1) / STEPS)];
    go(to, [2 * half[0] - (from[0] + to[0]) / 2, 2 * half[1] - (from[1] + to[1]) / 2]);
  }
}

/** Makes outlines run one way and the holes in them the other, as fonts require. */
function turned(contours: Contour[]): Contour[] {
  return contours.map((contour) => {
    const start = contour[0]?.to as Point;
    const depth = contours.filter((other) => other !== contour && holds(other, start)).length;
    return area(contour) > 0 === (depth % 2 === 0) ? contour : reverseContour(contour);
  });
}

/** Each corner with the next one. */
const sides = (contour: Contour): [Point, Point][] =>
  contour.map(({ to }, i) => [to, (contour[(i + 1) % contour.length] as Contour[0]).to]);

const area = (contour: Contour): number =>
  sides(contour).reduce((sum, [a, b]) => sum + a[0] * b[1] - b[0] * a[1], 0);

function holds(contour: Contour, [x, y]: Point): boolean {
  const crossed = sides(contour).filter(
    ([a, b]) => a[1] > y !== b[1] > y && x < ((b[0] - a[0]) * (y - a[1])) / (b[1] - a[1]) + a[0],
  );
  return crossed.length % 2 === 1;
}

const reverseContour = (contour: Contour): Contour =>
  contour.map((_, i) => {
    const from = contour.length - 1 - i;
    return { to: contour[from]?.to as Point, control: contour[from + 1]?.control };
  });
