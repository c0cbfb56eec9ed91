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
    '他把一枚象棋子搁在柜上：「你师父的车，我替他收着。这件他上过手，亲笔写的签：开门。你还你的价，别让着我。」',
} as const satisfies SpecialGuest;

/** The same in the real world, where the master has only just retired. */
export const STARTER_INTRO_REAL_WORLD =
  '他把一枚象棋子搁在柜上：「你师傅昨晚输的车，给你压柜台。这件他上过手，亲笔写的签：开门。你还你的价，别让着我。」';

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
