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

/** The button of a channel on a piece of the warehouse. */
interface ChannelButton {
  text: string;
  /** Whether a piece has it. */
  offered: (item: Item) => boolean;
  /** The money comes later: the button stands behind the one for the display. */
  later?: true;
  /** It is grey when this quota is used up. */
  quota?: DayAct;
}

/** A way to sell a piece: what it pays, and what its sales leave behind. */
export interface ChannelRow {
  button?: ChannelButton;
  /** What it may pay, as a multiple of the direct sale price; without a band, just that price. */
  band?: { regular: Band; realWorld: Band };
  /** Takes the money where it isn't paid at once. */
  credit?: (save: GameState, sum: number) => void;
  /** Nobody writes it down: its profit counts nowhere. */
  offTheBooks?: true;
  /** The shop's own customers judge what they get: merit and reputation follow. */
  judged?: true;
  /** The counters of its sales, of what they brought and of the best one. */
  count?: keyof Stats;
  sum?: keyof Stats;
  best?: keyof Stats;
  /** As what the piece may be heard of again; without it, it never is. */
  heardAs?: FollowupEntry['kind'];
  /** Titles that a sale can earn, each once. */
  titles?: readonly { title: string; earned: (sale: Sale, save: GameState) => boolean }[];
}

/** Every way to sell a piece. One that holds pieces until they are sold has a row in the list of places too. */
export const CHANNELS = {
  /** From the warehouse, over the counter. */
  sell: {
    band: { regular: [1, 1], realWorld: [1, 1] },
    judged: true,
    count: 'sells',
    best: 'bestSell',
    heardAs: 'sell',
  },
  /** To a collector who has signed for one like it. */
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
    // The platform pays with the next weekly closing.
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
  /** The back alley. */
  black: {
    button: { text: '销赃', offered: ({ forged, risky }) => !!forged || risky },
    offTheBooks: true,
    count: 'black',
    heardAs: 'fence',
  },
  /** A television programme buys what its expert holds for genuine. */
  show: { sum: 'showSell', best: 'bestShowSell' },
} as const satisfies Record<string, ChannelRow>;

export type Channel = keyof typeof CHANNELS;

/** A channel with a button in the warehouse. */
export type ButtonChannel = {
  [Key in Channel]: (typeof CHANNELS)[Key] extends { button: object } ? Key : never;
}[Channel];
