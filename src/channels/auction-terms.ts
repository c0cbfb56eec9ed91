import { clamp } from '../core/chance';
import type { Item } from '../items/item';
import { game } from '../record/state';
import { auctionQuote258 } from './auction-quote';

/** Weeks from the order to the sale. */
export const PREVIEW_WEEKS = 3;

/** The maximum number of lots that the player can have at the auction house. */
export const MAX_CONSIGNED_LOTS = 5;

/** The bidders' mood: a random factor on every hammer price, from and to. */
export const AUC_BID_JITTER = [0.8, 1.06] as const;
export const MEAN_JITTER = 0.93;

/** Added to the texts about a sensational sale. */
export const SENSATION_TEXT = '　·　天价成交，全城轰动！';

/** The expected hammer price. */
export const estAuction = (item: Item, venueKey: string, buzz: number): number =>
  auctionQuote258(item, venueKey, buzz, MEAN_JITTER).hammer;

/** The suggested reserve price; never more than the item can fetch there. */
export function proposedReserve(item: Item, venueKey: string): number {
  const reserve = Math.round(Math.max(Number(item.buy) || 0, estAuction(item, venueKey, 0) * 0.5));
  return Math.min(reserve, item.auctionCap || Infinity);
}

/** The chance that experts expose a forgery at the night venue. */
export function exposureChance(item: Item): number {
  const level = item.forgeLv || game().forge || 1;
  return clamp(0.32 - 0.02 * level, 0.15, 0.32);
}
