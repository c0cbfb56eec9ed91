import type { DayAct } from '../events/quotas.table';
import { rwG } from '../money/realworld';
import type { GameState } from '../record/state';
import type { Stats } from '../record/stats.table';
import type { FollowupEntry } from '../story/fields';
import type { Item } from './item';

export type Band = readonly [low: number, high: number];

/** A sale that has been booked. */
export interface Sale {
  price: number;
  profit: number;
}

/** A channel's button on an item in the warehouse. */
interface ChannelButton {
  text: string;
  /** Whether an item shows the button. */
  offered: (item: Item) => boolean;
  /** The money comes later: this button is placed after the one for the display. */
  later?: true;
  /** Greyed out when this quota is used up. */
  quota?: DayAct;
}

/** A way to sell an item: what it pays, and what a sale changes besides. */
export interface ChannelRow {
  button?: ChannelButton;
  /** Limits for `bandClamp`, as multiples of the direct sale price. Channels without a band don't use it. */
  band?: { regular: Band; realWorld: Band };
  /** Books the money when it isn't paid at once. */
  credit?: (save: GameState, sum: number) => void;
  /** The profit doesn't count towards `totalProfit`. */
  offTheBooks?: true;
  /** The buyer is a customer of the shop, so the sale affects merit and reputation. */
  judged?: true;
  /** Counters in `Stats`: number of sales, total income and highest price. */
  count?: keyof Stats;
  sum?: keyof Stats;
  best?: keyof Stats;
  /** The kind of after-sale story the item may get; none without it. */
  heardAs?: FollowupEntry['kind'];
  /** Titles that a sale can earn, each once. */
  titles?: readonly { title: string; earned: (sale: Sale, save: GameState) => boolean }[];
}

/** Every way to sell an item. A channel that holds items until they are sold also needs a row in `PLACES`. */
export const CHANNELS = {
  /** From the warehouse, over the counter. */
  sell: {
    band: { regular: [1, 1], realWorld: [1, 1] },
    judged: true,
    count: 'sells',
    best: 'bestSell',
    heardAs: 'sell',
  },
  /** To a collector who has a contract for such an item. */
  collector: { judged: true, count: 'sells', best: 'bestSell' },
  auction: {
    button: {
      text: '拍卖',
      offered: ({ forged, auctionFlopped, known, authentic }) =>
        forged ? !auctionFlopped : known && authentic,
      later: true,
      quota: 'auction',
    },
    band: { regular: [1, 4], realWorld: [1, 1.6] },
    count: 'auction',
    titles: [
      { title: '拍场熟客', earned: (_, { stats }) => stats.auction === 5 },
      { title: '拍卖行座上宾', earned: (_, { stats }) => stats.auction === 15 },
      { title: '一夜暴富', earned: ({ profit }) => profit >= 50_000 },
    ],
  },
  live: {
    band: { regular: [1, 3], realWorld: [1, 1.2] },
    // The platform pays at the next weekly closing.
    credit: ({ live }, sum) => {
      live.pendingNet = (Number(live.pendingNet) || 0) + sum;
    },
  },
  /** The private auction. */
  priv: {
    band: { regular: [1, 7], realWorld: [1, 7] },
    count: 'privWin',
    best: 'bestSell',
    titles: [{ title: '千万级操盘手', earned: ({ price }) => price >= rwG('privBidTitle', 10_000_000) }],
  },
  /** The black market. */
  black: {
    button: { text: '销赃', offered: ({ forged, risky }) => !!forged || risky },
    offTheBooks: true,
    count: 'black',
    heardAs: 'fence',
  },
  /** A television show, which buys what its expert considers genuine. */
  show: { sum: 'showSell', best: 'bestShowSell' },
} as const satisfies Record<string, ChannelRow>;

export type Channel = keyof typeof CHANNELS;

/** A channel with a button in the warehouse. */
export type ButtonChannel = {
  [Key in Channel]: (typeof CHANNELS)[Key] extends { button: object } ? Key : never;
}[Channel];
