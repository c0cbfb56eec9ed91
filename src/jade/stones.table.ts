/** Pictures of the kinds of rough stone and of the jade grades. */
export const STONE_PNG = {
  rough: 'assets/stone_rough.png',
  wipe: 'assets/stone_wipe.png',
  window: 'assets/stone_window.png',
  clear: 'assets/stone_clear.png',
  brick: 'assets/stone_brick.webp',
  bean: 'assets/stone_bean.webp',
  nuo: 'assets/stone_nuo.webp',
  ice: 'assets/stone_ice.webp',
  glass: 'assets/stone_glass.webp',
  emperor: 'assets/stone_emperor.webp',
  violet: 'assets/stone_violet.webp',
  goldthread: 'assets/stone_goldthread.webp',
} as const;

/** Key in `STONE_PNG` for each jade grade, from 砖头料 up to 帝王绿. */
export const STONE_GRADE_KEY = ['brick', 'bean', 'nuo', 'ice', 'glass', 'emperor'] as const;
