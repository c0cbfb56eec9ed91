import { attempt } from '../../core/attempt';
import { clamp } from '../../core/chance';
import { isRealWorld } from '../../money/realworld';
import { recordOp } from '../../record/record-op';
import { type GameState, state } from '../../record/state';
import { eventChoice } from '../event-choice';
import type { Item } from '../item';
import { netWorth } from './net-worth';
import { addFullRep, MERIT_MAX, meritOf } from './standing';

/** Upper limit of the profit that a sale needs to earn reputation. */
export const REP_SALE_MIN_PROFIT = 1_000_000;
/** Maximum number of sales per week that earn reputation. */
export const REP_SALE_WEEK_CAP = 2;
export const REP_EVENT_MUL = 0.5;
export const REP_DONATE_MUSEUM = 5;

export const MERIT_SALE_AUTH = 1;
/** Maximum number of genuine sales per week that earn merit. */
export const MERIT_SALE_WEEK_CAP = 3;
export const MERIT_SALE_FAKE = -1;
export const MERIT_CAUGHT = -3;
export const MERIT_CHARITY_FIRST = 2;
export const MERIT_CHARITY_REPEAT = 1;
export const MERIT_DONATE_MUSEUM = 1;

/** Changes reputation, clamped to its range and halved inside an event choice. Returns the new reputation. */
export function addRep(save: GameState, n: number): number {
  const change = eventChoice.REP_EVENT_HALF > 0 ? halved(n) : n;
  if (n !== 0 && change === 0) return save.rep;
  addFullRep(save, change);
  if (save === state) recordOp('rep', change);
  return save.rep;
}

/** Halves a change, rounding against the player: a gain of 1 becomes 0, a loss of 1 stays. */
function halved(n: number): number {
  const half = Math.floor(Math.abs(n) * REP_EVENT_MUL);
  return n < 0 ? -Math.max(1, half) : half;
}

/** Changes merit, clamped to its range. Returns the new merit. */
export function addMerit(save: GameState | null, n: number): number {
  if (!save || !n) return meritOf(save);
  save.merit = clamp(meritOf(save) + n, 0, MERIT_MAX);
  if (save === state) attempt('口碑', () => recordOp('merit', n));
  return save.merit;
}

/** The profit a genuine sale must make to earn reputation. */
export function repSaleMinProfit(save: GameState | null = state): number {
  if (isRealWorld()) return Math.round(80 + Math.min(100, save?.rep ?? 0) * 5);
  const worth = (save && attempt('身家', () => netWorth(save))) || 0;
  return Math.max(200, Math.min(REP_SALE_MIN_PROFIT, Math.round(worth * 0.001)));
}

/** Reputation for selling a genuine item at a good profit: 1 when this sale earned it, else 0. */
export function tryRepFromSale(item: Item | null | undefined, price: number): 0 | 1 {
  if (!state || !item?.authentic) return 0;
  if (state.repSaleWeekNo !== state.day) {
    state.repSaleWeekNo = state.day;
    state.repSaleCount = 0;
  }
  const count = state.repSaleCount ?? 0;
  const profit = Math.round(price || 0) - (item.buy || 0);
  if (count >= REP_SALE_WEEK_CAP || profit < repSaleMinProfit()) return 0;
  state.repSaleCount = count + 1;
  addRep(state, 1);
  return 1;
}

/** Updates merit for one sale: up for genuine items, a few times a week; down for every fake. */
export function meritFromSale(item: Item | null | undefined): void {
  if (!state || !item) return;
  if (!item.authentic) {
    addMerit(state, MERIT_SALE_FAKE);
    return;
  }
  if (state.meritSaleWeekNo !== state.day) {
    state.meritSaleWeekNo = state.day;
    state.meritSaleCount = 0;
  }
  const count = state.meritSaleCount ?? 0;
  if (count >= MERIT_SALE_WEEK_CAP) return;
  state.meritSaleCount = count + 1;
  addMerit(state, MERIT_SALE_AUTH);
}
