import { attempt } from '../core/attempt';
import { earn, fmtMoney } from '../core/money';
import { LIVE } from '../items/live';
import { latePart } from '../page/late';
import { toast } from '../page/toast';
import { pushLog } from '../record/journal';
import { game } from '../record/state';

/** The lazy-loaded chunk of the live room, fetched in the background once the game is running. */
export const inLiveRoom = latePart(() => import('./late/live-part'));

/** Drops a running show when the game is left, as a reload does. Its item never left the warehouse. */
export function endLiveShow(): void {
  LIVE.session = null;
  attempt('直播收场', () => inLiveRoom.there()?.stopTick());
}

/** Pays out what the live shows have earned since the last week ended. */
export function settleLivePending(): void {
  const record = game();
  const sum = Number(record.live.pendingNet) || 0;
  if (record.live.pendingNet) record.live.pendingNet = 0;
  if (!(sum > 0)) return;
  earn(record, sum);
  pushLog('直播', `直播货款入账：+${fmtMoney(sum)}`);
  toast(`💰 直播货款到账：+${fmtMoney(sum)}`);
}
