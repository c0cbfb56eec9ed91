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
    '白发老人把招牌念了一遍才进门：「从前我在当铺站高柜，收了工就来寻你师父下棋，谁输谁打酒。」他打开一只褪了色的旧锦盒，里头是一枚象棋子：「他的车。末一盘没下完，人就走了。」棋子搁在柜上，他又指指带来的东西：「这件我留了多少年，头一个给你看。看准了再还价，别让着我。」',
} as const satisfies SpecialGuest;

/** The same in the real world, where the master has only just retired. */
export const STARTER_INTRO_REAL_WORLD =
  '白发老人把招牌念了一遍才进门：「从前我在当铺站高柜，跟你师傅下了半辈子棋。他一退休，天天来敲我的门。」他打开一只褪了色的旧锦盒，里头是一枚象棋子：「他昨晚输的车，叫我捎来给你压柜台。」他又指指带来的东西：「这件我留了多少年，头一个给你看。看准了再还价，别让着我。」';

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
