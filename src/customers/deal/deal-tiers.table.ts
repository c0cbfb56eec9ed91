/** How good a purchase was. */
export interface DealTier {
  tier: string;
  sealText: string;
  tierCls: 'up' | 'neutral' | 'down';
  /** Comment shown to the player. */
  tierSub: string;
}

const tier = (name: string, sealText: string, tierCls: DealTier['tierCls'], tierSub: string): DealTier => ({
  tier: name,
  sealText,
  tierCls,
  tierSub,
});

/** Grades for fakes, by the minimum price paid. */
export const FAKE_TIERS: readonly (readonly [from: number, tier: DealTier])[] = [
  [8000, tier('💀 大血亏', '大血亏', 'down', '花大价钱收了件新仿，肠子都悔青了。')],
  [2500, tier('😱 血亏·打眼', '打眼', 'down', '上手才知是赝品，亏大了。')],
  [0, tier('⚠ 打眼', '打眼', 'down', '东西不对路，权当交学费。')],
];

/** Grades for genuine items, by the maximum price as a share of the sale price. */
export const GENUINE_TIERS: readonly (readonly [upTo: number, tier: DealTier])[] = [
  [0.32, tier('🎉 大捡漏', '大捡漏', 'up', '这价连零头都不到，纯纯捡了大漏！')],
  [0.6, tier('😀 捡漏', '捡漏', 'up', '低于出货价收进，稳赚。')],
  [1, tier('🙂 公道', '公道', 'neutral', '价格不高于出货估价，不亏。')],
  [1.08, tier('🤏 小亏', '小亏', 'down', '略高于出货价，小有浮亏，认了。')],
  [1.35, tier('😕 买贵', '买贵', 'down', '明显高于出货价，肉疼。')],
  [Infinity, tier('💸 溢价血亏', '血亏', 'down', '狠狠当了回冤大头。')],
];
