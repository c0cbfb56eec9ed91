import { JADE_BASES, JADE_CRACKS } from '../../../items/catalogue/jade-grades.table';
import { DIMS } from '../../../items/dims.table';
import type { TierKey } from '../../fields';

/** Where stones come from. */
export interface WorkshopOrigin {
  key: string;
  name: string;
  desc: string;
  /** How much more often its stones split for nothing. */
  shift: readonly [number];
  /** The reputation without which nobody lets the player in. */
  minRep: number;
}

/** How much of a stone's rind is open when it is bought. */
export interface WorkshopTier {
  key: TierKey;
  name: string;
  desc: string;
  minRep: number;
  /** What it does to the price. */
  costMul: number;
}

/** The stone workshop's world. */
export const SOURCE_DATA = {
  DIMS,
  /** In the order in which the player is offered them; finished pieces keep the place. */
  STONE_ORIGINS: [
    { key: 'daomokan', name: '大马坎', desc: '黄砂皮多黄雾，水头一般但少全垮。', shift: [-0.1], minRep: 0 },
    { key: 'houjiang', name: '后江', desc: '个头小、皮薄肉细，小赌怡情。', shift: [-0.06], minRep: 0 },
    { key: 'nanqi', name: '南奇', desc: '皮壳松粗，十赌九垮，胜在便宜。', shift: [0.12], minRep: 0 },
    { key: 'muna', name: '木那', desc: '雪花棉底子细腻，行家都盯着。', shift: [-0.08], minRep: 0 },
    { key: 'buchang', name: '不明场口', desc: '摊主自己都说不清哪儿来的，全凭手气。', shift: [0], minRep: 0 },
    {
      key: 'huika',
      name: '会卡',
      desc: '蜡皮水好，出高货的机会稍大。需声望≥8 进场。',
      shift: [-0.04],
      minRep: 8,
    },
    {
      key: 'modemo',
      name: '莫湾基',
      desc: '黑乌砂皮壳，赌性大，出货两极分化。需声望≥12 进场。',
      shift: [0.06],
      minRep: 12,
    },
    {
      key: 'pagang',
      name: '帕敢',
      desc: '老坑场口，常出高冰种，料子贵但上限惊人。需声望≥18 进场。',
      shift: [-0.1],
      minRep: 18,
    },
    {
      key: 'geyingjiao',
      name: '格应角',
      desc: '以满绿著称，绿得淌水，价也上天。需声望≥28 进场。',
      shift: [-0.06],
      minRep: 28,
    },
  ] as readonly WorkshopOrigin[],
  STONE_TIERS: [
    { key: 'rough', name: '蒙头料', desc: '全蒙，啥也看不见，全凭手气一刀。', minRep: 0, costMul: 1 },
    { key: 'wipe', name: '擦皮料', desc: '已擦去石皮，砂发松花癣相一目了然。', minRep: 8, costMul: 1.3 },
    {
      key: 'window',
      name: '开窗料',
      desc: '已开一窗，玉肉种水看得见（窗内未必代表全石）。',
      minRep: 18,
      costMul: 2,
    },
    {
      key: 'clear',
      name: '明料',
      desc: '全明，色种底裂尽在眼前，切垮风险最低，贵但稳。',
      minRep: 30,
      costMul: 3,
    },
  ] as readonly WorkshopTier[],
  JADE_BASES,
  JADE_CRACKS,
};
