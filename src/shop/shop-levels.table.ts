import { rwRows } from '../money/money-tables';

export interface ShopLevel {
  lv: number;
  name: string;
  /** Price of this level from the one below. */
  cost: number;
  /** Total bonuses at this level: visitors per week, and a share of the price of every sale. */
  dayMax: number;
  sellMul: number;
  /** Reputation gained once. */
  rep: number;
  desc: string;
}

/** The shop's nine levels. */
// biome-ignore format: two lines a level
export const SHOP_LEVELS: ShopLevel[] = [
  { lv: 1, name: '门头小店', cost: 0, dayMax: 0, sellMul: 0, rep: 0,
    desc: '一间临街的小门面，招牌还是块旧木板。' },
  { lv: 2, name: '三开间门面', cost: 8000, dayMax: 2, sellMul: 0.05, rep: 5,
    desc: '打通三间门面，红漆木门，挂上了灯笼。' },
  { lv: 3, name: '二层楼铺', cost: 44_000, dayMax: 3, sellMul: 0.08, rep: 10,
    desc: '二层小楼，金字匾额，楼下卖货楼上鉴宝。' },
  { lv: 4, name: '名铺大宅', cost: 240_000, dayMax: 4, sellMul: 0.12, rep: 15,
    desc: '朱门金柱的深宅名铺，藏家争相登门。' },
  { lv: 5, name: '私人博物馆', cost: 1_300_000, dayMax: 5, sellMul: 0.15, rep: 20,
    desc: '黑金门廊，这一方天地已是全城的博物馆。' },
  { lv: 6, name: '琉璃厂正街大铺', cost: 7_200_000, dayMax: 6, sellMul: 0.17, rep: 25,
    desc: '琉璃厂正街上的大铺，往来皆是识货人。' },
  { lv: 7, name: '京师大字号', cost: 40_000_000, dayMax: 7, sellMul: 0.19, rep: 30,
    desc: '京师大字号，掌柜的名帖能递进紫禁城。' },
  { lv: 8, name: '三城联号', cost: 220_000_000, dayMax: 8, sellMul: 0.21, rep: 35,
    desc: '京津沪三城联号，分号开到哪，字号亮到哪。' },
  { lv: 9, name: '万商云集·总号', cost: 1_200_000_000, dayMax: 9, sellMul: 0.23, rep: 40,
    desc: '万商云集的总号，半城古董经你之手。' },
];

rwRows(SHOP_LEVELS, {
  cost: [0, 6500, 22_000, 65_000, 160_000, 360_000, 720_000, 1_250_000, 2_000_000],
});

/** Reputation required for each level. */
export const SHOP_NEED_REP: Readonly<Record<number, number>> = {
  3: 2,
  4: 5,
  5: 8,
  6: 12,
  7: 16,
  8: 20,
  9: 24,
};
