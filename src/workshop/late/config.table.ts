import type { Dimension } from '../../items/dims.table';
import { rwRows } from '../../money/money-tables';
import { CRAFTS, JADE_KINDS, STONE_GRADES } from '../crafts.table';
import { JADE_COLORS } from './carve/colors.table';

/** A venue's prices; its name and description are in `SOURCE_DATA`. */
export interface WorkshopVenue {
  key: string;
  /** Price of the first of its three stones. Don't cache it: it depends on the economy. */
  base: number;
}

/** A reward for watching a video. */
export interface WorkshopAdPlacement {
  label: string;
  /** No limit; after `freeAfter` videos it's free for this stone. */
  unlimited?: true;
  freeAfter?: number;
  /** One video unlocks it permanently. */
  unlockOnce?: true;
  unlockHint?: string;
  /** How many cuts are tried at once, and how many of them are offered. */
  cuts?: number;
  picks?: number;
}

export type AdKind = 'recut' | 'multicut' | 'autofeed';

/** Pictures of a craft, by band: number of scenes, and each colour's picture index. */
export interface WorkshopCraftArt {
  v: readonly number[];
  tone: Readonly<Record<number, readonly number[]>>;
}

const FOUR_TONES = JADE_COLORS.map(({ slots }) => slots.four);
const THREE_TONES = JADE_COLORS.map(({ slots }) => slots.three);
const ONE_SCENE = [1, 1, 1, 1] as const;
/** In its best bands every colour has a picture of its own. */
const ORNAMENT: WorkshopCraftArt = { v: ONE_SCENE, tone: { 0: THREE_TONES, 1: FOUR_TONES } };
const FIGURE: WorkshopCraftArt = {
  v: ONE_SCENE,
  tone: { 0: FOUR_TONES, 1: FOUR_TONES, 2: FOUR_TONES, 3: FOUR_TONES },
};

/** Cheapest first: prices, grades and odds depend on the index. */
const venues: readonly WorkshopVenue[] = [
  { key: 'nanqi', base: 100_000 },
  { key: 'houjiang', base: 300_000 },
  { key: 'daomokan', base: 800_000 },
  { key: 'buchang', base: 2_000_000 },
  { key: 'muna', base: 6_000_000 },
  { key: 'huika', base: 20_000_000 },
  { key: 'modemo', base: 60_000_000 },
  { key: 'pagang', base: 200_000_000 },
  { key: 'geyingjiao', base: 600_000_000 },
];

rwRows(venues, { base: [2500, 6500, 14_000, 30_000, 65_000, 130_000, 240_000, 420_000, 700_000] });

/** The stone workshop's tuning constants. */
export const RUVE_CONFIG = {
  grades: STONE_GRADES as readonly string[],
  /** By grade: a stone's `potential`, and the factor on its jade's value. */
  potential: [80, 120, 160, 200, 240, 280, 320, 380] as readonly number[],
  gradeMul: [0.92, 0.98, 1.05, 1.15, 1.3, 1.52, 1.88, 2.8] as readonly number[],

  stats: ['灵蕴', '润泽', '固脉', '丰实', '映彩'] as readonly string[],
  /** Index of the stat that each dimension of an antique raises. */
  dimMap: {
    包浆: 1,
    款识: 0,
    料质: 0,
    做工: 2,
    老化: 2,
    形制: 3,
    纹饰: 4,
    年代: 0,
  } as const satisfies Record<Dimension, number>,

  kinds: JADE_KINDS as readonly string[],
  kindMultipliers: [0.85, 1.7, 2.6, 4.6, 14, 28, 55] as readonly number[],
  /** Percentages of the kinds in a cut that doesn't fail, for a quality of 0, 50 and 100. */
  conditional: [
    [31, 26.5, 20.5, 14.5, 5, 1.1, 0.2],
    [22, 25, 24, 18, 8, 2.2, 0.45],
    [10.5, 18, 25, 24, 14.5, 6, 2],
  ] as readonly (readonly number[])[],
  /** Maximum chances of the two best kinds; the excess goes to the worst. */
  rareCaps: { highIce: 0.025, glass: 0.01 },
  /** Index of the best kind, and its chance of the colour that no other kind can have. */
  glassKind: 6,
  liuliGoldChance: 0.25,

  failBase: 0.76,
  failVenueW: 0.45,
  failMin: 0.56,
  failMax: 0.9,
  /** Reduction of the chance to fail per point of 固脉. */
  failSolidW: 0.007,
  /** After `n` failures in a row the next cut can't fail, but its jade is worth less. */
  luck: { n: 5, valueMul: 0.55 },
  /** A failed cut may hide jade. Factor on its value if cut again; share of the stone's cost if sold as it is. */
  stoneJade: { hiddenChance: 0.012, resaleMul: 0.7, resaleFloor: 0.35 },

  /** Price of one nourishing step, as a share of the stone's cost. */
  warmCostRate: 0.003,
  /** Number of good antiques, fed with full force, that make every dimension of a piece good. */
  dimGraceN: 8,

  venues,
  /** Cash needed to enter a venue, as a multiple of its price; the cheapest one needs none. */
  cashGateFactor: 2,
  cashGateSkipCheapest: true,
  maxHeldStones: 3,
  /** Pity counter: a top-grade stone comes at the latest with this many purchases. */
  pityXuanqiong: 100,

  crafts: CRAFTS,
  nameMax: 8,
  /** Maximum value of material, and of pieces before their condition is known, as a multiple of the stone's cost. */
  payoutCap: 2400,
  /** Minimum value of a finished piece, as a share of its material's value. */
  craftFloorRatio: 1,
  /** Working around the flaws costs more and loses material; making them part of the design adds value. */
  craftAvoid: { feeMul: 1.3, recover: 0.75 },
  craftFollow: { valueMul: 1.1 },

  ads: {
    recut: { unlimited: true, freeAfter: 1, label: '广告逆转一刀' },
    multicut: { unlimited: true, freeAfter: 1, cuts: 50, picks: 5, label: '看广告连切五十刀' },
    autofeed: { unlockOnce: true, label: '一养到底', unlockHint: '看一次广告，永久解锁' },
  } as Readonly<Record<AdKind, WorkshopAdPlacement>>,

  /** Picture overrides, by `kind-color` for material and by `craft-kind-color` for pieces. */
  assets: {
    materialOverrides: {} as Readonly<Record<string, string>>,
    jewelryOverrides: {} as Readonly<Record<string, string>>,
  },
  /** Number of scenes by band, for crafts that aren't in `craftArt`. */
  galleryVariants: [2, 2, 2, 1] as readonly number[],
  craftArt: {
    vase: ORNAMENT,
    censer: ORNAMENT,
    necklace: ORNAMENT,
    seal: ORNAMENT,
    screen: ORNAMENT,
    vista: ORNAMENT,
    maitreya: FIGURE,
    qilin: FIGURE,
    dragon: FIGURE,
  } as Readonly<Record<string, WorkshopCraftArt>>,
};
