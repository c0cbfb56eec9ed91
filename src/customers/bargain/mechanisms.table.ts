import type { ArchetypeTag } from '../arrive/archetypes.table';

/** From and to; a draw lies between them. */
export type Band = readonly [number, number];

/** The first ten ways of pricing: the kind of seller and its way. */
export const CUST_MECH_TAG_V205 = {
  亡命客: 'decay',
  赌徒客: 'rethrow',
  装裱客: 'split',
  转述客: 'retell',
  故人之后: 'lineage',
  套装客: 'bundle',
  造假客: 'forge',
  考据客: 'evidenceOnly',
  捧场客: 'inflate',
  旧货佬: 'wholesale',
} as const satisfies Partial<Record<ArchetypeTag, string>>;

export const CUST_MECH_V205 = {
  /** Lowers his price by himself after every refused offer. */
  decay: { drop: [0.8, 0.88] },
  /** Throws his reserve anew after every refused offer. */
  rethrow: { lo: 0.35, hi: 1.9 },
  /** A repair fee on top, which goodwill waives. */
  split: { fee: [0.2, 0.4] },
  /** An invented earlier bid, which evidence exposes. */
  retell: { lieP: 0.35, lieMul: [1.6, 2.4] },
  /** Cheaper with every visit. */
  lineage: { per: 0.08, cap: 0.35 },
  /** A premium for box and papers, which ready money waives. */
  bundle: { add: [0.25, 0.35] },
  /** Sells copies as copies. */
  forge: { trueP: 0.15, ask: [0.12, 0.25] },
  evidenceOnly: {},
  /** Another buyer is always behind him. */
  inflate: { up: [1.12, 1.16] },
  wholesale: { fakeP: 0.5, ask: [0.25, 0.5] },
} as const;

/** The next thirteen: the kind of seller and the numbers of his way. */
export const CUST_MECH_V212 = {
  普通客: { kind: 'market' },
  急售客: { drop: [0.9, 0.95], lastK: 0.62 },
  行家客: { walkP: 0.85 },
  大藏家: { up: [1.2, 1.4], down: [0.65, 0.75] },
  黑市客: { buy: [0.5, 0.65] },
  生手客: { eff: 1 },
  继承客: { rapportCut: 0.4, evEff: 0.12 },
  暴发户: { walkRatio: 0.4, near: 0.9 },
  掮客: { upstream: [0.72, 0.86], add: [1.15, 1.35] },
  华侨客: { cyc: [0.8, 1.4], period: 6 },
  学生藏友: { ghost: [1.02, 1.06], cashCut: 0.35 },
  云游道人: { lo: [0.42, 0.58], mid: [0.62, 0.85], hi: [0.88, 0.99], noHaggle: 0.95 },
  托儿: { up: [1.08, 1.14] },
} as const satisfies Partial<Record<ArchetypeTag, object>>;

/** The last twenty-seven, each with the name of its way. */
export const CUST_MECH_V217 = {
  捡漏客: { kind: 'ladder', step: 0.08, floor: 0.6 },
  典当客: { kind: 'dead', k: [0.35, 0.5] },
  同行客: { kind: 'peerUp', low: 0.8, back: 1.05 },
  仿单客: { kind: 'invoice', eviK: 0.3 },
  凑套客: { kind: 'suite', hit: [1.6, 1.8], miss: 0.65 },
  拍卖客: { kind: 'hammer', k: [1.05, 1.25] },
  学徒客: { kind: 'askMaster', near: 0.9, allow: 0.8 },
  冷门客: { kind: 'cheapPick', cond: 0.8, up: 1.3, down: 0.7 },
  藏拙客: { kind: 'humble', k: 0.78 },
  还债客: { kind: 'debt', k: [0.6, 0.72] },
  搬家客: { kind: 'moving', k: 0.85 },
  标本客: { kind: 'specimen', k: [0.1, 0.18] },
  文管客: { kind: 'curator', part: 0.7 },
  回购客: { kind: 'repat', hit: [1.3, 1.6], miss: 0.55 },
  毛料客: { kind: 'rough', up: 1.3 },
  供养客: { kind: 'offering', hit: 1.4, miss: 0.6 },
  说书客: { kind: 'fame', rep: 2 },
  代购客: { kind: 'agent', k: 1.35 },
  比价客: { kind: 'compare', low: 0.9 },
  外行客: { kind: 'layman', up: 1.4 },
  时令客: { kind: 'season', k: [0.85, 0.95, 1.05, 1.15] },
  限时候客: { kind: 'deadline', turns: 2 },
  守价客: { kind: 'firm' },
  暗访客: { kind: 'feint', probe: 0.6 },
  迷信客: { kind: 'inscription', hit: 1.35, miss: 0.85 },
  分手客: { kind: 'divorce', k: 0.55, rep: -1 },
  跟风客: { kind: 'follow', k: [0.9, 1.1] },
} as const satisfies Partial<Record<ArchetypeTag, object>>;

