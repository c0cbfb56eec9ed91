/** A colour of jade. Material and pictures keep the place of its row. */
export interface JadeColor {
  name: string;
  /** What it does to the value. */
  mul: number;
  /** How likely it is, by the stone's 映彩; one colour comes only by the luck of the best kind. */
  weight?: (sheen: number) => number;
}

export const JADE_COLORS: readonly JadeColor[] = [
  { name: '晴水', mul: 1, weight: (sheen) => Math.max(0.2, 0.38 - 0.0018 * sheen) },
  { name: '翠绿', mul: 1.9, weight: (sheen) => 0.13 + 0.0008 * sheen },
  { name: '紫罗兰', mul: 1.5, weight: () => 0.11 },
  { name: '帝王绿', mul: 2.6, weight: (sheen) => 0.05 + 0.001 * sheen },
  { name: '飘蓝花', mul: 1.15, weight: (sheen) => Math.max(0.08, 0.16 - 0.0008 * sheen) },
  { name: '琉璃金', mul: 3.2 },
  { name: '红翡', mul: 1.3, weight: () => 0.1 },
  { name: '墨翠', mul: 1.85, weight: (sheen) => 0.03 + 0.0008 * sheen },
];

/** The colour that only the best kind can have. */
export const LIULI_GOLD = 5;
