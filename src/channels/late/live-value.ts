import { rand } from '../../core/chance';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { repEff } from '../../items/price/standing';
import { isRealWorld } from '../../money/realworld';
import { lr10 } from '../live-quote';

declare module '../../items/item' {
  interface Item {
    /** A random estimate that the viewers use while the item is unappraised. It has nothing to do with its value. */
    liveEstimate258?: number;
    /** The item's rarity, as a number or by name, if it has one. */
    tier?: number;
    rarity?: string;
  }
}

/** The quality that the viewers see, which scales the prices. */
export function liveRq({ forged, authentic, tier = 0, rarity = '' }: Item): number {
  if (forged) return 0.55;
  if (!authentic) return 0.6;
  if (tier >= 4 || rarity === '孤品' || rarity === '珍品') return 0.86;
  return tier >= 3 ? 0.8 : 0.72;
}

/** The name of this quality. */
export function liveQualName(item: Item): string {
  if (item.forged) return '高仿';
  if (!item.authentic) return '老货';
  return liveRq(item) >= 0.8 ? '珍品/孤品' : '真品';
}

/** The item's value as the bidders see it. An unappraised item gets a random estimate once, and keeps it. */
export function liveItemValue(item: Item): number {
  if (item.known) return Math.max(50, itemSellPrice(item).price);
  if (!Number.isFinite(item.liveEstimate258)) {
    item.liveEstimate258 = lr10(rand(80, isRealWorld() ? 3000 : 300_000));
  }
  return item.liveEstimate258 as number;
}

/** The factor of the shop's reputation on the prices of a show. */
export const liveRepFactor = (): number => 0.92 + 0.16 * (repEff() / 100);

/** The reserve price, from which the steps of the bids follow. */
export const reserveFor = (value: number, rq: number): number => lr10(value * rq * liveRepFactor());

/** The reserve price in the list of goods; 0 for an unappraised item. */
export const liveReserveOf = (item: Item): number =>
  item.known ? reserveFor(liveItemValue(item), liveRq(item)) : 0;
