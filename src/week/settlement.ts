import { resolveConsign } from '../channels/auction-sale';
import { genBlackGoods } from '../channels/black-goods';
import { settleLivePending } from '../channels/live-door';
import { maybeSpawnBounty, tickBounties } from '../commissions/commissions';
import { attempt } from '../core/attempt';
import { chance } from '../core/chance';
import { genCustomer } from '../customers/arrive/arrival';
import { doubaoBlockWeek } from '../duel/door';
import { chargeWeek, noteWeekFlow } from '../economy/charges';
import { showRescue } from '../economy/door';
import { updateInsolvency } from '../economy/insolvency';
import { computeDayMax, fadeTrafficLoss, rollEvent } from '../economy/week';
import { weeklyOperatingCosts316 } from '../economy/weekly-costs';
import { privAuctionTidy } from '../elite/private-end';
import { maybeTriggerSpending, maybeTriggerStreet, preloadStreet } from '../events/content';
import { maybeTriggerEvent } from '../events/incidents';
import { rwStakeReset } from '../events/stakes';
import { maybeKarmaStrike } from '../family/karma';
import { mgrRunWeek } from '../family/manager-week';
import { submitCodex, submitNetWorth } from '../items/catalogue/codex-board';
import { codexScore } from '../items/catalogue/collection';
import { netWorth } from '../items/price/net-worth';
import { dropPicks3D, genGamblePicks } from '../jade/stall';
import { inMuseum } from '../museum/door';
import { rollTianji } from '../museum/omens';
import { settleHallTicket } from '../museum/ticket';
import { advanceTour } from '../museum/tour-week';
import { isFeedbackOpen } from '../page/feedback';
import { lastTap } from '../page/last-tap';
import { isShown } from '../page/overlay';
import { showPending, showPendingEvent } from '../page/pending';
import { SFX } from '../page/sounds/sfx';
import { isToastShown, toast } from '../page/toast';
import { settled } from '../record/changed';
import { progressChecks } from '../record/progress';
import { game } from '../record/state';
import { data as workroom } from '../restorer/record';
import { isBusy } from '../restorer/video';
import { countReturnedThisWeek, tick as workroomWeek } from '../restorer/week';
import { checkFollowups } from '../story/followups';
import { checkJadePraise } from '../story/praise';
import { resolveStoryDeadlines, showStoryNotice, storyReminder } from '../story/quests';

/** How likely something happens on a tour in a week. */
const TOUR_EVENT = 0.3;

/** Closes the week and opens the next. Every step stands here in its order, with the reason where it must not move. */
export function nextDay(): void {
  rwStakeReset();
  if (refuseDuringVideo() || doubaoBlockWeek() || refuseAfterEnding()) return;

  preloadStreet();
  const { rent, arrears } = closeWeek();
  // Whatever fails in the new week, the old one is paid for.
  attempt('新一周', () => openWeek(rent, arrears));
  attempt('修复坊交还', reportReturnedItems);

  // The manager serves the new week's visitors, and what she trades counts on the boards. While the player is asked for
  // his bail they wait for him: she might spend it.
  if (!isShown('confirmOverlay')) attempt('店长', mgrRunWeek);
  attempt('身价榜', () => submitNetWorth(netWorth(game())));
  attempt('图鉴榜', () => submitCodex(codexScore(game())));
  // The old week's end and the new one's beginning are stored together: a death leaves no week half open.
  settled();
}

/**
 * Charges and incomes of the closing week, then the new week's number. Every neighbour is
 * attempted by itself: if one of them stopped the rest, the week would stay open and be charged again.
 */
