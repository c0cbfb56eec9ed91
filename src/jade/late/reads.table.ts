/** Fee for each reading of a stone, the same in both economies. */
export const STONE_FEE = { light: 60, wipe: 40, window: 150 } as const;

/** Labels for readings, from the lowest to the highest. */
export const STONE_READ_WORD = {
  water: ['干', '短', '中', '足', '透', '极透'],
  song: ['无松花', '少量松花', '松花显', '松花厚'],
  mist: ['无', '白', '黄', '红'],
  mistF: ['无雾', '白雾', '黄雾', '红雾'],
  sand: ['粗', '中', '细'],
  moss: ['', '轻', '重'],
} as const;
