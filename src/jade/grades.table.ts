/** A grade of jade, lowest first. Stones store the index of the row. */
export interface Grade {
  name: string;
  /** Value after the cut, as a multiple of the stone's price. */
  mult: number;
  /** Base probability, before the shifts for the mine and for the week. */
  prob: number;
  /** Journal text after the cut. */
  desc: string;
}

// biome-ignore format: one grade to a line
export const JADE_GRADES: readonly [Grade, ...Grade[]] = [
  { name: '砖头料', mult: 0.15, prob: 0.5, desc: '切开全是白底糙肉，一文不值，垮了。' },
  { name: '豆种', mult: 0.6, prob: 0.3, desc: '豆种料子，勉强回本，小垮。' },
  { name: '糯种', mult: 1.3, prob: 0.12, desc: '糯种还算润，小赚一笔。' },
  { name: '冰种', mult: 5, prob: 0.06, desc: '冰种通透！大涨！' },
  { name: '玻璃种', mult: 16, prob: 0.015, desc: '玻璃种起荧光，发大了！' },
  { name: '帝王绿', mult: 45, prob: 0.005, desc: '一抹帝王绿，这石头比房子还值钱！' },
];

/** Changes to the probability of each grade, up to and including `lastWeek`. They apply after the first three cuts. */
export const PROGRESS_SHIFTS: readonly (readonly [lastWeek: number, shift: readonly number[]])[] = [
  [15, [0.02, 0.015, 0.004, -0.02, -0.012, -0.007]],
  [40, [0.05, 0.03, -0.01, -0.05, -0.03, -0.012]],
  [Infinity, [0.06, 0.035, -0.02, -0.07, -0.045, -0.02]],
];

/** Weights for the draw of a tender lot, by row of each table. Those for the colour are in `JADE_COLORS`. */
export const TENDER_ODDS = {
  kind: [0.12, 0.34, 0.32, 0.14, 0.06, 0.02],
  base: [0.5, 0.35, 0.15],
  crack: [0.6, 0.28, 0.12],
} as const;
