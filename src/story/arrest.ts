// Arrest of a player who was caught too often: bail, prison, release.

import { pick } from '../core/chance';
import { extendable } from '../core/extendable';
import { fmtMoney, pay } from '../core/money';
import { refreshVisitors } from '../economy/week';
import { removeItems } from '../items/places';
import { addFullRep } from '../items/price/standing';
import { rwG } from '../money/realworld';
import { gameAdFailure260, RUVE_ADAPTER } from '../page/ads';
import { appConfirm } from '../page/confirm';
import { $ } from '../page/draw';
import { hideOverlay, isShown } from '../page/overlay';
import { ignoreEarlyTaps } from '../page/second-tap';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { save } from '../record/save';
import { type GameState, game, perGame, state } from '../record/state';
import { book, stage } from './book';
import { emptyJailTerm, type JailTerm } from './fields';
import type { PrisonEvent } from './late/prison-events.table';

/** The price of bail in the regular economy. */
export const BAIL_COST = 20_000;
/** Shares of the cash held at the arrest that the player gets back: normally, and after bribing the author. */
export const JAIL_BASE_KEEP = 0.3;
export const JAIL_BRIBE_KEEP = 0.9;
const AMNESTY_CASH = 300;

/** Length of the first, second and third sentence in weeks; any later one is final. */
export const jailTermWeeks = (times: number): number | 'final' => [4, 12, 24][times - 1] ?? 'final';

/** The current week's prison event. */
export const cell = perGame((): { event: PrisonEvent | null } => ({ event: null }));

/** Handles the player being caught too often: offers bail once, and sends the player to prison after that. */
export function handleJailTrigger(): void {
  const record = game();
  const { jail, caught, jailTriggerAt, bailedOnce } = record;
  if (jail?.active || (jailTriggerAt && caught <= jailTriggerAt)) return;
  record.jailTriggerAt = caught;
  save();
  if (!bailedOnce) {
    offerBail();
    return;
  }
  const times = (record.jailTimes ?? 0) + 1;
  record.jailTimes = times;
  const weeks = jailTermWeeks(times);
  if (weeks === 'final') goToJailFinal();
  else enterJail(weeks, times);
}

const bailCost = (): number => rwG('bailCost', BAIL_COST);

export function offerBail(): void {
  const { caught, cash } = game();
  const price = fmtMoney(bailCost());
  appConfirm(
    `⚠️ 你已被工商公安查抄 ${caught} 次，按「倒卖赃物」论处，即将身陷囹圄。\n\n` +
      `花 ${price} 上下打点关系，可换一次保释脱身（保释仅此一次机会，且案底清零）。`,
    payBail,
    declineBail,
    { yes: cash >= bailCost() ? `花 ${price} 保释` : '保释金不足', no: '认栽 · 入狱' },
  );
  ignoreEarlyTaps($('confirmOverlay'));
}

export function payBail(): void {
  const record = game();
  const cost = bailCost();
  if (record.cash < cost) {
    toast('保释金不足，只能认了');
    declineBail();
    return;
  }
  pay(record, cost);
  record.bailedOnce = true;
  resetCaughtCount(record);
  pushLog('身家', `花 ${fmtMoney(cost)} 上下打点，暂脱牢狱之灾（保释仅此一次）。`);
  settled();
  SFX.coin();
  progressChecks('titles');
  toast(`你托人打点，暂时脱身（保释金 ${fmtMoney(cost)}）。下不为例！`);
}

export function declineBail(): void {
  Object.assign(game(), { bailedOnce: true, jailTimes: 1 });
  enterJail(4, 1);
}

/** Adds the seizures to the lifetime total and resets the current count. */
function resetCaughtCount(record: GameState): void {
  record.stats.caughtTotal = (record.stats.caughtTotal || 0) + record.caught;
  record.caught = 0;
  record.jailTriggerAt = 0;
}

/** Starts a prison term. The cash isn't touched until the release. */
export function enterJail(weeks: number, times: number): void {
  const record = game();
  const { day, cash } = record;
  record.jail = {
    active: true,
    enterWeek: day,
    releaseWeek: day + weeks,
    weeks,
    times,
    preCash: cash,
    events: [],
  };
  cell.event = null;
  resetCaughtCount(record);
  pushLog('牢狱', `因倒卖赃物被判刑收监，刑期 ${weeks / 4} 个月（共 ${weeks} 周）。`);
  save();
  renderJail();
}

/** Shows the prison screen during a term, and hides it otherwise. */
export function renderJail(): void {
  if (!state?.jail?.active) hideOverlay('jailOverlay');
  else if (!isShown('jailOverlay')) stage.drawJail();
}

/** How much of the cash held at the arrest the player will get back, without and with the bribe. */
export function cashAfterJail({ preCash }: JailTerm): { plain: number; bribed: number } {
  const base = Math.max(0, preCash ?? game().cash);
  return { plain: Math.floor(base * JAIL_BASE_KEEP), bribed: Math.floor(base * JAIL_BRIBE_KEEP) };
}

