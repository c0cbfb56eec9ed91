import { drawn, rng } from '../draw';
import type { DuelMatch } from '../match';
import { THEMES } from './themes.table';

/** How often a hand brings a twist, by table. */
const TWIST_BY_TABLE = [0.25, 0.32, 0.38, 0.45];

/** The twists by number, from 1: tag and announcement. */
const TWISTS: readonly (readonly [string, string])[] = [
  ['改题', '⚡ 临场改题：本局题眼临时换成'],
  ['双底注', '⚡ 双倍底注：本局底注翻倍，池子更大，弃局更疼。'],
  ['验宝+1', '⚡ 加开验宝：本局双方验宝窗口各 +1（仅本局有效）。'],
  ['加注+1', '⚡ 放开加注：本局双方各可多加注一次。'],
  ['狠货+8', '⚡ 狠货压场：对面这局亮出的宝评分 +8，掂量清楚再封匣。'],
  ['题眼×2', '⚡ 题眼下沉：本局题眼的加成翻倍——贴题的那件会被拉得更开。'],
  ['反题', '⚡ 反题局：本局**分低者胜**——真品仍压赝品；同真伪时分低者胜，同分仍比估值。'],
  ['半注', '⚡ 半注局：本局底注减半，输赢都变小——弱牌试探的好时机。'],
  ['冻结', '⚡ 冻结局：本局赢家只收一半、输家也少赔一半，谁都不容易拉开差距。'],
  ['加码池', '⚡ 加码池：开局双方各多投一个底注入池，赢家通吃——弃局更疼。'],
  ['错金', '⚡ 错金局：摊牌输家额外赔赢家 10% 投入——亮牌定生死。'],
  ['免验', '⚡ 免验局：本局验宝窗口被封，两边都只能凭眼力与胆识。'],
  ['封口', '⚡ 封口局：本局禁止亮证——你无法向对方示强或示弱，纯拼判断。'],
  ['明牌', '⚡ 明牌局：封匣后对方会当场亮出一维真实品相，信息白给，拼的是底子。'],
  ['限注', '⚡ 限注局：本局最多只能加注一次——这一手要用在刀刃上。'],
  ['单向窥匣', '⚡ 单向窥匣：随机一方多得一次读维机会（多的一方会被告知）。'],
  ['盲匣', '⚡ 盲匣局：本局看不到自己的确切评值——带着品类专家也一样，只能断档位。'],
  ['冷场', '⚡ 冷场局：本局双方都不能加注，只能跟注或弃局——拼的是牌本身。'],
];

/** The raises that a stage allows, where a twist says otherwise. */
const MAX_RAISES: Readonly<Record<number, number>> = { 4: 3, 15: 1, 18: 0 };

const NUMBERS = TWISTS.map((_, place) => place + 1);

/** The themes that this match has not had. */
export const freshThemes = (r: DuelMatch): number[] =>
  THEMES.map((_, id) => id).filter((id) => !r.themes.includes(id));

/** Draws the twist of the hand that begins, if it has one. */
export function drawTwist(r: DuelMatch): void {
  if (rng(r) >= (TWIST_BY_TABLE[Math.min(3, r.table)] as number)) return;
  // Before the first twist all eighteen stand in the list, and the last one is out of reach.
  const others = NUMBERS.filter((number) => number !== r.lastTwist);
  const twist = others[Math.floor(rng(r) * 17)] as number;
  r.twist = twist;
  r.lastTwist = twist;
  [r.twistShort, r.twistText] = TWISTS[twist - 1] as [string, string];
  if (twist === 1) {
    const id = drawn(freshThemes(r), r);
    r.themes[r.hand] = id;
    r.twistText += `「${THEMES[id]?.name}」——${THEMES[id]?.hint}`;
  }
  r.maxRaises = MAX_RAISES[twist] ?? 2;
  if (twist === 16) r.twistSide = rng(r) < 0.5 ? 0 : 1;
}
