import { clamp } from '../core/chance';
import type { ItemTemplate } from '../items/item';
import { state } from '../record/state';
import { RW_GATE, RW_OMEN_WORTH } from './gates.table';

/** Up to this size an amount is the same in both economies. */
export const RW_MONEY_TH = 3000;

/** Whether the current save uses the real-world economy. */
export const isRealWorld = (): boolean => !!state?.realWorld;

/** Converts a regular amount to the real-world economy, whichever one is played. */
export function rwMoney(amount: unknown): number {
  const yuan = Math.round(Number(amount) || 0);
  const size = Math.abs(yuan);
  if (size <= RW_MONEY_TH || size === Infinity) return yuan;
  return Math.sign(yuan) * Math.round(RW_MONEY_TH * Math.sqrt(size / RW_MONEY_TH));
}

/** Converts a regular amount written in code to the current economy. Money tables are converted already. */
export const rw257Price = (amount: number): number => (isRealWorld() ? rwMoney(amount) : amount);

/** A money threshold in the current economy; the caller passes the regular one. */
export const rwG = (key: keyof typeof RW_GATE, regular: number): number =>
  isRealWorld() ? RW_GATE[key] : regular;

/** Midpoint of a template's value range in the current economy. */
export const rw257Mid = ({ minV, maxV }: Pick<ItemTemplate, 'minV' | 'maxV'>): number =>
  (rw257Price(minV) + rw257Price(maxV)) / 2;

/** The final sale multiplier: in the real-world economy all bonuses together have much less effect. */
export const rw257SaleMul = (_item: unknown, mul: number): number =>
  isRealWorld() ? clamp(1 + (mul - 1) * 0.4, 0.72, 1.35) : mul;

/** Net worth from which the show-off events exist in a regular save. */
export const RICH_EVENT_THRESHOLD = 10_000_000;

/** Net worth from which show-off and street events can happen. */
export const rwEventGate = (): number => rwG('rwEvent', RICH_EVENT_THRESHOLD);

/** What it costs to host a party. */
export const partyCostOf = (): number => rwG('partyCost', 8000);

/** Net worth that triggers a hidden omen. */
export function rwTianjiNw(omen?: { tier: keyof typeof RW_OMEN_WORTH; nw: number } | null): number {
  if (!omen) return 0;
  return isRealWorld() ? (RW_OMEN_WORTH[omen.tier] ?? RW_OMEN_WORTH.C) : omen.nw;
}
