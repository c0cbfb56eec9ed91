import { rwRows } from '../../money/money-tables';
import { BUY_IN } from '../buy-in.table';

/** One hundred million (一亿). */
export const YI = 100_000_000;

export interface DuelTable {
  name: string;
  sub: string;
  /** What each side stakes at the start of a hand, and the step of a raise. */
  ante: number;
  /** The most that one side may have at stake in a hand. */
  cap: number;
  /** The chips that each side brings. */
  readonly buy: number;
}

/** The four tables. Read the sums only when they are needed: they depend on the economy. */
export const TABLES: readonly [DuelTable, DuelTable, DuelTable, DuelTable] = [
  {
    name: '豪商局',
    sub: '初入暗局',
    ante: 20 * YI,
    cap: 100 * YI,
    get buy() {
      return BUY_IN[0];
    },
  },
  {
    name: '巨擘局',
    sub: '一掷百亿',
    ante: 50 * YI,
    cap: 300 * YI,
    get buy() {
      return BUY_IN[1];
    },
  },
  {
    name: '王侯局',
    sub: '重器争锋',
    ante: 100 * YI,
    cap: 600 * YI,
    get buy() {
      return BUY_IN[2];
    },
  },
  {
    name: '天字号',
    sub: '千亿问鼎',
    ante: 300 * YI,
    cap: 2000 * YI,
    get buy() {
      return BUY_IN[3];
    },
  },
];

rwRows(TABLES, {
  ante: [1500, 4500, 12_500, 35_000],
  cap: [15_000, 45_000, 125_000, 350_000],
  sub: ['初入暗局', '藏家较量', '重器争锋', '巅峰问鼎'],
});
