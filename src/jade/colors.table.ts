type Rgb = readonly [red: number, green: number, blue: number];

/** A colour of jade and its effects. Stones store the index of the row. */
export interface JadeColor {
  name: string;
  /** Factor for the value. */
  mul: number;
  /** A green: pine flower (松花) on the skin indicates it, and moss (癣) can destroy it. */
  green?: true;
  /** Drawn if the random number is below the stone's share of green plus this (see `rollColor`). */
  upTo: number;
  /** Weight in the draw of a tender lot. */
  tender: number;
  /** Offset to the grade's RGB colour, on a scale from 0 to 255. */
  tint: Rgb;
  /** Target colour, from 0 to 1, and its share in the mix with the jade's own colour. */
  dye: readonly [Rgb, number];
  /** Green runs through it in patches. */
  patchy?: true;
}

// biome-ignore format: two lines a colour
export const JADE_COLORS: readonly [JadeColor, ...JadeColor[]] = [
  { name: '无色', mul: 1, upTo: Infinity, tender: 0.34,
    tint: [0, 0, 0], dye: [[0, 0, 0], 0] },
  { name: '阳绿', mul: 1.9, green: true, upTo: 0, tender: 0.3,
    tint: [-28, 42, 0], dye: [[0.1, 0.62, 0.28], 0.22] },
  { name: '紫罗兰(春)', mul: 1.5, upTo: 0.11, tender: 0.15,
    tint: [42, 0, 46], dye: [[0.6, 0.42, 0.8], 0.6] },
  { name: '红黄翡', mul: 1.25, upTo: 0.19, tender: 0.11,
    tint: [64, -18, -30], dye: [[0.82, 0.42, 0.14], 0.6] },
  { name: '春带彩', mul: 2.6, green: true, upTo: 0.05, tender: 0.1,
    tint: [22, 0, 32], dye: [[0.62, 0.5, 0.78], 0.55], patchy: true },
];