/** Bands that replace the persona's own; the first ten ways keep theirs. */
export const CUST_PARAM_V212 = {
  普通客: { markup: [3, 4.2], reserve: [0.8, 0.92] },
  急售客: { markup: [2, 3], reserve: [0.52, 0.68] },
  行家客: { markup: [1.2, 1.6], reserve: [0.88, 0.96] },
  大藏家: { markup: [1.8, 2.4], reserve: [0.8, 0.94] },
  黑市客: { markup: [1.5, 2.2], reserve: [0.45, 0.62] },
  生手客: { markup: [5, 8], reserve: [0.6, 0.78] },
  继承客: { markup: [3.5, 5.5], reserve: [0.68, 0.86] },
  暴发户: { markup: [3, 4.5], reserve: [0.9, 0.99] },
  掮客: { markup: [2.4, 3.2], reserve: [0.84, 0.94] },
  华侨客: { markup: [2.6, 4], reserve: [0.72, 0.92] },
  学生藏友: { markup: [2.2, 3.2], reserve: [0.58, 0.74] },
  云游道人: { markup: [3, 6], reserve: [0.6, 0.96] },
  托儿: { markup: [6, 10], reserve: [0.95, 0.99] },
  捡漏客: { markup: [2.4, 3.2], reserve: [0.62, 0.78] },
  典当客: { markup: [1.1, 1.3], reserve: [0.35, 0.5] },
  同行客: { markup: [1.6, 2.2], reserve: [0.82, 0.92] },
  仿单客: { markup: [2.6, 3.4], reserve: [0.78, 0.88] },
  凑套客: { markup: [2, 3], reserve: [0.7, 0.92] },
  拍卖客: { markup: [1.5, 2], reserve: [0.85, 0.95] },
  学徒客: { markup: [2.8, 3.6], reserve: [0.72, 0.86] },
  冷门客: { markup: [2, 2.8], reserve: [0.55, 0.75] },
  藏拙客: { markup: [2.2, 3], reserve: [0.7, 0.84] },
  还债客: { markup: [1.2, 1.5], reserve: [0.6, 0.72] },
  搬家客: { markup: [1.8, 2.4], reserve: [0.58, 0.7] },
  标本客: { markup: [1.1, 1.4], reserve: [0.1, 0.18] },
  文管客: { markup: [1.8, 2.4], reserve: [0.8, 0.92] },
  回购客: { markup: [1.6, 2.2], reserve: [0.78, 0.95] },
  毛料客: { markup: [2.4, 3.4], reserve: [0.62, 0.82] },
  供养客: { markup: [2, 2.8], reserve: [0.72, 0.9] },
  说书客: { markup: [2.6, 3.4], reserve: [0.74, 0.86] },
  代购客: { markup: [1.5, 2], reserve: [0.88, 0.96] },
  比价客: { markup: [2.2, 3], reserve: [0.76, 0.88] },
  外行客: { markup: [4, 6.5], reserve: [0.8, 0.92] },
  时令客: { markup: [2.4, 3.6], reserve: [0.65, 0.9] },
  限时候客: { markup: [2, 2.8], reserve: [0.6, 0.74] },
  守价客: { markup: [1.3, 1.7], reserve: [0.86, 0.94] },
  暗访客: { markup: [1.2, 1.6], reserve: [0.72, 0.88] },
  迷信客: { markup: [2.6, 3.8], reserve: [0.68, 0.88] },
  分手客: { markup: [1.6, 2.2], reserve: [0.5, 0.62] },
  跟风客: { markup: [2, 2.8], reserve: [0.72, 0.86] },
} as const satisfies Partial<Record<ArchetypeTag, { markup: Band; reserve: Band }>>;
