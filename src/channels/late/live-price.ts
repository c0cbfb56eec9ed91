import { clamp } from '../../core/chance';
import type { Item } from '../../items/item';
import { bandClamp } from '../../items/price/caps';
import { itemSellPrice } from '../../items/price/sell-price';
import { isRealWorld } from '../../money/realworld';
import { game } from '../../record/state';
import { LIVE_FEES, liveQuote258, lr10, minHammerForNet } from '../live-quote';

/** The highest premium that heat adds to the hammer price, and the heat at which it is reached. */
const HEAT_PREMIUM = 0.35;
const FULL_HEAT = 240;
const LOWEST_FEE = 0.03;

/** The platform's fee rate on a whole sale, in the regular economy. */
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

/** The price in the real-world economy. It is raised if the fee would leave less than the direct sale price. */
function realWorldPrice(bid: number, item: Item): Price {
  const promised = minHammerForNet(itemSellPrice(item).price);
  const { gross, fee, net, rate } = liveQuote258(Math.max(bid, promised), item);
  return { finalBid: gross, fee: rate, feeAmt: fee, net };
}

/** The final price for the highest real bid: adds the heat premium, then clamps the proceeds to the channel's band. */
export function livePrice(realHigh: number, heat: number, item: Item): Price {
  const hammer = lr10(realHigh * (1 + heatPremium(heat)));
  if (isRealWorld()) return realWorldPrice(hammer, item);
  const rate = Math.max(LOWEST_FEE, liveFeeRate(hammer) - (game().live.certified ? 0.01 : 0));
  const price = regularPrice(hammer, rate);
  const net = bandClamp(price.net, 'live', itemSellPrice(item).price);
  if (net === price.net) return price;
  // The hammer price is never below the highest real bid.
  return regularPrice(Math.max(realHigh, lr10(net / (1 - rate))), rate);
}

/** The heat premium, as a share of the highest real bid. */
export const heatPremium = (heat: number): number => HEAT_PREMIUM * clamp(heat / FULL_HEAT, 0, 1);
