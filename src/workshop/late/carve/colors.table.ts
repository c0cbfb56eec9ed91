/** A colour of jade. Saved material and picture names use its row's index. */
export interface JadeColor {
  name: string;
  /** Factor on the value. */
  mul: number;
  /** Weight by the stone's 映彩 stat; missing for the colour that only the best kind can have. */
  weight?: (sheen: number) => number;
  /** Colour of the light from the cut stone. */
  shine: string;
  /** Picture of the cut face; clear jade has one for each kind instead. */
  face?: string;
  /** Picture index of a finished piece, for crafts that don't have a picture for every colour. */
  slots: {
    /** In older crafts, with four pictures. */
    legacy: number;
    /** In newer crafts, with four or three pictures. */
    four: number;
    three: number;
  };
}

// biome-ignore format: two lines a colour
export const JADE_COLORS: readonly [JadeColor, ...JadeColor[]] = [
  { name: '晴水', mul: 1, weight: (sheen) => Math.max(0.2, 0.38 - 0.0018 * sheen),
    shine: '#c4ecd6', slots: { legacy: 0, four: 0, three: 0 } },
  { name: '翠绿', mul: 1.9, weight: (sheen) => 0.13 + 0.0008 * sheen,
    shine: '#5fdc92', face: 'jade-green', slots: { legacy: 1, four: 1, three: 1 } },
  { name: '紫罗兰', mul: 1.5, weight: () => 0.11,
    shine: '#bda2ee', face: 'cut-lavender', slots: { legacy: 2, four: 3, three: 0 } },
  { name: '帝王绿', mul: 2.6, weight: (sheen) => 0.05 + 0.001 * sheen,
    shine: '#35d079', face: 'jade-imperial', slots: { legacy: 3, four: 1, three: 1 } },
  { name: '飘蓝花', mul: 1.15, weight: (sheen) => Math.max(0.08, 0.16 - 0.0008 * sheen),
    shine: '#93cfe2', face: 'cut-flower', slots: { legacy: 0, four: 0, three: 0 } },
  { name: '琉璃金', mul: 3.2,
    shine: '#f7cd62', face: 'cut-gold', slots: { legacy: 3, four: 2, three: 2 } },
  { name: '红翡', mul: 1.3, weight: () => 0.1,
    shine: '#f3905e', face: 'cut-red', slots: { legacy: 2, four: 2, three: 2 } },
  { name: '墨翠', mul: 1.85, weight: (sheen) => 0.03 + 0.0008 * sheen,
    shine: '#3da277', face: 'cut-ink', slots: { legacy: 3, four: 1, three: 1 } },
];

/** The colour that only the best kind can have. */
export const LIULI_GOLD = JADE_COLORS.findIndex(({ weight }) => !weight);
