import type { SpecialGuest } from '../../events/special-guests.table';

/** An old friend of the house: he comes once in the first three weeks and brings a piece to start with. */
export const STARTER_SPECIAL = {
  id: 'sp_starter',
  name: '沈伯年',
  gender: 'M',
  title: '老朝奉故交，携一件压箱底旧物来托付',
  avatar: 'assets/special/sp_starter.webp',
  bias: 1,
  realBias: 1,
  intro:
    '白发老人把招牌从头到尾念了一遍，才跨进门来。「当年我在当铺站高柜，收了工就来寻你师父下棋，谁输谁打酒。」他打开一只褪了色的旧锦盒，里头是一枚象棋子：「他的车。末一盘没下完，我替他收着。」又指指带来的东西：「这件他上过手，签子是他亲笔，两个字：开门。就是真的，不用疑。你还你的价，别让着我。」他瞧见你手边那只放大镜：「光它不够。头一笔赚头，先添三样：强光手电、故宫图录、款识镜，都不贵。」',
} as const satisfies SpecialGuest;

/** The same in the real world, where the master has only just retired. */
export const STARTER_INTRO_REAL_WORLD =
  '白发老人把招牌从头到尾念了一遍，才跨进门来。「我在当铺站过高柜，跟你师傅下了半辈子棋。他一退休，天天来敲我的门。」他打开一只褪了色的旧锦盒，里头是一枚象棋子：「他昨晚输给我的车，叫我捎来给你压柜台。」又指指带来的东西：「这件他上过手，签子是他亲笔，两个字：开门。就是真的，不用疑。你还你的价，别让着我。」他瞧见你手边那只放大镜：「光它不够。头一笔赚头，先添三样：强光手电、故宫图录、款识镜，都不贵。」';

/** What the master wrote on the slip that hangs on the piece. It has no price. */
export const MASTERS_WORD = {
  by: 'master',
  name: '老师傅的签',
  kind: 'good',
  label: '开门',
  displayOnly: true,
} as const;

/** His reserve, the object's worth, the bounds of what it sells for, and the most an auction brings. */
export const STARTER_TERMS = {
  fixedPsych: 2000,
  fixedTrueValue: 9000,
  fixedSellMin: 8000,
  fixedSellMax: 10_000,
  fixedAuctionCap: 15_000,
};

/** The same in the real world. */
export const STARTER_TERMS_REAL_WORLD: typeof STARTER_TERMS = {
  fixedPsych: 650,
  fixedTrueValue: 840,
  fixedSellMin: 800,
  fixedSellMax: 900,
  fixedAuctionCap: 1000,
};
