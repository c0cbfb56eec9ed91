import { attempt } from '../core/attempt';
import { FOR_GOODS, fmtMoney } from '../core/money';
import type { Item } from '../items/item';
import { pushLog } from '../record/journal';
import { type GameState, game } from '../record/state';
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

/** Notes a sale: what an object of an earlier week had cost was no spending of this one. */
export function bookOldStock(record: GameState, { buy, gotDay }: Pick<Item, 'buy' | 'gotDay'>): void {
  if (gotDay === record.day) return;
  record.weekBook ??= { buy: 0 };
  record.weekBook.old = (record.weekBook.old ?? 0) + (Number(buy) || 0);
}

/** What this week's purchases among these items cost. What is known to be a fake brings nothing any more. */
const paidThisWeek = (items: readonly Item[]): number =>
  items
    .filter(({ gotDay, known, authentic }) => gotDay === game().day && (authentic || !known))
    .reduce((all, { buy }) => all + (buy || 0), 0);

/**
 * What money is spent on to earn some: its takings count, so what it cost does, too. A larger shop, a car or a feast says
 * nothing of how the trade went.
 */
// biome-ignore format: by their rooms
const FOR_TRADE = [
  FOR_GOODS, '鉴定', '修复', '图录费', '直播', '夜拍', '私拍', '罚款', '店长',
  '玉料', '玉工', '养石', '探墓', '斗宝', '巡展', '保证金', '下乡',
];
/** A debt counts by itself. */
const REPAYMENT = '还款';

/** How the cash changed since the week began, and why: what came in, what went into goods, and what went elsewhere. */
export function weekTrade() {
  const { weekBook, inv, consign, gallery, fieldwork261 } = game();
  const flow = weekFlow();
  const buy = Math.max(0, Number(weekBook?.buy) || 0);
  const spent = Object.entries(weekBook?.spent ?? {});
  // Of an older save only the loss is known.
  const out = Math.max(
    buy,
    -flow,
    spent.reduce((all, [, sum]) => all + sum, 0),
  );
  const places = [
    ['仓库', inv],
    ['拍卖行', consign.flatMap((lot) => lot?.item ?? [])],
    ['藏馆', gallery.items],
    ['修复坊', (fieldwork261?.workshop ?? []).map(({ item }) => item)],
  ] as const;
  const there = places.flatMap(([place, items]) => {
    const paid = paidThisWeek(items);
    return paid ? { place, paid } : [];
  });
  const held = Math.min(
    there.reduce((sum, { paid }) => sum + paid, 0),
    buy,
  );
  const lent = Number(weekBook?.lent) || 0;
  const stock = held - (Number(weekBook?.old) || 0);
  const invested = spent
    .filter(([what, sum]) => sum > 0 && what !== REPAYMENT && !FOR_TRADE.includes(what))
    .sort(([, a], [, b]) => b - a);
  return {
    flow,
    /**
     * The same without what was borrowed or paid back, what was bought for good, and what lies in goods or lay in those
     * that were sold.
     */
    earned: flow - lent + stock + invested.reduce((all, [, sum]) => all + sum, 0),
    invested: invested.map(([what]) => what),
    lent,
    stock,
    income: flow + out,
    buy,
    other: out - buy,
    /** What the rest went for, the dearest first. */
    others: spent
      .filter(([what]) => what !== FOR_GOODS)
      .sort(([, a], [, b]) => b - a)
      .map(([what]) => what),
    /** What this week's goods cost that may yet sell, and where they are. */
    held,
    heldAt: there.map(({ place }) => place).join('和'),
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
