import type { TwistName } from './twists.table';

/** The texts of a twist. */
export interface TwistInfo {
  /** Short tag beside the betting stage. */
  short: string;
  /** Announcement, stored in the match as `twistText`. */
  call: string;
  /** Name and rule on the banner. */
  title: string;
  text: string;
}

export const TWIST_INFO: Readonly<Record<TwistName, TwistInfo>> = {
  newTheme: {
    short: '改题',
    call: '⚡ 临场改题：本局题眼临时换成',
    title: '临场改题',
    text: '本局题眼临时换掉了——按原题眼备的货可能不贴题，看清再封匣。',
  },
  doubleAnte: {
    short: '双底注',
    call: '⚡ 双倍底注：本局底注翻倍，池子更大，弃局更疼。',
    title: '双倍底注',
    text: '本局底注翻倍，池子更大。赢得多，弃局也更疼。',
  },
  moreWindows: {
    short: '验宝+1',
    call: '⚡ 加开验宝：本局双方验宝窗口各 +1（仅本局有效）。',
    title: '加开验宝',
    text: '本局双方验宝窗口各 +1（仅本局有效），先手看牌更划算。',
  },
  moreRaises: {
    short: '加注+1',
    call: '⚡ 放开加注：本局双方各可多加注一次。',
    title: '放开加注',
    text: '本局双方各可多加注一次——对手更容易加注试你的底线。',
  },
  fierceCard: {
    short: '狠货+8',
    call: '⚡ 狠货压场：对面这局亮出的宝评分 +8，掂量清楚再封匣。',
    title: '狠货压场',
    text: '对面这局亮出的宝 **评分 +8**：同分或略高都会被压过去，要么出更硬的货，要么这局收手止损。',
  },
  doubleTheme: {
    short: '题眼×2',
    call: '⚡ 题眼下沉：本局题眼的加成翻倍——贴题的那件会被拉得更开。',
    title: '题眼下沉',
    text: '本局题眼的加成**翻倍**——贴题的那件会被拉得更开，出对牌就是大胜。',
  },
  lowWins: {
    short: '反题',
    call: '⚡ 反题局：本局**分低者胜**——真品仍压赝品；同真伪时分低者胜，同分仍比估值。',
    title: '反题局',
    text: '**真品仍压赝品**；同真伪时分低者胜，同分仍比估值。低分真品也能翻盘。',
  },
  halfAnte: {
    short: '半注',
    call: '⚡ 半注局：本局底注减半，输赢都变小——弱牌试探的好时机。',
    title: '半注局',
    text: '本局底注减半，输赢都变小——弱牌试探、把强牌留到后面的好时机。**（双方）**',
  },
  frozen: {
    short: '冻结',
    call: '⚡ 冻结局：本局赢家只收一半、输家也少赔一半，谁都不容易拉开差距。',
    title: '冻结局',
    text: '本局赢家只收一半、输家也少赔一半，谁都不容易拉开差距。**（双方）**',
  },
  secondAnte: {
    short: '加码池',
    call: '⚡ 加码池：开局双方各多投一个底注入池，赢家通吃——弃局更疼。',
    title: '加码池',
    text: '开局双方各多投一个底注入池，赢家通吃——池子更肥，弃局也更疼。**（双方）**',
  },
  dearLoss: {
    short: '错金',
    call: '⚡ 错金局：摊牌输家额外赔赢家 10% 投入——亮牌定生死。',
    title: '错金局',
    text: '摊牌输家额外赔赢家 10% 投入——这一局亮牌定生死，别轻易摊。**（单边·输家）**',
  },
  noReading: {
    short: '免验',
    call: '⚡ 免验局：本局验宝窗口被封，两边都只能凭眼力与胆识。',
    title: '免验局',
    text: '本局验宝窗口被封，两边都只能凭眼力与胆识。**（双方）**',
  },
  noShowing: {
    short: '封口',
    call: '⚡ 封口局：本局禁止亮证——你无法向对方示强或示弱，纯拼判断。',
    title: '封口局',
    text: '本局禁止亮证——你无法向对方示强或示弱，纯拼判断。**（双方）**',
  },
  openHand: {
    short: '明牌',
    call: '⚡ 明牌局：封匣后对方会当场亮出一维真实品相，信息白给，拼的是底子。',
    title: '明牌局',
    text: '封匣后对方会当场亮出一维真实品相，信息白给，拼的是底子。**（双方）**',
  },
  oneRaise: {
    short: '限注',
    call: '⚡ 限注局：本局最多只能加注一次——这一手要用在刀刃上。',
    title: '限注局',
    text: '本局最多只能加注一次——想靠加注压人，这一手要用在刀刃上。**（双方）**',
  },
  oneSided: {
    short: '单向窥匣',
    call: '⚡ 单向窥匣：随机一方多得一次读维机会（多的一方会被告知）。',
    title: '单向窥匣',
    text: '随机一方多得一次读维机会，多的一方会被告知。**（单边）**',
  },
  blind: {
    short: '盲匣',
    call: '⚡ 盲匣局：本局看不到自己的确切评值——带着品类专家也一样，只能断档位。',
    title: '盲匣局',
    text: '本局你看不到自己的确切评值——带着品类专家也一样，只能断档位。**（单边·限你）**',
  },
  noRaises: {
    short: '冷场',
    call: '⚡ 冷场局：本局双方都不能加注，只能跟注或弃局——拼的是牌本身。',
    title: '冷场局',
    text: '本局双方都不能加注，只能跟注或弃局——拼的是牌本身。**（双方）**',
  },
};
