import type { Material } from '../damage.table';

export type Point = readonly [x: number, y: number];

/** The side of every picture. */
export const SIZE = 512;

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

export type Brush = ReturnType<typeof brushFor>;

/** What every mark of a damage is painted with: where the piece is, and how much of its damage is still to be seen. */
export function brushFor(pen: CanvasRenderingContext2D, hurt: HurtPicture) {
  const { cloth, outline, material, left, finish } = hurt;
  const luck = luckOf(hurt.seed);
  const between = (a: number, b: number) => a + luck() * (b - a);
  const body = BODY[material];
  const shape = outline[0] ?? [];
  const xs = shape.map(([x]) => x);
  const ys = shape.map(([, y]) => y);
  const box = { l: Math.min(...xs), r: Math.max(...xs), t: Math.min(...ys), b: Math.max(...ys) };
  const middle: Point = [(box.l + box.r) / 2, (box.t + box.b) / 2];
  const big = Math.max(box.r - box.l, box.b - box.t);

  const trace = (points: readonly Point[], close = true) => {
    points.forEach(([x, y], i) => {
      if (i) pen.lineTo(x, y);
      else pen.moveTo(x, y);
    });
    if (close) pen.closePath();
  };
  const path = (points: readonly Point[], close = true) => {
    pen.beginPath();
    trace(points, close);
  };
  const whole = () => {
    pen.beginPath();
    for (const part of outline) trace(part);
  };
  /** Paints within the piece. */
  const inside = (paint: () => void) => {
    pen.save();
    whole();
    pen.clip('evenodd');
    paint();
    pen.restore();
  };
  const stroke = (points: readonly Point[], colour: string, width: number, alpha = 1) => {
    path(points, false);
    pen.globalAlpha = alpha;
    pen.strokeStyle = colour;
    pen.lineWidth = width;
    pen.stroke();
    pen.globalAlpha = 1;
  };

  /** A point on the piece's edge, in the region that the letter names. */
  const onEdge = (where: string): Point => {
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
    return (there.length ? there : walk)[Math.floor(luck() * (there.length || walk.length))] ?? middle;
  };
  const isInside = (x: number, y: number): boolean => {
    whole();
    return pen.isPointInPath(x, y, 'evenodd');
  };
  /** A point within the piece. */
  const within = (where: string): Point => {
    const height = box.b - box.t;
    const [from, to] = where === 'f' ? [0.72, 1] : where === 'r' ? [0, 0.3] : [0.08, 0.92];
    for (let tries = 0; tries < 24; tries++) {
      const x = between(box.l, box.r);
      const y = box.t + height * between(from, to);
      if (isInside(x, y)) return [x, y];
    }
    return middle;
  };

  /** Breaks every side of a closed line in two, a few times over. */
  const rough = (points: readonly Point[], times: number, wild = 0.16): Point[] => {
    let line = [...points];
    for (let i = 0; i < times; i++) {
      line = line.flatMap((a, k): Point[] => {
        const b = line[(k + 1) % line.length] as Point;
        const bend = between(-wild, wild);
        return [a, [(a[0] + b[0]) / 2 + (b[1] - a[1]) * bend, (a[1] + b[1]) / 2 - (b[0] - a[0]) * bend]];
      });
    }
    return line;
  };
  const blob = ([x, y]: Point, radius: number, corners = 7, times = 3): Point[] => {
    const turn = between(0, 6);
    const round = Array.from({ length: corners }, (_, i): Point => {
      const angle = turn + ((i + between(-0.3, 0.3)) / corners) * Math.PI * 2;
      const r = radius * between(0.6, 1.15);
      return [x + Math.cos(angle) * r, y + Math.sin(angle) * r];
    });
    return rough(round, times);
  };
  /** A jagged way from a point, about as long as told, towards an angle. */
  const way = ([x, y]: Point, angle: number, length: number, wild = 0.75): Point[] => {
    const points: Point[] = [[x, y]];
    let heading = angle;
    for (let gone = 0; gone < length; ) {
      const step = between(7, 19);
      heading += (angle - heading) * 0.4 + between(-wild, wild);
      x += Math.cos(heading) * step;
      y += Math.sin(heading) * step;
      gone += step;
      points.push([x, y]);
    }
    return points;
  };
  const inwards = ([x, y]: Point): number => Math.atan2(middle[1] - y, middle[0] - x) + between(-0.5, 0.5);

  // A crack that was mended stays as a hair.
  const mended = finish !== 'hurt';
  const strong = Math.min(1, left);
  const faint = mended ? 0.18 + 0.82 * strong : 1;
  const missing = !mended || left > 0.55;
  const filler = finish === 'overdone' ? '#f4ead2' : body;

  const crack = (points: readonly Point[], width: number) => {
    if (finish === 'overdone') {
      // Fresh putty, wider than the crack ever was, and whiter than anything around it.
      stroke(points, '#fffdf6', 3.4 + width * 1.5, 0.8);
      stroke(points, '#cbb89a', 0.8, 0.5);
      return;
    }
    const w = Math.max(0.8, width * (mended ? 0.45 + 0.55 * strong : 1));
    stroke(
      points.map(([x, y]): Point => [x + 1.1, y + 1.2]),
      '#fff3dc',
      w * 0.9,
      0.45 * faint,
    );
    stroke(points, mended && !missing ? '#5b3f28' : '#160a05', w, 0.9 * faint);
  };
  /** Something that lies on the cloth before the piece. */
  const onCloth = (draw: () => void, at = 0.8) => {
    pen.save();
    pen.translate(box.l + (box.r - box.l) * at + between(-8, 8), Math.min(SIZE - 34, box.b + 12));
    pen.globalAlpha = 0.5;
    pen.fillStyle = '#0b0402';
    pen.beginPath();
    pen.ellipse(5, 7, 23, 7, 0, 0, 7);
    pen.fill();
    pen.globalAlpha = 1;
    draw();
    pen.restore();
  };

  const blotches = (
    colour: string,
    where: string,
    size: number,
    { mode = 'multiply' as GlobalCompositeOperation, alpha = 0.8, grains = 0, spots = 5 } = {},
  ) =>
    inside(() => {
      pen.globalCompositeOperation = mode;
      for (let i = 0; i < spots * size; i++) {
        const [x, y] = within(where);
        const r = big * between(0.04, 0.1) * (0.6 + size * 0.28);
        const soft = pen.createRadialGradient(x, y, 0, x, y, r);
        soft.addColorStop(0, colour);
        soft.addColorStop(0.55, `${colour}99`);
        soft.addColorStop(1, `${colour}00`);
        pen.globalAlpha = alpha * strong * between(0.5, 1);
        pen.fillStyle = soft;
        pen.fillRect(x - r, y - r, r * 2, r * 2);
        for (let k = 0; k < grains; k++) {
          const angle = between(0, 7);
          const far = r * Math.sqrt(luck()) * 1.1;
          const grain = between(0.7, 2.3);
          pen.fillStyle = colour;
          pen.fillRect(x + Math.cos(angle) * far, y + Math.sin(angle) * far, grain, grain);
        }
      }
    });

  /** A little more than the piece itself: its soft edge goes with it. */
  const wider = outline.map((part) =>
    part.map(([x, y]): Point => [middle[0] + (x - middle[0]) * 1.025, middle[1] + (y - middle[1]) * 1.025]),
  );
  const bareCloth = () => {
    pen.drawImage(cloth, 0, 0, SIZE, SIZE);
    pen.globalAlpha = 0.22;
    pen.fillStyle = '#0a0301';
    pen.fillRect(0, 0, SIZE, SIZE);
    pen.globalAlpha = 1;
  };

  const gone = (area: readonly Point[], thick: number, hollow: boolean) => {
    const shift = ([x, y]: Point): Point => [x + thick * 0.55, y - thick * 0.8];
    pen.save();
    path(area);
    pen.clip();
    pen.beginPath();
    for (const part of wider) trace(part);
    pen.clip('evenodd');
    bareCloth();
    inside(() => {
      pen.fillStyle = body;
      pen.fillRect(0, 0, SIZE, SIZE);
      path(area.map(shift));
      if (hollow) {
        const deep = pen.createLinearGradient(0, box.t, 0, box.t + big * 0.4);
        deep.addColorStop(0, '#2c211a');
        deep.addColorStop(1, '#75685a');
        pen.fillStyle = deep;
        pen.fill();
      } else {
        pen.clip();
        bareCloth();
      }
    });
    pen.restore();
    inside(() => {
      stroke([...area, area[0] as Point], '#140803', 1.5, 0.75);
      stroke(
        area.map(([x, y]): Point => [x - 1.2, y + 1.2]),
        '#fff6e2',
        1,
        0.35,
      );
    });
  };

  const filled = (area: readonly Point[]) =>
    inside(() => {
      path(area);
      pen.globalAlpha = finish === 'overdone' ? 0.62 : 0.12 + 0.45 * strong;
      pen.fillStyle = filler;
      pen.fill();
      pen.globalAlpha = 1;
      stroke([...area, area[0] as Point], '#4a3220', 0.9, finish === 'overdone' ? 0.55 : 0.2 + 0.4 * strong);
    });

  return {
    hurt,
    between,
    big,
    blob,
    blotches,
    body,
    box,
    crack,
    faint,
    filled,
    filler,
    gone,
    inside,
    inwards,
    luck,
    mended,
    middle,
    missing,
    onCloth,
    onEdge,
    path,
    pen,
    stroke,
    strong,
    trace,
    way,
    whole,
    wider,
    within,
  };
}
