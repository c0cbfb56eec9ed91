import { isSuspicious, middleOf } from '../../appraisal/estimate';
import type { AppraisalSession, SelfVerdict } from '../../appraisal/fields';
import { fmtPercent } from '../../core/figures';
import { fmtMoney } from '../../core/money';
import { dimStateLabel } from '../../items/condition';
import { DIMS, type Dimension } from '../../items/dims.table';
import type { Item } from '../../items/item';
import { dimModOf } from '../../items/price/modifiers';

/** A seller whose object the player had judged. */
export interface Judged extends Pick<AppraisalSession, 'special'> {
  selfVerdict: SelfVerdict;
}

/** From this share of the price on a misreading is worth a word. */
const MATTERS = 0.05;

/** What the piece would sell for if this dimension were in another state; without one it counts for nothing. */
function priceWith({ cat, dims }: Item, price: number, dim: Dimension, trueState: string | null): number {
  const other = { ...dims, [dim]: { trueState, playerState: null, seen: false } };
  return (price * (1 + dimModOf({ cat, dims: other }))) / (1 + dimModOf({ cat, dims }));
}

/** The dimension that did most to bring the price away from what the player had read, and the sum that it made. */
function misreading(item: Item, price: number): string {
  let most = price * MATTERS;
  let told = '';
  for (const dim of DIMS) {
    const { seen, playerState, trueState } = item.dims?.[dim] ?? {};
    const read = (seen && playerState) || null;
    if (!trueState || read === trueState) continue;
    const gain = price - priceWith(item, price, dim, read);
    if (Math.abs(gain) <= most) continue;
    most = Math.abs(gain);
    const seenAs = read ? `看成「${dimStateLabel(dim, read)}」` : '没验';
    told = `${dim}${seenAs}，其实「${dimStateLabel(dim, trueState)}」，${gain > 0 ? '多' : '少'}卖 ${fmtMoney(most)}。`;
  }
  return told;
}

/** Whether the piece sells for what the player expected. */
export const estimatedWell = ({ estLow, estHigh }: SelfVerdict, price: number): boolean =>
  price >= estLow && price <= estHigh;

/**
 * Why a purchase went as it did, now that the truth is known; nothing where the figures say it all. `price` is
 * what the piece sells for. How good the deal was is told elsewhere.
 */
export function lessonOf(seller: Judged, item: Item, price: number): string {
  const { selfVerdict: verdict } = seller;
  const { guessReal, rel } = verdict;
  if (guessReal !== item.authentic) {
    const tell = isSuspicious(seller, item.buy) ? '，价低得出奇就是破绽' : '';
    return `眼力约 ${fmtPercent(rel)}，这件看走了眼${tell}。`;
  }
  if (!item.authentic || item.fixedSell) return '';
  const dear = item.buy > price && item.buy > middleOf(verdict) ? '给的价过了估价的当中。' : '';
  return dear + misreading(item, price);
}
