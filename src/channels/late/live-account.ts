import { fmtMoney, pay } from '../../core/money';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { game } from '../../record/state';
import { LIVE_COSTS } from './live.table';
import { liveChanged } from './live-redraw';

/** Traffic boosts that can be bought in one week. */
export const TRAFFIC_A_WEEK = 3;
/** Bids that a shill makes in each show. */
const SHILL_BIDS = 2;

/** Traffic boosts bought this week. */
export const trafficUsed = (): number => {
  const { live, day } = game();
  return live.trafficUsedWeek === day ? live.trafficUsed : 0;
};

function buy(cost: number, log: string, apply: () => void): void {
  const record = game();
  if (record.cash < cost) {
    toast('现金不足');
    return;
  }
  pay(record, cost);
  apply();
  pushLog('经营', log);
  settled();
  liveChanged();
}

/** Hires a shill, who stays for all later shows. */
export function buyLiveShill(): void {
  const { live } = game();
  if (live.hired) {
    toast('已雇托儿');
    return;
  }
  buy(LIVE_COSTS.shill, `雇了个托儿，${fmtMoney(LIVE_COSTS.shill)}，往后每场替你举两回牌`, () => {
    live.hired = true;
    live.shillMax = SHILL_BIDS;
  });
}

/** Buys a traffic boost for the next show. */
export function buyLiveTraffic(): void {
  const { live, day } = game();
  if (trafficUsed() >= TRAFFIC_A_WEEK) {
    toast('本周流量已用完');
    return;
  }
  buy(LIVE_COSTS.traffic, '购买直播流量，下场直播热度+40', () => {
    live.trafficUsed = trafficUsed() + 1;
    live.trafficUsedWeek = day;
    live.trafficArmed = true;
  });
}

/** Buys the platform's certification, which is permanent. */
export function buyLiveCert(): void {
  const { live } = game();
  if (live.certified) {
    toast('已认证');
    return;
  }
  buy(LIVE_COSTS.cert, '完成平台认证，平台费率降低1个百分点（最低3%）', () => {
    live.certified = true;
  });
}
