import type { ArchetypeTag } from '../arrive/archetypes.table';
import type { GuestTag } from '../arrive/titles.table';
import { type Band, CUST_PARAM_V212 } from './mechanisms.table';

/** How a seller bargains. */
export interface Persona {
  /** Offers and the one condition move together. */
  turns: number;
  patience: number;
  /** The ask as a multiple of the reserve, and the reserve as a share of what the object is worth. */
  markup: Band;
  reserve: Band;
  /** How well each condition move suits him, 0 to 1. */
  eff: { cash: number; evidence: number; rapport: number };
}

function row(
  turns: number,
  patience: number,
  markup: Band,
  reserve: Band,
  cash: number,
  evidence: number,
  rapport: number,
): Persona {
  return { turns, patience, markup, reserve, eff: { cash, evidence, rapport } };
}

/** A character whose bands stand with his way of pricing. */
const own = (
  tag: keyof typeof CUST_PARAM_V212,
  turns: number,
  patience: number,
  cash: number,
  evidence: number,
  rapport: number,
): Persona => ({ turns, patience, ...CUST_PARAM_V212[tag], eff: { cash, evidence, rapport } });

/** Six general characters, and one for each kind of seller that has its own. */
export const CUSTOMER_PROFILES_V183 = {
  // turns, patience, markup, reserve, cash, evidence, rapport
  time: row(3, 68, [2.6, 3.6], [0.76, 0.86], 1, 0.45, 0.3),
  expert: row(4, 84, [2, 2.6], [0.83, 0.94], 0.35, 1, 0.55),
  emotion: row(4, 90, [4, 6], [0.8, 0.92], 0.3, 0.6, 1),
  face: row(4, 76, [3.4, 5], [0.88, 0.98], 0.45, 0.7, 1),
  trade: row(4, 78, [2.2, 3], [0.82, 0.94], 1, 0.75, 0.35),
  relation: row(5, 96, [3, 4.2], [0.78, 0.9], 0.5, 0.45, 1),
  亡命客: row(2, 46, [5, 7], [0.6, 0.78], 1, 0.3, 0.4),
  赌徒客: row(4, 62, [2.2, 3.2], [0.55, 0.9], 0.5, 0.35, 0.7),
  装裱客: row(3, 74, [2.8, 3.6], [0.82, 0.92], 0.3, 0.25, 1),
  转述客: row(3, 70, [2.6, 3.8], [0.75, 0.88], 0.3, 1, 0.3),
  故人之后: row(4, 92, [3, 4.4], [0.72, 0.88], 0.5, 0.5, 1),
  套装客: row(3, 76, [3.2, 4.2], [0.85, 0.95], 1, 0.4, 0.5),
  造假客: row(3, 80, [1.05, 1.4], [0.9, 0.98], 0.6, 0.8, 0.4),
  考据客: row(4, 88, [6, 9], [0.88, 0.97], 0.1, 1, 0.1),
  捧场客: row(3, 84, [2, 2.6], [0.7, 0.85], 0.9, 0.4, 0.6),
  旧货佬: row(3, 66, [1.6, 2.4], [0.5, 0.72], 0.8, 0.6, 0.3),
  捡漏客: own('捡漏客', 3, 66, 0.9, 0.6, 0.8),
  典当客: own('典当客', 2, 48, 1, 0.2, 0.2),
  同行客: own('同行客', 3, 76, 0.4, 1, 0.6),
  仿单客: own('仿单客', 3, 70, 0.3, 1, 0.3),
  凑套客: own('凑套客', 3, 74, 0.8, 0.8, 0.9),
  拍卖客: own('拍卖客', 3, 78, 0.9, 0.5, 0.4),
  学徒客: own('学徒客', 4, 62, 0.6, 0.8, 0.9),
  冷门客: own('冷门客', 3, 60, 0.9, 0.7, 0.5),
  藏拙客: own('藏拙客', 3, 64, 0.7, 1, 0.5),
  还债客: own('还债客', 2, 52, 1, 0.2, 0.3),
  搬家客: own('搬家客', 2, 56, 1, 0.2, 0.2),
  标本客: own('标本客', 2, 50, 1, 0.7, 0.2),
  文管客: own('文管客', 4, 80, 0.4, 1, 0.6),
  回购客: own('回购客', 3, 80, 0.7, 0.8, 0.9),
  毛料客: own('毛料客', 3, 64, 0.7, 0.9, 0.6),
  供养客: own('供养客', 3, 76, 0.9, 0.4, 1),
  说书客: own('说书客', 4, 70, 0.6, 0.6, 1),
  代购客: own('代购客', 2, 74, 0.8, 1, 0.4),
  比价客: own('比价客', 3, 68, 0.7, 0.9, 0.5),
  外行客: own('外行客', 3, 58, 1, 0.2, 0.3),
  时令客: own('时令客', 3, 66, 0.8, 0.7, 0.7),
  限时候客: own('限时候客', 2, 46, 1, 0.3, 0.3),
  守价客: own('守价客', 3, 72, 0.5, 0.5, 0.5),
  暗访客: own('暗访客', 3, 68, 0.5, 1, 0.5),
  迷信客: own('迷信客', 3, 66, 0.8, 0.8, 0.7),
  分手客: own('分手客', 2, 48, 1, 0.4, 0.2),
  跟风客: own('跟风客', 3, 64, 0.8, 0.6, 0.7),
} as const satisfies Record<string, Persona>;

export type PersonaKey = keyof typeof CUSTOMER_PROFILES_V183;

/**
 * The character of each kind of seller. Those without one of their own share the general six:
 * `time` wants to be gone, `expert` yields to what he is shown, `emotion` minds what becomes of
 * the object, `face` minds his standing, `trade` reckons his turnover, `relation` likes to be liked.
 */
export const CUSTOMER_PROFILE_MAP_V183: Record<ArchetypeTag | GuestTag, PersonaKey> = {
  普通客: 'relation',
  生手客: 'relation',
  学生藏友: 'relation',
  // He poses as an ordinary neighbour, so he has to sound like one.
  托儿: 'relation',
  特殊客: 'relation',
  急售客: 'time',
  黑市客: 'time',
  败家子: 'time',
  行家客: 'expert',
  大藏家: 'expert',
  华侨客: 'expert',
  天价托: 'expert',
  继承客: 'emotion',
  云游道人: 'emotion',
  暴发户: 'face',
  掮客: 'trade',

  亡命客: '亡命客',
  赌徒客: '赌徒客',
  装裱客: '装裱客',
  转述客: '转述客',
  故人之后: '故人之后',
  套装客: '套装客',
  造假客: '造假客',
  考据客: '考据客',
  捧场客: '捧场客',
  旧货佬: '旧货佬',
  捡漏客: '捡漏客',
  典当客: '典当客',
  同行客: '同行客',
  仿单客: '仿单客',
  凑套客: '凑套客',
  拍卖客: '拍卖客',
  学徒客: '学徒客',
  冷门客: '冷门客',
  藏拙客: '藏拙客',
  还债客: '还债客',
  搬家客: '搬家客',
  标本客: '标本客',
  文管客: '文管客',
  回购客: '回购客',
  毛料客: '毛料客',
  供养客: '供养客',
  说书客: '说书客',
  代购客: '代购客',
  比价客: '比价客',
  外行客: '外行客',
  时令客: '时令客',
  限时候客: '限时候客',
  守价客: '守价客',
  暗访客: '暗访客',
  迷信客: '迷信客',
  分手客: '分手客',
  跟风客: '跟风客',
};
