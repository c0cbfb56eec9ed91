import { type Brush, PIECE_CANVAS_SIZE, type Point } from './hurt-brush';

/** Paints one mark of a damage at a place and in a size. */
type Mark = (brush: Brush, where: string, size: number) => void;

const soil =
  (colour: string, looks: Parameters<Brush['blotches']>[3]): Mark =>
  (brush, where, size) =>
    brush.blotches(colour, where, size, looks);

/** A small part that fell out and lies in front of the piece; not drawn once the piece is restored. */
const fallen =
  (draw: (pen: CanvasRenderingContext2D, size: number) => void): Mark =>
  (brush, _, size) => {
    if (!brush.mended) brush.onCloth(() => draw(brush.pen, size));
  };

const worm: Mark = (brush, where, size) => {
  const { pen, faint } = brush;
  brush.inside(() => {
    for (let i = 0; i < size * 11; i++) {
      let [x, y] = brush.within(where);
      const run = Math.floor(brush.between(1, 5));
      const angle = brush.between(0, 7);
      for (let k = 0; k < run; k++) {
        const r = brush.between(1.5, 3.4);
        pen.globalAlpha = faint;
        pen.fillStyle = brush.missing ? '#1c0c06' : brush.body;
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
};

/** All marks of damage, by their name in `DAMAGE_MARKS`. */
export const MARKS: Readonly<Record<string, Mark>> = {
  crack(brush, where, size) {
    const from = brush.place(where);
    const main = brush.upToGap(brush.way(from, brush.inwards(from), brush.big * (0.14 + 0.13 * size)));
    const fork = main[Math.floor(main.length * brush.between(0.35, 0.7))] as Point;
    const aside = brush.inwards(from) + brush.between(0.5, 1) * (brush.luck() < 0.5 ? 1 : -1);
    const branch = brush.way(fork, aside, brush.big * 0.07 * size);
    brush.inside(() => {
      brush.crack(main, 1.3 + size * 0.5);
      brush.crack(branch, 0.8 + size * 0.3);
    });
  },
  gap(brush, where, size) {
    const from = brush.onEdge(where);
    // Wood splits along its grain.
    const angle = brush.hurt.material === 'wood' ? 0.02 : brush.inwards(from);
    const line = brush.way(from, angle, brush.big * (0.3 + 0.14 * size), 0.4);
    brush.inside(() => {
      if (brush.missing) brush.stroke(line, brush.body, 4 + size * 1.3, 0.85);
      brush.crack(line, 2 + size * 0.7);
    });
  },
  chip(brush, where, size) {
    const [x, y] = brush.onEdge(where);
    const r = brush.big * (0.025 + 0.035 * size);
    const lean = 0.25 * r;
    const angle = brush.toMiddle([x, y]);
    const area = brush.blob([x + Math.cos(angle) * lean, y + Math.sin(angle) * lean], r);
    brush.lose(area, 2.5 + size * 2, brush.hurt.material === 'ceramic' && where === 'r');
    brush.shard = area;
  },
  shard(brush) {
    const { pen, shard: area } = brush;
    if (!area || !brush.missing) return;
    const x = area.reduce((sum, p) => sum + p[0], 0) / area.length;
    const y = area.reduce((sum, p) => sum + p[1], 0) / area.length;
    brush.onCloth(() => {
      pen.rotate(brush.between(0.5, 1.3));
      pen.scale(0.86, 0.66);
      pen.translate(-x, -y);
      brush.fill(
        area.map(([u, v]): Point => [u + 2, v + 4]),
        brush.body,
      );
      brush.path(area);
      pen.clip();
      brush.clipToPiece();
      pen.drawImage(brush.hurt.picture, 0, 0, PIECE_CANVAS_SIZE, PIECE_CANVAS_SIZE);
    });
  },
  tear(brush, where, size) {
    const from = brush.onEdge(where);
    const angle = brush.toMiddle(from);
    const long = brush.big * (0.05 + 0.06 * size);
    const wide = long * brush.between(0.28, 0.5);
    const start: Point = [from[0] - Math.cos(angle) * 8, from[1] - Math.sin(angle) * 8];
    const side = (k: number): Point => [start[0] - Math.sin(angle) * k, start[1] + Math.cos(angle) * k];
    const tip: Point = [start[0] + Math.cos(angle) * long, start[1] + Math.sin(angle) * long];
    const ragged = (a: Point, b: Point): Point[] =>
      Array.from({ length: 7 }, (_, i) => [
        a[0] + ((b[0] - a[0]) * i) / 7 + brush.between(-3, 3),
        a[1] + ((b[1] - a[1]) * i) / 7 + brush.between(-3, 3),
      ]);
    brush.lose([...ragged(side(-wide), tip), ...ragged(tip, side(wide))], 2);
  },
  hole(brush, where, size) {
    for (let i = 0; i < size * 2; i++) {
      brush.lose(brush.blob(brush.within(where), brush.length(0.018, 0.045)), 1.6);
    }
  },
  worm,
  craze(brush, _, size) {
    brush.inside(() => {
      for (let i = 0; i < 16 * size; i++) {
        const line = brush.way(brush.within('a'), brush.between(0, 7), brush.length(0.06, 0.2), 0.5);
        brush.stroke(line, '#3a2413', 0.9, 0.55 * brush.faint);
      }
    });
  },
  vein(brush, where, size) {
    const from = brush.within(where);
    brush.inside(() => {
      for (let i = 0; i < size + 1; i++) {
        const line = brush.way(from, brush.between(0, 7), brush.length(0.12, 0.3), 0.45);
        brush.stroke(line, '#f6ffe9', 2.6, 0.35 * brush.faint);
        brush.stroke(line, '#27361d', 0.9, 0.65 * brush.faint);
      }
    });
  },
  seam(brush, _, size) {
    const from = brush.onEdge('s');
    const line = brush.upToGap(brush.way(from, brush.inwards(from), brush.big * 1.1, 0.5));
    brush.inside(() => {
      brush.stroke(line, '#6d4717', 2.4 + size * 1.5, 0.75 * brush.faint);
      brush.stroke(line, '#d9ab5a', 1 + size * 0.8, 0.85 * brush.faint);
      brush.stroke(line, '#23110a', 0.9, 0.7 * brush.faint);
    });
  },
  peel(brush, where, size) {
    const most = brush.hurt.material === 'ceramic' ? 0.006 : 0.011;
    for (let i = 0; i < 4 + size * 4; i++) {
      const area = brush.blob(brush.within(where), brush.length(0.006, 0.013 + most * size));
      brush.inside(() => {
        brush.fill(area, brush.filler, brush.missing ? 0.94 : 0.14 + 0.3 * brush.strong);
        brush.rim(area, '#1b0b05', 1.4, 0.6 * brush.faint);
      });
    }
  },
  patch(brush, where, size) {
    const area = brush.blob(brush.place(where), brush.big * (0.06 + 0.035 * size), 5, 2);
    brush.inside(() => {
      brush.fill(area, brush.filler, 0.2 + 0.42 * brush.strong);
      brush.rim(area, '#3b2312', 1.5, 0.75 * brush.faint);
    });
  },
  stitch(brush, where, size) {
    const area = brush.blob(brush.within(where), brush.big * (0.05 + 0.03 * size), 6, 2);
    brush.inside(() => {
      brush.fill(area, brush.filler, 0.15 + 0.35 * brush.strong);
      brush.pen.setLineDash([5, 4]);
      brush.rim(area, '#2d1a10', 1.8, 0.85 * brush.faint);
      brush.pen.setLineDash([]);
    });
  },
  fold(brush, _, size) {
    const { l, r, t, b } = brush.box;
    brush.inside(() => {
      for (let i = 0; i < size; i++) {
        const upright = r - l > b - t === brush.luck() < 0.8;
        const at = brush.between(0.15, 0.85);
        const bend = brush.between(-14, 14);
        const x = l + (r - l) * at;
        const y = t + (b - t) * at;
        const [from, to]: [Point, Point] = upright
          ? [
              [x, t],
              [x + bend, b],
            ]
          : [
              [l, y],
              [r, y + bend],
            ];
        brush.stroke([from, to], '#2a160c', 9, 0.16 * brush.faint);
        brush.stroke([from, to], '#1d0f08', 1.4, 0.7 * brush.faint);
        const light = [from, to].map(([u, v]): Point => [u + 1.6, v + 1.6]);
        brush.stroke(light, '#fff2d2', 1.3, 0.6 * brush.faint);
      }
    });
  },
  /** A part that came loose: cut off along a jagged line, and shifted. */
  slip(brush, where, size) {
    const { pen } = brush;
    const { l, r, t, b } = brush.box;
    const wide = r - l > (b - t) * 1.5;
    const [from, to, side, deep] = wide ? [t, b, l, r - l] : [l, r, t, b - t];
    const at = side + deep * (where === 'r' ? brush.between(0.3, 0.42) : 0.6);
    const turned = ([x, y]: Point): Point => (wide ? [y, x] : [x, y]);
    const cut = brush.way([from - 20, at], 0, to - from + 40, 0.3).map(turned);
    if (!brush.missing) {
      brush.inside(() => brush.crack(cut, 1.6));
      return;
    }
    const half = [...cut, turned([to + 60, -60]), turned([from - 60, -60])];
    const onlyHalf = () => {
      brush.path(half);
      pen.clip();
      brush.clipToPiece(true);
    };
    pen.save();
    onlyHalf();
    pen.drawImage(brush.hurt.cloth, 0, 0, PIECE_CANVAS_SIZE, PIECE_CANVAS_SIZE);
    pen.restore();
    const hinge = turned([(from + to) / 2, at]);
    const away = turned([brush.between(-3, 3), -4 - size * 3]);
    pen.save();
    pen.translate(hinge[0] + away[0], hinge[1] + away[1]);
    pen.rotate((0.035 + 0.02 * size) * (brush.luck() < 0.5 ? 1 : -1));
    pen.translate(-hinge[0], -hinge[1]);
    onlyHalf();
    pen.drawImage(brush.hurt.picture, 0, 0, PIECE_CANVAS_SIZE, PIECE_CANVAS_SIZE);
    brush.stroke(cut, '#120703', 3, 0.8);
    pen.restore();
  },
  trim(brush, _, size) {
    const { l, r, t, b } = brush.box;
    const deep = brush.big * 0.02 * size;
    for (const [edge, out] of [
      [t, -1],
      [b, 1],
    ] as const) {
      const line = brush.way([l - 12, edge - out * deep], 0, r - l + 24, 0.12);
      const end = line[line.length - 1] as Point;
      const beyond = edge + out * 20;
      if (brush.missing) brush.lose([...line, [end[0], beyond], [l - 12, beyond]], 1.4);
      else brush.inside(() => brush.stroke(line, '#5b3f28', 1, 0.5));
    }
  },
  dent(brush, where, size) {
    const { pen } = brush;
    const [x, y] = brush.place(where);
    const r = brush.big * (0.05 + 0.03 * size);
    brush.inside(() => {
      for (const [aside, colour, alpha] of [
        [-0.22, '#0c0502', 0.95],
        [0.36, '#fff0cf', 0.7],
      ] as const) {
        const [u, v] = [x + r * aside, y + r * aside];
        const soft = pen.createRadialGradient(u, v, 0, u, v, r * 0.8);
        soft.addColorStop(0, colour);
        soft.addColorStop(1, `${colour}00`);
        pen.globalAlpha = alpha * (brush.mended ? brush.strong : 1);
        pen.fillStyle = soft;
        pen.fillRect(x - r * 2, y - r * 2, r * 4, r * 4);
      }
    });
  },
  scratch(brush, where, size) {
    brush.inside(() => {
      for (let i = 0; i < 9 * size; i++) {
        const from = brush.within(where);
        const line = brush.way(from, brush.between(-0.9, -0.3), brush.length(0.03, 0.12), 0.12);
        const colour = brush.luck() < 0.6 ? '#fff1d6' : '#1c0e07';
        brush.stroke(line, colour, brush.between(0.6, 1.6), brush.between(0.25, 0.65) * brush.faint);
      }
    });
  },
  star(brush, where) {
    const from = brush.within(where);
    brush.inside(() => {
      for (let i = 0; i < 9; i++) {
        brush.crack(brush.way(from, (i / 9) * 6.28, brush.length(0.08, 0.24), 0.3), 1.3);
      }
    });
  },
  ghost(brush, where, size) {
    const { pen } = brush;
    const r = brush.big * 0.035;
    for (let i = 0; i < size; i++) {
      const [x, y] = brush.within(where);
      brush.inside(() => {
        pen.globalAlpha = 0.75 * brush.faint;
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
  dust(brush, _, size) {
    const { pen, luck } = brush;
    const { l, r, b } = brush.box;
    const { material } = brush.hurt;
    if (brush.mended) return;
    pen.fillStyle = material === 'metal' ? '#86b59a' : material === 'wood' ? '#d5ac72' : '#cfc3ac';
    for (let i = 0; i < 70 * size; i++) {
      const spread = (luck() + luck() + luck()) / 3;
      const x = l + (r - l) * (0.1 + spread * 0.8);
      pen.globalAlpha = brush.between(0.3, 0.9);
      pen.fillRect(x, b + brush.between(-5, 9), brush.between(0.8, 2.6), brush.between(0.8, 2));
    }
    pen.globalAlpha = 1;
  },
  coil: fallen((pen, size) => {
    pen.strokeStyle = size > 1 ? '#8f98a3' : '#7fa0c8';
    pen.lineWidth = size > 1 ? 2.4 : 1.4;
    pen.beginPath();
    for (let a = 0; a < 23; a += 0.2) {
      const r = 2 + a * 1.3;
      pen.lineTo(Math.cos(a) * r, Math.sin(a) * r * 0.5);
    }
    pen.lineTo(48, -13);
    pen.stroke();
  }),
  gear: fallen((pen) => {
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
  }),
  knob: fallen((pen) => {
    pen.rotate(-0.3);
    pen.scale(1.5, 1.5);
    pen.fillStyle = '#c59a4a';
    pen.fillRect(-8, -6, 13, 11);
    pen.fillStyle = '#5d421b';
    for (let i = 0; i < 5; i++) pen.fillRect(-7, -5 + i * 2.1, 11, 0.9);
    pen.fillStyle = '#a8a9a8';
    pen.fillRect(5, -1.5, 17, 2.6);
  }),
  tide(brush, where, size) {
    brush.inside(() => {
      brush.pen.globalCompositeOperation = 'multiply';
      for (let i = 0; i < size; i++) {
        const area = brush.blob(brush.onEdge(where), brush.length(0.16, 0.3), 9, 2);
        brush.fill(area, '#b58a4c', 0.34 * brush.strong);
        brush.rim(area, '#6e4718', 2.4, 0.6 * brush.strong);
      }
    });
  },
  yellow: soil('#c99a4a', { alpha: 0.5, spots: 6 }),
  mould: soil('#4b5140', { alpha: 0.8, grains: 70, spots: 6 }),
  soil: soil('#6b3d1b', { alpha: 0.75, grains: 30 }),
  verdigris: soil('#8fd0ae', { mode: 'source-over', alpha: 0.72, grains: 60, spots: 4 }),
  bloom: soil('#f3ecdc', { mode: 'source-over', alpha: 0.6, grains: 40, spots: 4 }),
  pit(brush, where, size) {
    brush.blotches('#5d3a20', where, size, { alpha: 0.5, spots: 2 });
    worm(brush, where, size);
  },
  dull(brush, _, size) {
    const { pen, strong } = brush;
    brush.inside(() => {
      pen.globalCompositeOperation = 'saturation';
      pen.globalAlpha = 0.17 * size * strong;
      pen.fillStyle = '#808080';
      pen.fillRect(0, 0, PIECE_CANVAS_SIZE, PIECE_CANVAS_SIZE);
      pen.globalCompositeOperation = 'source-over';
      pen.globalAlpha = 0.08 * size * strong;
      pen.fillStyle = '#8c7c66';
      pen.fillRect(0, 0, PIECE_CANVAS_SIZE, PIECE_CANVAS_SIZE);
    });
  },
};
