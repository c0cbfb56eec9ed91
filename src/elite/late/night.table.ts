import { rwRows } from '../../money/money-tables';
import { rwMoney } from '../../money/realworld';

/** Kits to buy for the car. Each adds a star for the evening. */
export const NP_KITS = [
  { id: 'wax', name: '镜面打蜡', price: 20_000, desc: '照得见灯笼' },
  { id: 'driver', name: '礼帽司机', price: 100_000, desc: '下车有人拉门' },
  { id: 'carpet', name: '红毯仪仗', price: 500_000, desc: '一直铺到台阶' },
];

rwRows(NP_KITS, { price: rwMoney });

/** Seat price of each hall in the regular economy. `seatFee` returns the one for the current economy. */
export const NP_SEAT_FEE = [300_000, 600_000, 5_000_000, 20_000_000] as const;

export interface NightVenue {
  name: string;
  /** Chance that a lot is genuine. */
  genuine: number;
  desc: string;
}

/** The four halls, in the order of the evening. */
export const NIGHT_VENUES: readonly NightVenue[] = [
  {
    name: '胡同小场',
    genuine: 0.88,
    desc: '四合院里摆了二十把椅子，灯泡是新换的。东西是各家凑的，真假混着来。',
  },
  { name: '会所中场', genuine: 0.92, desc: '皮沙发，有人续茶，图录印成了册子。东西干净些，也不全干净。' },
  { name: '豪门大场', genuine: 0.96, desc: '铜门要两个人推，存衣处挂的全是皮大衣。看走眼的不多。' },
  { name: '传奇之夜', genuine: 1, desc: '最后一道门。件件到代；若有压轴的，图录里不印。' },
];

/** The number on each rival's paddle. */
export const NIGHT_PADDLES: Readonly<Record<string, number>> = {
  boss: 18,
  overseas: 33,
  oldmoney: 6,
  shark: 27,
};

/** What the companion says about the strongest rival. */
export const WHISPERS = {
  follows: [
    '她没看台上，看的是{name}。「牌子还攥着呢。你举，他还举。」',
    '她朝{name}那边努努嘴：「茶都没顾上喝。这一口他要跟。」',
  ],
  stops: [
    '她碰了碰你胳膊：「{name}看了两回表。再举一下，他就不跟了。」',
    '她压低了嗓子：「{name}脑门上都见汗了，就差这一下。」',
  ],
} as const;
