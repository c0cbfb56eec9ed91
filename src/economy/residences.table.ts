import { rwRows } from '../money/money-tables';
import { rwMoney } from '../money/realworld';

export interface Residence {
  lv: number;
  name: string;
  cost: number;
  /** Reputation gained on moving in. */
  rep: number;
  desc: string;
}

/** The player's own residences, bought in this order. They have nothing to do with the family's estates. */
// biome-ignore format: a house to a line
export const ESTATES: Residence[] = [
  { lv: 1, name: '小院', cost: 5000, rep: 5, desc: '铺子后头买下个小院，堆放杂物、晾晒字画。' },
  { lv: 2, name: '大宅', cost: 25_000, rep: 10, desc: '前店后宅的体面大宅，客人进门先敬三分。' },
  { lv: 3, name: '园林', cost: 60_000, rep: 15, desc: '亭台假山的小园林，你也算城里排得上号的藏家。' },
  { lv: 4, name: '洋楼', cost: 500_000, rep: 15, desc: '租界里的三层洋楼，招待贵客倍有排面。' },
  { lv: 5, name: '公馆', cost: 5_000_000, rep: 20, desc: '气派的独栋公馆，门前常停着送拍的马车。' },
  { lv: 6, name: '王府园林', cost: 80_000_000, rep: 25, desc: '前朝王府改的园林宅邸，一步一景皆古董。' },
];

rwRows(ESTATES, { cost: rwMoney });
