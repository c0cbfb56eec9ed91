// Two simulated players who run a shop through the game's own functions, knowing only what a real player sees. One buys
// boldly, the other with care.

import { startAppraisal } from '../src/appraisal/own-eye';
import { apprStudyCost, studyLevel } from '../src/appraisal/study';
import { buyTool, toolPrice, upgradeTool } from '../src/appraisal/tool-shop';
import { ownedTierIdx, TOOL_LINES } from '../src/appraisal/tools';
import { randInt, setRandom } from '../src/core/chance';
import type { Customer } from '../src/customers/customer';
import { rejectCustomer } from '../src/customers/deal/deal';
import { loadTexts } from '../src/customers/texts';
import { AD_TIERS } from '../src/economy/advertising.table';
import { buyAd } from '../src/economy/fame';
import {
  emergencyLoan,
  friendRescue,
  hasFriend,
  laborWork,
  pawnItem,
  rwLaborWork,
} from '../src/economy/late/rescue';
import { rwLoanCfg } from '../src/economy/loan-terms';
import { repayDebt } from '../src/economy/loans';
import { upgradeShop } from '../src/economy/upgrade-shop';
import { loadStreet } from '../src/events/content';
import { resolveEvent } from '../src/events/incidents';
import { RW_EVENTS } from '../src/events/late/everyday';
import { scamPick } from '../src/events/late/scams/scam-run';
import { resolveRichEvent } from '../src/events/late/spending/spending';
import { resolveTrafficEvent } from '../src/events/late/visitors/traffic';
import { resolveSpecialEvent } from '../src/events/special';
import { newGame } from '../src/game/new-game';
import { connectRooms } from '../src/game/rooms';
import { MemoryStore } from '../src/host/memory-store';
import { setStorage } from '../src/host/storage';
import { netWorth } from '../src/items/price/net-worth';
import { itemSellPrice } from '../src/items/price/sell-price';
import { isRealWorld } from '../src/money/realworld';
import { game } from '../src/record/state';
import { setLuck } from '../src/restorer/luck';
import { shopLvInfo } from '../src/shop/shop';
import { SHOP_LEVELS, SHOP_NEED_REP } from '../src/shop/shop-levels.table';
import { loadStory } from '../src/story/door';
import { continueAfterEnding } from '../src/story/endings';
import { openQuests } from '../src/story/quest-list';
import { submitStoryQuest } from '../src/story/quests';
import { nextDay } from '../src/week/settlement';
import { type Purchase, purse, reserve, serve, takePurchases } from './simulated-buying';
import { forgetSales, noteAuctions, type Sale, sellStock, takeSales, visitStalls } from './simulated-selling';

export { habits } from './simulated-selling';

/** State of the shop at the end of a week. */
export interface Week {
  cash: number;
  rep: number;
  worth: number;
  /** Purchases and visitors of this week. */
  buys: number;
  visitors: number;
  /** Whether the player has borrowed so far, and whether the rescue was offered. */
  borrowed: boolean;
  rescued: boolean;
  /** Id of the ending, if the game ended in this week. */
  ending?: string;
  /** The origin's open quest, and how many are completed. */
  quest?: string;
  quests: number;
  /** This week's events: the kind and the title of each. */
  events: string[];
  sales: Sale[];
  bought: Purchase[];
}

connectRooms();
await Promise.all([loadTexts(), loadStreet(), loadStory()]);

/** Plays a shop for this many weeks, or until it has to close. */
export function playShop(origin: string, seed: number, weeks: number): Week[] {
  seedRandom(seed);
  setStorage(new MemoryStore());
  forgetSales();
  takePurchases();
  newGame(origin, '掌柜', '聚宝斋');
  const past: Week[] = [];
  while (past.length < weeks && !game().ending) {
    past.push(playWeek());
    // After a victory the player goes on.
    if (past.length < weeks) continueAfterEnding();
  }
  return past;
}

/** How well the appraisals of a good eye match the facts. */
export interface AppraisalAccuracy {
  sellers: number;
  /** Correctly judged to be genuine or fake. */
  right: number;
  /** Genuine items judged genuine, and those of them that sell within the estimated range. */
  genuine: number;
  within: number;
  /** The same, but only items that every tool read correctly. */
  clear: number;
  clearWithin: number;
}

