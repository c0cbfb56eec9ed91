import { attempt } from '../core/attempt';
import { fmtMoney } from '../core/money';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import type { ChargeName } from './weekly-charges.table';
import { type WeeklyCosts, weeklyBill } from './weekly-costs';

/** How the cash changed since the week began. */
export function weekFlow(): number {
  const { cash, dayStartCash } = game();
  return Math.round(cash - (dayStartCash ?? 0));
}

/** Logs the closing week's change of cash. */
export function noteWeekFlow(): void {
  const { day, dayCustomers } = game();
  const flow = weekFlow();
  if (day <= 1 && !flow) return;
  const change = `${flow < 0 ? '减少' : '增加'} ${fmtMoney(Math.abs(flow))}`;
  pushLog('小结', `打烊前现金${change}，接待 ${dayCustomers} 位客人（含借贷与购置，不等于经营利润）。`);
}

/** Deducts the week's charges in order; the cash may fall below zero. Returns those that it didn't cover in full. */
export function chargeWeek(costs: WeeklyCosts): ChargeName[] {
  const record = game();
  const unpaid: ChargeName[] = [];
  for (const [name, { onDebt, journal }] of weeklyBill(costs)) {
    const left = record.cash - costs[name];
    const owed = onDebt && left < 0 ? -left : 0;
    record.debt += owed;
    record.cash = left + owed;
    if (left < 0) unpaid.push(name);
    attempt('周费入账', () => pushLog(...journal(fmtMoney(costs[name]), left)));
  }
  return unpaid;
}
