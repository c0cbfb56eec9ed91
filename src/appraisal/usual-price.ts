import { initDims } from '../items/condition';
import type { ItemTemplate } from '../items/item';
import { conditionMod, sellMulBase } from '../items/price/modifiers';
import { baseRangeFor, type Range } from '../items/price/range';
import { likelyCondition } from './likely-condition';

/** A genuine piece of this name over this counter, in round figures: its value and its condition lie so far from the middle. */
function soldAt(type: ItemTemplate, from: number): number {
  const [low, high] = baseRangeFor(type);
  const { mean, spread } = likelyCondition(type.cat, initDims(), false);
  const value = (low + high + from * (high - low)) / 2;
  const price = value * sellMulBase({ cat: type.cat }) * (1 + conditionMod(mean + from * spread));
  return Number(price.toPrecision(2));
}

/** What a genuine piece of this name usually sells for. */
export const usualPrice = (type: ItemTemplate): number => soldAt(type, 0);

/** From and to which sum they sell: one in a poor condition brings a fraction of a fine one. */
export const usualRange = (type: ItemTemplate): Range => [soldAt(type, -1), soldAt(type, 1)];

/** Below this share of the usual price most of what lies on a stall is a fake; from `SAFE` on hardly anything is. */
export const DOUBTFUL = 1 / 3;
export const SAFE = 1 / 2;
