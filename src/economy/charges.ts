import { attempt } from '../core/attempt';
import { fmtMoney } from '../core/money';
import { mgrName } from '../people/manager';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { econCfg, storageCount } from './running-costs';
import { rw257WeeklyCosts } from './upkeep';
import type { WeeklyCosts } from './weekly-costs';

/** How the cash changed since the week began. */
export function weekFlow(): number {
  const { cash, dayStartCash } = game();
  return Math.round(cash - (dayStartCash ?? 0));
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
 * Takes the week's charges, whatever the purse holds: it may fall below zero. Returns whether the
 * rent could not be paid in full.
 */
export function chargeWeek({ maintenance, rent, storage, wage, interest }: WeeklyCosts): boolean {
  rw257WeeklyCosts(maintenance);
  const arrears = chargeRent(rent);
  if (storage > 0) chargeStorage(storage);
  if (wage > 0) chargeWage(wage);
  if (game().debt > 0) chargeInterest(interest);
  return arrears;
}

function chargeRent(rent: number): boolean {
  const record = game();
  record.cash -= rent;
  const arrears = record.cash < 0;
  pushLog(
    '打烊',
    arrears
      ? `店租 ${fmtMoney(rent)} 交不齐，先欠着——房东的脸色已经不好看了。`
      : `交了店租 ${fmtMoney(rent)}。`,
  );
  return arrears;
}

function chargeStorage(fee: number): void {
  game().cash -= fee;
  pushLog(
    '打烊',
    `仓储费 ${fmtMoney(fee)}（私藏 ${storageCount()} 件，前 ${econCfg().storageFree} 件免收）。`,
  );
}

function chargeWage(wage: number): void {
  game().cash -= wage;
  attempt('店长工钱', () => pushLog('看店', `给店长 ${mgrName()} 开了本周工钱 ${fmtMoney(wage)}。`));
}

/** What the purse can't pay goes on the debt, together with whatever it already lacked. */
function chargeInterest(interest: number): void {
  const record = game();
  if (record.cash >= interest) {
    record.cash -= interest;
    pushLog('钱庄', `偿付借银利息 ${fmtMoney(interest)}。`);
    return;
  }
  record.debt += interest - record.cash;
  record.cash = 0;
  pushLog('钱庄', `利息 ${fmtMoney(interest)} 无力全付，欠款滚至 ${fmtMoney(record.debt)}！`);
}
