import { pushLog } from '../channels/journal';
import { earn, fmtMoney } from '../core/money';
import { calcHallTicket } from '../economy/hall-ticket';
import { game } from '../state/state';

/** Takes in the museum's tickets of the closing week. */
export function settleHallTicket(): void {
  const record = game();
  record.gallery ??= { items: [], throneId: null };
  const income = calcHallTicket();
  record.gallery.weekTicket = income;
  if (income <= 0) return;
  earn(record, income);
  pushLog('藏馆', `本周门票收入 ${fmtMoney(income)}（馆藏珍宝 × 声望 × 口碑）。`);
}