/** Whether bribing the author is still possible and would gain the player anything. */
export function canBribe(term: JailTerm): boolean {
  const { plain, bribed } = cashAfterJail(term);
  return term.active && !term.bribePaid && bribed > plain;
}

/** "贿赂作者": plays a rewarded video; the player then gets most of the cash back at the release. */
export async function jailBribeAd(): Promise<void> {
  const term = state?.jail;
  if (!term || !canBribe(term)) return;
  const result = await RUVE_ADAPTER.showRewardedAd({ placement: 'jail' });
  if (!result.completed) gameAdFailure260(result);
  // A different game or term may have started while the video played.
  else if (result.owner === state && state.jail === term && canBribe(term)) jailBribeGrant(term);
}

function jailBribeGrant(term: JailTerm): void {
  term.bribePaid = true;
  pushLog('牢狱', '花了一条广告「贿赂作者」，出狱只扣一成现金（原为发还三成）。');
  settled();
  toast('💰 作者收下了：出狱只扣一成现金。');
}

/** Called after each week in prison, for other rooms to extend. */
export const afterPrisonWeek = extendable((): void => {});

/** "下一周" in prison: a random event happens instead of the usual weekly closing. */
export function prisonNextWeek(): void {
  const record = game();
  const { jail } = record;
  const event = pick(book?.PRISON_EVENTS ?? []);
  if (!jail?.active || !event) return;
  addFullRep(record, event.rep);
  jail.events.push(event.id);
  cell.event = event;
  pushLog('牢狱', `${event.t}：${event.text}`);
  record.day++;
  afterPrisonWeek();
  if (record.day >= jail.releaseWeek) releaseFromJail();
  else settled();
}

/**
 * Ends the term. The player gets back a share of the cash held at the arrest, and keeps all money made since by pawning
 * items from the cell.
 */
export function releaseFromJail(): void {
  const record = game();
  const { jail, cash } = record;
  if (!jail) return;
  const held = jail.preCash ?? cash;
  const kept = Math.floor(held * (jail.bribePaid ? JAIL_BRIBE_KEEP : JAIL_BASE_KEEP));
  jail.active = false;
  record.cash = kept + Math.max(0, cash - held);
  Object.assign(record, { caught: 0, jailTriggerAt: 0, dayStartCash: record.cash, dayCustomers: 0 });
  record.weekBook = { buy: 0 };
  resetMaxRep(record);
  refreshVisitors();
  const sum = fmtMoney(kept);
  const note = jail.bribePaid
    ? `刑满释放。作者收过好处，只扣一成现金——发还 ${sum}；家族固定资产（房产车产）未受查封。`
    : `刑满释放。发还坐牢前现金的三成（${sum}），其余被罚没充公；但家族固定资产（房产车产）未受查封。`;
  pushLog('牢狱', note);
  settled();
  renderJail();
  progressChecks('titles');
  toast(
    jail.bribePaid
      ? `🔓 刑满释放！作者收过好处，只扣一成现金，发还 ${sum}。`
      : `🔓 刑满释放！发还现金三成 ${sum}，其余罚没，但家族固定资产安然无恙。`,
  );
}

/** Resets `maxRep`, so that reputation lost in prison doesn't ruin the player on the first day out. */
const resetMaxRep = (record: GameState): void => {
  record.maxRep = record.rep;
};

/** The final sentence ends the game, unless the player takes the amnesty. */
export function goToJailFinal(): void {
  const record = game();
  if (record.jail) record.jail.active = false;
  record.ending = {
    id: 'jailed',
    type: 'lose',
    title: '牢狱之灾',
    text: book?.FINAL_SENTENCE,
    day: record.day,
  };
  save();
  stage.showEnding();
}

/** The amnesty after the final sentence: the warehouse is emptied, and the game goes on. */
export function amnestyRelease(): void {
  const record = game();
  if (record.ending?.id !== 'jailed') return;
  // Also cancels what the stock was used for: an inspection, a private auction, a live stream.
  removeItems(record, new Set(record.inv.map(({ id }) => id)));
  record.cash = AMNESTY_CASH;
  resetCaughtCount(record);
  Object.assign(record, { bailedOnce: false, jailTimes: 0, jail: emptyJailTerm(), ending: null });
  resetMaxRep(record);
  hideOverlay('endingOverlay');
  pushLog(
    '牢狱',
    '你托关系「刑满释放」：现金仅留 300，仓库存货全数查抄充公；但私人藏馆藏品与家族房产车产安然无恙。案底清零，日后被查仍可上下打点保释脱身。',
  );
  settled();
  progressChecks('titles');
  toast('🔓 刑满释放！仓库存货被查抄，仅留 300 现金，入藏与家产无恙——继续经营。');
}
