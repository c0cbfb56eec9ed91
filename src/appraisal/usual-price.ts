import { initDims } from '../items/condition';
import type { Item, ItemTemplate } from '../items/item';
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

/**
 * Two pieces of one name can be worth several times each other, whatever their condition: a word where that explains why
 * this one is dear, or cheap.
 */
export function amongNamesakes({ type, trueValue }: Pick<Item, 'type' | 'trueValue'>, dear: boolean): string {
  // A piece of an old save may have lost its kind.
  const [low, high] = type ? baseRangeFor(type) : [0, 0];
  const place = (trueValue - low) / Math.max(1, high - low);
  if (dear) return place > 0.8 ? '同名的里头，这件是上品。' : '';
  return place < 0.2 ? '同名的里头，这件底子寻常。' : '';
}

/** Below this share of the usual price most of what lies on a stall is a fake; from `SAFE` on hardly anything is. */
export const DOUBTFUL = 1 / 3;
export const SAFE = 1 / 2;
