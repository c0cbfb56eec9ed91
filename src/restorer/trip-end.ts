import { fmtMoney } from '../core/money';
import { money261 } from './money';
import { data, log, stat } from './record';

/** Ends the buying trip. Returns whether there was one. */
export function closeTrip(): boolean {
  const { trip } = data();
  if (!trip?.active) return false;
  trip.active = false;
  stat('trips');
  const spent = fmtMoney(money261(trip.spent));
  log(
    '行程结算',
    `${trip.name}结束，收货 ${money261(trip.purchases)} 件，共支出 ${spent}（含盘缠）。藏品未卖出前不记作盈利。`,
  );
  return true;
}
