import { clamp } from '../../core/chance';
import type { Item } from '../../items/item';
import { bandClamp } from '../../items/price/caps';
import { itemSellPrice } from '../../items/price/sell-price';
import { isRealWorld } from '../../money/realworld';
import { game } from '../../record/state';
import { hammerLeaving, liveFeeAmount258, liveQuote258, lr10 } from '../live-quote';
import { LIVE_FEES } from './live.table';
import type { LiveShow } from './live-show';

/** How much the heat of the room adds to the hammer price at most, and the heat at which it does. */
const HEAT_PREMIUM = 0.35;
const FULL_HEAT = 240;
const LOWEST_FEE = 0.03;

/** The platform's rate on a whole sale in the regular economy. */
export const liveFeeRate = (finalBid: number): number =>
  (LIVE_FEES.find(([upTo]) => finalBid <= upTo) as readonly [number, number])[1];

/** The platform's share of a sale at this price, as this channel pays it. */
export function feeShare(hammer: number): number {
  const { certified } = game().live;
  if (isRealWorld()) return liveFeeAmount258(hammer, certified) / hammer;
  return Math.max(LOWEST_FEE, liveFeeRate(hammer) - (certified ? 0.01 : 0));
}

interface Price {
  finalBid: number;
  fee: number;
  feeAmt: number;
  net: number;
}

function regularPrice(finalBid: number, rate: number): Price {
  const feeAmt = lr10(finalBid * rate);
  return { finalBid, fee: rate, feeAmt, net: lr10(finalBid - feeAmt) };
}

/** The real world's price. The counter's is promised: where the fee would eat into it, the hammer falls higher. */
function realPrice(bid: number, item: Item): Price {
  const promised = hammerLeaving(itemSellPrice(item).price);
  const { gross, fee, net, rate } = liveQuote258(Math.max(bid, promised), item);
  return { finalBid: gross, fee: rate, feeAmt: fee, net };
}

/** What the highest real bid comes to: the room's heat adds to it, and the channel's band holds what is left. */
export function livePrice(realHigh: number, heat: number, item: Item): Price {
  const hammer = lr10(realHigh * (1 + heatPremium(heat)));
  if (isRealWorld()) return realPrice(hammer, item);
  const rate = feeShare(hammer);
  const price = regularPrice(hammer, rate);
  const net = bandClamp(price.net, 'live', itemSellPrice(item).price);
  if (net === price.net) return price;
  // The hammer never falls below what was really bid.
  return regularPrice(Math.max(realHigh, lr10(net / (1 - rate))), rate);
}

export const heatPremium = (heat: number): number => HEAT_PREMIUM * clamp(heat / FULL_HEAT, 0, 1);

/** Above which hammer price the platform takes this share of a whole sale, or the next share; 0 where there is no such step. */
export function feeStep(hammer: number, next = 0): number {
  const row = LIVE_FEES.findIndex(([upTo]) => hammer <= upTo) - 1 + next;
  return isRealWorld() ? 0 : (LIVE_FEES[row]?.[0] ?? 0);
}

/** Between which sums the bids of a show are called. */
export interface CallRange {
  /** The first call, the lowest hammer price and the highest. */
  from: number;
  least: number;
  most: number;
  /** From this bid on what is called lies between those two. */
  plain: number;
}

/** The range for what is on the table, as it stands now. */
export function callRange({ V, start }: LiveShow, item: Item): CallRange {
  const most = isRealWorld() ? livePrice(Number.MAX_SAFE_INTEGER, 0, item).finalBid : Infinity;
  // Nobody has named an opening price, and every bid is paid.
  if (!item.known && most === Infinity) return { from: 0, least: 0, most, plain: 0 };
  const least = livePrice(lr10(1), 0, item).finalBid;
  // What nobody has judged the bidders may take for much less than it brings, or for much more.
  return { from: Math.min(start, least / 2), least, most, plain: item.known ? least : V };
}

/**
 * What the room calls a bid. A bidder reckons from nothing, and further than the channel can pay; what is called
 * begins at the opening price and ends where the hammer must fall.
 */
export function calledPrice({ calls: { from, least, most, plain } }: LiveShow, bid: number): number {
  if (bid <= 0 || bid >= plain) return bid && clamp(bid, least, most);
  const called = lr10(from + ((clamp(plain, least, most) - from) * bid) / plain);
  return Math.min(called, Math.max(bid, least));
}
