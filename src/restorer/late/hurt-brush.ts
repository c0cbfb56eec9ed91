import type { Material } from '../damage.table';

export type Point = readonly [x: number, y: number];

/** The side of every picture. */
export const PIECE_CANVAS_SIZE = 512;

/** How a piece came out of it. */
export type Finish = 'hurt' | 'mended' | 'overdone';

export interface HurtPicture {
  picture: CanvasImageSource;
  /** The bare cloth: it shows where something broke off. */
  cloth: CanvasImageSource;
  /** The piece's outline, its largest part first. */
  outline: readonly (readonly Point[])[];
  material: Material;
  /** What is to be shown, as the table has it. */
  marks: string;
  /** The same piece always breaks in the same way. */
  seed: string;
  /** How much of the damage is left, up to 1. */
  left: number;
  finish: Finish;
}

/** What comes to light where the surface is gone, and old glue in its joints. */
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

/** What every mark of a damage is painted with: it knows where the piece is, and how much of its damage is still to be seen. */
export class Brush {
  readonly pen: CanvasRenderingContext2D;
  readonly hurt: HurtPicture;
  readonly luck: () => number;
  /** The colour under the surface, and that of what fills a gap. */
  readonly body: string;
  readonly filler: string;
  /** Where the piece lies, and its longer side. */
  readonly box: { l: number; r: number; t: number; b: number };
  private readonly middle: Point;
  readonly big: number;
  /** A restorer has had it. What broke off may be missing all the same. */
  readonly mended: boolean;
  readonly missing: boolean;
  /** How strong stains are, and how dark lines: a crack that was mended stays as a hair. */
  readonly strong: number;
  readonly faint: number;
  /** What broke off last. */
  shard?: readonly Point[];
  private readonly shape: readonly Point[];
  /** A little more than the piece itself: its soft edge goes with it. */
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
  /** A length between two shares of the piece's own. */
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
  /** From now on only what lies on the piece is painted. */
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
  /** Draws round an area. */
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

  /** A point on the piece's edge, in the region that the letter names. */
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
  /** A point within the piece. */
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
  /** A point on the edge where a region is named, else anywhere on the piece. */
  place(where: string): Point {
    return where === 'a' ? this.within('a') : this.onEdge(where);
  }
  toMiddle([x, y]: Point): number {
    return Math.atan2(this.middle[1] - y, this.middle[0] - x);
  }
  /** The direction from a point into the piece, more or less. */
  inwards(from: Point): number {
    return this.toMiddle(from) + this.between(-0.5, 0.5);
  }

  /** Breaks every side of a closed line in two, a few times over. */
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
  /** A jagged way from a point, about as long as told, towards an angle. */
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

  /** A joint runs as far as the piece does: a string of beads it crosses on one side only. */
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

  /** Something that lies on the cloth before the piece. */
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

  /** Soft stains, with grains in them where it is told how many. */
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

  /** An area breaks off: it is missing, or a restorer has filled it. */
  lose(area: readonly Point[], thick: number, hollow = false): void {
    if (this.missing) this.gone(area, thick, hollow);
    else this.filled(area);
  }
  /** The cloth shows, and at the edge how thick the piece is. A hollow one shows its inside. */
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
