import { clamp } from '../core/chance';
import { dimStates } from '../items/condition';
import { DIMS } from '../items/dims.table';
import type { Dims, Item } from '../items/item';
import { fakeBaseOf, fakeValueMul } from '../items/range';
import { itemSellPrice } from '../items/sell-price';
import { repEff } from '../items/standing';
import { traitMul } from '../items/traits';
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
    // A price agreed for the genuine piece would give it away.
    fixedSell: 0,
    trueValue: 0,
    genuineValue: Math.round(ref),
    valueSettled: true,
    cond: 1,
    buy: 0,
    dims: asRead(appraisal.dims),
  }).price;
}

/** The condition as the player sees it; what he hasn't read passes for plain. */
const asRead = (readings: Dims | undefined): Dims =>
  Object.fromEntries(
    DIMS.map((dim) => {
      const { seen, playerState } = readings?.[dim] ?? {};
      const states = dimStates(dim);
      const plain = states.find(({ tone }) => tone === 'mid') ?? states[0];
      const trueState = (seen && playerState) || plain?.id || null;
      return [dim, { trueState, playerState: null, seen: false }];
    }),
  );

/** How far an estimate may be off, to either side. It narrows with the eye and with every dimension read. */
export const estimateNoise = (rel: number, seenCount: number): number =>
  (0.1 + (1 - rel) * 0.55) * (1 - 0.5 * clamp(seenCount / DIMS.length, 0, 1));

/** Brings an older verdict "fake" up to the present way of estimating. */
export function refreshReplicaVerdictV188(appraisal: AppraisalSession | null | undefined): void {
  const verdict = appraisal?.selfVerdict;
  if (!appraisal?.item || verdict?.guessReal !== false) return;
  if ((verdict.valuationVersion ?? 0) >= VALUATION_VERSION) return;
  const anchor = replicaAppraisalAnchorV188(appraisal.item, appraisal);
  const noise = estimateNoise(verdict.rel ?? selfApprRel(state?.level ?? 1), verdict.seenCount ?? 0);
  verdict.estLow = Math.max(1, Math.round(anchor * (1 - noise)));
  verdict.estHigh = Math.max(verdict.estLow, Math.round(anchor * (1 + noise)));
  verdict.valuationVersion = VALUATION_VERSION;
}
