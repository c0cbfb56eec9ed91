import { rwRows } from '../../money/money-tables';

/** What a live show runs on. */
export const LIVE_CFG = {
  /** Heat at the start, and what certification and a bought boost add to it. */
  baseHeat: 55,
  certHeat: 40,
  trafficHeat: 40,
  heatPerPitch: 12,
  shillHeat: 10,
  /** How far the shill goes over the highest bid, and what he takes for each bid. */
  shillStep: 0.08,
  shillLabor: 800,
  /** So many shill bids in one show, and the platform strikes them out. */
  exposureMax: 3,
  /** A show's length in seconds: the shortest, what a point of heat adds, the longest. */
  timeBase: 10,
  timePerHeat: 0.12,
  timeMax: 30,
};

/** What the channel's fittings cost; the first is hired for good, so is the last. */
export const LIVE_COSTS = { shill: 5000, traffic: 2000, cert: 30_000 };

rwRows([LIVE_CFG], { shillLabor: [250] });
rwRows([LIVE_COSTS], { shill: [800], traffic: [250], cert: [6000] });

export type PitchKey = 'story' | 'proof' | 'urgency';

export interface LivePitch {
  key: PitchKey;
  name: string;
  icon: string;
  /** What the host says, and what comes back from the floor. */
  line: string;
  offTag: string;
}

/** The three things a host can say of a piece, in the order of their buttons. */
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
  /** The reputation from which such people take a seat; anybody may still drop in during a show. */
  repReq?: number;
  /** The most they bid, as a multiple of the value. */
  budgetMul: readonly [low: number, high: number];
  /** The pitch that gets them, and how far each pitch moves their bids. */
  pref: PitchKey;
  react: Readonly<Record<PitchKey, number>>;
  patience: number;
}

/** Who bids, in the order of their seats. */
// biome-ignore format: one kind to a line
export const VIEWERS: readonly LiveViewerType[] = [
  { key: 'connoisseur', tag: '考据行家', emoji: '🧐', budgetMul: [1.25, 1.8], pref: 'proof', patience: 0.82, react: { proof: 1.25, story: 0.72, urgency: 0.9 } },
  { key: 'storyFan', tag: '故事客', emoji: '📖', budgetMul: [0.95, 1.45], pref: 'story', patience: 0.72, react: { proof: 0.92, story: 1.25, urgency: 0.85 } },
  { key: 'bargainHunter', tag: '捡漏客', emoji: '🤑', budgetMul: [0.75, 1.2], pref: 'urgency', patience: 0.58, react: { proof: 0.7, story: 0.9, urgency: 1.25 } },
  { key: 'merchant', tag: '店铺经营者', emoji: '🏪', repReq: 45, budgetMul: [1, 1.5], pref: 'urgency', patience: 0.7, react: { proof: 1, story: 1, urgency: 1.15 } },
  { key: 'agent', tag: '藏家代理人', emoji: '🤵', repReq: 70, budgetMul: [1.4, 2.1], pref: 'proof', patience: 0.75, react: { proof: 1.3, story: 1, urgency: 0.9 } },
];

/** The heads of those who drop in, and the signs before what people say. */
export const JOINER_EMOJI = ['😺', '🧑', '👵', '👨', '🧓', '👩', '🧔', '👱', '🥷', '💂', '🧕', '👲'] as const;
export const CHAT_EMOJI = ['💬', '😂', '🔥', '👍', '🤔', '✨', '🍵', '😮'] as const;

/** What a partner brings to a show. */
export interface GuestHeatProfile {
  /** Heat at the start and in every second after it. */
  base: number;
  rate: number;
  viewers: number;
  label: string;
}

interface GuestRank extends GuestHeatProfile {
  /** From this price on; the present economy lowers it. */
  price: number;
  /** How many follow a name like that, in the figures that the screen shows. */
  fame: number;
}

/** A partner's pull, by what it cost to meet them. */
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

/** The affection from which a partner comes along. */
export const GUEST_AFF_REQ = 50;

type ShowTable = readonly (readonly [engine: number, shown: number])[];

/** The rules count in tens and hundreds; the screen shows what a real channel would. */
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
