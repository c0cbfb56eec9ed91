import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import type { IconName } from '../page/icons.table';
import { mgrName } from '../people/manager';
import { game } from '../record/state';
import { shopLvInfo } from '../shop/shop';
import { DEBT_RATE, weeklyInterest } from './loan-terms';
import { econCfg, mgrWeeklyWage, regularRent, shopRent, storageCount, storageFee } from './running-costs';
import { rw257Overhead } from './upkeep';

/** A charge that a shop pays at the end of every week. */
export interface WeeklyCharge {
  /** This week's amount; with `reserve` that of a normal week, as if the rent-free ones were over. */
  sum: (reserve: boolean) => number;
  /** Whether it is on the bill; by default if there is something to pay. */
  due?: () => boolean;
  /** What the cash doesn't cover is added to the debt, together with any earlier shortfall. */
  onDebt?: true;
  /** Its line in the closing statement. */
  icon: IconName;
  label: string;
  note?: () => string;
  /** The journal entry after payment; `left` is the remaining cash, below zero if it wasn't enough. */
  journal: (sum: string, left: number) => [tag: string, text: string];
}

/** All weekly charges, in the order in which they are deducted. */
export const WEEKLY_CHARGES = {
  maintenance: {
    sum: (reserve) => rw257Overhead(reserve ? { ignoreGrace: true, rent: regularRent() } : {}),
    icon: 'work',
    label: '藏品养护与房车维护',
    journal: (sum) => ['经营', `本周仓储养护与房车维护 ${sum}。`],
  },
  rent: {
    sum: (reserve) => (reserve ? regularRent() : shopRent()),
    due: () => true,
    icon: 'shop',
    label: '店租',
    note: () => shopLvInfo().name,
    journal: (sum, left) => [
      '打烊',
      left < 0 ? `店租 ${sum} 交不齐，先欠着——房东的脸色已经不好看了。` : `交了店租 ${sum}。`,
    ],
  },
  storage: {
    sum: storageFee,
    icon: 'crate',
    label: '仓储费',
    note: () => `私藏 ${storageCount()} 件 · 前 ${econCfg().storageFree} 件免收`,
    journal: (sum) => [
      '打烊',
      `仓储费 ${sum}（私藏 ${storageCount()} 件，前 ${econCfg().storageFree} 件免收）。`,
    ],
  },
  wage: {
    sum: mgrWeeklyWage,
    icon: 'tend',
    label: '店长工钱',
    note: mgrName,
    journal: (sum) => ['看店', `给店长 ${mgrName()} 开了本周工钱 ${sum}。`],
  },
  // Interest must come last: it adds to the debt what the other charges have left unpaid.
  interest: {
    sum: weeklyInterest,
    due: () => game().debt > 0,
    onDebt: true,
    icon: 'ingot',
    label: '钱庄利息',
    note: () => `欠款 ${fmtMoney(game().debt)} · 周息 ${fmtPercent(DEBT_RATE)}`,
    journal: (sum, left) => [
      '钱庄',
      left < 0 ? `利息 ${sum} 无力全付，欠款滚至 ${fmtMoney(game().debt)}！` : `偿付借银利息 ${sum}。`,
    ],
  },
} satisfies Record<string, WeeklyCharge>;

export type ChargeName = keyof typeof WEEKLY_CHARGES;
