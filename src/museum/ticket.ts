import { earn, fmtMoney } from '../core/money';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { calcHallTicket } from './hall-ticket';

/** Books the museum's ticket income for the closing week. */
export function settleHallTicket(): void {
  const record = game();
  record.gallery ??= { items: [], throneId: null };
  const income = calcHallTicket();
  record.gallery.weekTicket = income;
  if (income <= 0) return;
  earn(record, income);
  pushLog('藏馆', `本周门票收入 ${fmtMoney(income)}（馆藏珍宝 × 声望 × 口碑）。`);
}
