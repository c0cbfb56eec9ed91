import { genBlackGoods } from '../channels/black-market';
import { chance } from '../core/chance';
import { guard } from '../core/guard';
import { genCustomer } from '../customers/arrival';
import { doubaoBlockWeek } from '../duel/gate';
import { chargeWeek, noteWeekFlow } from '../economy/charges';
import { updateInsolvency } from '../economy/insolvency';
import { computeDayMax, fadeTrafficLoss, rollEvent } from '../economy/week';
import { weeklyOperatingCosts316 } from '../economy/weekly-costs';
import { progressChecks } from '../events/progress';
import {
  maybeTriggerEvent,
  maybeTriggerRichEvent,
  maybeTriggerScam,
  maybeTriggerTrafficEvent,
} from '../events/triggers';
import { renderAll } from '../game/frame/render';
import { submitCodex } from '../items/codex-board';
import { codexScore } from '../items/collection';
import { FW261 } from '../items/fw261';
import { netWorth } from '../items/net-worth';
import { checkAch } from '../museum/checks';
import { settleHallTicket } from '../museum/ticket';
import { advanceTour } from '../museum/tour-week';
import { WEEKLY } from '../museum/weekly-places';
import { isFeedbackOpen, results } from '../page/feedback';
import { isShown } from '../page/overlay';
import { showPending, showPendingEvent } from '../page/pending';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { mgrRunWeek } from '../people/manager';
import { cancelDeferredSave, save, saveDeferred } from '../record/save';
import { game } from '../record/state';
import { checkMilestoneTreasure } from '../story/milestones';
import { showStoryAutoOk, showStoryWarn } from '../story/reopen';

const SAVE_DELAY = 50;

/** Closes the week and opens the next. Every step stands here, in its order. */
export function nextDay(): void {
  guard('事件筹码', WEEKLY.rwStakeReset);
  if (heldUp() || isOver()) return;

  const { rent, arrears } = closeWeek();
  // Whatever fails in the new week, the old one is paid for and saved.
  guard('新一周', () => openWeek(rent, arrears));

  guard('店长看店', mgrRunWeek);
  guard('身家榜', () => WEEKLY.submitNetWorth(netWorth(game())));
  guard('图鉴榜', () => submitCodex(codexScore(game())));
  // The new week is on the screen first, and stored at once after it: no longer wait that a step
  // asked for may hold this up. Leaving the page brings it forward.
  cancelDeferredSave();
  saveDeferred(SAVE_DELAY);
}

/**
 * Charges and incomes of the closing week, then the new week's number. Every neighbour has a guard of its
 * own: if one of them stopped the rest, the week would stay open and be charged again.
 */
function closeWeek(): { rent: number; arrears: boolean } {
  const record = game();
  // The tap that closed the shop is done: from now on each dialog waits for the one before.
  results.lastTap = 0;
  record.sponsorToday = 0;
  noteWeekFlow();
  guard('修复坊账目', FW261.data);
  const costs = weeklyOperatingCosts316();
  guard('直播货款', WEEKLY.settleLivePending);
  guard('藏馆门票', settleHallTicket);
  const arrears = chargeWeek(costs);
  guard('委托倒数', WEEKLY.tickBounties);
  guard('新委托', WEEKLY.maybeSpawnBounty);
  guard('拍卖结算', WEEKLY.resolveConsign);

  record.day++;
  guard('修复坊一周', FW261.tick);
  record.dayCustomers = 0;
  record.weekBook = { buy: 0 };
  save();
  return { rent: costs.rent, arrears };
}

function openWeek(rent: number, arrears: boolean): void {
  const record = game();
  guard('天机', WEEKLY.rollTianji);
  guard('音效', SFX.day);
  record.sunUses = 0;
  advanceTour();
  rollEvent();
  fadeTrafficLoss();
  computeDayMax();
  genCustomer();
  guard('赌石摊', () => {
    WEEKLY.dropPicks3D();
    WEEKLY.genGamblePicks();
  });
  genBlackGoods();

  updateInsolvency(rent, arrears);
  record.dayStartCash = record.cash;
  WEEKLY.resolveStoryDeadlines();
  WEEKLY.storyReminder();
  progressChecks();
  checkMilestoneTreasure();

  bringNews();
  renderAll();
  WEEKLY.checkFollowups();
  if (!record.ending) {
    if (record.pendingStoryAutoOk) showStoryAutoOk();
    else if (record.pendingStoryWarn) showStoryWarn();
    guard('等候的事件', () => {
      if (!isFeedbackOpen() && !isShown('eventOverlay')) showPendingEvent();
    });
  }
  checkAch();
}

/** What comes up to the player in the new week: the rescue alone, or one event after the other. */
function bringNews(): void {
  const record = game();
  if (record.ending) return;
  if (record.critical) {
    WEEKLY.showRescue();
    return;
  }
  WEEKLY.maybeKarmaStrike();
  if (!guard('玉作知音', WEEKLY.checkJadePraise)) bringEvent();
  maybeTriggerRichEvent();
}

/** At most one of these has the week. */
function bringEvent(): void {
  const record = game();
  if (record.pendingTourResult) {
    showPending('pendingTourResult');
  } else if (record.tour && !record.tour.eventTriggered && chance(0.3)) {
    WEEKLY.triggerTourEvent();
  } else {
    maybeTriggerEvent();
    if (!record.pendingEvent) maybeTriggerScam();
    if (!record.pendingEvent && !record.pendingScam) maybeTriggerTrafficEvent();
  }
}

/** Whether something that is going on keeps the week open; the player is told what. */
export function heldUp(): boolean {
  if (!FW261.isBusy()) return doubaoBlockWeek();
  toast('请等待当前广告结束再推进游戏周');
  return true;
}

/** Whether the game has come to its end, so that no week follows; the player is told. */
export function isOver(): boolean {
  if (!game().ending) return false;
  toast('本局已结束');
  return true;
}
