import { extendable } from '../core/extendable';
import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import { isRealWorld, rwG } from '../money/realworld';
import { type GameState, game, state } from '../record/state';

/** The money house's interest for one week. */
export const DEBT_RATE = 0.035;
/** What it lends at most in the regular economy. */
export const DEBT_CAP = 15_000;
/** The most interest that a regular week can cost. */
export const DEBT_INT_CAP = 200;
/** In the real world the ceiling grows with each point of standing, and the offers are shares of it. */
export const RW_LOAN = { perRep: 30, perMerit: 45, ratio: [0.13, 0.4, 0.67] } as const;

const points = (score: unknown): number => Math.max(0, Number(score) || 0);

/** The highest debt at which the money house still lends. */
export function debtCapOf(): number {
  if (!isRealWorld()) return DEBT_CAP;
  return Math.round(
    rwG('debtCap', 0) + points(state?.rep) * RW_LOAN.perRep + points(state?.merit) * RW_LOAN.perMerit,
  );
}

/** The most interest that one week can cost. */
export function debtIntCapOf(): number {
  if (!isRealWorld()) return DEBT_INT_CAP;
  return Math.max(rwG('debtIntCap', 0), Math.round(debtCapOf() * DEBT_RATE));
}

/** A week's interest on the present debt, or on another. */
export function weeklyInterest(debt = game().debt): number {
  const { debtRateRelief } = game();
  return debt > 0 ? Math.min(debtIntCapOf(), Math.round(debt * (debtRateRelief || DEBT_RATE))) : 0;
}

/** The weekly rate as it is reckoned: the money house writes it in whole percents. */
export const exactRate = (): string => fmtPercent(game().debtRateRelief || DEBT_RATE, 1);

/** What a week's interest on the present debt really comes to: its exact rate, or the most that is taken. */
export const interestTaken = (): string =>
  weeklyInterest() < debtIntCapOf() ? `实收 ${exactRate()}` : `封顶 ${fmtMoney(debtIntCapOf())}`;

/** What the player owes elsewhere, to people of his own story. */
export const owedElsewhere = extendable((): { to: string; amount: number }[] => []);

export interface LoanTerms {
  /** The emergency loan, and the least room for which it is offered. */
  unit: number;
  min: number;
  /** The sums offered at the counter. */
  presets: readonly [number, number, number];
  repay: number;
}

/**
 * What a small shop does well to borrow for its trade: with twice the purse it buys twice as much, and that brings more
 * than the interest. Nothing for whoever owes already, or has enough of his own: simulated shops with so much grew no
 * faster with a loan.
 */
export function loanForTrade({ debt, cash }: Pick<GameState, 'debt' | 'cash'>): number {
  // From half of the ceiling on a debt counts as a strain.
  const [loan, enough] = isRealWorld() ? [rwLoanCfg().presets[1], 4] : [rwLoanCfg().presets[2], 1.5];
  return !debt && loan >= 100 && cash < enough * loan ? loan : 0;
}

/** Whether he could pay everything back and still had enough for his trade: then the debt only costs interest. */
export const loanIsIdle = ({ debt, cash }: Pick<GameState, 'debt' | 'cash'>): boolean =>
  debt > 0 && cash > debt && !loanForTrade({ debt: 0, cash: cash - debt });

const tens = (yuan: number): number => Math.max(10, Math.round(yuan / 10) * 10);

/** What the money house offers in the present economy. */
export function rwLoanCfg(): LoanTerms {
  if (!isRealWorld()) return { unit: 1000, min: 200, presets: [1000, 3000, 5000], repay: 3000 };
  const cap = debtCapOf();
  const [low, middle, high] = RW_LOAN.ratio;
  return {
    unit: tens(cap * 0.13),
    min: Math.max(20, tens(cap * 0.03)),
    presets: [tens(cap * low), tens(cap * middle), tens(cap * high)],
    repay: tens(cap * 0.4),
  };
}
