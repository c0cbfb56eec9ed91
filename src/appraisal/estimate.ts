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

/** Version of the estimates based on `replicaAppraisalAnchorV188`; older ones are recalculated. */
export const VALUATION_VERSION = 188;

/** Value bonus of an era, for sellers' items and estimates of fakes. A fake's appraisal value has its own table. */
export function eraBonus(era: string): number {
  if (['宋', '金', '元', '商', '周', '战国', '汉', '唐', '明成化'].includes(era)) return 0.5;
  return ['明', '明晚期', '清康熙', '清乾隆'].includes(era) ? 0.3 : 0.1;
}

/** Sale price of an item if it were a fake, based only on what the player has read. */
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

/** The dimensions as the player has read them; `unread` returns the state assumed for the others. */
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

/** Effect of the readings on the price of a genuine item, assuming that they are all correct. */
export function priceModFromReadings(item: Item, readings: Dims): number {
  const dims = dimsFromReadings(readings, () => null);
  return dimModOf({ cat: item.type.cat, dims });
}

/** Sale price of an item that the player takes for genuine. A fake is priced as what it pretends to be. */
export function genuineAnchor(item: Item, dimMod: number): number {
  const value = item.authentic ? item.trueValue : item.customerReference || randInt(...fakeBaseOf(item.type));
  const worth = Math.max(30, value) * (1 + dimMod);
  if (!isRealWorld()) return worth;
  return worth * sellMulBase({ cat: item.type.cat }) * (1 + clamp(tagModOf(item), -0.35, 0.2));
}

/** Maximum error of an estimate, as a share. It shrinks with the player's reliability and with every dimension read. */
export const estimateNoise = (rel: number, seenCount: number): number =>
  (0.1 + (1 - rel) * 0.55) * (1 - 0.5 * clamp(seenCount / DIMS.length, 0, 1));

/** The price range that results from an error of up to `noise` around `anchor`. */
export function estimateRange(anchor: number, noise: number, least: number) {
  const estLow = Math.max(least, Math.round(anchor * (1 - noise)));
  return { estLow, estHigh: Math.max(estLow, Math.round(anchor * (1 + noise))) };
}

/** Recalculates the price estimate of a verdict "fake" made in an older version. */
export function refreshReplicaVerdictV188(appraisal: AppraisalSession | null | undefined): void {
  const verdict = appraisal?.selfVerdict;
  if (!appraisal?.item || verdict?.guessReal !== false) return;
  if ((verdict.valuationVersion ?? 0) >= VALUATION_VERSION) return;
  const noise = estimateNoise(verdict.rel ?? selfApprRel(state?.level ?? 1), verdict.seenCount ?? 0);
  const anchor = replicaAppraisalAnchorV188(appraisal.item, appraisal);
  Object.assign(verdict, estimateRange(anchor, noise, 1), { valuationVersion: VALUATION_VERSION });
}
