/** A jade mine that rough stones come from. Also used by the stone workshop. */
export interface StoneOrigin {
  key: string;
  name: string;
  /** Added to the odds of the six jade grades, the poorest first. */
  shift: readonly number[];
  costMul: number;
  /** Added to the chance that its stones are green. */
  green?: number;
  /** Minimum reputation to buy from this mine. */
  minRep: number;
  desc: string;
}

// biome-ignore format: two lines a mine
export const STONE_ORIGINS: readonly StoneOrigin[] = [
  { key: 'daomokan', name: '大马坎', shift: [-0.1, 0.08, 0.02, 0, 0, 0], costMul: 1, minRep: 0,
    desc: '黄砂皮多黄雾，水头一般但少全垮。' },
  { key: 'houjiang', name: '后江', shift: [-0.06, 0, 0.05, 0.008, 0.002, 0], costMul: 0.85, minRep: 0,
    desc: '个头小、皮薄肉细，小赌怡情。' },
  { key: 'nanqi', name: '南奇', shift: [0.12, -0.06, -0.05, -0.008, -0.004, -0.002], costMul: 0.7, green: -0.04, minRep: 0,
    desc: '皮壳松粗，十赌九垮，胜在便宜。' },
  { key: 'muna', name: '木那', shift: [-0.08, -0.02, 0.04, 0.04, 0.015, 0.005], costMul: 1.4, green: 0.07, minRep: 0,
    desc: '雪花棉底子细腻，行家都盯着。' },
  { key: 'buchang', name: '不明场口', shift: [0, 0, 0, 0, 0, 0], costMul: 0.9, minRep: 0,
    desc: '摊主自己都说不清哪儿来的，全凭手气。' },
  { key: 'huika', name: '会卡', shift: [-0.04, -0.03, 0.03, 0.03, 0.008, 0.002], costMul: 1.3, green: 0.07, minRep: 8,
    desc: '蜡皮水好，出高货的机会稍大。需声望≥8 进场。' },
  { key: 'modemo', name: '莫湾基', shift: [0.06, -0.04, -0.03, 0.005, 0.004, 0.001], costMul: 1.15, green: 0.07, minRep: 12,
    desc: '黑乌砂皮壳，赌性大，出货两极分化。需声望≥12 进场。' },
  { key: 'pagang', name: '帕敢', shift: [-0.1, -0.05, 0.04, 0.06, 0.04, 0.01], costMul: 1.9, green: 0.07, minRep: 18,
    desc: '老坑场口，常出高冰种，料子贵但上限惊人。需声望≥18 进场。' },
  { key: 'geyingjiao', name: '格应角', shift: [-0.06, -0.04, 0.02, 0.04, 0.02, 0.02], costMul: 2.6, green: 0.14, minRep: 28,
    desc: '以满绿著称，绿得淌水，价也上天。需声望≥28 进场。' },
];

export type TierKey = 'rough' | 'wipe' | 'window' | 'clear';

/** How much of a rough stone is exposed when it is bought. */
export interface StoneTier {
  key: TierKey;
  name: string;
  minRep: number;
  costMul: number;
  /** 0 covered, 1 wiped, 2 with a window, 3 fully open. */
  reveal: number;
  desc: string;
}

// biome-ignore format: one kind to a line
export const STONE_TIERS: readonly [StoneTier, ...StoneTier[]] = [
  { key: 'rough', name: '蒙头料', minRep: 0, costMul: 1, reveal: 0, desc: '全蒙，啥也看不见，全凭手气一刀。' },
  { key: 'wipe', name: '擦皮料', minRep: 8, costMul: 1.3, reveal: 1, desc: '已擦去石皮，砂发松花癣相一目了然。' },
  { key: 'window', name: '开窗料', minRep: 18, costMul: 2, reveal: 2, desc: '已开一窗，玉肉种水看得见（窗内未必代表全石）。' },
  { key: 'clear', name: '明料', minRep: 30, costMul: 3, reveal: 3, desc: '全明，色种底裂尽在眼前，贵但稳。' },
];
