import { rand } from '../../core/chance';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { repEff } from '../../items/price/standing';
import { isRealWorld } from '../../money/realworld';
import { lr10 } from '../live-quote';

declare module '../../items/item' {
  interface Item {
    /** What a live audience takes it for while nobody has judged it. It has nothing to do with its worth. */
    liveEstimate258?: number;
    /** How rare the piece is, where a source of items says so. */
    tier?: number;
    rarity?: string;
  }
}

/** How good it looks on screen. */
export function liveRq({ forged, authentic, tier = 0, rarity = '' }: Item): number {
  if (forged) return 0.55;
  if (!authentic) return 0.6;
  if (tier >= 4 || rarity === '孤品' || rarity === '珍品') return 0.86;
  return tier >= 3 ? 0.8 : 0.72;
}

/** What the room calls its quality. */
export function liveQualName(item: Item): string {
  if (item.forged) return '高仿';
  if (!item.authentic) return '老货';
  return liveRq(item) >= 0.8 ? '珍品/孤品' : '真品';
}

/** The value that the bidders have in mind. What nobody has judged gets one guess, and keeps it. */
export function liveItemValue(item: Item): number {
  if (item.known) return Math.max(50, itemSellPrice(item).price);
  if (!Number.isFinite(item.liveEstimate258)) {
    item.liveEstimate258 = lr10(rand(80, isRealWorld() ? 3000 : 300_000));
  }
  return item.liveEstimate258 as number;
}

/** How much the shop's name moves the prices of the room. */
export const liveRepFactor = (): number => 0.92 + 0.16 * (repEff() / 100);

/** The price from which the steps of a show follow. */
export const reserveFor = (value: number, rq: number): number => lr10(value * rq * liveRepFactor());

/** The same for the list of goods: 0 for what isn't appraised. */
export const liveReserveOf = (item: Item): number =>
  item.known ? reserveFor(liveItemValue(item), liveRq(item)) : 0;
