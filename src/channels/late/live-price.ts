import { clamp } from '../../core/chance';
import type { Item } from '../../items/item';
import { bandClamp } from '../../items/price/caps';
import { itemSellPrice } from '../../items/price/sell-price';
import { isRealWorld } from '../../money/realworld';
import { game } from '../../record/state';
import { LIVE_FEES, liveQuote258, lr10, minHammerForNet } from '../live-quote';

/** How much the heat of the room adds to the hammer price at most, and the heat at which it does. */
const HEAT_PREMIUM = 0.35;
const FULL_HEAT = 240;
const LOWEST_FEE = 0.03;

/** The platform's rate on a whole sale in the regular economy. */
const liveFeeRate = (finalBid: number): number =>
  (LIVE_FEES.find(({ upTo }) => finalBid <= upTo) as (typeof LIVE_FEES)[number]).percent / 100;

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
function realWorldPrice(bid: number, item: Item): Price {
  const promised = minHammerForNet(itemSellPrice(item).price);
  const { gross, fee, net, rate } = liveQuote258(Math.max(bid, promised), item);
  return { finalBid: gross, fee: rate, feeAmt: fee, net };
}

/** What the highest real bid comes to: the room's heat adds to it, and the channel's band holds what is left. */
export function livePrice(realHigh: number, heat: number, item: Item): Price {
  const hammer = lr10(realHigh * (1 + heatPremium(heat)));
  if (isRealWorld()) return realWorldPrice(hammer, item);
  const rate = Math.max(LOWEST_FEE, liveFeeRate(hammer) - (game().live.certified ? 0.01 : 0));
  const price = regularPrice(hammer, rate);
  const net = bandClamp(price.net, 'live', itemSellPrice(item).price);
  if (net === price.net) return price;
  // The hammer never falls below what was really bid.
  return regularPrice(Math.max(realHigh, lr10(net / (1 - rate))), rate);
}

/** What the heat adds, as a share of the highest real bid. */
export const heatPremium = (heat: number): number => HEAT_PREMIUM * clamp(heat / FULL_HEAT, 0, 1);
