import { isRealWorld, rwG } from '../money/realworld';
import { game, state } from '../record/state';

/** The money house's interest for one week. */
export const DEBT_RATE = 0.035;
/** What it lends at most in the regular economy. */
export const DEBT_CAP = 15_000;
/** The most interest that a regular week can cost. */
export const DEBT_INT_CAP = 200;
/** In the real world the ceiling grows with each point of standing, and the offers are shares of it. */
export const RW_LOAN = { perRep: 30, perMerit: 45, ratio: [0.13, 0.4, 0.67] } as const;

const points = (score: unknown): number => Math.max(0, Number(score) || 0);

/** A shop in danger whose grace is spent is wound up at this debt. */
export const DEBT_COLLAPSE = 4500;

/** The highest debt at which the money house still lends: never what would end the shop at once. */
export function debtCapOf(): number {
  const { rep, merit, critical, grace = 0 } = state ?? {};
  const cap = isRealWorld()
    ? Math.round(rwG('debtCap', 0) + points(rep) * RW_LOAN.perRep + points(merit) * RW_LOAN.perMerit)
    : DEBT_CAP;
  return critical && grace <= 0 ? Math.min(cap, DEBT_COLLAPSE - 1) : cap;
}

/** The most interest that one week can cost. */
export function debtIntCapOf(): number {
  if (!isRealWorld()) return DEBT_INT_CAP;
  return Math.max(rwG('debtIntCap', 0), Math.round(debtCapOf() * DEBT_RATE));
}

/** A week's interest on the present debt. */
export function weeklyInterest(): number {
  const { debt, debtRateRelief } = game();
  return debt > 0 ? Math.min(debtIntCapOf(), Math.round(debt * (debtRateRelief || DEBT_RATE))) : 0;
}

export interface LoanTerms {
  /** The emergency loan, and the least room for which it is offered. */
  unit: number;
  min: number;
  /** The sums offered at the counter. */
  presets: readonly number[];
  repay: number;
}

const tens = (yuan: number): number => Math.max(10, Math.round(yuan / 10) * 10);

/** What the money house offers in the present economy. */
export function rwLoanCfg(): LoanTerms {
  if (!isRealWorld()) return { unit: 1000, min: 200, presets: [1000, 3000, 5000], repay: 3000 };
  const cap = debtCapOf();
  return {
    unit: tens(cap * 0.13),
    min: Math.max(20, tens(cap * 0.03)),
    presets: RW_LOAN.ratio.map((share) => tens(cap * share)),
    repay: tens(cap * 0.4),
  };
}
