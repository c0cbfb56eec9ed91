import type { Material } from '../damage.table';

export type Point = readonly [x: number, y: number];

/** Width and height of the canvas, in pixels. */
export const PIECE_CANVAS_SIZE = 512;

/** The state in which a piece is drawn. */
export type Finish = 'hurt' | 'mended' | 'overdone';

export interface HurtPicture {
  picture: CanvasImageSource;
  /** Picture of the bare cloth, which shows where something broke off. */
  cloth: CanvasImageSource;
  /** The piece's outline, its largest part first. */
  outline: readonly (readonly Point[])[];
  material: Material;
  /** The marks to draw, as in `DAMAGE_MARKS`. */
  marks: string;
  /** Random seed, so that a piece's damage always looks the same. */
  seed: string;
  /** How much of the damage is left, up to 1. */
  left: number;
  finish: Finish;
}

/** Colour under the surface, by material; also that of filled gaps. */
const BODY: Readonly<Record<Material, string>> = {
  ceramic: '#cdbfa6',
  paper: '#d9c8a2',
  jade: '#c4cdb4',
  stone: '#b3a690',
  metal: '#a9733c',
  wood: '#b98a55',
  lacquer: '#9a7347',
  clock: '#8f7a55',
  textile: '#b39a74',
  misc: '#b79f7d',
};

