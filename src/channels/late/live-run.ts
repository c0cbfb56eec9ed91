// The player's actions in the live room, and the timer that runs the show second by second.
import { attempt } from '../../core/attempt';
import { fmtMoney } from '../../core/money';
import { dayActLeft, dayActUse } from '../../events/quotas';
import { itemUseRefusal } from '../../items/busy';
import { LIVE } from '../../items/live';
import { otherPlaceNames, PLACES } from '../../items/places';
import { findInWarehouse } from '../../items/stock';
import { goTo } from '../../page/go-to';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled } from '../../record/changed';
import { progressChecks } from '../../record/progress';
import { saveDeferred } from '../../record/save';
import { game } from '../../record/state';
import type { PitchKey } from './live.table';
import { liveInitBidding, pitchBoost, runLiveSecond, shillBid } from './live-bidding';
import { settleShow } from './live-end';
import { getLovePartner } from './live-guests';
import { hideLiveEvent, showLiveEvent } from './live-pop';
import { isLiveScreenOpen, liveChanged } from './live-redraw';
import { type LiveShow, liveShow, prepareShow } from './live-show';

const SECOND = 1000;

let timer: ReturnType<typeof setInterval> | undefined;

/** Stops the timer and hides its incident popup. */
export function stopTick(): void {
  clearInterval(timer);
  timer = undefined;
  hideLiveEvent();
}

const LOCKED = '🔒 该藏品已锁定，解锁后才能上架直播。';

/** Selects the item to sell. */
export function livePickItem(id: string): void {
  const show = liveShow();
  const item = findInWarehouse(id);
  if (show?.phase !== 'prepare' || !item || item === show.item) return;
  const refusal = itemUseRefusal(item, '上架直播', {
    locked: LOCKED,
    tour: false,
    busy: `该藏品正在其它处置渠道中（${otherPlaceNames(PLACES.liveRoom)}），不可上架直播。`,
  });
  if (refusal) {
    toast(refusal);
    return;
  }
  show.item = item;
  liveChanged();
}

/** Invites a partner as a guest, or withdraws the invitation. */
export function livePickGuest(id: string): void {
  const show = liveShow();
  if (show?.phase !== 'prepare' || !getLovePartner(id)) return;
  show.guest = show.guest === id ? null : id;
  liveChanged();
}

/** Starts the show. */
export function liveStart(): void {
  const show = liveShow();
  if (show?.phase !== 'prepare') return;
  const refusal = refusalOf(show);
  if (refusal) {
    toast(refusal);
    liveChanged();
    return;
  }
  dayActUse('live');
  liveInitBidding(show);
  stopTick();
  timer = setInterval(liveTick, SECOND);
  // Nothing outside the live screen has changed.
  saveDeferred();
  liveChanged();
}

function refusalOf(show: LiveShow): string | undefined {
  if (!show.item) return '请先选择上架货物';
  const item = findInWarehouse(show.item.id);
  if (!item) {
    show.item = null;
    return '这件货已不在仓库，请重新选择上架货物';
  }
  if (item.locked) return LOCKED;
  return dayActLeft('live') > 0 ? undefined : '本周直播次数已用完';
}

/** Runs one second of the show. It goes on while the player is on other screens, and ends when the game is left. */
export function liveTick(): void {
  const show = LIVE.session && liveShow();
  if (show?.phase !== 'bidding') {
    stopTick();
    return;
  }
  if (!show.item) {
    // The item was sold or used elsewhere meanwhile: there is nothing left to bid for.
    stopTick();
    prepareShow();
    liveChanged();
    return;
  }
  const { events, over } = runLiveSecond(show);
  for (const event of events) showLiveEvent(event, show.eventNote);
  if (over) liveEnd(show);
  else liveChanged();
}

/** Ends the show when its time is up. */
function liveEnd(show: LiveShow): void {
  clearInterval(timer);
  timer = undefined;
  const result = attempt('直播结算', () => settleShow(show));
  if (!result) {
    prepareShow();
    toast('这场没能结算，货还在仓库');
  } else if (!isLiveScreenOpen()) toast('📴 直播已结束，回直播间查看成交结果');
  if (result?.type === 'sold') SFX.sell();
  settled();
  progressChecks('titles');
  liveChanged();
}

/** Uses one of the host's sales pitches. */
export function livePitchBoost(key: PitchKey): void {
  const show = liveShow();
  if (!show || !pitchBoost(show, key)) return;
  liveChanged();
}

/** Lets the shill bid. */
export function liveShill(): void {
  const show = liveShow();
  if (!show) return;
  const answer = shillBid(show);
  if (answer) toast(answer);
  liveChanged();
}

/** Opens the result page of a show that has ended. */
export function liveShowResult(): void {
  const show = liveShow();
  if (!show?.result) return;
  show.phase = 'result';
  liveChanged();
}

/** Prepares the next show, or leaves if the weekly quota is used up. */
export function liveNext(): void {
  if (dayActLeft('live') > 0) {
    prepareShow();
    liveChanged();
    return;
  }
  toast('本周直播次数已用完');
  liveClose();
}

/** Leaves the live room for the management screen. */
export function liveClose(): void {
  stopTick();
  const show = liveShow();
  if (show) show.item = null;
  const pending = Number(game().live.pendingNet) || 0;
  if (pending > 0) toast(`📺 直播待结算 ${fmtMoney(pending)}，本周打烊到账`);
  goTo('screen-manage');
}

/** Leaves the preparation page. If no show is left this week, the item is released. */
export function leavePreparation(): void {
  const show = liveShow();
  if (show && dayActLeft('live') <= 0) show.item = null;
  goTo('screen-manage');
}
