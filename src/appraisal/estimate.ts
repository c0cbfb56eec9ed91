import { clamp, randInt } from '../core/chance';
import { extendable } from '../core/extendable';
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
import { flawlessCondition, type Likely, likelyCondition } from './likely-condition';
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

/** What an object should sell for over this counter, from and to; `looks` is what it would, were its price no clue. */
interface Expected {
  low: number;
  high: number;
  looks?: number;
  /** What such a seller asks at first for a genuine piece, as a multiple of what it sells for here. */
  usualAsk?: number;
}

/** A price that the eye takes too high or too low by this share. */
const around = (price: number, noise: number): Expected => ({
  low: price * (1 - noise),
  high: price * (1 + noise),
});

/**
 * What a seller asks at first for a genuine piece, as a multiple of its value (in the real world, of its price), and how
 * far he strays from that, as a logarithm.
 */
export interface AskingHabit {
  usual: number;
  stray: number;
}

/** How whoever brings the object sets his prices; nothing where they tell nothing. */
export const askingHabit = extendable((_session: AppraisalSession): AskingHabit | null => null);

/** A few of every kind want to be rid of their piece: they ask a little less than it brings over the counter. */
const LETS_GO: AskingHabit = { usual: 0.74, stray: 0.15 };
const LET_GO = 0.05;

/** How often somebody of this habit names a price so many times as high as what his piece is worth. */
const oftenAsked = (times: number, { usual, stray }: AskingHabit): number =>
  Math.exp(-((Math.log(times / usual) / stray) ** 2) / 2) / stray;

/**
 * What an object that the player takes for genuine should sell for. However little he has read, two of three
 * genuine pieces do; a fake that deceives is priced as what it pretends to be.
 */
export function genuineRange(session: AppraisalSession, noise: number): Expected {
  const { item, dims, special, ask, selfVerdict } = session;
  const { fixedSell, authentic, trueValue, customerReference, type } = item;
  if (fixedSell) return around(fixedSell, noise);
  const value = Math.max(30, authentic ? trueValue : customerReference || randInt(...fakeBaseOf(type)));
  const price = value * sellMulBase({ cat: type.cat }) * (1 + tagOffset(item));
  const at = (condition: number) => price * (1 + conditionMod(condition));

  const habit = askingHabit(session);
  // What a rumour brings shows its age no more often than what lies on a stall.
  const seen = special ? flawlessCondition(type.cat) : likelyCondition(type.cat, dims, !!habit);
  const asked = selfVerdict?.asked ?? ask;
  const { mean, spread } =
    habit && asked
      ? heedPrice(seen, (condition) => {
          const times = asked / at(condition);
          const usual = oftenAsked(isRealWorld() ? times : (times * price) / value, habit);
          return (1 - LET_GO) * usual + LET_GO * oftenAsked(times, LETS_GO);
        })
      : seen;
  const { low, high } = around(at(mean), noise);
  return {
    low: Math.min(low, at(mean - spread)),
    high: Math.max(high, at(mean + spread)),
    looks: at(seen.mean),
    usualAsk: habit ? (isRealWorld() ? habit.usual : (habit.usual * value) / price) : undefined,
  };
}

/**
 * What the seller's price tells besides. He knows the faults of his piece: without this, what one comes to terms
 * about would mostly be what the eye took for too good. `often` tells how often his price is asked for a condition.
 */
function heedPrice({ mean, spread }: Likely, often: (condition: number) => number): Likely {
  let all = 0;
  let sum = 0;
  let squares = 0;
  for (let step = -3; step <= 3; step += 0.25) {
    const condition = mean + step * spread;
    const weight = Math.exp(-(step ** 2) / 2) * often(condition);
    all += weight;
    sum += weight * condition;
    squares += weight * condition ** 2;
  }
  // A price that nobody asks tells nothing.
  if (!(all > 1e-9)) return { mean, spread };
  const likely = sum / all;
  return { mean: likely, spread: Math.sqrt(Math.max(0, squares / all - likely ** 2)) };
}

/** What an object that the player takes for a fake should sell for. */
export const replicaRange = (session: AppraisalSession, noise: number): Expected =>
  around(Math.max(1, replicaAppraisalAnchorV188(session.item, session)), noise);

