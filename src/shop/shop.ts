import { clamp } from '../core/chance';
import { state } from '../record/state';
import { SHOP_LEVELS, type ShopLevel } from './shop-levels.table';

/** The present shop level. */
export const shopLvInfo = (): ShopLevel =>
  SHOP_LEVELS[clamp(state?.shopLv || 1, 1, SHOP_LEVELS.length) - 1] as ShopLevel;

/** What the level adds to the price of every sale. */
export const shopSellMul = (): number => shopLvInfo().sellMul;

/** What the level adds to the week's visitors. */
export const shopDayMax = (): number => shopLvInfo().dayMax;

export const INV_BASE = 16;
export const INV_MAX = 500;
/** The places that each further storeroom adds. */
export const INV_GAIN = [12, 12, 12, 12, 12, 12, 12, 13, 19, 25, 31, 37, 43, 49, 55, 61, 67];

/** How many items the warehouse holds. */
export function invCap(): number {
  const rooms = clamp(Math.floor(Number(state?.decor?.storage) || 0), 0, INV_GAIN.length);
  const places = INV_GAIN.slice(0, rooms).reduce((sum, gain) => sum + gain, INV_BASE);
  return Math.min(INV_MAX, places);
}
