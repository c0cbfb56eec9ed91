import { type Brush, type Point, SIZE } from './hurt-brush';

type Mark = (where: string, size: number) => void;

/** The marks by which a damage is known, each painted at a place and in a size. */
export function marksWith(brush: Brush): Record<string, Mark> {
  const {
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
  } = brush;
  const { cloth, material, picture } = brush.hurt;
  /** What broke off last. */
  let shard: Point[] | undefined;

  const paint: Record<string, Mark> = {
    crack(where, size) {
      const from = where === 'a' ? within('a') : onEdge(where);
      const main = way(from, inwards(from), big * (0.14 + 0.13 * size));
      const fork = main[Math.floor(main.length * between(0.35, 0.7))] as Point;
      const branch = way(fork, inwards(from) + between(0.5, 1) * (luck() < 0.5 ? 1 : -1), big * 0.07 * size);
      inside(() => {
        crack(main, 1.3 + size * 0.5);
        crack(branch, 0.8 + size * 0.3);
      });
    },
    gap(where, size) {
      const from = onEdge(where);
      const line = way(from, material === 'wood' ? 0.02 : inwards(from), big * (0.3 + 0.14 * size), 0.4);
      inside(() => {
        if (missing) stroke(line, body, 4 + size * 1.3, 0.85);
        crack(line, 2 + size * 0.7);
      });
    },
    chip(where, size) {
      const [x, y] = onEdge(where);
      const r = big * (0.025 + 0.035 * size);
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
      const x = area.reduce((sum, p) => sum + p[0], 0) / area.length;
      const y = area.reduce((sum, p) => sum + p[1], 0) / area.length;
      onCloth(() => {
        pen.rotate(between(0.5, 1.3));
        pen.scale(0.86, 0.66);
        pen.translate(-x, -y);
        path(area.map(([u, v]): Point => [u + 2, v + 4]));
        pen.fillStyle = body;
        pen.fill();
        path(area);
        pen.clip();
        whole();
        pen.clip('evenodd');
        pen.drawImage(picture, 0, 0, SIZE, SIZE);
      });
    },
    tear(where, size) {
      const from = onEdge(where);
      const angle = Math.atan2(middle[1] - from[1], middle[0] - from[0]);
      const long = big * (0.05 + 0.06 * size);
      const wide = long * between(0.28, 0.5);
      const start: Point = [from[0] - Math.cos(angle) * 8, from[1] - Math.sin(angle) * 8];
      const side = (k: number): Point => [start[0] - Math.sin(angle) * k, start[1] + Math.cos(angle) * k];
      const tip: Point = [start[0] + Math.cos(angle) * long, start[1] + Math.sin(angle) * long];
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
          const line = way(from, between(0, 7), big * between(0.12, 0.3), 0.45);
          stroke(line, '#f6ffe9', 2.6, 0.35 * faint);
          stroke(line, '#27361d', 0.9, 0.65 * faint);
        }
      });
    },
    seam(_, size) {
      const from = onEdge('s');
      const line = way(from, inwards(from), big * 1.1, 0.5);
      inside(() => {
        stroke(line, '#6d4717', 2.4 + size * 1.5, 0.75 * faint);
        stroke(line, '#d9ab5a', 1 + size * 0.8, 0.85 * faint);
        stroke(line, '#23110a', 0.9, 0.7 * faint);
      });
    },
    peel(where, size) {
      for (let i = 0; i < 4 + size * 4; i++) {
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
      const [from, to, side] = wide ? [box.t, box.b, box.l] : [box.l, box.r, box.t];
      const at = side + (wide ? box.r - box.l : box.b - box.t) * (where === 'r' ? between(0.3, 0.42) : 0.6);
      const turned = ([x, y]: Point): Point => (wide ? [y, x] : [x, y]);
      const cut = way([from - 20, at], 0, to - from + 40, 0.3).map(turned);
      if (!missing) {
        inside(() => crack(cut, 1.6));
        return;
      }
      const half = [...cut, turned([to + 60, -60]), turned([from - 60, -60])];
      const onlyHalf = () => {
        path(half);
        pen.clip();
        pen.beginPath();
        for (const part of wider) trace(part);
        pen.clip('evenodd');
      };
      pen.save();
      onlyHalf();
      pen.drawImage(cloth, 0, 0, SIZE, SIZE);
      pen.restore();
      const hinge = turned([(from + to) / 2, at]);
      const away = turned([between(-3, 3), -4 - size * 3]);
      pen.save();
      pen.translate(hinge[0] + away[0], hinge[1] + away[1]);
      pen.rotate((0.035 + 0.02 * size) * (luck() < 0.5 ? 1 : -1));
      pen.translate(-hinge[0], -hinge[1]);
      onlyHalf();
      pen.drawImage(picture, 0, 0, SIZE, SIZE);
      stroke(cut, '#120703', 3, 0.8);
      pen.restore();
    },
    trim(_, size) {
      for (const y of [box.t, box.b]) {
        const deep = big * 0.02 * size;
        const line = way([box.l - 12, y + (y === box.t ? deep : -deep)], 0, box.r - box.l + 24, 0.12);
        const end = line[line.length - 1] as Point;
        const beyond = y === box.t ? y - 20 : y + 20;
        if (missing) gone([...line, [end[0], beyond], [box.l - 12, beyond]], 1.4, false);
        else inside(() => stroke(line, '#5b3f28', 1, 0.5));
      }
    },
    dent(where, size) {
      const [x, y] = where === 'a' ? within('a') : onEdge(where);
      const r = big * (0.05 + 0.03 * size);
      inside(() => {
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
          const line = way(from, between(-0.9, -0.3), big * between(0.03, 0.12), 0.12);
          stroke(line, luck() < 0.6 ? '#fff1d6' : '#1c0e07', between(0.6, 1.6), between(0.25, 0.65) * faint);
        }
      });
    },
    star(where) {
      const from = within(where);
      inside(() => {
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
            const r = i % 4 < 2 || (i > 9 && i < 22) ? 17 : 20.5;
            pen.lineTo(Math.cos((i / 48) * 6.283) * r, Math.sin((i / 48) * 6.283) * r);
          }
          pen.closePath();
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
  return paint;
}
