import { state } from '../record/state';
import { debtCapOf } from './loan-terms';
import { shopRent } from './running-costs';

/** The weeks of grace that a shop in danger gets. */
export const CRIT_GRACE = 3;

export type CashHealth = 'good' | 'warn' | 'danger';

/** How the shop's purse stands. Debt alone is a warning, never a danger. */
export function cashHealth(): CashHealth {
  if (!state) return 'good';
  const { cash, debt, insolventDays } = state;
  if (cash < 0 || insolventDays > 0) return 'danger';
  return cash < 2 * (shopRent() || 1) || debt >= debtCapOf() / 2 ? 'warn' : 'good';
}
