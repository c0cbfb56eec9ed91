import { rwRows } from '../../money/money-tables';

/** 一亿. */
export const YI = 100_000_000;

export interface DuelTable {
  name: string;
  sub: string;
  /** What each side stakes at the start of a hand, and the step of a raise. */
  ante: number;
  /** The most that one side may have at stake in a hand. */
  cap: number;
  /** The chips that each side brings. */
  buy: number;
}

/** The four tables. Read a row when it is needed: its sums depend on the economy. */
export const TABLES: readonly [DuelTable, DuelTable, DuelTable, DuelTable] = [
  { name: '豪商局', sub: '初入暗局', ante: 20 * YI, cap: 100 * YI, buy: 200 * YI },
  { name: '巨擘局', sub: '一掷百亿', ante: 50 * YI, cap: 300 * YI, buy: 600 * YI },
  { name: '王侯局', sub: '重器争锋', ante: 100 * YI, cap: 600 * YI, buy: 1200 * YI },
  { name: '天字号', sub: '千亿问鼎', ante: 300 * YI, cap: 2000 * YI, buy: 4000 * YI },
];

rwRows(TABLES, {
  ante: [1500, 4500, 12_500, 35_000],
  cap: [15_000, 45_000, 125_000, 350_000],
  buy: [60_000, 180_000, 500_000, 1_400_000],
  sub: ['初入暗局', '藏家较量', '重器争锋', '巅峰问鼎'],
});
