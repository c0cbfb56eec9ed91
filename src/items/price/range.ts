import { attempt } from '../../core/attempt';
import { chance, clamp } from '../../core/chance';
import { isRealWorld, rwMoney } from '../../money/realworld';
import { state } from '../../record/state';
import type { ItemTemplate } from '../item';
import { netWorth } from './net-worth';

export type Range = [low: number, high: number];

/** Maximum value of a new ordinary item, and the chance that one exceeds it. */
export const SELL_PRICE_CAP = 5_000_000_000;
export const SELL_CAP_CHANCE = 0.0000001;

/** Value caps for templates whose range has its midpoint below `below`. */
const CLASS_CAPS = [
  { below: 50_000, cap: 100_000 },
  { below: 300_000, cap: 400_000 },
  { below: 1_200_000, cap: 2_000_000 },
];
/** From this midpoint on, the growth factor is doubled. Not tied to the limits in `CLASS_CAPS`. */
const DOUBLE_GROWTH_FROM = 200_000;

/** Growth factor for the value of new items, by the player's net worth: 1 to 100. */
export function valueMul(): number {
  if (!state || isRealWorld()) return 1;
  const worth = netWorth(state);
  if (worth <= 1_000_000) return 1;
  if (worth <= 100_000_000) return 1 + 4.5 * Math.log10(worth / 1_000_000);
  return Math.min(100, 10 + Math.sqrt((worth - 100_000_000) / 1_000_000));
}

/** The smaller growth factor for national treasures and relics: 1 to 50. */
export const relicValueMul = (): number =>
  isRealWorld() ? 1 : clamp((attempt('珍宝倍率', valueMul) ?? 1) * 0.8, 1, 50);

/** The genuine value range for a new item of this template. */
export function baseRangeFor(template: Pick<ItemTemplate, 'minV' | 'maxV' | 'xs'>): Range {
  const { minV, maxV } = template;
  if (isRealWorld()) return [Math.max(20, rwMoney(minV)), Math.max(20, rwMoney(maxV))];
  if (template.xs) {
    const mul = relicValueMul();
    return [Math.round(minV * mul), Math.round(maxV * mul)];
  }
  const middle = (minV + maxV) / 2;
  const growth = valueMul();
  const mul = middle >= DOUBLE_GROWTH_FROM ? growth * 2 : growth;
  const cap = Math.round((CLASS_CAPS.find((row) => middle < row.below)?.cap ?? Infinity) * growth);
  const low = Math.min(Math.round(minV * mul), cap);
  const high = Math.min(Math.round(maxV * mul), cap);
  if (high > SELL_PRICE_CAP && !chance(SELL_CAP_CHANCE)) {
    return [Math.max(20, Math.min(low, SELL_PRICE_CAP)), SELL_PRICE_CAP];
  }
  return [Math.max(20, low), Math.max(low, high)];
}

/** The value range for a fake of this template, before `fakeValueMul`. */
export function fakeBaseOf(template: Partial<Pick<ItemTemplate, 'minV' | 'maxV' | 'fakeBase'>>): Range {
  const { fakeBase } = template;
  const low = Number(template.minV) || 0;
  const high = Number(template.maxV) || 0;
  if (isRealWorld() && low > 0) {
    return [Math.max(5, Math.round(rwMoney(low) * 0.3)), Math.max(5, Math.round(rwMoney(high) * 0.3))];
  }
  if (fakeBase?.[0] != null && fakeBase[1] != null) return [fakeBase[0], fakeBase[1]];
  return low <= 0 && high <= 0 ? [60, 300] : [Math.round(low * 0.3), Math.round(high * 0.3)];
}

/** Growth factor for fakes: 6 % of the genuine item's growth. */
export function fakeValueMul(template: Partial<Pick<ItemTemplate, 'minV' | 'maxV' | 'xs'>>): number {
  const { minV, maxV, xs } = template;
  const follow = (growth: number) => 1 + 0.06 * Math.max(0, growth - 1);
  if (typeof minV !== 'number' || typeof maxV !== 'number' || !(minV + maxV > 0)) return follow(valueMul());
  const [low, high] = baseRangeFor({ minV, maxV, xs });
  return follow((low + high) / (minV + maxV));
}
