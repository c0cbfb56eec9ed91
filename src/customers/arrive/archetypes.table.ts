/** A kind of seller. Its tag keys every table about sellers and stands in saves, so it never changes. */
export interface Archetype {
  tag: ArchetypeTag;
  /** What he sells is of unclear origin. */
  risky?: boolean;
}

/** The fifty kinds of seller. */
export const ARCHETYPES = {
  normal: { tag: '普通客' },
  urgent: { tag: '急售客' },
  expert: { tag: '行家客' },
  collector: { tag: '大藏家' },
  black: { tag: '黑市客', risky: true },
  rookie: { tag: '生手客' },
  heir: { tag: '继承客' },
  tycoon: { tag: '暴发户' },
  broker: { tag: '掮客' },
  overseas: { tag: '华侨客' },
  student: { tag: '学生藏友' },
  daoist: { tag: '云游道人' },
  scammer: { tag: '托儿' },
  wanted: { tag: '亡命客' },
  gambler: { tag: '赌徒客' },
  framer: { tag: '装裱客' },
  narrator: { tag: '转述客' },
  kin: { tag: '故人之后' },
  setter: { tag: '套装客' },
  forger: { tag: '造假客' },
  scholar: { tag: '考据客' },
  patron: { tag: '捧场客' },
  scrapper: { tag: '旧货佬' },
  bargain: { tag: '捡漏客' },
  pawn: { tag: '典当客' },
  peer: { tag: '同行客' },
  invoice: { tag: '仿单客' },
  suite: { tag: '凑套客' },
  auction: { tag: '拍卖客' },
  apprentice: { tag: '学徒客' },
  niche: { tag: '冷门客' },
  humble: { tag: '藏拙客' },
  debt: { tag: '还债客' },
  moving: { tag: '搬家客' },
  specimen: { tag: '标本客' },
  curator: { tag: '文管客' },
  repatriate: { tag: '回购客' },
  rough: { tag: '毛料客' },
  offering: { tag: '供养客' },
  storyteller: { tag: '说书客' },
  agent: { tag: '代购客' },
  compare: { tag: '比价客' },
  layman: { tag: '外行客' },
  season: { tag: '时令客' },
  deadline: { tag: '限时候客' },
  firm: { tag: '守价客' },
  feint: { tag: '暗访客' },
  inscription: { tag: '迷信客' },
  divorce: { tag: '分手客' },
  follower: { tag: '跟风客' },
} as const satisfies Record<string, { tag: string; risky?: boolean }>;

export type ArchetypeId = keyof typeof ARCHETYPES;
export type ArchetypeTag = (typeof ARCHETYPES)[ArchetypeId]['tag'];