/** Has a player with a good eye and the best tools appraise the items of this many sellers. */
export function measureAppraisals(origin: string, seed: number, sellers: number): AppraisalAccuracy {
  seedRandom(seed);
  setStorage(new MemoryStore());
  newGame(origin, '掌柜', '聚宝斋');
  const record = game();
  record.level = 7;
  for (const [line, { tiers }] of Object.entries(TOOL_LINES)) record.tools[line] = tiers.length;
  const eye: AppraisalAccuracy = { sellers: 0, right: 0, genuine: 0, within: 0, clear: 0, clearWithin: 0 };
  while (eye.sellers < sellers) {
    const { customer } = record;
    if (!customer) nextDay();
    else {
      startAppraisal();
      note(eye, customer);
      rejectCustomer();
    }
  }
  return eye;
}

function note(eye: AppraisalAccuracy, { selfVerdict, item }: Customer): void {
  if (!selfVerdict) throw new Error('他没看出什么来');
  eye.sellers++;
  if (selfVerdict.guessReal === item.authentic) eye.right++;
  if (!selfVerdict.guessReal || !item.authentic) return;
  const { price } = itemSellPrice(item);
  const within = price >= selfVerdict.estLow && price <= selfVerdict.estHigh ? 1 : 0;
  const clear = Object.values(item.dims ?? {}).every((dim) => dim.playerState === dim.trueState) ? 1 : 0;
  eye.genuine++;
  eye.within += within;
  eye.clear += clear;
  eye.clearWithin += clear * within;
}

/** Seeds all random numbers, including those for damage: the same shop always has the same luck. */
function seedRandom(seed: number): void {
  const luck = seeded(seed);
  setRandom(luck);
  setLuck(luck);
}

function seeded(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };
}

function playWeek(): Week {
  const record = game();
  const { day, stats } = record;
  const before = stats.buys ?? 0;
  const events: string[] = [];
  answerEvents(events);
  if (record.critical) findRescue();
  for (let served = 0; record.customer && !record.ending; served++) {
    if (served > 200) throw new Error(`第 ${day} 周的客人没有尽头`);
    serve(record.customer);
    answerEvents(events);
    sellStock(waiting);
  }
  visitStalls(purse);
  sellStock(waiting);
  payDebt();
  settleQuest();
  invest();
  const visitors = record.dayCustomers;
  // A game can end in the middle of a week.
  const yearbook = record.auctionLog.length;
  if (!record.ending) nextDay();
  noteAuctions(yearbook);
  if (record.day !== day + 1 && !record.ending) throw new Error(`第 ${day} 周打不了烊`);
  checkRecord();
  return {
    cash: record.cash,
    rep: record.rep,
    worth: netWorth(record),
    buys: (stats.buys ?? 0) - before,
    visitors,
    borrowed: !!stats.borrowed,
    rescued: record.critical,
    ending: record.ending?.id,
    quest: openQuests()[0]?.id,
    quests: Object.keys(record.story.done).length,
    events,
    sales: takeSales(),
    bought: takePurchases(),
  };
}

/** Completes the origin's open quest once that leaves enough cash to go on. */
function settleQuest(): void {
  const [quest] = openQuests();
  if (quest && game().cash > quest.amount * 1.4) submitStoryQuest(quest.id);
}

