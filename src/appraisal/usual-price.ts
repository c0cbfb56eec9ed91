import { initDims } from '../items/condition';
import type { ItemTemplate } from '../items/item';
import { conditionMod, sellMulBase } from '../items/price/modifiers';
import { baseRangeFor } from '../items/price/range';
import { likelyCondition } from './likely-condition';

/** What a genuine piece of this name usually sells for over this counter, in round figures. */
export function usualPrice(type: ItemTemplate): number {
  const [low, high] = baseRangeFor(type);
  const { mean } = likelyCondition(type.cat, initDims(), false);
  const price = ((low + high) / 2) * sellMulBase({ cat: type.cat }) * (1 + conditionMod(mean));
  return Number(price.toPrecision(2));
}

/** Below this share of the usual price most of what lies on a stall is a fake; from `SAFE` on hardly anything is. */
export const DOUBTFUL = 1 / 3;
export const SAFE = 1 / 2;
