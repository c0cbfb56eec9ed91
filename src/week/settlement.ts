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

/** Probability of an event on an exhibition tour, per week. */
const TOUR_EVENT = 0.3;

/** Closes the week and opens the next. All steps are listed here in their order, with a reason where it matters. */
export function nextDay(): void {
  rwStakeReset();
  if (refuseDuringVideo() || doubaoBlockWeek() || refuseAfterEnding()) return;

  preloadStreet();
  const { rent, arrears } = closeWeek();
  // Whatever fails in the new week, the old one stays closed and paid.
  attempt('新一周', () => openWeek(rent, arrears));
  attempt('修复坊交还', reportReturnedItems);

  // The shop manager serves the new week's customers before the leaderboards are updated, as her trades count there.
  // Not while the player is asked to pay bail: she might spend the money.
  if (!isShown('confirmOverlay')) attempt('店长', mgrRunWeek);
  attempt('身价榜', () => submitNetWorth(netWorth(game())));
  attempt('图鉴榜', () => submitCodex(codexScore(game())));
  // Saves the end of the old week together with the start of the new one: if the app is killed, no week is half open.
  settled();
}

/**
 * Books the charges and the income of the closing week, then increments the week. The steps of other rooms run in
 * `attempt`: if one of them stopped the rest, the week would stay open and be charged again.
 */
function closeWeek(): { rent: number; arrears: boolean } {
  const record = game();
  // From now on dialogs no longer count as the answer to the tap that closed the shop: each waits for the one before.
  lastTap.at = 0;
  record.sponsorToday = 0;
  // Before the closing changes the cash: this logs by how much the player's own actions have changed it.
  noteWeekFlow();
  // May refund the deposit of an old commission, so it comes before the costs, as in the closing statement.
  attempt('修复坊', workroom);
  const costs = weeklyOperatingCosts316();
  // Income first, as it helps to pay the rent. Tickets first of all: they depend on the net worth, as it was in the
  // closing statement.
  attempt('藏馆门票', settleHallTicket);
  attempt('直播收益', settleLivePending);
  const arrears = chargeWeek(costs).includes('rent');
  // In this order, so that a new commission isn't counted down at once.
  attempt('委托倒数', tickBounties);
  attempt('新委托', maybeSpawnBounty);
  // Before the week changes: the yearbook lists these sales under the old one.
  attempt('拍卖结算', resolveConsign);

  record.day++;
  // Both need the new week: last week's private auction ends, and the items that are due now come back.
  attempt('私密竞拍', privAuctionTidy);
  attempt('修复坊交还', workroomWeek);
  record.dayCustomers = 0;
  record.weekBook = { buy: 0 };
  // The auction's proceeds may still cover the rent.
  return { rent: costs.rent, arrears: arrears && record.cash < (costs.rent || 1) };
}

function openWeek(rent: number, arrears: boolean): void {
  const record = game();
  attempt('天机', rollTianji);
  attempt('音效', SFX.day);
  record.sunUses = 0;
  // In `attempt` one by one: the week has customers even if another step fails.
  attempt('巡展', advanceTour);
  // The week's event first: it affects the number of customers, their items and prices, and the goods on the stalls.
  attempt('行情', rollEvent);
  // Before `computeDayMax`, which counts the customers who have come back.
  attempt('客流', fadeTrafficLoss);
  attempt('客流', computeDayMax);
  attempt('客人', genCustomer);
  attempt('新料上摊', () => {
    dropPicks3D();
    genGamblePicks();
  });
  attempt('黑市进货', genBlackGoods);

  // Before the endings, which check whether the shop's grace period is used up.
  updateInsolvency(rent, arrears);
  // What a quest costs or pays from here on belongs to the new week.
  record.dayStartCash = record.cash;
  attempt('剧情到期', resolveStoryDeadlines);
  progressChecks('story', 'endings', 'quests', 'milestones');
  // After these checks: the notice of a new chapter would replace the last warning.
  attempt('剧情提醒', storyReminder);

  const cameHome = record.pendingTourResult;
  // After the endings: a game that has ended gets no more events.
  triggerWeekEvents();
  attempt('售后故事', checkFollowups);
  attempt('剧情通知', showStoryNotice);
  attempt('等候的事件', () => {
    if (!record.ending && !isFeedbackOpen() && !isShown('eventOverlay')) showPendingEvent();
  });
  // Last, so that the whole week counts. If a tour's result is shown, its dialog runs this check on closing.
  if (!cameHome || record.pendingTourResult) progressChecks('titles');
}

/** Shows the events of the new week, one after the other; for a shop in crisis, only the rescue. */
function triggerWeekEvents(): void {
  const record = game();
  if (record.ending) return;
  if (record.critical) {
    showRescue();
    return;
  }
  attempt('报应', maybeKarmaStrike);
  // This guest comes instead of another event; a spending event may still follow.
  if (!attempt('贵客登门', checkJadePraise)) bringEvent();
  attempt('土豪', maybeTriggerSpending);
}

/** Triggers at most one event: each is only possible if those before it didn't happen. */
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

/**
 * Reports returned items, but doesn't replace another toast, which can't be read again: the results are also in the
 * restorer's notes.
 */
function reportReturnedItems(): void {
  const back = countReturnedThisWeek();
  if (back && !isToastShown()) toast(`修复坊送回 ${back} 件，结果记在「古董修复」的手记里`);
}

/** Whether a video of the restoration workshop is playing, during which no week can end; if so, the player is told. */
export function refuseDuringVideo(): boolean {
  if (isBusy()) toast('请等待当前广告结束再推进游戏周');
  return isBusy();
}

/** Whether the game has ended, so that no week follows; if so, the player is told. */
export function refuseAfterEnding(): boolean {
  if (!game().ending) return false;
  toast('本局已结束');
  return true;
}
