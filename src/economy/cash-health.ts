import { state } from '../record/state';
import { debtCapOf } from './loan-terms';
import { shopRent } from './running-costs';

/** Weeks of grace for a shop in danger. */
export const CRIT_GRACE = 3;

export type CashHealth = 'good' | 'warn' | 'danger';

/** The shop's financial health. Debt alone is a warning, never a danger. */
export function cashHealth(): CashHealth {
  if (!state) return 'good';
  const { cash, debt, insolventDays } = state;
  if (cash < 0 || insolventDays > 0) return 'danger';
  return cash < 2 * (shopRent() || 1) || debt >= debtCapOf() / 2 ? 'warn' : 'good';
}
