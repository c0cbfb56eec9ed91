import { attempt } from '../core/attempt';
import { earn, fmtMoney } from '../core/money';
import { LIVE } from '../items/live';
import { latePart } from '../page/late';
import { toast } from '../page/toast';
import { pushLog } from '../record/journal';
import { game } from '../record/state';

/** The live room; it comes while the player stands at his counter. */
export const inLiveRoom = latePart(() => import('./late/live-part'));

/** The game is left: a show that is still running ends as with a reload. Its item was never away. */
export function endLiveShow(): void {
  LIVE.session = null;
  attempt('直播收场', () => inLiveRoom.there()?.stopTick());
}

/** Pays what the shows since the last closing have earned. */
export function settleLivePending(): void {
  const record = game();
  const sum = Number(record.live.pendingNet) || 0;
  if (record.live.pendingNet) record.live.pendingNet = 0;
  if (!(sum > 0)) return;
  earn(record, sum);
  pushLog('直播', `直播货款入账：+${fmtMoney(sum)}`);
  toast(`💰 直播货款到账：+${fmtMoney(sum)}`);
}
