import { attempt } from '../../core/attempt';
import { clamp } from '../../core/chance';
import { isRealWorld } from '../../money/realworld';
import { state } from '../../record/state';
import type { Channel } from '../channels.table';
import type { Item } from '../item';
import { CHANNEL_BAND, RW_CHANNEL_BAND } from './bands';
import { replicaResidualBaseV188, tagModOf } from './modifiers';
import { netWorth } from './net-worth';
import { baseRangeFor } from './range';

/** Maximum profit of one sale, as a share of net worth. */
export const SINGLE_NET_CAP_NW = 0.05;
/** The profit cap only applies when it is above this amount. */
export const NET_CAP_FLOOR = 10_000_000;
/** Share of the profit that always remains on items from before the current price rules (no `econV2`). */
export const NET_CAP_MAXCUT = 0.2;
/** Maximum price of a forgery, as a share of the cheapest genuine piece. */
export const FORGE_REAL_CEIL = 0.75;

const paidFor = (item: Item): number => Math.max(0, Math.round(Number(item.buy) || 0));

/** The genuine value range of the item's template, or null if it has none. */
function genuineRange({ type }: Item): [number, number] | null {
  if (typeof type?.minV !== 'number' || typeof type.maxV !== 'number') return null;
  return baseRangeFor(type);
}

/** The level at which an item was forged, or the player's own, 1 to 10. */
const forgeLevel = (item?: Item): number => clamp(item?.forgeLv || state?.forge || 1, 1, 10);

/** Ratio of a forgery's value to the genuine one: 0.4 to 0.7. */
export const forgeSellRatio = (item: Item): number => 0.4 + ((forgeLevel(item) - 1) / 9) * 0.3;

/** Minimum price of a forgery as a multiple of its cost: 1.2 to 3. Without an item, for one made today. */
export const forgeFloorMul = (item?: Item): number => 1.2 + ((forgeLevel(item) - 1) / 9) * 1.8;

/** Caps the base value of a fake or a forgery at a share of the genuine value and a multiple of its cost. */
export const fakeSellCap = (item: Item, value: number, forged: boolean): number =>
  attempt('赝品封顶', () => {
    let out = value;
    const range = genuineRange(item);
    const mean = range ? (range[0] + range[1]) / 2 : 0;
    if (mean > 0) out = Math.min(out, Math.round(mean * 0.024));
    const paid = paidFor(item);
    if (paid > 0) out = Math.min(out, Math.round(paid * (2 + (forged ? 8 : 4) * forgeSellRatio(item))));
    return Math.max(1, out);
  }) ?? value;

/** Clamps a forgery's price between a fake's and the genuine item's. The upper limit wins. */
export const forgeSellClamp = (item: Item, price: number, mul: number): number =>
  attempt('仿品定价', () => {
    const k = mul > 0 ? mul : 1;
    const low = genuineRange(item)?.[0] ?? 0;
    if (!(low > 0 && Number.isFinite(low))) return price;
    const ceiling = Math.round(Math.round(low * k) * FORGE_REAL_CEIL) || Infinity;
    const asFake = Math.round(replicaResidualBaseV188(item) * k * (1 + tagModOf(item)));
    const floor = Math.max(Math.round(asFake * 1.25), Math.round(paidFor(item) * forgeFloorMul(item)));
    return Math.max(1, Math.min(Math.max(price, floor), ceiling));
  }) ?? price;

/** Caps the profit of one sale at a share of net worth. */
export const singleSellNetCap = (item: Item, price: number): number =>
  attempt('单件利润封顶', () => {
    if (!state || isRealWorld() || item.legendTenfold) return price;
    const cap = Math.round(Math.max(0, netWorth(state)) * SINGLE_NET_CAP_NW);
    const cost = paidFor(item);
    const gain = Math.round(price) - cost;
    if (cap <= NET_CAP_FLOOR || gain <= cap) return price;
    const spared = item.econV2 ? 0 : Math.round(gain * NET_CAP_MAXCUT);
    return Math.max(1, cost + Math.max(cap, spared));
  }) ?? price;

/** Clamps a channel's price to its band around the direct sale price. */
export function bandClamp(price: number, key: Channel, base?: number): number {
  const band = (isRealWorld() ? RW_CHANNEL_BAND : CHANNEL_BAND)[key];
  const ref = base && base > 0 ? base : price;
  return clamp(Math.round(price), Math.round(ref * band[0]), Math.round(ref * band[1]));
}
