import { growing, rwRows, rwSums } from '../money/money-tables';
import { rwMoney } from '../money/realworld';

export interface Fitting {
  name: string;
  /** Price of a fitting that is bought once. */
  cost: number;
  /** What it does for the shop. */
  fx: string;
}

export type FittingKey = 'sign' | 'counter' | 'storage' | 'cabinet';

/** The fittings for sale. */
// biome-ignore format: a fitting to a line
export const DECOR: Record<FittingKey, Fitting> = {
  sign: { name: '金字招牌', cost: 500_000, fx: '声望+10 · 客流+1' },
  counter: { name: '实木柜台', cost: 2_000_000, fx: '卖价+3%' },
  storage: { name: '库房扩容', cost: 6000, fx: '库存上限 +12~+67/次（越往后每级给得越多，满级 17 级共 500 格）' },
  cabinet: { name: '陈列展柜', cost: 3000, fx: '藏馆格子 +6~+48/次（越往后每柜给得越多，满级 19 柜共 500 格）' },
};

/** Prices of storage and of glass cabinets, by level. */
// biome-ignore format: rows of equal length
export const STORAGE_COST_STEPS = [
  6000, 26_400, 116_000, 512_000, 2_250_000, 9_900_000,
  43_600_000, 78_000_000, 141_000_000, 254_000_000, 458_000_000, 824_000_000,
  1_483_000_000, 2_670_000_000, 4_810_000_000, 8_650_000_000, 15_570_000_000,
];
// biome-ignore format: rows of equal length
export const CABINET_COST_STEPS = [
  3000, 8300, 23_000, 64_000, 177_000, 490_000,
  1_360_000, 3_760_000, 10_430_000, 28_900_000, 80_000_000, 144_000_000,
  259_000_000, 467_000_000, 840_000_000, 1_512_000_000, 2_722_000_000, 4_900_000_000, 8_820_000_000,
];

rwRows(DECOR, { cost: rwMoney });
rwSums(STORAGE_COST_STEPS, growing(1800, 1.38));
rwSums(CABINET_COST_STEPS, growing(2200, 1.36));
