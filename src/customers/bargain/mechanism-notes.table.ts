import type { ArchetypeTag } from '../arrive/archetypes.table';

/**
 * What the record of a bargain says when a seller's own way of pricing has changed something: at a
 * condition move, at an offer, or in the round after a refused offer. `ask` is the new public price as text,
 * which can lie above what he has come down to: hence 开口价.
 * They stand in saves as written, for men and women alike, so none of them says 他.
 */
export const MECH_NOTES = {
  亡命客: { round: (ask: string) => `又朝门口看了一眼，开口价落到${ask}。` },
  赌徒客: {
    round: (ask: string, lower: boolean) =>
      `手指在柜上码了一圈牌，开口价换成${ask}，比刚才${lower ? '低' : '高'}。`,
  },
  装裱客: { move: '听得舒心，修补配装的那笔工钱免了。' },
  转述客: { move: '出过高价的那位买主，原来谁也没见过。' },
  套装客: { move: '见了现钱，附带那几样不再另算钱。' },
  考据客: { move: (found: number) => `${found}处凭据一一对上，前面的价作废。` },
  捧场客: { round: (ask: string) => `门外又进来一位要买的，开口价喊到${ask}。` },

  急售客: { round: (ask: string) => `看了看钟，开口价一下落到${ask}。` },
  继承客: { move: '你提起老人，那头沉默了一会儿，点头让了一大步。' },
  暴发户: { offer: '见你出得大方，顺势松了口，说这叫给你面子。' },
  掮客: { move: '上家的进价被你说了出来，中间那道加价不好再要。' },
  学生藏友: {
    move: '现钱正好够交学费，让得干脆。',
    round: (ask: string) => `又看了一眼东西，开口价改到${ask}。`,
  },
  云游道人: { offer: '见你不还价，念了声善，留下一份缘法。（声望 +3）' },
  托儿: {
    move: '把戏被你当面戳穿，卷起东西就要溜。',
    round: (ask: string) => `出去打了个电话，回来把开口价抬到${ask}。`,
  },

  仿单客: { move: '旧单子跟东西对不上，只好承认单子是供货那边开的。' },
  同行客: { offer: '说你压价坏了行里规矩，又往上找补了一点人情。' },
  学徒客: { offer: '借电话问过师父，得了准话：可以卖。' },
  说书客: { offer: '答应到茶馆里把今天这段说上三天。（声望 +2）' },
  分手客: { offer: '钱刚收下，家里那位就追到街上吵了一场。（声望 −1）' },
  暗访客: { round: (ask: string) => `合上本子，报出正价：${ask}。` },
  限时候客: { round: () => '看了看表，站起身来：时间到，不等了。' },
} as const satisfies Partial<Record<ArchetypeTag, object>>;
