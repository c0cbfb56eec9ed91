import { attempt } from '../core/attempt';
import { FOR_GOODS, fmtMoney } from '../core/money';
import type { Item } from '../items/item';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import type { ChargeName } from './weekly-charges.table';
import { type WeeklyCosts, weeklyBill } from './weekly-costs';

/** How the cash changed since the week began. */
export function weekFlow(): number {
  const { cash, dayStartCash } = game();
  return Math.round(cash - (dayStartCash ?? 0));
}

/** Enters a sum that left the purse into the week's book. */
export function bookSpending(what: string, sum: number): void {
  const record = game();
  record.weekBook ??= { buy: 0 };
  record.weekBook.spent ??= {};
  const { spent } = record.weekBook;
  spent[what] = (spent[what] ?? 0) + sum;
}

/** What this week's purchases among these items cost. What is known to be a fake brings nothing any more. */
const paidThisWeek = (items: readonly Item[]): number =>
  items
    .filter(({ gotDay, known, authentic }) => gotDay === game().day && (authentic || !known))
    .reduce((all, { buy }) => all + (buy || 0), 0);

/** How the cash changed since the week began, and why: what came in, what went into goods, and what went elsewhere. */
export function weekTrade() {
  const { weekBook, inv, consign } = game();
  const flow = weekFlow();
  const buy = Math.max(0, Number(weekBook?.buy) || 0);
  const spent = Object.entries(weekBook?.spent ?? {});
  // Of an older save only the loss is known.
  const out = Math.max(
    buy,
    -flow,
    spent.reduce((all, [, sum]) => all + sum, 0),
  );
  const [stored, sentOff] = [paidThisWeek(inv), paidThisWeek(consign.flatMap((lot) => lot?.item ?? []))];
  return {
    flow,
    income: flow + out,
    buy,
    other: out - buy,
    /** What the rest went for, the dearest first. */
    others: spent
      .filter(([what]) => what !== FOR_GOODS)
      .sort(([, a], [, b]) => b - a)
      .map(([what]) => what),
    /** How much of a loss is goods that may yet sell, and where they are. */
    held: Math.max(0, Math.min(stored + sentOff, buy, -flow)),
    heldAt: [stored > 0 && '仓库', sentOff > 0 && '拍卖行'].filter(Boolean).join('和'),
    /** How much of what went into goods won't come back: for fakes, or more than a piece sells for. */
    overpaid: Math.min(Number(weekBook?.overpaid) || 0, buy),
  };
}

/** Notes the closing week's change of cash. */
export function noteWeekFlow(): void {
  const { day, dayCustomers } = game();
  const flow = weekFlow();
  if (day <= 1 && !flow) return;
  const change = `${flow < 0 ? '减少' : '增加'} ${fmtMoney(Math.abs(flow))}`;
  pushLog('小结', `打烊前现金${change}，接待 ${dayCustomers} 位客人（含借贷与购置，不等于经营利润）。`);
}

/**
 * Takes the week's charges one after the other, whatever the purse holds: it may fall below zero. Returns those
 * that it could not pay in full.
 */
export function chargeWeek(costs: WeeklyCosts): ChargeName[] {
  const record = game();
  const unpaid: ChargeName[] = [];
  for (const [name, { onDebt, journal }] of weeklyBill(costs)) {
    const left = record.cash - costs[name];
    const owed = onDebt && left < 0 ? -left : 0;
    record.debt += owed;
    record.cash = left + owed;
    if (left < 0) unpaid.push(name);
    attempt('周费入账', () => pushLog(...journal(fmtMoney(costs[name]), left)));
  }
  return unpaid;
}
