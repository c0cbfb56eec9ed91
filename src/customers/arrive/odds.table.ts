import type { ArchetypeId, ArchetypeTag } from './archetypes.table';
import type { GuestTag } from './titles.table';

/** What decides who comes: the week, the reputation, and whom the player has befriended. */
export interface Standing {
  week: number;
  rep: number;
  knows: (contact: string) => boolean;
}

/** The kind's weight in the draw; 0 while it doesn't come at all. */
type Weight = (now: Standing) => number;

const always =
  (weight: number): Weight =>
  () =>
    weight;
const fromWeek =
  (week: number, weight: number): Weight =>
  (now) =>
    now.week >= week ? weight : 0;
const fromRep =
  (rep: number, weight: number): Weight =>
  (now) =>
    now.rep >= rep ? weight : 0;

/** How often each kind of seller walks in. A shill never does. */
export const ARCHETYPE_WEIGHTS: Record<Exclude<ArchetypeId, 'scammer'>, Weight> = {
  normal: always(3),
  urgent: always(1.1),
  expert: always(1),
  rookie: always(1.2),
  heir: always(1),
  broker: always(0.9),
  student: always(1),
  kin: always(0.7),

  tycoon: fromRep(12, 0.7),
  daoist: fromRep(12, 0.6),
  overseas: (now) => (now.knows('lin') ? 1 : now.rep >= 25 ? 0.7 : 0),
  collector: (now) => (now.knows('wang') ? 1.4 : 0),
  black: (now) => (now.week < 6 ? 0 : now.knows('ma') ? 0.65 : 0.18),

  scrapper: fromWeek(6, 0.85),
  bargain: fromWeek(6, 0.7),
  layman: fromWeek(6, 0.6),
  framer: fromWeek(7, 0.8),
  pawn: fromWeek(7, 0.55),
  moving: fromWeek(7, 0.55),
  peer: fromWeek(8, 0.65),
  debt: fromWeek(8, 0.55),
  gambler: fromWeek(9, 0.85),
  invoice: fromWeek(9, 0.6),
  follower: fromWeek(9, 0.55),
  suite: fromWeek(10, 0.6),
  humble: fromWeek(10, 0.55),
  narrator: fromWeek(11, 0.8),
  setter: fromWeek(11, 0.7),
  auction: fromWeek(11, 0.55),
  compare: fromWeek(11, 0.6),
  apprentice: fromWeek(12, 0.65),
  season: fromWeek(12, 0.55),
  wanted: fromWeek(13, 0.75),
  niche: fromWeek(13, 0.55),
  firm: fromWeek(13, 0.55),
  specimen: fromWeek(14, 0.45),
  feint: fromWeek(14, 0.6),
  patron: fromWeek(15, 0.7),
  curator: fromWeek(15, 0.55),
  inscription: fromWeek(15, 0.55),
  forger: fromWeek(16, 0.6),
  repatriate: fromWeek(16, 0.5),
  deadline: fromWeek(16, 0.5),
  rough: fromWeek(17, 0.55),
  storyteller: fromWeek(17, 0.6),
  offering: fromWeek(18, 0.45),
  agent: fromWeek(18, 0.5),
  scholar: fromWeek(19, 0.65),
  divorce: fromWeek(19, 0.45),
};

/** The chance of each seller's object being a fake, and of his knowing it: week and value, in between a straight line. */
export type Curve = readonly (readonly [week: number, value: number])[];

// biome-ignore format: a curve to a line
export const RISK_CURVES = {
  fake: [[1, 0.05], [5, 0.075], [15, 0.11], [40, 0.13], [90, 0.14]],
  fakeRealWorld: [[1, 0.12], [8, 0.2], [25, 0.27], [60, 0.3]],
  scam: [[1, 0], [5, 0.01], [15, 0.025], [40, 0.04], [90, 0.05]],
} as const satisfies Record<string, Curve>;

/** How much dearer than the reputation allows each kind of seller may ask. */
export const CUST_BUDGET_MUL_V200: Record<ArchetypeTag | Extract<GuestTag, '特殊客'>, number> = {
  大藏家: 3.4,
  华侨客: 2.8,
  拍卖客: 2.6,
  考据客: 2.2,
  文管客: 2.2,
  供养客: 2,
  暴发户: 2,
  藏拙客: 1.9,
  掮客: 1.7,
  特殊客: 1.6,
  行家客: 1.5,
  黑市客: 1.5,
  赌徒客: 1.5,
  亡命客: 1.4,
  回购客: 1.4,
  代购客: 1.4,
  典当客: 1.3,
  同行客: 1.3,
  跟风客: 1.3,
  时令客: 1.3,
  凑套客: 1.3,
  套装客: 1.3,
  守价客: 1.2,
  暗访客: 1.2,
  说书客: 1.2,
  捧场客: 1.2,
  迷信客: 1.2,
  故人之后: 1.2,
  仿单客: 1.1,
  转述客: 1.1,
  装裱客: 1.1,
  毛料客: 1.1,
  标本客: 1.1,
  限时候客: 1.1,
  比价客: 1.1,
  继承客: 1.1,
  云游道人: 1.1,
  普通客: 1,
  旧货佬: 1,
  造假客: 1,
  冷门客: 1,
  搬家客: 0.9,
  托儿: 0.9,
  分手客: 0.9,
  外行客: 0.8,
  生手客: 0.8,
  还债客: 0.8,
  急售客: 0.7,
  捡漏客: 0.7,
  学生藏友: 0.6,
  学徒客: 0.6,
};

/** A regular seller's object and his ask, as shares of the player's cash. */
export const CUSTOMER_CASH_TRUE_RATIO = 0.55;
export const CUSTOMER_CASH_ASK_RATIO = 0.78;
/** One seller in seven brings a piece that no purse was asked about. */
export const CUSTOMER_HEAVY_CHANCE = 0.15;

/** A fake's ask: so many times its own worth, or a share of the genuine price that grows with the forgery's quality. */
export const FAKE_ASK_CAP = 30;
export const FAKE_QUOTE_LO = 0.35;
export const FAKE_QUOTE_HI = 0.6;
/** A perfect forgery is worth this share of the genuine piece. */
export const FAKE_QUOTE_REF = 0.024;

/** How much nearer to the market price a kind of seller keeps his reserve in the real world. */
export const RW_RESERVE_SHIFT: Readonly<Record<string, number | undefined>> = {
  急售客: -0.055,
  还债客: -0.055,
  搬家客: -0.04,
  典当客: -0.04,
  旧货佬: -0.035,
  故人之后: -0.02,
  掮客: 0.025,
  拍卖客: 0.03,
  守价客: 0.04,
  行家客: 0.045,
} satisfies Partial<Record<ArchetypeTag, number>>;
