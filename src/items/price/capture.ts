import { attempt } from '../../core/attempt';
import { chance, clamp } from '../../core/chance';
import { fmtMoney } from '../../core/money';
import { blackSafeBonus, caughtChance } from '../../people/origins';
import { state } from '../../record/state';
import type { Item } from '../item';
import { CAPTURE_TEXTS, type CaptureKind } from './capture.table';
import { netWorth } from './net-worth';

/** A sale that was seized, and the fine on top. */
export interface CaptureRisk {
  t: CaptureKind;
  /** Whole yuan. */
  fine: number;
}

/** The weekly event during which goods of unclear origin are seized more often. */
export const CRACKDOWN = '严打文物走私';

/** The chance that a forgery is seized when it is sold openly at this price. */
export const forgeCaptureP = (price: number): number => clamp(0.18 + price / 200_000, 0.18, 0.24);

/** The chance that a forgery is seized when it is sold on the black market. */
export const fenceCaptureP = (price: number): number => clamp(0.03 + price / 1_500_000, 0.03, 0.06);

/** The chance that goods of unclear origin are seized, highest during `CRACKDOWN`. */
function riskyCaptureP(price: number, riskAdd = 0): number {
  const base = clamp(0.08 + price / 3_000_000, 0.08, 0.14) + riskAdd;
  return clamp(base * (state?.event?.name === CRACKDOWN ? 2.5 : 1) - blackSafeBonus(), 0.02, 0.2);
}

const fakeCaptureP = (price: number): number =>
  clamp(0.06 + price / 4_000_000 - blackSafeBonus(), 0.02, 0.12);

const wealth = (): number => (state ? Math.max(0, netWorth(state)) : 0);

/** The fine as a share of the price, growing with the player's net worth. */
export const scaledFineRate = (): number => clamp(0.2 + wealth() / 60_000_000, 0.2, 0.5);

/** The fine for being caught with goods of this price, at least 500. */
export function scaledFine(price: number): number {
  const full = Math.round(price * scaledFineRate());
  return Math.max(500, Math.min(full, Math.round(wealth() * 0.15) || full));
}

/** Whether an item can be seized at all. A batch sale warns about such items. */
export const isRiskyGoods = (item: Item): boolean => !!riskOf(item);

function riskOf(item: Item): CaptureKind | undefined {
  if (item.forged) return 'forged';
  if (item.risky) return 'risky';
  return item.known && !item.authentic ? 'fake' : undefined;
}

/** The chance that an item is seized when it is sold openly at this price. */
const ODDS: Readonly<Record<CaptureKind, (price: number, item: Item) => number>> = {
  forged: forgeCaptureP,
  risky: (price, { riskAdd }) => riskyCaptureP(price, riskAdd),
  fake: fakeCaptureP,
};

/** The chance that a black-market sale is raided during `CRACKDOWN`, whatever the item; 0 in other weeks. */
export const raidP = (): number => (state?.event?.name === CRACKDOWN ? Math.min(caughtChance(0.5), 0.05) : 0);

/** Rolls whether this sale is seized, and returns the fine. Changes nothing; an error in it never stops a sale. */
export const sellCaptureRisk = (item: Item | null | undefined, price: number): CaptureRisk | undefined =>
  attempt('出货查验', () => {
    const t = item && riskOf(item);
    return t && chance(ODDS[t](price, item)) ? { t, fine: scaledFine(price) } : undefined;
  });

/** The texts of a seizure. `caught` already includes it. */
export function sellCaptureText(item: Pick<Item, 'name'>, { t, fine }: CaptureRisk, caught: number) {
  const { title, log, modal } = CAPTURE_TEXTS[t];
  const facts = [item.name, fmtMoney(fine), caught] as const;
  return { title, log: log(...facts), modal: modal(...facts) };
}
