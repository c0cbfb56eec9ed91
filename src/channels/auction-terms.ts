import { clamp } from '../core/chance';
import type { Item } from '../items/item';
import { game } from '../record/state';
import { auctionQuote258 } from './auction-quote';

/** Weekly closes between the order and the sale. */
export const PREVIEW_WEEKS = 3;

/** What the house takes of one seller at a time. */
export const MAX_CONSIGNED_LOTS = 5;

/** The bidders' mood: a factor on every hammer price, from and to. */
export const AUC_BID_JITTER = [0.8, 1.06] as const;
export const MEAN_JITTER = 0.93;

/** What is said of a sale of which the whole town talks. */
export const SENSATION_TEXT = '　·　天价成交，全城轰动！';

/** The hammer price to be expected. */
export const estAuction = (item: Item, venueKey: string, buzz: number): number =>
  auctionQuote258(item, venueKey, buzz, MEAN_JITTER).hammer;

/** The reserve that the house proposes; never more than the item can fetch there. */
export function proposedReserve(item: Item, venueKey: string): number {
  const reserve = Math.round(Math.max(Number(item.buy) || 0, estAuction(item, venueKey, 0) * 0.5));
  return Math.min(reserve, item.auctionCap || Infinity);
}

/** How likely experts see through a forgery at the night sale. */
export function exposureChance(item: Item): number {
  const level = item.forgeLv || game().forge || 1;
  return clamp(0.32 - 0.02 * level, 0.15, 0.32);
}
