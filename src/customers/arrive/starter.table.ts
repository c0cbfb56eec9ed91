import type { SpecialGuest } from '../../events/special-guests.table';

/** The starter guest, an old friend of the house who comes once in the first three weeks. */
export const STARTER_SPECIAL = {
  id: 'sp_starter',
  name: '沈伯年',
  gender: 'M',
  title: '老朝奉故交，携一件压箱底旧物来托付',
  avatar: 'assets/special/sp_starter.webp',
  bias: 1,
  realBias: 1,
  intro:
    '白发老人打开旧锦盒，里头是枚象棋子：「我站当铺高柜那些年，天天寻你师父下棋。他不在了，这车你留着。东西我藏了多年，还价别让着我。」',
} as const satisfies SpecialGuest;

/** The intro in the real-world economy, where the master has only just retired. */
export const STARTER_INTRO_REAL_WORLD =
  '白发老人打开旧锦盒，里头是枚象棋子：「我站过当铺高柜。你师傅退了休，昨晚又输我一个车，给你压柜台。东西我藏了多年，还价别让着我。」';

/** The guest's reserve, the item's value, the range of its sale price, and its highest auction price. */
export const STARTER_TERMS = {
  fixedPsych: 2000,
  fixedTrueValue: 9000,
  fixedSellMin: 8000,
  fixedSellMax: 10_000,
  fixedAuctionCap: 15_000,
};

/** The same for the real-world economy. */
export const STARTER_TERMS_REAL_WORLD: typeof STARTER_TERMS = {
  fixedPsych: 650,
  fixedTrueValue: 840,
  fixedSellMin: 800,
  fixedSellMax: 900,
  fixedAuctionCap: 1000,
};
