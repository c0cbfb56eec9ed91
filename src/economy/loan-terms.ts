import { isRealWorld, rwG } from '../money/realworld';
import { game, state } from '../record/state';

/** Weekly interest rate on debt. */
export const DEBT_RATE = 0.035;
/** Maximum debt for new loans in the regular economy; interest may raise the debt above it. */
export const DEBT_CAP = 15_000;
/** Maximum interest per week in the regular economy. */
export const DEBT_INT_CAP = 200;
/** Real-world economy: debt cap per point of reputation and of merit, and the amounts on offer as shares of the cap. */
export const RW_LOAN = { perRep: 30, perMerit: 45, ratio: [0.13, 0.4, 0.67] } as const;

const points = (score: unknown): number => Math.max(0, Number(score) || 0);

/** A shop in danger with no grace left is closed for good at this debt. */
export const DEBT_COLLAPSE = 4500;

/** Maximum debt for new loans. Without grace left it stays below `DEBT_COLLAPSE`: no loan may end the game at once. */
export function debtCapOf(): number {
  const { rep, merit, critical, grace = 0 } = state ?? {};
  const cap = isRealWorld()
    ? Math.round(rwG('debtCap', 0) + points(rep) * RW_LOAN.perRep + points(merit) * RW_LOAN.perMerit)
    : DEBT_CAP;
  return critical && grace <= 0 ? Math.min(cap, DEBT_COLLAPSE - 1) : cap;
}

/** Maximum interest per week in the current economy. */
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
  /** The emergency loan, and the minimum room below the debt cap for which it is offered. */
  unit: number;
  min: number;
  /** Amounts offered at the loan desk. */
  presets: readonly number[];
  repay: number;
}

const tens = (yuan: number): number => Math.max(10, Math.round(yuan / 10) * 10);

/** Loan terms in the current economy. */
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
