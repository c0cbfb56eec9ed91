type Rgb = readonly [red: number, green: number, blue: number];

/** A colour of jade, with all that it means. Stones keep the place of the row. */
export interface JadeColor {
  name: string;
  /** What it does to the value. */
  mul: number;
  /** It is a green: pine flower on the skin tells of it, and moss may eat it. */
  green?: true;
  /** How far above a stone's own share of plain green the luck may lie that brings it. */
  upTo: number;
  /** How often a lot of the public tender has it. */
  tender: number;
  /** What it does to the grade's own look, from 0 to 255. */
  tint: Rgb;
  /** What the eye expects of it, from 0 to 1, and how much of that joins the jade's own. */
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
