// What the player does in the live room, and the second that ticks in it.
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

/** Stops the second, and takes down what it has put over the page. */
export function stopTick(): void {
  clearInterval(timer);
  timer = undefined;
  hideLiveEvent();
}

const LOCKED = '🔒 该藏品已锁定，解锁后才能上架直播。';

/** Puts an item on the table. */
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

/** Invites a partner, or thinks better of it. */
export function livePickGuest(id: string): void {
  const show = liveShow();
  if (show?.phase !== 'prepare' || !getLovePartner(id)) return;
  show.guest = show.guest === id ? null : id;
  liveChanged();
}

/** On the air. */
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

/** One second of the show. It runs on while the player is elsewhere, and never outlives its game. */
export function liveTick(): void {
  const show = LIVE.session && liveShow();
  if (show?.phase !== 'bidding') {
    stopTick();
    return;
  }
  if (!show.item) {
    // What was on the table has gone another way: there is nothing left to bid for.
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

/** Time is up. */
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

/** The host makes one of his points. */
export function livePitchBoost(key: PitchKey): void {
  const show = liveShow();
  if (!show || !pitchBoost(show, key)) return;
  liveChanged();
}

/** The shill raises his hand. */
export function liveShill(): void {
  const show = liveShow();
  if (!show) return;
  const answer = shillBid(show);
  if (answer) toast(answer);
  liveChanged();
}

/** From the end of the show to its bill. */
export function liveShowResult(): void {
  const show = liveShow();
  if (!show?.result) return;
  show.phase = 'result';
  liveChanged();
}

/** On to the next item, as long as the week has a show left. */
export function liveNext(): void {
  if (dayActLeft('live') > 0) {
    prepareShow();
    liveChanged();
    return;
  }
  toast('本周直播次数已用完');
  liveClose();
}

/** Packs up, and goes back to business. */
export function liveClose(): void {
  stopTick();
  const show = liveShow();
  if (show) show.item = null;
  const pending = Number(game().live.pendingNet) || 0;
  if (pending > 0) toast(`📺 直播待结算 ${fmtMoney(pending)}，本周打烊到账`);
  goTo('screen-manage');
}

/** Leaves the preparation. Without a show left this week nothing waits for the item any more. */
export function leavePreparation(): void {
  const show = liveShow();
  if (show && dayActLeft('live') <= 0) show.item = null;
  goTo('screen-manage');
}