/** The middle of an estimate: the price by which the player goes. */
export const middleOf = ({ estLow, estHigh }: SelfVerdict): number => Math.round((estLow + estHigh) / 2);

/** What a piece seems to be worth by itself, whatever is asked for it. */
const looksWorth = (verdict: SelfVerdict): number => verdict.looks ?? middleOf(verdict);

/** What a piece would sell for by its looks, if it is genuine. */
export const ifReal = ({ ifGenuine, ...verdict }: SelfVerdict): number =>
  ifGenuine ? (ifGenuine.looks ?? (ifGenuine.low + ifGenuine.high) / 2) : looksWorth(verdict);

/** What such a seller asks at first for a genuine piece that looks like this one. */
const genuineAskOf = (verdict: SelfVerdict): number =>
  ifReal(verdict) * (verdict.usualAsk ?? (isRealWorld() ? 1.1 : 1.4));

/**
 * What is asked at first, as a share of what such a seller asks for a genuine piece that looks like this one, tells a
 * copy. What he comes down to later hardly does. All shares below were counted over a hundred thousand sellers.
 */
export const shareAsked = (verdict: SelfVerdict, ask = 0): number =>
  (verdict.asked ?? ask) / genuineAskOf(verdict);

/** Below this share a piece that seems genuine is a copy: almost always, and mostly. */
const tooLittle = () => (isRealWorld() ? { surely: 0.27, mostly: 0.36 } : { surely: 0.025, mostly: 0.035 });

type Seen = Pick<AppraisalSession, 'selfVerdict' | 'special' | 'ask'>;

/** Whether so little was asked for a piece that seems genuine that it can't be. Of a named guest's the price tells nothing. */
export function asksTooLittle({ selfVerdict, special, ask }: Seen, how: 'surely' | 'mostly'): boolean {
  if (!selfVerdict?.guessReal || special) return false;
  return shareAsked(selfVerdict, ask) < tooLittle()[how];
}

/** Whether the price collapsed as soon as one talked: nobody lets a genuine piece go for a tenth of what he asked. */
export const fellToCopy = ({ selfVerdict, special, ask = 0 }: Seen, price: number): boolean =>
  !special && price < (selfVerdict?.asked ?? ask) * 0.1;

/** Whether a piece that seems genuine is too cheap to be so. */
export const isSuspicious = (seen: Seen, price: number): boolean =>
  asksTooLittle(seen, 'mostly') || (!!seen.selfVerdict?.guessReal && fellToCopy(seen, price));

/** From this share on a genuine piece that seems to be a fake may well be offered. */
const leastShare = () => (isRealWorld() ? 0.45 : 0.055);

/** The least for which such a seller hardly ever offers a genuine one of a piece that seems to be a fake. */
export const genuineAsk = (verdict: SelfVerdict): number | undefined =>
  verdict.ifGenuine && Math.round(leastShare() * genuineAskOf(verdict));

/**
 * Whether the seller of a piece that seems to be a fake asked a genuine one's price: a young eye doubts many a genuine
 * one, and hardly anybody asks so much for a copy.
 */
export const asksForGenuine = ({ selfVerdict, ask }: Seen): boolean =>
  !!selfVerdict?.ifGenuine && shareAsked(selfVerdict, ask) > leastShare() * 1.1;

/** How far an estimate may be off, to either side. It narrows with the eye and with every dimension read. */
export const estimateNoise = (rel: number, seenCount: number): number =>
  (0.1 + (1 - rel) * 0.55) * (1 - 0.5 * clamp(seenCount / DIMS.length, 0, 1));

/** Brings an older verdict "fake" up to the present way of estimating. */
export function refreshReplicaVerdictV188(appraisal: AppraisalSession | null | undefined): void {
  const verdict = appraisal?.selfVerdict;
  if (!appraisal?.item || verdict?.guessReal !== false) return;
  if ((verdict.valuationVersion ?? 0) >= VALUATION_VERSION) return;
  const noise = estimateNoise(verdict.rel ?? selfApprRel(state?.level ?? 1), verdict.seenCount ?? 0);
  const { low, high } = replicaRange(appraisal, noise);
  verdict.estLow = Math.max(1, Math.round(low));
  verdict.estHigh = Math.max(verdict.estLow, Math.round(high));
  verdict.valuationVersion = VALUATION_VERSION;
}
