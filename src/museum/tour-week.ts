import { attempt } from '../core/attempt';
import { randInt } from '../core/chance';
import { fmtPercent } from '../core/figures';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { tourFreshnessMul, tourVehicleHeatBonus } from './tour-heat';
import { tourApplyReturn } from './tour-return';

/** Advances the running tour by a week: it gains heat, and its exhibits return after the last week. */
export function advanceTour(): void {
  const record = game();
  const { tour } = record;
  if (!tour) return;
  tour.currentWeek++;
  tour.eventTriggered = false;

  const fresh = tourFreshnessMul(tour.items);
  const cars = tourVehicleHeatBonus(record);
  const gain = Math.max(4, Math.round((randInt(0, 29) + 10 * tour.items.length) * fresh)) + cars;
  tour.heat += gain;

  const city = tour.route.split('·')[0] || tour.route;
  const worn = fresh < 0.995 ? `（展品新鲜度 ×${fmtPercent(fresh)}）` : '';
  const driven = cars ? `（车产专线 +${cars}）` : '';
  pushLog(
    '巡展',
    `「${city}」巡展进行中（第 ${tour.currentWeek}/${tour.weeks} 周），本周新增热度 ${gain}${worn}${driven}，累计热度 ${tour.heat}。`,
  );
  if (tour.currentWeek < tour.weeks) return;
  record.pendingTourResult = { ...tour };
  record.tour = null;
  attempt('巡展回仓', () => tourApplyReturn(record.pendingTourResult));
}
