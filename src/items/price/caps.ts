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

/** The profit of one sale may reach this share of net worth … */
export const SINGLE_NET_CAP_NW = 0.05;
/** … once that is more than this. */
export const NET_CAP_FLOOR = 10_000_000;
/** What the cap leaves of the profit on items older than today's prices. */
export const NET_CAP_MAXCUT = 0.2;
/** A forgery fetches at most this share of the cheapest genuine piece. */
export const FORGE_REAL_CEIL = 0.75;

const paidFor = (item: Item): number => Math.max(0, Math.round(Number(item.buy) || 0));

/** The genuine range of the item's template, or null where the template tells none. */
function genuineRange({ type }: Item): [number, number] | null {
  if (typeof type?.minV !== 'number' || typeof type.maxV !== 'number') return null;
  return baseRangeFor(type);
}

/** The level at which a fake was forged, else the player's own, 1 to 10. */
const forgeLevel = (item?: Item): number => clamp(item?.forgeLv || state?.forge || 1, 1, 10);

/** A forgery's value against the genuine one: 0.4 to 0.7. */
export const forgeSellRatio = (item: Item): number => 0.4 + ((forgeLevel(item) - 1) / 9) * 0.3;

/** The multiple of its cost below which a forgery, or one made today, isn't sold: 1.2 to 3. */
export const forgeFloorMul = (item?: Item): number => 1.2 + ((forgeLevel(item) - 1) / 9) * 1.8;

/** Holds the base value of a fake, or of a forgery, to a share of the genuine value and a multiple of its cost. */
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

/** Holds a forgery's price above a fake's and below the genuine article's; the ceiling wins. */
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

/** Holds the profit of one sale to a share of net worth. */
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

/** Holds what a channel pays within its band around the direct sale price. */
export function bandClamp(price: number, key: Channel, base?: number): number {
  const band = (isRealWorld() ? RW_CHANNEL_BAND : CHANNEL_BAND)[key];
  const ref = base && base > 0 ? base : price;
  return clamp(Math.round(price), Math.round(ref * band[0]), Math.round(ref * band[1]));
}
