// Draws a piece as it lies on the restorer's bench: hurt, mended, or mended too well. The picture itself stays as it is;
// everything is painted over it, within its outline.
import type { Material } from '../damage.table';

/**
 * Coordinates count in the picture's own square, from 0 to SIZE, with y growing downwards.
 */
type Point = readonly [x: number, y: number];

/** The side of every picture. */
export const SIZE = 512;

/** How a piece came out of it. */
export type Finish = 'hurt' | 'mended' | 'overdone';

/**
 * The outline needs at least one part with a point in it: the size of the piece and the places of
 * its marks are measured from the first part. Further parts count for clipping alone.
 */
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

/**
 * Turns a text into a repeatable source of numbers from 0 up to but not including 1. The loop
 * folds the text into one 32-bit state, and each call stirs that state further; `>>> 0` makes the
 * result unsigned before the division.
 */
function luckOf(text: string): () => number {
  let seed = 2_166_136_261;
  for (let i = 0; i < text.length; i++) seed = Math.imul(seed ^ text.charCodeAt(i), 16_777_619);
  return () => {
    seed = Math.imul(seed ^ (seed >>> 15), seed | 1);
    seed ^= seed + Math.imul(seed ^ (seed >>> 7), seed | 61);
    return ((seed ^ (seed >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** Paints a piece onto a canvas. */
export function paintHurt(canvas: HTMLCanvasElement, hurt: HurtPicture): void {
  const { picture, cloth, outline, material, marks, left, finish } = hurt;
  const pen = canvas.getContext('2d');
  if (!pen) return;
  // One stream of numbers feeds all the marks, so their order is part of the picture: a call of
  // `luck` or `between` that is added, dropped or moved shifts everything drawn after it for the
  // same seed.
  const luck = luckOf(hurt.seed);
  const between = (a: number, b: number) => a + luck() * (b - a);
  const body = BODY[material];
  const shape = outline[0] ?? [];
  const xs = shape.map(([x]) => x);
  const ys = shape.map(([, y]) => y);
  // With no points these would be infinite and the middle not a number.
  const box = { l: Math.min(...xs), r: Math.max(...xs), t: Math.min(...ys), b: Math.max(...ys) };
  const middle: Point = [(box.l + box.r) / 2, (box.t + box.b) / 2];
  // The longer side is the measure for nearly all marks, so a small piece gets small damage.
  const big = Math.max(box.r - box.l, box.b - box.t);

  // Adds to the current path without starting a new one, so that several parts can be joined and
  // then clipped or filled together.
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
  // Replaces the current path. It is used with the even-odd rule, by which a part that lies within
  // another one becomes a hole.
  const whole = () => {
    pen.beginPath();
    for (const part of outline) trace(part);
  };
  /** Paints within the piece. */
  const inside = (paint: () => void) => {
    // The restore drops the clip and also alpha, blend mode and dashes that `paint` has set. The
    // outline is still the current path when `paint` starts, so it has to begin a path of its own
    // before it fills or strokes.
    pen.save();
    whole();
    pen.clip('evenodd');
    paint();
    pen.restore();
  };
  const stroke = (points: readonly Point[], colour: string, width: number, alpha = 1) => {
    // The line stays open; for a closed shape the callers repeat its first point at the end. Alpha
    // is 1 afterwards, whatever it was before, so a caller that needs another value sets it again.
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
      // Long sides get more points, about one for 8 units, so that each stretch of the edge is
      // about equally likely: a side of 40 gives 5 points, a side of 3 still gives 1.
      const steps = Math.max(1, Math.round(Math.hypot(b[0] - a[0], b[1] - a[1]) / 8));
      for (let k = 0; k < steps; k++) {
        walk.push([a[0] + ((b[0] - a[0]) * k) / steps, a[1] + ((b[1] - a[1]) * k) / steps]);
      }
    });
    const height = box.b - box.t;
    // For a piece from y 50 to y 450, "r" is the edge above 138, "f" the edge below 386 and "s"
    // the edge between 150 and 350. Any other letter, such as "a", means the whole edge.
    const fits = {
      r: ([, y]: Point) => y < box.t + height * 0.22,
      f: ([, y]: Point) => y > box.b - height * 0.16,
      s: ([, y]: Point) => y > box.t + height * 0.25 && y < box.b - height * 0.25,
    }[where];
    const there = fits ? walk.filter(fits) : walk;
    // If the region holds no edge point, the whole edge serves instead; the middle is left for an
    // outline without points.
    return (there.length ? there : walk)[Math.floor(luck() * (there.length || walk.length))] ?? middle;
  };
  const isInside = (x: number, y: number): boolean => {
    // This overwrites the current path, so a point has to be picked before the path of a mark is
    // begun. The pen must not be moved or turned here either: the path follows its transform, the
    // tested point does not.
    whole();
    return pen.isPointInPath(x, y, 'evenodd');
  };
  /** A point within the piece. */
  const within = (where: string): Point => {
    const height = box.b - box.t;
    // The bands are not the same as in `onEdge`, and "s" has none here: it falls to the wide
    // middle band.
    const [from, to] = where === 'f' ? [0.72, 1] : where === 'r' ? [0, 0.3] : [0.08, 0.92];
    // Guesses in the box until one hits the piece. A slim or hollow shape takes more guesses, and
    // so more numbers from `luck`; after 24 misses the middle is taken, which may lie outside a
    // curved outline.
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
      // Each round doubles the points and pushes every new one sideways by at most `wild` times
      // the length of its side. The sides get shorter, so the jags get finer: 7 corners become 56
      // points after 3 rounds.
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
      // A corner strays by at most 0.3 of its share of the turn, so neighbours can't change places
      // and the ring doesn't cross itself.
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
    // Goes on until the steps add up to the length, so it overshoots by less than one step of 19.
    // It knows nothing of the outline; callers clip it.
    for (let gone = 0; gone < length; ) {
      const step = between(7, 19);
      // Each step first turns back two fifths of the way to the wanted angle and then strays
      // again, so the line wanders but keeps its direction.
      heading += (angle - heading) * 0.4 + between(-wild, wild);
      x += Math.cos(heading) * step;
      y += Math.sin(heading) * step;
      gone += step;
      points.push([x, y]);
    }
    return points;
  };
  // Each call strays anew by up to half a radian, so two calls for the same point give two angles.
  const inwards = ([x, y]: Point): number => Math.atan2(middle[1] - y, middle[0] - x) + between(-0.5, 0.5);

  // A crack that was mended stays as a hair.
  const mended = finish !== 'hurt';
  // This weakens stains at any finish, while `faint` leaves a hurt piece at full strength. With
  // half of the damage left, a mended piece has `strong` 0.5 and `faint` 0.59.
  const strong = Math.min(1, left);
  const faint = mended ? 0.18 + 0.82 * strong : 1;
  // A mended piece still shows its gaps while more than 0.55 of the damage is left; from there
  // down they count as filled. This holds for an overdone one too.
  const missing = !mended || left > 0.55;
  const filler = finish === 'overdone' ? '#f4ead2' : body;

  const crack = (points: readonly Point[], width: number) => {
    if (finish === 'overdone') {
      // Fresh putty, wider than the crack ever was, and whiter than anything around it.
      stroke(points, '#fffdf6', 3.4 + width * 1.5, 0.8);
      stroke(points, '#cbb89a', 0.8, 0.5);
      return;
    }
    // A mended crack of width 2 with half of the damage left is drawn 1.45 wide; nothing gets
    // thinner than 0.8, or it would vanish.
    const w = Math.max(0.8, width * (mended ? 0.45 + 0.55 * strong : 1));
    // The pale line goes first and a little to the lower right, so that it shows beside the dark
    // one as a lit edge.
    stroke(
      points.map(([x, y]): Point => [x + 1.1, y + 1.2]),
      '#fff3dc',
      w * 0.9,
      0.45 * faint,
    );
    stroke(points, mended && !missing ? '#5b3f28' : '#160a05', w, 0.9 * faint);
  };
  // The outline of the latest chip, kept for `shard`, which therefore has to come after `chip` in
  // the marks.
  let shard: Point[] | undefined;

  /** Something that lies on the cloth before the piece. */
  const onCloth = (draw: () => void, at = 0.8) => {
    pen.save();
    // From here on `draw` works around its own zero point, just below the piece. The height stops
    // at 478, so that a piece reaching to the bottom still has room for it.
    pen.translate(box.l + (box.r - box.l) * at + between(-8, 8), Math.min(SIZE - 34, box.b + 12));
    pen.globalAlpha = 0.5;
    pen.fillStyle = '#0b0402';
    pen.beginPath();
    // An end angle of 7 is a little more than a full turn in radians, which closes the ellipse;
    // the other round shapes do the same.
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
      // `spots` is multiplied by the size: the usual 5 make 10 blotches at size 2, and each is
      // larger as well.
      for (let i = 0; i < spots * size; i++) {
        const [x, y] = within(where);
        const r = big * between(0.04, 0.1) * (0.6 + size * 0.28);
        const soft = pen.createRadialGradient(x, y, 0, x, y, r);
        soft.addColorStop(0, colour);
        // Two digits of opacity are hung onto the colour, so it has to be given as # and six
        // digits.
        soft.addColorStop(0.55, `${colour}99`);
        soft.addColorStop(1, `${colour}00`);
        pen.globalAlpha = alpha * strong * between(0.5, 1);
        pen.fillStyle = soft;
        pen.fillRect(x - r, y - r, r * 2, r * 2);
        for (let k = 0; k < grains; k++) {
          const angle = between(0, 7);
          // The root spreads the grains evenly over the disc; without it they would crowd at its
          // centre.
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
  // Covers the whole square, so the caller has to set a clip first. The dark veil makes the cloth
  // look shaded behind the break.
  const bareCloth = () => {
    pen.drawImage(cloth, 0, 0, SIZE, SIZE);
    pen.globalAlpha = 0.22;
    pen.fillStyle = '#0a0301';
    pen.fillRect(0, 0, SIZE, SIZE);
    pen.globalAlpha = 1;
  };

  // Takes a part of the piece away: cloth over the area, the bare body within the outline, then
  // cloth again on the same area moved up and to the right. What stays uncovered at the lower left
  // is the thickness of the break. A `thick` of 4.5 moves it by about 2.5 and 3.6.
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
      // A hollow piece shows its dark inside instead of the cloth, darkest at the top.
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
    // Drawn after the restore, since the clip to the area would cut off the outer half of these
    // lines.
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

  // Reached when no gap is shown any more, so the fill of a well mended piece stays below 0.37. An
  // overdone one ignores what is left and stays plain to see.
  const filled = (area: readonly Point[]) =>
    inside(() => {
      path(area);
      pen.globalAlpha = finish === 'overdone' ? 0.62 : 0.12 + 0.45 * strong;
      pen.fillStyle = filler;
      pen.fill();
      pen.globalAlpha = 1;
      stroke([...area, area[0] as Point], '#4a3220', 0.9, finish === 'overdone' ? 0.55 : 0.2 + 0.4 * strong);
    });

  // The keys are the words used in `marks`. Each entry gets the letter of a region and a size, and
  // may ignore either.
  const paint: Record<string, (where: string, size: number) => void> = {
    crack(where, size) {
      const from = where === 'a' ? within('a') : onEdge(where);
      // With a longer side of 400 and size 2 the main crack is about 160 long.
      const main = way(from, inwards(from), big * (0.14 + 0.13 * size));
      const fork = main[Math.floor(main.length * between(0.35, 0.7))] as Point;
      const branch = way(fork, inwards(from) + between(0.5, 1) * (luck() < 0.5 ? 1 : -1), big * 0.07 * size);
      inside(() => {
        // This is the brush above, not the entry of the same name: a method's name isn't visible
        // inside it.
        crack(main, 1.3 + size * 0.5);
        crack(branch, 0.8 + size * 0.3);
      });
    },
    gap(where, size) {
      const from = onEdge(where);
      // In wood the gap runs nearly level; elsewhere it heads for the middle.
      const line = way(from, material === 'wood' ? 0.02 : inwards(from), big * (0.3 + 0.14 * size), 0.4);
      inside(() => {
        if (missing) stroke(line, body, 4 + size * 1.3, 0.85);
        crack(line, 2 + size * 0.7);
      });
    },
    chip(where, size) {
      const [x, y] = onEdge(where);
      const r = big * (0.025 + 0.035 * size);
      // Moves the centre a quarter of the radius inwards, so that more of the chip falls on the
      // piece than beside it.
      const lean = 0.25 * r;
      const angle = Math.atan2(middle[1] - y, middle[0] - x);
      const area = blob([x + Math.cos(angle) * lean, y + Math.sin(angle) * lean], r);
      if (missing) gone(area, 2.5 + size * 2, material === 'ceramic' && where === 'r');
      else filled(area);
      shard = area;
    },
    shard() {
      const area = shard;
      if (!area || !missing) return;
      // The mean of its points serves as the centre to turn the shard around.
      const x = area.reduce((sum, p) => sum + p[0], 0) / area.length;
      const y = area.reduce((sum, p) => sum + p[1], 0) / area.length;
      onCloth(() => {
        // The pen applies these from the last to the first: the shard is brought to the zero
        // point, flattened, then turned. In another order it would swing away from its place on
        // the cloth.
        pen.rotate(between(0.5, 1.3));
        pen.scale(0.86, 0.66);
        pen.translate(-x, -y);
        // The same shape in the body colour, slightly lower, shows as the thickness of the shard.
        path(area.map(([u, v]): Point => [u + 2, v + 4]));
        pen.fillStyle = body;
        pen.fill();
        path(area);
        pen.clip();
        whole();
        pen.clip('evenodd');
        // Taken from the untouched picture through the chip's outline, so the shard carries the
        // very pattern that is missing above.
        pen.drawImage(picture, 0, 0, SIZE, SIZE);
      });
    },
    tear(where, size) {
      const from = onEdge(where);
      const angle = Math.atan2(middle[1] - from[1], middle[0] - from[0]);
      const long = big * (0.05 + 0.06 * size);
      const wide = long * between(0.28, 0.5);
      // Starts 8 outside the edge, so that the tear opens there instead of leaving a strip. At
      // size 1 and a longer side of 400 it is 44 long and reaches about 36 into the piece.
      const start: Point = [from[0] - Math.cos(angle) * 8, from[1] - Math.sin(angle) * 8];
      const side = (k: number): Point => [start[0] - Math.sin(angle) * k, start[1] + Math.cos(angle) * k];
      const tip: Point = [start[0] + Math.cos(angle) * long, start[1] + Math.sin(angle) * long];
      // Leaves out the end point itself; the next side begins there, so the corner isn't doubled.
      const ragged = (a: Point, b: Point): Point[] =>
        Array.from({ length: 7 }, (_, i) => [
          a[0] + ((b[0] - a[0]) * i) / 7 + between(-3, 3),
          a[1] + ((b[1] - a[1]) * i) / 7 + between(-3, 3),
        ]);
      const area = [...ragged(side(-wide), tip), ...ragged(tip, side(wide))];
      if (missing) gone(area, 2, false);
      else filled(area);
    },
    hole(where, size) {
      for (let i = 0; i < size * 2; i++) {
        const area = blob(within(where), big * between(0.018, 0.045));
        if (missing) gone(area, 1.6, false);
        else filled(area);
      }
    },
    worm(where, size) {
      inside(() => {
        for (let i = 0; i < size * 11; i++) {
          let [x, y] = within(where);
          const run = Math.floor(between(1, 5));
          const angle = between(0, 7);
          // One to four bites in a row. Each step is shorter than a bite is wide, so they run
          // together into a short track.
          for (let k = 0; k < run; k++) {
            const r = between(1.5, 3.4);
            pen.globalAlpha = faint;
            pen.fillStyle = missing ? '#1c0c06' : body;
            pen.beginPath();
            pen.ellipse(x, y, r, r * 0.85, angle, 0, 7);
            pen.fill();
            pen.globalAlpha = 0.5 * faint;
            pen.strokeStyle = '#f3e2bd';
            pen.lineWidth = 0.8;
            pen.beginPath();
            pen.arc(x, y, r + 0.5, 0.2, 1.9);
            pen.stroke();
            x += Math.cos(angle) * r * 1.7;
            y += Math.sin(angle) * r * 1.7;
          }
        }
      });
    },
    craze(_, size) {
      inside(() => {
        for (let i = 0; i < 16 * size; i++) {
          const line = way(within('a'), between(0, 7), big * between(0.06, 0.2), 0.5);
          stroke(line, '#3a2413', 0.9, 0.55 * faint);
        }
      });
    },
    vein(where, size) {
      const from = within(where);
      inside(() => {
        for (let i = 0; i < size + 1; i++) {
          // All the lines start at the same point and spread from there.
          const line = way(from, between(0, 7), big * between(0.12, 0.3), 0.45);
          stroke(line, '#f6ffe9', 2.6, 0.35 * faint);
          stroke(line, '#27361d', 0.9, 0.65 * faint);
        }
      });
    },
    seam(_, size) {
      const from = onEdge('s');
      // Longer than the piece's longer side, so that it usually crosses it; `inside` cuts off the
      // rest. The strokes go from wide to narrow, or the later ones would hide the earlier.
      const line = way(from, inwards(from), big * 1.1, 0.5);
      inside(() => {
        stroke(line, '#6d4717', 2.4 + size * 1.5, 0.75 * faint);
        stroke(line, '#d9ab5a', 1 + size * 0.8, 0.85 * faint);
        stroke(line, '#23110a', 0.9, 0.7 * faint);
      });
    },
    peel(where, size) {
      for (let i = 0; i < 4 + size * 4; i++) {
        // Flakes on ceramic stay smaller: at size 2 they reach 0.025 of the longer side, on others
        // 0.035.
        const most = material === 'ceramic' ? 0.006 : 0.011;
        const area = blob(within(where), big * between(0.006, 0.013 + most * size), 7, 3);
        inside(() => {
          path(area);
          pen.globalAlpha = missing ? 0.94 : 0.14 + 0.3 * strong;
          pen.fillStyle = filler;
          pen.fill();
          pen.globalAlpha = 1;
          stroke([...area, area[0] as Point], '#1b0b05', 1.4, 0.6 * faint);
        });
      }
    },
    patch(where, size) {
      const area = blob(where === 'a' ? within('a') : onEdge(where), big * (0.06 + 0.035 * size), 5, 2);
      inside(() => {
        path(area);
        // `missing` plays no part here: the patch is seen at any finish, from 0.62 with all the
        // damage left down towards 0.2.
        pen.globalAlpha = 0.2 + 0.42 * strong;
        pen.fillStyle = filler;
        pen.fill();
        pen.globalAlpha = 1;
        stroke([...area, area[0] as Point], '#3b2312', 1.5, 0.75 * faint);
      });
    },
    stitch(where, size) {
      const area = blob(within(where), big * (0.05 + 0.03 * size), 6, 2);
      inside(() => {
        path(area);
        pen.globalAlpha = 0.15 + 0.35 * strong;
        pen.fillStyle = filler;
        pen.fill();
        pen.globalAlpha = 1;
        pen.setLineDash([5, 4]);
        stroke([...area, area[0] as Point], '#2d1a10', 1.8, 0.85 * faint);
        pen.setLineDash([]);
      });
    },
    fold(_, size) {
      inside(() => {
        for (let i = 0; i < size; i++) {
          // The comparisons are made before the `===`. A wide piece gets an upright fold in four
          // cases of five, a tall one in one of five, so folds mostly cross the longer side.
          const upright = box.r - box.l > box.b - box.t === luck() < 0.8;
          const at = between(0.15, 0.85);
          const bend = between(-14, 14);
          const x = box.l + (box.r - box.l) * at;
          const y = box.t + (box.b - box.t) * at;
          const line: Point[] = upright
            ? [
                [x, box.t],
                [x + bend, box.b],
              ]
            : [
                [box.l, y],
                [box.r, y + bend],
              ];
          stroke(line, '#2a160c', 9, 0.16 * faint);
          stroke(line, '#1d0f08', 1.4, 0.7 * faint);
          stroke(
            line.map(([u, v]): Point => [u + 1.6, v + 1.6]),
            '#fff2d2',
            1.3,
            0.6 * faint,
          );
        }
      });
    },
    slip(where, size) {
      // A part of it has come loose: cut across along a jagged line, and moved.
      const wide = box.r - box.l > (box.b - box.t) * 1.5;
      // The cut is worked out as if it ran from left to right; for a wide piece `turned` swaps x
      // and y, so that it runs from top to bottom.
      const [from, to, side] = wide ? [box.t, box.b, box.l] : [box.l, box.r, box.t];
      const at = side + (wide ? box.r - box.l : box.b - box.t) * (where === 'r' ? between(0.3, 0.42) : 0.6);
      const turned = ([x, y]: Point): Point => (wide ? [y, x] : [x, y]);
      const cut = way([from - 20, at], 0, to - from + 40, 0.3).map(turned);
      if (!missing) {
        inside(() => crack(cut, 1.6));
        return;
      }
      // The half above the cut, or left of it, closed far outside the piece so that no edge of it
      // is lost.
      const half = [...cut, turned([to + 60, -60]), turned([from - 60, -60])];
      const onlyHalf = () => {
        path(half);
        pen.clip();
        pen.beginPath();
        for (const part of wider) trace(part);
        pen.clip('evenodd');
      };
      // First the half is wiped with cloth, then it is drawn again, moved and turned. It comes
      // from the untouched picture, so marks painted on that half before this one are gone; those
      // that should show there must come later.
      pen.save();
      onlyHalf();
      pen.drawImage(cloth, 0, 0, SIZE, SIZE);
      pen.restore();
      const hinge = turned([(from + to) / 2, at]);
      const away = turned([between(-3, 3), -3 - size * 1.5]);
      pen.save();
      pen.translate(hinge[0] + away[0], hinge[1] + away[1]);
      pen.rotate((0.02 + 0.014 * size) * (luck() < 0.5 ? 1 : -1));
      pen.translate(-hinge[0], -hinge[1]);
      // The clip is set again under the moved pen, so that it travels with the half.
      onlyHalf();
      pen.drawImage(picture, 0, 0, SIZE, SIZE);
      stroke(cut, '#120703', 3, 0.8);
      pen.restore();
    },
    trim(_, size) {
      for (const y of [box.t, box.b]) {
        // At size 2 and a longer side of 400 the cut lies 16 inside the top and the bottom.
        const deep = big * 0.02 * size;
        const line = way([box.l - 12, y + (y === box.t ? deep : -deep)], 0, box.r - box.l + 24, 0.12);
        const end = line[line.length - 1] as Point;
        // The strip ends 20 outside the piece, so that its far border doesn't show.
        const beyond = y === box.t ? y - 20 : y + 20;
        if (missing) gone([...line, [end[0], beyond], [box.l - 12, beyond]], 1.4, false);
        else inside(() => stroke(line, '#5b3f28', 1, 0.5));
      }
    },
    dent(where, size) {
      const [x, y] = where === 'a' ? within('a') : onEdge(where);
      const r = big * (0.05 + 0.03 * size);
      inside(() => {
        // Dark towards the upper left and light towards the lower right make the spot look sunken.
        for (const [dx, colour, alpha] of [
          [-0.22, '#0c0502', 0.95],
          [0.36, '#fff0cf', 0.7],
        ] as const) {
          const soft = pen.createRadialGradient(x + r * dx, y + r * dx, 0, x + r * dx, y + r * dx, r * 0.8);
          soft.addColorStop(0, colour);
          soft.addColorStop(1, `${colour}00`);
          pen.globalAlpha = alpha * (mended ? strong : 1);
          pen.fillStyle = soft;
          pen.fillRect(x - r * 2, y - r * 2, r * 4, r * 4);
        }
      });
    },
    scratch(where, size) {
      inside(() => {
        for (let i = 0; i < 9 * size; i++) {
          const from = within(where);
          // With y growing downwards, these angles let the scratches rise to the right.
          const line = way(from, between(-0.9, -0.3), big * between(0.03, 0.12), 0.12);
          stroke(line, luck() < 0.6 ? '#fff1d6' : '#1c0e07', between(0.6, 1.6), between(0.25, 0.65) * faint);
        }
      });
    },
    star(where) {
      const from = within(where);
      inside(() => {
        // Nine cracks at about 40 degrees from each other; the size isn't used.
        for (let i = 0; i < 9; i++) crack(way(from, (i / 9) * 6.28, big * between(0.08, 0.24), 0.3), 1.3);
      });
    },
    ghost(where, size) {
      for (let i = 0; i < size; i++) {
        const [x, y] = within(where);
        const r = big * 0.035;
        inside(() => {
          pen.globalAlpha = 0.75 * faint;
          pen.fillStyle = '#e0b982';
          pen.beginPath();
          pen.ellipse(x, y, r, r * 1.2, 0, 0, 7);
          pen.fill();
          pen.fillStyle = '#1a0c06';
          for (const dy of [-0.8, 0.8]) {
            pen.beginPath();
            pen.arc(x, y + r * dy, 2.2, 0, 7);
            pen.fill();
          }
        });
      }
    },
    dust(_, size) {
      if (mended) return;
      pen.fillStyle = material === 'metal' ? '#86b59a' : material === 'wood' ? '#d5ac72' : '#cfc3ac';
      for (let i = 0; i < 70 * size; i++) {
        // The mean of three numbers gathers near the half, so the dust heaps up under the middle
        // and thins out to the sides.
        const spread = (luck() + luck() + luck()) / 3;
        const x = box.l + (box.r - box.l) * (0.1 + spread * 0.8);
        pen.globalAlpha = between(0.3, 0.9);
        pen.fillRect(x, box.b + between(-5, 9), between(0.8, 2.6), between(0.8, 2));
      }
      pen.globalAlpha = 1;
    },
    coil: (_, size) =>
      void (
        mended ||
        onCloth(() => {
          pen.strokeStyle = size > 1 ? '#8f98a3' : '#7fa0c8';
          pen.lineWidth = size > 1 ? 2.4 : 1.4;
          pen.beginPath();
          // Between three and four turns, with the height halved so that the coil seems to lie
          // flat. The first `lineTo` on an empty path just sets the starting point.
          for (let a = 0; a < 23; a += 0.2) {
            const r = 2 + a * 1.3;
            pen.lineTo(Math.cos(a) * r, Math.sin(a) * r * 0.5);
          }
          pen.lineTo(48, -13);
          pen.stroke();
        })
      ),
    gear: () =>
      void (
        mended ||
        onCloth(() => {
          pen.scale(1.5, 0.75);
          pen.beginPath();
          for (let i = 0; i < 48; i++) {
            // Four points make one tooth, twelve in all; between points 10 and 21 the rim stays
            // low, which leaves three teeth worn away.
            const r = i % 4 < 2 || (i > 9 && i < 22) ? 17 : 20.5;
            pen.lineTo(Math.cos((i / 48) * 6.283) * r, Math.sin((i / 48) * 6.283) * r);
          }
          pen.closePath();
          // Without this move a line would join the rim to the hole; the even-odd fill then leaves
          // the hole open.
          pen.moveTo(5, 0);
          pen.arc(0, 0, 5, 0, 7);
          pen.fillStyle = '#b98d3e';
          pen.fill('evenodd');
          pen.strokeStyle = '#f0d08a';
          pen.lineWidth = 1;
          pen.stroke();
        })
      ),
    knob: () =>
      void (
        mended ||
        onCloth(() => {
          pen.rotate(-0.3);
          pen.scale(1.5, 1.5);
          pen.fillStyle = '#c59a4a';
          pen.fillRect(-8, -6, 13, 11);
          pen.fillStyle = '#5d421b';
          for (let i = 0; i < 5; i++) pen.fillRect(-7, -5 + i * 2.1, 11, 0.9);
          pen.fillStyle = '#a8a9a8';
          pen.fillRect(5, -1.5, 17, 2.6);
        })
      ),
    tide(where, size) {
      inside(() => {
        pen.globalCompositeOperation = 'multiply';
        for (let i = 0; i < size; i++) {
          const area = blob(onEdge(where), big * between(0.16, 0.3), 9, 2);
          path(area);
          pen.globalAlpha = 0.34 * strong;
          pen.fillStyle = '#b58a4c';
          pen.fill();
          stroke([...area, area[0] as Point], '#6e4718', 2.4, 0.6 * strong);
        }
      });
    },
    yellow: (where, size) => blotches('#c99a4a', where, size, { alpha: 0.5, spots: 6 }),
    mould: (where, size) => blotches('#4b5140', where, size, { alpha: 0.8, grains: 70, spots: 6 }),
    soil: (where, size) => blotches('#6b3d1b', where, size, { alpha: 0.75, grains: 30 }),
    // Pale colours need the plain mode: `multiply` can only darken, and they would hardly show.
    verdigris: (where, size) =>
      blotches('#8fd0ae', where, size, { mode: 'source-over', alpha: 0.72, grains: 60, spots: 4 }),
    bloom: (where, size) =>
      blotches('#f3ecdc', where, size, { mode: 'source-over', alpha: 0.6, grains: 40, spots: 4 }),
    pit: (where, size) => {
      blotches('#5d3a20', where, size, { alpha: 0.5, spots: 2 });
      paint.worm?.(where, size);
    },
    dull(_, size) {
      inside(() => {
        // Grey in this mode takes colour out and keeps the brightness. The mode has to be set back
        // before the brownish veil, or that would only change the saturation as well.
        pen.globalCompositeOperation = 'saturation';
        pen.globalAlpha = 0.17 * size * strong;
        pen.fillStyle = '#808080';
        pen.fillRect(0, 0, SIZE, SIZE);
        pen.globalCompositeOperation = 'source-over';
        pen.globalAlpha = 0.08 * size * strong;
        pen.fillStyle = '#8c7c66';
        pen.fillRect(0, 0, SIZE, SIZE);
      });
    },
  };

  // Set outside the save around each mark, so it holds for all of them.
  pen.lineJoin = pen.lineCap = 'round';
  // Nothing is cleared first: where the picture is see-through, what the canvas held before stays.
  pen.drawImage(picture, 0, 0, SIZE, SIZE);
  const words = marks.split(' ');
  words.forEach((word, i) => {
    // The first two characters of the next word are region and size: in "chip r2 shard", `chip`
    // gets "r" and 2, "r2" is no entry and is passed over, and `shard` gets "a" and 1. A mark that
    // needs a region must have it right behind it, or it reads the letters of the next mark. Sizes
    // have one digit; 0 or a letter counts as 1.
    const [where = 'a', size = '1'] = words[i + 1] ?? '';
    // Keeps alpha, colours and clips of one mark from reaching the next.
    pen.save();
    paint[word]?.(where, Number(size) || 1);
    pen.restore();
  });
}
