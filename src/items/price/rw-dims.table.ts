import { DIMS, type Dimension } from '../dims.table';

export type DimWeights = Record<Dimension, number>;

const weights = (...values: number[]): DimWeights =>
  Object.fromEntries(DIMS.map((dim, i) => [dim, values[i]])) as DimWeights;

/** Weight of each dimension in the real-world price, by category. Every row adds up to 0.95. */
// biome-ignore format: the columns are 包浆 款识 料质 做工 老化 形制 纹饰 年代
export const RW_DIM_W_BY_CAT: Record<string, DimWeights> = {
  瓷器: weights(0.12, 0.10, 0.10, 0.13, 0.09, 0.12, 0.16, 0.13),
  玉器: weights(0.08, 0.05, 0.28, 0.16, 0.06, 0.12, 0.10, 0.10),
  字画: weights(0.12, 0.20, 0.06, 0.10, 0.12, 0.08, 0.12, 0.15),
  青铜: weights(0.19, 0.09, 0.11, 0.12, 0.13, 0.10, 0.09, 0.12),
  家具: weights(0.14, 0.05, 0.24, 0.16, 0.10, 0.14, 0.06, 0.06),
  邮品: weights(0.08, 0.06, 0.05, 0.08, 0.12, 0.14, 0.10, 0.32),
  邮票: weights(0.08, 0.06, 0.05, 0.08, 0.12, 0.14, 0.10, 0.32),
  钱币: weights(0.16, 0.12, 0.08, 0.10, 0.12, 0.10, 0.09, 0.18),
  钟表: weights(0.06, 0.12, 0.10, 0.28, 0.08, 0.10, 0.09, 0.12),
  印章: weights(0.12, 0.24, 0.20, 0.14, 0.07, 0.07, 0.06, 0.05),
  漆器: weights(0.16, 0.07, 0.10, 0.20, 0.12, 0.11, 0.11, 0.08),
  织绣: weights(0.08, 0.05, 0.08, 0.20, 0.14, 0.12, 0.20, 0.08),
  造像: weights(0.12, 0.06, 0.14, 0.16, 0.10, 0.14, 0.12, 0.11),
  首饰: weights(0.07, 0.05, 0.24, 0.22, 0.06, 0.11, 0.12, 0.08),
  文房: weights(0.12, 0.14, 0.16, 0.16, 0.08, 0.10, 0.10, 0.09),
  杂项: weights(0.12, 0.12, 0.12, 0.12, 0.12, 0.12, 0.12, 0.11),
};

/** Weights for all other categories. */
export const RW_DIM_W = weights(0.14, 0.08, 0.16, 0.12, 0.06, 0.1, 0.11, 0.18);

/** Weight of bad states relative to good ones. */
export const RW_DIM_DAMP = 0.9;
/** Price offsets of the best and the worst condition: 3 times the price, or 15 % of it. */
export const RW_DIM_UP = 2;
export const RW_DIM_DOWN = 0.85;
export const RW_TOP_RATIO = 1 + RW_DIM_UP;
export const RW_BASE_RATIO = 0.15;
