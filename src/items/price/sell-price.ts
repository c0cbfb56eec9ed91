import { attempt } from '../../core/attempt';
import { clamp } from '../../core/chance';
import { isRealWorld } from '../../money/realworld';
import { state } from '../../record/state';
import type { Item } from '../item';
import { fakeSellCap, forgeSellClamp, forgeSellRatio, singleSellNetCap } from './caps';
import { apprFriendSellBonus, dimModOf, replicaResidualBaseV188, sellMulBase, tagModOf } from './modifiers';
import { RW_BASE_RATIO, RW_TOP_RATIO } from './rw-dims.table';

/** An item's current sale price, and the factors it was computed from. */
export interface SellQuote {
  /** Whole yuan, at least 1. */
  price: number;
  /** The offsets of the experts' verdicts and of the condition. */
  tagMod: number;
  dimMod: number;
  mul: number;
  /** The profit was capped at a share of net worth. */
  capped?: boolean;
  /** What verdicts and experts added to a workshop piece. */
  jadeTagMod?: number;
  jadeFriendMod?: number;
}

/** Price offset from the verdicts, limited further in the real-world economy. */
const tagOffset = (item: Item): number =>
  isRealWorld() ? clamp(tagModOf(item), -0.35, 0.2) : tagModOf(item);

/** Computes what the shop can sell an item for today. Every channel's price is based on it. Has no side effects. */
export function itemSellPrice(item: Item): SellQuote {
  if (item.fixedSell) return fixedQuote(item, item.fixedSell);
  const tagMod = tagOffset(item);
  const isPlainFake = !item.forged && !item.authentic;
  // A plain fake's base value already includes its workmanship.
  const dimMod = isPlainFake ? 0 : dimModOf(item);

  let mul = sellMulBase(item) * (1 + (item.mgrBonus || 0));
  if (state?.apprentice?.stayBonus) mul *= 1.03;
  if (item.auctionFlopped) mul *= 0.35;

  let price = Math.max(1, Math.round(baseValue(item) * mul * (1 + tagMod) * (1 + dimMod)));
  if (item.forged) price = forgeSellClamp(item, price, mul);
  const allowed = singleSellNetCap(item, price);
  const capped = allowed < price;
  price = item.specialSellCap ? Math.min(allowed, item.specialSellCap) : allowed;
  return { price, tagMod, dimMod, mul, capped };
}

/** The base value that the price factors apply to. */
function baseValue(item: Item): number {
  if (item.forged) {
    const forgery = Math.max(item.fakeValue ?? 25, Math.round(item.genuineValue * forgeSellRatio(item)));
    return fakeSellCap(item, Number.isFinite(item.genuineValue) ? forgery : 0, true);
  }
  return item.authentic
    ? Number(item.trueValue) || 0
    : fakeSellCap(item, replicaResidualBaseV188(item), false);
}

/** A fixed price isn't adjusted, except that verdicts and experts still affect a workshop piece. */
function fixedQuote(item: Item, fixed: number): SellQuote {
  if (!item.dsJewel) return { price: fixed, tagMod: 0, dimMod: 0, mul: 1 };
  const tag = attempt('玉件鉴定签', () => tagOffset(item)) ?? 0;
  const bonus = attempt('玉件行家评估', () => apprFriendSellBonus(item)) ?? 0;
  const friend = isRealWorld() ? Math.min(0.15, bonus) : bonus;
  const price = Math.max(1, Math.round(fixed * (1 + tag) * (1 + friend)));
  return { price, tagMod: tag, dimMod: 0, mul: 1, jadeTagMod: tag, jadeFriendMod: friend };
}

/** The price a genuine item could have in the worst, a neutral and the best condition, and the one it has. */
export interface PriceBand {
  base: number;
  mid: number;
  max: number;
  now: number;
}

/** The price band of a genuine item in a real-world save, for display; null where there is none. */
export function rwPriceBandOf(item: Item): PriceBand | null {
  if (!isRealWorld() || !item.authentic || !(item.trueValue > 0)) return null;
  const band = attempt('八维定价', () => {
    const mul = sellMulBase(item) * (1 + (item.mgrBonus || 0));
    const mid = Math.round(item.trueValue * mul * (1 + tagOffset(item)));
    return {
      base: Math.round(mid * RW_BASE_RATIO),
      mid,
      max: Math.round(mid * RW_TOP_RATIO),
      now: itemSellPrice(item).price,
    };
  });
  return band ?? null;
}
