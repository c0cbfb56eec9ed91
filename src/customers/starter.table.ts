import type { SpecialGuest } from '../events/special-guests.table';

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
    '白发老人把招牌从头到尾念了一遍，才跨进门来。「当年我在当铺站高柜，收了工就来寻你师父下棋，谁输谁打酒。如今棋盘还在，人少了一个。」说着打开一只褪了色的旧锦盒：「这件我压了多少年箱底，没舍得动。新铺开张，总得有件镇得住柜台的。你看准了再还价，就当咱们两代人交个朋友。」',
} as const satisfies SpecialGuest;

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
