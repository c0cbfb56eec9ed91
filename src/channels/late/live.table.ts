import { rwRows } from '../../money/money-tables';

/** The settings of a live show. */
export const LIVE_CFG = {
  /** Heat at the start, and what certification and a bought boost add to it. */
  baseHeat: 55,
  certHeat: 40,
  trafficHeat: 40,
  heatPerPitch: 12,
  shillHeat: 10,
  /** The shill's raise, as a share of the highest bid, and the pay for each of these bids. */
  shillStep: 0.08,
  shillLabor: 800,
  /** The number of shill bids in one show at which the platform cancels them. */
  exposureMax: 3,
  /** A show's length in seconds: minimum, seconds per point of heat, maximum. */
  timeBase: 10,
  timePerHeat: 0.12,
  timeMax: 30,
};

/** Prices of what can be bought for the channel. The shill and the certification are permanent. */
export const LIVE_COSTS = { shill: 5000, traffic: 2000, cert: 30_000 };

rwRows([LIVE_CFG], { shillLabor: [250] });
rwRows([LIVE_COSTS], { shill: [800], traffic: [250], cert: [6000] });

export type PitchKey = 'story' | 'proof' | 'urgency';

export interface LivePitch {
  key: PitchKey;
  name: string;
  icon: string;
  /** The host's line, and how the bidders who don't like it react. */
  line: string;
  offTag: string;
}

/** The host's three sales pitches, in the order of their buttons. */
export const LIVE_PITCHES: readonly LivePitch[] = [
  {
    key: 'story',
    name: '讲来处',
    icon: '📜',
    line: '「这件宝贝来历清楚——祖上旧藏，传承有序。」',
    offTag: '考据行家略皱眉',
  },
  {
    key: 'proof',
    name: '摊证据',
    icon: '🔍',
    line: '「您看这包浆、这款识，行家都认的硬货。」',
    offTag: '捡漏客将信将疑',
  },
  {
    key: 'urgency',
    name: '压起拍',
    icon: '⏳',
    line: '「今天起拍就压到这个价，抢到就是赚到！」',
    offTag: '考据行家耐心下降',
  },
];

export type ViewerKey = 'connoisseur' | 'storyFan' | 'bargainHunter' | 'merchant' | 'agent';

export interface LiveViewerType {
  key: ViewerKey;
  tag: string;
  emoji: string;
  /** The reputation from which such bidders come; viewers of any kind may still join during a show. */
  repReq?: number;
  /** The budget, as a multiple of the item's value. */
  budgetMul: readonly [low: number, high: number];
  /** The pitch that they prefer, and the factor of each pitch on their bid steps. */
  pref: PitchKey;
  react: Readonly<Record<PitchKey, number>>;
  patience: number;
}

/** The kinds of bidder, in the order of their seats. */
// biome-ignore format: one kind to a line
export const VIEWERS: readonly LiveViewerType[] = [
  { key: 'connoisseur', tag: '考据行家', emoji: '🧐', budgetMul: [1.25, 1.8], pref: 'proof', patience: 0.82, react: { proof: 1.25, story: 0.72, urgency: 0.9 } },
  { key: 'storyFan', tag: '故事客', emoji: '📖', budgetMul: [0.95, 1.45], pref: 'story', patience: 0.72, react: { proof: 0.92, story: 1.25, urgency: 0.85 } },
  { key: 'bargainHunter', tag: '捡漏客', emoji: '🤑', budgetMul: [0.75, 1.2], pref: 'urgency', patience: 0.58, react: { proof: 0.7, story: 0.9, urgency: 1.25 } },
  { key: 'merchant', tag: '店铺经营者', emoji: '🏪', repReq: 45, budgetMul: [1, 1.5], pref: 'urgency', patience: 0.7, react: { proof: 1, story: 1, urgency: 1.15 } },
  { key: 'agent', tag: '藏家代理人', emoji: '🤵', repReq: 70, budgetMul: [1.4, 2.1], pref: 'proof', patience: 0.75, react: { proof: 1.3, story: 1, urgency: 0.9 } },
];

/** Emojis for viewers who join during the show, and for chat messages. */
export const JOINER_EMOJI = ['😺', '🧑', '👵', '👨', '🧓', '👩', '🧔', '👱', '🥷', '💂', '🧕', '👲'] as const;
export const CHAT_EMOJI = ['💬', '😂', '🔥', '👍', '🤔', '✨', '🍵', '😮'] as const;

/** What an invited partner adds to a show. */
export interface GuestHeatProfile {
  /** Heat at the start, and added every second. */
  base: number;
  rate: number;
  viewers: number;
  label: string;
}

interface GuestRank extends GuestHeatProfile {
  /** The partner's minimum price; lower in the real-world economy. */
  price: number;
  /** The number of followers, in displayed figures. */
  fame: number;
}

/** The ranks of invited partners, by their price. */
// biome-ignore format: one rank to a line
export const GUEST_RANKS: readonly GuestRank[] = [
  { price: 2_000_000_000, label: '世界级', base: 110, rate: 6.5, viewers: 420, fame: 3_000_000 },
  { price: 200_000_000, label: '传奇级', base: 82, rate: 5, viewers: 310, fame: 1_500_000 },
  { price: 20_000_000, label: '顶流级', base: 58, rate: 3.8, viewers: 220, fame: 800_000 },
  { price: 2_000_000, label: '明星级', base: 38, rate: 2.7, viewers: 140, fame: 300_000 },
  { price: 200_000, label: '流量级', base: 24, rate: 1.9, viewers: 85, fame: 100_000 },
  { price: 20_000, label: '人气级', base: 14, rate: 1.3, viewers: 48, fame: 30_000 },
  { price: 0, label: '新秀级', base: 8, rate: 0.8, viewers: 24, fame: 10_000 },
];

/** The minimum affection for a partner to accept an invitation. */
export const GUEST_AFF_REQ = 50;

type ShowTable = readonly (readonly [engine: number, shown: number])[];

/** Conversion of internal heat and viewers (tens and hundreds) to displayed figures as large as a real channel's. */
export const HEAT_SHOW_TABLE: ShowTable = [
  [0, 30_000],
  [50, 120_000],
  [100, 500_000],
  [200, 3_000_000],
  [350, 15_000_000],
  [500, 50_000_000],
  [999, 150_000_000],
];
export const VIEWERS_SHOW_TABLE: ShowTable = [
  [0, 8000],
  [260, 10_000],
  [440, 65_000],
  [560, 165_000],
  [860, 990_000],
  [1310, 4_950_000],
  [1760, 16_500_000],
  [2210, 26_400_000],
  [3257, 49_500_000],
];