/** Answers all pending events, and records them. */
function answerEvents(events: string[]): void {
  const record = game();
  const settle = (kind: string, title: unknown, waits: () => unknown, answer: () => void) => {
    if (!waits()) return;
    events.push(`${kind} ${title}`);
    for (let tries = 0; waits(); tries++) {
      if (tries > 30) throw new Error(`「${title}」没有了结`);
      answer();
    }
  };
  const { pendingSpecialEvent, pendingEvent, pendingScam, pendingTrafficEvent, pendingRichEvent } = record;
  settle(
    '奇遇',
    pendingSpecialEvent?.spId,
    () => record.pendingSpecialEvent,
    () => resolveSpecialEvent(randInt(0, 2)),
  );
  settle(
    '突发',
    pendingEvent?.title,
    () => record.pendingEvent,
    () => resolveEvent(choose(record.pendingEvent?.choices)),
  );
  settle('商海', pendingScam?.ev.title, () => record.pendingScam, answerScam);
  settle(
    `街市·${record.pendingTrafficKind}`,
    pendingTrafficEvent?.title,
    () => record.pendingTrafficEvent,
    () => resolveTrafficEvent(choose(record.pendingTrafficEvent?.choices)),
  );
  const street = RW_EVENTS.some(({ title }) => title === pendingRichEvent?.title);
  settle(
    street ? '街坊' : '土豪',
    pendingRichEvent?.title,
    () => record.pendingRichEvent,
    () => resolveRichEvent(choose(record.pendingRichEvent?.choices)),
  );
}

function answerScam(): void {
  const run = game().pendingScam;
  const step = run?.ev.scenes?.[run.sceneIdx] ?? run?.ev.rounds?.[run.round];
  scamPick(choose(step?.choices.map(({ t }) => ({ label: t }))));
}

/** Picks a random answer among those that cost nothing, or at most a quarter of the cash. */
function choose(choices: unknown): number {
  const spare = game().cash / 4;
  const open = (choices as { label: unknown }[]).flatMap(({ label }, i) => {
    const text = String(typeof label === 'function' ? label() : label);
    const [, digits = '0', unit] = text.match(/¥([\d,.]+)(万?)/) ?? [];
    return Number(digits.replace(/,/g, '')) * (unit ? 10_000 : 1) <= spare ? [i] : [];
  });
  return open[randInt(0, open.length - 1)] ?? (choices as unknown[]).length - 1;
}

/** Checks what must hold after every week, whatever the player did. */
function checkRecord(): void {
  const { cash, debt, rep, merit, inv, day } = game();
  const sums = { cash, debt, rep, merit };
  for (const [name, value] of Object.entries(sums)) {
    if (!Number.isInteger(value)) throw new Error(`第 ${day} 周 ${name} 成了 ${value}`);
  }
  if (new Set(inv.map(({ id }) => id)).size < inv.length) throw new Error(`第 ${day} 周有两件货同号`);
}

/** The cash that isn't needed until an auction pays. */
const waiting = (): number => game().cash - reserve(4);

function payDebt(): void {
  const { repay } = rwLoanCfg();
  for (let times = 0; times < 10 && game().debt > 0 && purse() > repay; times++) repayDebt(repay);
}

/** Maximum price of a lesson or a tool. */
const smallPurchaseLimit = (): number => (game().cash - reserve(2)) / 10;

/** Invests spare cash: in appraisal lessons first, then in the shop level, advertising and tools. */
function invest(): void {
  if (apprStudyCost() <= smallPurchaseLimit()) studyLevel();
  const next = SHOP_LEVELS[shopLvInfo().lv];
  const spare = game().cash - reserve(4);
  if (next && spare > next.cost * 1.5 && game().rep >= (SHOP_NEED_REP[next.lv] ?? 0)) upgradeShop();
  if (spare > (AD_TIERS[game().adTier]?.price ?? Infinity) * 3) buyAd();
  for (const [line, { tiers }] of Object.entries(TOOL_LINES)) {
    const owned = ownedTierIdx(line);
    const tool = tiers[owned + 1];
    if (!tool || toolPrice(tool) > smallPurchaseLimit()) continue;
    if (owned < 0) buyTool(line);
    else upgradeTool(line);
  }
}

/** Takes the first rescue available: a friend, work, an emergency loan, and last the pawnshop. */
function findRescue(): void {
  const record = game();
  const before = record.cash;
  if (hasFriend(record) && record.rescueFriendUsed < 1) friendRescue();
  else if (isRealWorld()) rwLaborWork(0);
  else laborWork();
  if (record.cash === before) emergencyLoan();
  const [best] = record.inv.filter(({ authentic, locked }) => authentic && !locked);
  if (record.cash === before && best) pawnItem(best.id);
}
