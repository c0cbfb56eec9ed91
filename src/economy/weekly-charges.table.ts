import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import type { IconName } from '../page/icons.table';
import { mgrName } from '../people/manager';
import { game } from '../record/state';
import { shopLvInfo } from '../shop/shop';
import { DEBT_RATE, weeklyInterest } from './loan-terms';
import { econCfg, mgrWeeklyWage, regularRent, shopRent, storageCount, storageFee } from './running-costs';
import { rw257Overhead } from './upkeep';

/** Something that a shop pays for whenever it closes its week. */
export interface WeeklyCharge {
  /** This week's sum; with `reserve` a plain week's, as if the first weeks without rent were over. */
  sum: (reserve: boolean) => number;
  /** Whether it stands on the bill. Without this it does when there is something to pay. */
  due?: () => boolean;
  /** What the purse can't pay of it goes on the debt, together with whatever it already lacked. */
  onDebt?: true;
  /** Its line in the closing statement. */
  icon: IconName;
  label: string;
  note?: () => string;
  /** The journal's tag and words once it is paid; `left` in the purse, below zero where that fell short. */
  journal: (sum: string, left: number) => [tag: string, text: string];
}

/** Everything that a week costs, in the order in which it is taken. */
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
  // The money house comes last: it lends what the others have left unpaid.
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
