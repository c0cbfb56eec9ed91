import { extendable } from '../core/extendable';
import { state } from '../state/state';

export type CashHealth = 'good' | 'warn' | 'danger';

/** How the shop's purse stands. */
export const cashHealth = extendable((): CashHealth => {
  if (!state) return 'good';
  return state.cash < 0 || state.insolventDays > 0 ? 'danger' : 'good';
});
