import type { Item } from '../items/item';
import { RW_CHANNEL_BAND } from '../items/price/bands';
import { itemSellPrice } from '../items/price/sell-price';
import { state } from '../record/state';

/** Rounds an amount of the live stream to whole tens. */
export const lr10 = (amount: number): number => Math.round(amount / 10) * 10;

/** The platform's fee in per cent, by price. In the real-world economy, these are marginal rates, as in income tax. */
export const LIVE_FEES = [
  { upTo: 10_000, percent: 4 },
  { upTo: 100_000, percent: 10 },
  { upTo: 1_000_000, percent: 15 },
  { upTo: 10_000_000, percent: 22 },
  { upTo: 100_000_000, percent: 26 },
  { upTo: Infinity, percent: 30 },
];

/** The platform's fee on a sale in the real-world economy; a certified channel pays one point less on each part. */
export function liveFeeAmount258(gross: number, certified: boolean): number {
  let hundredths = 0;
  let from = 0;
  for (const { upTo, percent } of LIVE_FEES) {
    hundredths += Math.max(0, Math.min(gross, upTo) - from) * (certified ? percent - 1 : percent);
    from = upTo;
  }
  return lr10(hundredths / 100);
}

/** The lowest hammer price, in whole tens, that leaves at least `net` after the fee. */
export function minHammerForNet(net: number): number {
  const certified = !!state?.live?.certified;
  const leaves = (gross: number) => gross - liveFeeAmount258(gross, certified);
  // Binary search in tens: `low` leaves too little, `high` enough, since the fee never takes half.
  let [low, high] = [-1, Math.ceil(net / 5) + 1];
  while (high - low > 1) {
    const middle = Math.floor((low + high) / 2);
    if (leaves(middle * 10) < net) low = middle;
    else high = middle;
  }
  return high * 10;
}

export interface LiveQuote {
  gross: number;
  fee: number;
  net: number;
  /** The fee's share of the sale. */
  rate: number;
}

/** Quotes a live sale; the hammer price is lowered until the net proceeds lie within the real-world band. */
export function liveQuote258(rawGross: number, item: Item): LiveQuote {
  const top = Math.round(itemSellPrice(item).price * RW_CHANNEL_BAND.live[1]);
  const gross = Math.min(Math.max(0, lr10(rawGross)), minHammerForNet(top + 1) - 10);
  const fee = liveFeeAmount258(gross, !!state?.live?.certified);
  return { gross, fee, net: gross - fee, rate: gross ? fee / gross : 0 };
}