function closeWeek(): { rent: number; arrears: boolean } {
  const record = game();
  // The tap that closed the shop is done: from now on each dialog waits for the one before.
  lastTap.at = 0;
  record.sponsorToday = 0;
  // It tells what the player did with his money, before the closing touches it.
  noteWeekFlow();
  // An old commission may hand its deposit back: before the bill is made out, as for the closing statement.
  attempt('修复坊', workroom);
  const costs = weeklyOperatingCosts316();
  // What comes in helps to pay the rent. The tickets first: they go by the fortune that the closing statement saw.
  attempt('藏馆门票', settleHallTicket);
  attempt('直播收益', settleLivePending);
  const arrears = chargeWeek(costs).includes('rent');
  // In this order a new commission has its full time.
  attempt('委托倒数', tickBounties);
  attempt('新委托', maybeSpawnBounty);
  // The yearbook enters these sales under the old week.
  attempt('拍卖结算', resolveConsign);

  record.day++;
  // Both go by the new week: a private auction of the old one is over, and pieces due now come back.
  attempt('私密竞拍', privAuctionTidy);
  attempt('修复坊交还', workroomWeek);
  record.dayCustomers = 0;
  record.weekBook = { buy: 0 };
  // What the hammer has brought pays the rent after all.
  return { rent: costs.rent, arrears: arrears && record.cash < (costs.rent || 1) };
}

function openWeek(rent: number, arrears: boolean): void {
  const record = game();
  attempt('天机', rollTianji);
  attempt('音效', SFX.day);
  record.sunUses = 0;
  // Whichever of these fails, the week has its visitors.
  attempt('巡展', advanceTour);
  // The week's event decides how many come, what they bring and at what price, and what lies on the stalls.
  attempt('行情', rollEvent);
  // Whoever has found his way back is counted.
  attempt('客流', fadeTrafficLoss);
  attempt('客流', computeDayMax);
  attempt('客人', genCustomer);
  attempt('新料上摊', () => {
    dropPicks3D();
    genGamblePicks();
  });
  attempt('黑市进货', genBlackGoods);

  // Before the endings, which ask whether the shop's grace is used up.
  updateInsolvency(rent, arrears);
  // What a quest takes or brings from here on belongs to the new week.
  record.dayStartCash = record.cash;
  attempt('剧情到期', resolveStoryDeadlines);
  progressChecks('story', 'endings', 'quests', 'milestones');
  // After them: a new chapter's notice would take the place of the last warning.
  attempt('剧情提醒', storyReminder);

  const cameHome = record.pendingTourResult;
  // After the endings: nothing happens to a shop that has closed for good.
  triggerWeekEvents();
  attempt('售后故事', checkFollowups);
  attempt('剧情通知', showStoryNotice);
  attempt('等候的事件', () => {
    if (!record.ending && !isFeedbackOpen() && !isShown('eventOverlay')) showPendingEvent();
  });
  // Last: all that the week has brought counts. A tour's result is read first, and looks for itself when it is closed.
  if (!cameHome || record.pendingTourResult) progressChecks('titles');
}

/** What comes up to the player in the new week: the rescue alone, or one event after the other. */
function triggerWeekEvents(): void {
  const record = game();
  if (record.ending) return;
  if (record.critical) {
    showRescue();
    return;
  }
  attempt('报应', maybeKarmaStrike);
  // A visitor takes the place of whatever else the week had in store.
  if (!attempt('贵客登门', checkJadePraise)) bringEvent();
  attempt('土豪', maybeTriggerSpending);
}

/** At most one of them comes: each waits behind those before it. */
function bringEvent(): void {
  const { pendingTourResult, tour } = game();
  if (pendingTourResult) showPending('pendingTourResult');
  else if (tour && !tour.eventTriggered && chance(TOUR_EVENT)) {
    inMuseum(({ triggerTourEvent }) => triggerTourEvent());
  } else {
    attempt('突发', maybeTriggerEvent);
    attempt('商海街市', maybeTriggerStreet);
  }
}

/** How it went stands in the notebook: whatever else the week has said can't be read again, and stays. */
function reportReturnedItems(): void {
  const back = countReturnedThisWeek();
  if (back && !isToastShown()) toast(`修复坊送回 ${back} 件，结果记在「古董修复」的手记里`);
}

/** Whether a video of the restoration workshop is playing, over which no week can end; the player is told. */
export function refuseDuringVideo(): boolean {
  if (isBusy()) toast('请等待当前广告结束再推进游戏周');
  return isBusy();
}

/** Whether the game has come to its end, so that no week follows; the player is told. */
export function refuseAfterEnding(): boolean {
  if (!game().ending) return false;
  toast('本局已结束');
  return true;
}
