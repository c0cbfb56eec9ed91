import { clamp, randInt } from '../core/chance';
import { dimStates } from '../items/condition';
import { DIMS, type Dimension } from '../items/dims.table';
import type { Dims, Item } from '../items/item';
import { conditionMod, dimModOf, sellMulBase } from '../items/price/modifiers';
import { fakeBaseOf, fakeValueMul } from '../items/price/range';
import { itemSellPrice, tagOffset } from '../items/price/sell-price';
import { repEff } from '../items/price/standing';
import { traitMul } from '../items/traits';
import { isRealWorld } from '../money/realworld';
import { state } from '../record/state';
import type { AppraisalSession, SelfVerdict } from './fields';
import { flawlessCondition, likelyCondition } from './likely-condition';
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
  if (item.fixedSell) return item.fixedSell;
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
    // A cheap piece of a dear kind is no dearer for being taken for a fake.
    if (item.authentic) ref = Math.min(ref, item.trueValue * cond);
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
    dims: asRead(appraisal.dims, plainState),
  }).price;
}

/** The condition as the player sees it; `unread` says what he takes a dimension for that he hasn't read. */
const asRead = (readings: Dims | undefined, unread: (dim: Dimension) => string | null): Dims =>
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
export function readDimMod(item: Item, readings: Dims): number {
  const dims = asRead(readings, () => null);
  return dimModOf({ cat: item.type.cat, dims });
}

/** What an object should sell for over this counter, from and to. */
type Range = readonly [low: number, high: number];

/** A price that the eye takes too high or too low by this share. */
const around = (price: number, noise: number): Range => [price * (1 - noise), price * (1 + noise)];

/**
 * What an object that the player takes for genuine should sell for. However little he has read, two of three
 * genuine pieces do; a fake that deceives is priced as what it pretends to be.
 */
export function genuineRange({ item, dims, special }: AppraisalSession, noise: number): Range {
  const { fixedSell, authentic, trueValue, customerReference, type } = item;
  if (fixedSell) return around(fixedSell, noise);
  const value = authentic ? trueValue : customerReference || randInt(...fakeBaseOf(type));
  const price = Math.max(30, value) * sellMulBase({ cat: type.cat }) * (1 + tagOffset(item));
  const { mean, spread } = special ? flawlessCondition(type.cat) : likelyCondition(type.cat, dims);
  const at = (condition: number) => price * (1 + conditionMod(condition));
  const [low, high] = around(at(mean), noise);
  return [Math.min(low, at(mean - spread)), Math.max(high, at(mean + spread))];
}

/** What an object that the player takes for a fake should sell for. */
export const replicaRange = (session: AppraisalSession, noise: number): Range =>
  around(Math.max(1, replicaAppraisalAnchorV188(session.item, session)), noise);

/** The middle of an estimate: the price by which the player goes. */
export const middleOf = ({ estLow, estHigh }: SelfVerdict): number => Math.round((estLow + estHigh) / 2);

/**
 * Whether a piece that seems genuine is too cheap to be so. In the real world nobody sells far below the market; of a
 * named guest's piece the price tells nothing.
 */
export function isSuspicious(
  { selfVerdict, special }: Pick<AppraisalSession, 'selfVerdict' | 'special'>,
  price: number,
): boolean {
  if (!selfVerdict?.guessReal || special) return false;
  return price < middleOf(selfVerdict) * (isRealWorld() ? 0.5 : 0.05);
}

/** How far an estimate may be off, to either side. It narrows with the eye and with every dimension read. */
export const estimateNoise = (rel: number, seenCount: number): number =>
  (0.1 + (1 - rel) * 0.55) * (1 - 0.5 * clamp(seenCount / DIMS.length, 0, 1));

/** Brings an older verdict "fake" up to the present way of estimating. */
export function refreshReplicaVerdictV188(appraisal: AppraisalSession | null | undefined): void {
  const verdict = appraisal?.selfVerdict;
  if (!appraisal?.item || verdict?.guessReal !== false) return;
  if ((verdict.valuationVersion ?? 0) >= VALUATION_VERSION) return;
  const noise = estimateNoise(verdict.rel ?? selfApprRel(state?.level ?? 1), verdict.seenCount ?? 0);
  const [low, high] = replicaRange(appraisal, noise);
  verdict.estLow = Math.max(1, Math.round(low));
  verdict.estHigh = Math.max(verdict.estLow, Math.round(high));
  verdict.valuationVersion = VALUATION_VERSION;
}
