import { fixedAssetValue } from '../items/price/net-worth';
import { isRealWorld } from '../money/realworld';
import { state } from '../record/state';
import { NEWBIE_DAYS, shopRent } from './running-costs';

interface OverheadOptions {
  /** Calculate it for the first weeks too, in which nothing is charged. */
  ignoreGrace?: boolean;
  /** Use this rent instead of the current one. */
  rent?: number;
}

/** Weekly upkeep of stock, houses and cars in the real-world economy. */
export function rw257Overhead({ ignoreGrace, rent = shopRent() }: OverheadOptions = {}): number {
  if (!state || !isRealWorld() || (state.day <= NEWBIE_DAYS && !ignoreGrace)) return 0;
  let stock = 0;
  for (const item of [...state.inv, ...state.gallery.items]) stock += Math.max(0, item?.trueValue || 0);
  return Math.round(Math.min(rent * 1.5 + 300, stock * 0.00012) + fixedAssetValue(state) * 0.00015);
}
