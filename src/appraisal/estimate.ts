import { clamp, randInt } from '../core/chance';
import { dimStates } from '../items/condition';
import { DIMS, type Dimension } from '../items/dims.table';
import type { Dims, Item } from '../items/item';
import { dimModOf, sellMulBase, tagModOf } from '../items/price/modifiers';
import { fakeBaseOf, fakeValueMul } from '../items/price/range';
import { itemSellPrice } from '../items/price/sell-price';
import { repEff } from '../items/price/standing';
import { traitMul } from '../items/traits';
import { isRealWorld } from '../money/realworld';
import { state } from '../record/state';
import type { AppraisalSession } from './fields';
import { selfApprRel } from './skill';

/** The version of the estimates that start from the anchor below. */
export const VALUATION_VERSION = 188;

/** What an era adds to a seller's goods and to the estimate of a fake. The appraisal value of a fake has a table of its own. */
export function eraBonus(era: string): number {
  if (['宋', '金', '元', '商', '周', '战国', '汉', '唐', '明成化'].includes(era)) return 0.5;
  return ['明', '明晚期', '清康熙', '清乾隆'].includes(era) ? 0.3 : 0.1;
}

/** What an item that the player takes for a fake would fetch as one, judged only by what he has read. */
export function replicaAppraisalAnchorV188(item: Item, appraisal: Pick<AppraisalSession, 'dims'>): number {
  const { type } = item;
  const cond = item.valueSettled ? 1 : (item.cond ?? 1);
  let ref = item.genuineValue * cond;
  if (item.authentic || !Number.isFinite(item.genuineValue)) {
    const [low, high] = fakeBaseOf(type);
    const fame = 1 + Math.log(1 + repEff() * 0.01);
    ref =
      ((low + high) / 2) *
      fakeValueMul(type) *
      traitMul(item.traits) *
      (1 + eraBonus(item.era)) *
      fame *
      cond;
  }
  return itemSellPrice({
    ...item,
    cat: item.cat || type.cat,
    authentic: false,
    forged: false,
    trueValue: 0,
    genuineValue: Math.round(ref),
    valueSettled: true,
    cond: 1,
    buy: 0,
    dims: dimsFromReadings(appraisal.dims, plainState),
  }).price;
}

/** The condition as the player sees it; `unread` says what he takes a dimension for that he hasn't read. */
const dimsFromReadings = (readings: Dims | undefined, unread: (dim: Dimension) => string | null): Dims =>
  Object.fromEntries(
    DIMS.map((dim) => {
      const { seen, playerState } = readings?.[dim] ?? {};
      const trueState = (seen && playerState) || unread(dim);
      return [dim, { trueState, playerState: null, seen: false }];
    }),
  );

function plainState(dim: Dimension): string | null {
  const states = dimStates(dim);
  return (states.find(({ tone }) => tone === 'mid') ?? states[0])?.id ?? null;
}

/** What the readings, each taken at its word, do to the price of a genuine piece. */
export function priceModFromReadings(item: Item, readings: Dims): number {
  const dims = dimsFromReadings(readings, () => null);
  return dimModOf({ cat: item.type.cat, dims });
}

/** What an object taken for genuine would fetch; a fake that deceives is priced as what it pretends to be. */
export function genuineAnchor(item: Item, dimMod: number): number {
  const value = item.authentic ? item.trueValue : item.customerReference || randInt(...fakeBaseOf(item.type));
  const worth = Math.max(30, value) * (1 + dimMod);
  if (!isRealWorld()) return worth;
  return worth * sellMulBase({ cat: item.type.cat }) * (1 + clamp(tagModOf(item), -0.35, 0.2));
}

/** How far an estimate may be off, to either side. It narrows with the eye and with every dimension read. */
export const estimateNoise = (rel: number, seenCount: number): number =>
  (0.1 + (1 - rel) * 0.55) * (1 - 0.5 * clamp(seenCount / DIMS.length, 0, 1));

/** From where to where a price lies that the eye takes too high or too low by this share. */
export function estimateRange(anchor: number, noise: number, least: number) {
  const estLow = Math.max(least, Math.round(anchor * (1 - noise)));
  return { estLow, estHigh: Math.max(estLow, Math.round(anchor * (1 + noise))) };
}

/** Brings an older verdict "fake" up to the present way of estimating. */
export function refreshReplicaVerdictV188(appraisal: AppraisalSession | null | undefined): void {
  const verdict = appraisal?.selfVerdict;
  if (!appraisal?.item || verdict?.guessReal !== false) return;
  if ((verdict.valuationVersion ?? 0) >= VALUATION_VERSION) return;
  const noise = estimateNoise(verdict.rel ?? selfApprRel(state?.level ?? 1), verdict.seenCount ?? 0);
  const anchor = replicaAppraisalAnchorV188(appraisal.item, appraisal);
  Object.assign(verdict, estimateRange(anchor, noise, 1), { valuationVersion: VALUATION_VERSION });
}