function luckOf(text: string): () => number {
  let seed = 2_166_136_261;
  for (let i = 0; i < text.length; i++) seed = Math.imul(seed ^ text.charCodeAt(i), 16_777_619);
  return () => {
    seed = Math.imul(seed ^ (seed >>> 15), seed | 1);
    seed ^= seed + Math.imul(seed ^ (seed >>> 7), seed | 61);
    return ((seed ^ (seed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Drawing tools for all marks of damage. Knows the piece's outline, and how much of its damage is still visible. */
export class Brush {
  readonly pen: CanvasRenderingContext2D;
  readonly hurt: HurtPicture;
  readonly luck: () => number;
  /** Colour under the surface, and of the filler in gaps. */
  readonly body: string;
  readonly filler: string;
  /** The piece's bounding box, its centre, and its longer side. */
  readonly box: { l: number; r: number; t: number; b: number };
  private readonly middle: Point;
  readonly big: number;
  /** Whether it was restored, and whether broken-off parts are missing, which is possible even then. */
  readonly mended: boolean;
  readonly missing: boolean;
  /** Opacity of stains, and of lines: a mended crack remains as a hairline. */
  readonly strong: number;
  readonly faint: number;
  /** The area that broke off last. */
  shard?: readonly Point[];
  private readonly shape: readonly Point[];
  /** The outline, slightly enlarged to include the picture's soft edge. */
  private readonly wider: readonly (readonly Point[])[];

  constructor(pen: CanvasRenderingContext2D, hurt: HurtPicture) {
    const { outline, material, left, finish } = hurt;
    this.pen = pen;
    this.hurt = hurt;
    this.luck = luckOf(hurt.seed);
    this.body = BODY[material];
    this.filler = finish === 'overdone' ? '#f4ead2' : this.body;
    this.shape = outline[0] ?? [];
    const xs = this.shape.map(([x]) => x);
    const ys = this.shape.map(([, y]) => y);
    const box = { l: Math.min(...xs), r: Math.max(...xs), t: Math.min(...ys), b: Math.max(...ys) };
    const [mx, my] = [(box.l + box.r) / 2, (box.t + box.b) / 2];
    this.box = box;
    this.middle = [mx, my];
    this.big = Math.max(box.r - box.l, box.b - box.t);
    this.wider = outline.map((part) =>
      part.map(([x, y]): Point => [mx + (x - mx) * 1.025, my + (y - my) * 1.025]),
    );
    this.mended = finish !== 'hurt';
    this.missing = !this.mended || left > 0.55;
    this.strong = Math.min(1, left);
    this.faint = this.mended ? 0.18 + 0.82 * this.strong : 1;
  }

  between(a: number, b: number): number {
    return a + this.luck() * (b - a);
  }
  /** A random length, between two shares of the piece's size. */
  length(a: number, b: number): number {
    return this.big * this.between(a, b);
  }

  private trace(points: readonly Point[], close = true): void {
    points.forEach(([x, y], i) => {
      if (i) this.pen.lineTo(x, y);
      else this.pen.moveTo(x, y);
    });
    if (close) this.pen.closePath();
  }
  path(points: readonly Point[], close = true): void {
    this.pen.beginPath();
    this.trace(points, close);
  }
  private outline(parts: readonly (readonly Point[])[]): void {
    this.pen.beginPath();
    for (const part of parts) this.trace(part);
  }
  /** Clips all further drawing to the piece. */
  clipToPiece(soft = false): void {
    this.outline(soft ? this.wider : this.hurt.outline);
    this.pen.clip('evenodd');
  }
  /** Paints within the piece. */
  inside(paint: () => void): void {
    this.pen.save();
    this.clipToPiece();
    paint();
    this.pen.restore();
  }

  stroke(points: readonly Point[], colour: string, width: number, alpha = 1): void {
    const { pen } = this;
    this.path(points, false);
    pen.globalAlpha = alpha;
    pen.strokeStyle = colour;
    pen.lineWidth = width;
    pen.stroke();
    pen.globalAlpha = 1;
  }
  /** Draws an area's outline. */
  rim([first, ...others]: readonly Point[], colour: string, width: number, alpha = 1): void {
    if (first) this.stroke([first, ...others, first], colour, width, alpha);
  }
  fill(area: readonly Point[], colour: string, alpha = 1): void {
    const { pen } = this;
    this.path(area);
    pen.globalAlpha = alpha;
    pen.fillStyle = colour;
    pen.fill();
    pen.globalAlpha = 1;
  }

  /** A random point on the piece's edge, in the region of this letter (see `DAMAGE_MARKS`). */
  onEdge(where: string): Point {
    const { shape, box, middle } = this;
    const walk: Point[] = [];
    shape.forEach((a, i) => {
      const b = shape[(i + 1) % shape.length] as Point;
      const steps = Math.max(1, Math.round(Math.hypot(b[0] - a[0], b[1] - a[1]) / 8));
      for (let k = 0; k < steps; k++) {
        walk.push([a[0] + ((b[0] - a[0]) * k) / steps, a[1] + ((b[1] - a[1]) * k) / steps]);
      }
    });
    const height = box.b - box.t;
    const fits = {
      r: ([, y]: Point) => y < box.t + height * 0.22,
      f: ([, y]: Point) => y > box.b - height * 0.16,
      s: ([, y]: Point) => y > box.t + height * 0.25 && y < box.b - height * 0.25,
    }[where];
    const there = fits ? walk.filter(fits) : walk;
    return (there.length ? there : walk)[Math.floor(this.luck() * (there.length || walk.length))] ?? middle;
  }
  /** A random point within the piece. */
  within(where: string): Point {
    const { box, middle } = this;
    const height = box.b - box.t;
    const [from, to] = where === 'f' ? [0.72, 1] : where === 'r' ? [0, 0.3] : [0.08, 0.92];
    for (let tries = 0; tries < 24; tries++) {
      const x = this.between(box.l, box.r);
      const y = box.t + height * this.between(from, to);
      this.outline(this.hurt.outline);
      if (this.pen.isPointInPath(x, y, 'evenodd')) return [x, y];
    }
    return middle;
  }
  /** A random point: anywhere on the piece for `a`, else on the edge of that region. */
  place(where: string): Point {
    return where === 'a' ? this.within('a') : this.onEdge(where);
  }
  toMiddle([x, y]: Point): number {
    return Math.atan2(this.middle[1] - y, this.middle[0] - x);
  }
  /** Roughly the direction from a point to the piece's centre. */
  inwards(from: Point): number {
    return this.toMiddle(from) + this.between(-0.5, 0.5);
  }

  /** Makes a closed line jagged: splits every side in two, `times` times, with random offsets. */
  private rough(points: readonly Point[], times: number, wild = 0.16): Point[] {
    let line = [...points];
    for (let i = 0; i < times; i++) {
      line = line.flatMap((a, k): Point[] => {
        const b = line[(k + 1) % line.length] as Point;
        const bend = this.between(-wild, wild);
        return [a, [(a[0] + b[0]) / 2 + (b[1] - a[1]) * bend, (a[1] + b[1]) / 2 - (b[0] - a[0]) * bend]];
      });
    }
    return line;
  }
  /** An area with a ragged edge. */
  blob([x, y]: Point, radius: number, corners = 7, times = 3): Point[] {
    const turn = this.between(0, 6);
    const round = Array.from({ length: corners }, (_, i): Point => {
      const angle = turn + ((i + this.between(-0.3, 0.3)) / corners) * Math.PI * 2;
      const r = radius * this.between(0.6, 1.15);
      return [x + Math.cos(angle) * r, y + Math.sin(angle) * r];
    });
    return this.rough(round, times);
  }
  /** A jagged line from a point towards an angle, of about this length. */
  way([x, y]: Point, angle: number, length: number, wild = 0.75): Point[] {
    const points: Point[] = [[x, y]];
    let heading = angle;
    for (let gone = 0; gone < length; ) {
      const step = this.between(7, 19);
      heading += (angle - heading) * 0.4 + this.between(-wild, wild);
      x += Math.cos(heading) * step;
      y += Math.sin(heading) * step;
      gone += step;
      points.push([x, y]);
    }
    return points;
  }

  /** Cuts a line off where it leaves the piece: in a string of beads it must not continue across the gap. */
  upToGap(line: readonly Point[]): readonly Point[] {
    const end = line.findIndex((point, i) => i > 1 && !this.isOn(point));
    return end < 0 ? line : line.slice(0, end + 1);
  }
  private isOn([x, y]: Point): boolean {
    let on = false;
    for (const part of this.hurt.outline) {
      part.forEach(([ax, ay], i) => {
        const [bx, by] = part[(i + 1) % part.length] as Point;
        if (ay > y !== by > y && x < ax + ((y - ay) / (by - ay)) * (bx - ax)) on = !on;
      });
    }
    return on;
  }

  crack(points: readonly Point[], width: number): void {
    const { mended, strong, faint } = this;
    if (this.hurt.finish === 'overdone') {
      // Fresh putty, wider than the crack ever was, and whiter than anything around it.
      this.stroke(points, '#fffdf6', 3.4 + width * 1.5, 0.8);
      this.stroke(points, '#cbb89a', 0.8, 0.5);
      return;
    }
    const w = Math.max(0.8, width * (mended ? 0.45 + 0.55 * strong : 1));
    const light = points.map(([x, y]): Point => [x + 1.1, y + 1.2]);
    this.stroke(light, '#fff3dc', w * 0.9, 0.45 * faint);
    this.stroke(points, mended && !this.missing ? '#5b3f28' : '#160a05', w, 0.9 * faint);
  }

  /** Draws something that lies on the cloth in front of the piece. */
  onCloth(draw: () => void, at = 0.8): void {
    const { pen, box } = this;
    pen.save();
    pen.translate(
      box.l + (box.r - box.l) * at + this.between(-8, 8),
      Math.min(PIECE_CANVAS_SIZE - 34, box.b + 12),
    );
    pen.globalAlpha = 0.5;
    pen.fillStyle = '#0b0402';
    pen.beginPath();
    pen.ellipse(5, 7, 23, 7, 0, 0, 7);
    pen.fill();
    pen.globalAlpha = 1;
    draw();
    pen.restore();
  }

  /** Draws soft stains, each with this many `grains`. */
  blotches(
    colour: string,
    where: string,
    size: number,
    { mode = 'multiply' as GlobalCompositeOperation, alpha = 0.8, grains = 0, spots = 5 } = {},
  ): void {
    const { pen, big, strong } = this;
    this.inside(() => {
      pen.globalCompositeOperation = mode;
      for (let i = 0; i < spots * size; i++) {
        const [x, y] = this.within(where);
        const r = big * this.between(0.04, 0.1) * (0.6 + size * 0.28);
        const soft = pen.createRadialGradient(x, y, 0, x, y, r);
        soft.addColorStop(0, colour);
        soft.addColorStop(0.55, `${colour}99`);
        soft.addColorStop(1, `${colour}00`);
        pen.globalAlpha = alpha * strong * this.between(0.5, 1);
        pen.fillStyle = soft;
        pen.fillRect(x - r, y - r, r * 2, r * 2);
        for (let k = 0; k < grains; k++) {
          const angle = this.between(0, 7);
          const far = r * Math.sqrt(this.luck()) * 1.1;
          const grain = this.between(0.7, 2.3);
          pen.fillStyle = colour;
          pen.fillRect(x + Math.cos(angle) * far, y + Math.sin(angle) * far, grain, grain);
        }
      }
    });
  }

  private bareCloth(): void {
    const { pen } = this;
    pen.drawImage(this.hurt.cloth, 0, 0, PIECE_CANVAS_SIZE, PIECE_CANVAS_SIZE);
    pen.globalAlpha = 0.22;
    pen.fillStyle = '#0a0301';
    pen.fillRect(0, 0, PIECE_CANVAS_SIZE, PIECE_CANVAS_SIZE);
    pen.globalAlpha = 1;
  }

  /** Draws an area that broke off: missing, or filled by a restorer. */
  lose(area: readonly Point[], thick: number, hollow = false): void {
    if (this.missing) this.gone(area, thick, hollow);
    else this.filled(area);
  }
  /** Draws a missing area: the cloth, and the piece's thickness at the edge. A hollow piece shows its inside. */
  private gone(area: readonly Point[], thick: number, hollow: boolean): void {
    const { pen, box, big } = this;
    pen.save();
    this.path(area);
    pen.clip();
    this.clipToPiece(true);
    this.bareCloth();
    this.inside(() => {
      pen.fillStyle = this.body;
      pen.fillRect(0, 0, PIECE_CANVAS_SIZE, PIECE_CANVAS_SIZE);
      this.path(area.map(([x, y]): Point => [x + thick * 0.55, y - thick * 0.8]));
      if (hollow) {
        const deep = pen.createLinearGradient(0, box.t, 0, box.t + big * 0.4);
        deep.addColorStop(0, '#2c211a');
        deep.addColorStop(1, '#75685a');
        pen.fillStyle = deep;
        pen.fill();
      } else {
        pen.clip();
        this.bareCloth();
      }
    });
    pen.restore();
    this.inside(() => {
      this.rim(area, '#140803', 1.5, 0.75);
      const light = area.map(([x, y]): Point => [x - 1.2, y + 1.2]);
      this.stroke(light, '#fff6e2', 1, 0.35);
    });
  }
  private filled(area: readonly Point[]): void {
    const overdone = this.hurt.finish === 'overdone';
    this.inside(() => {
      this.fill(area, this.filler, overdone ? 0.62 : 0.12 + 0.45 * this.strong);
      this.rim(area, '#4a3220', 0.9, overdone ? 0.55 : 0.2 + 0.4 * this.strong);
    });
  }
}
