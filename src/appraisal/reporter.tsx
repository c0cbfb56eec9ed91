import { feedbackModal } from '../page/feedback';
import { toast } from '../page/toast';
import { changed } from '../record/changed';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { forecastMarket } from './outlook';

/** Weeks until the reporter can write about the shop again. */
export function shenCooldown(): number {
  const { day, lastShenDay } = game();
  return lastShenDay ? Math.max(0, 1 - (day - lastShenDay)) : 0;
}

/** Has the reporter write about the shop. */
export function doShenReport(): void {
  const record = game();
  if (!record.contacts.shen?.friend) return;
  if (shenCooldown() > 0) {
    toast('报纸刚发过，读者还新鲜着，过几周再说');
    return;
  }
  record.lastShenDay = record.day;
  pushLog('沈记者报道', '托沈记者在晚报发了篇报道，铺子名号在街坊间传开了。');
  feedbackModal(
    '📰 见报！',
    <span class="phrases">
      沈记者把你家铺子写进晚报文物版，街坊都议论开了。
      <br />
      见报扬名，下周行情也先人一步。
    </span>,
  );
  changed();
}

/** The reporter's forecast of next week's market; empty if there is none. */
export function shenIntelLine(): string {
  const fx = game().nextEvent?.fx;
  if (!fx) return '';
  const outlook = { 1: '🔥 旺（行情看涨）', [-1]: '❄️ 淡（行情走低）', 0: '⚖️ 平（行情平稳）' }[
    forecastMarket(fx.market)
  ];
  return `📰 沈记者探得：下周行情${outlook}`;
}
