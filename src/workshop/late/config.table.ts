import type { Dimension } from '../../items/dims.table';
import { rwRows } from '../../money/money-tables';
import { CRAFTS, JADE_KINDS, STONE_GRADES } from '../crafts.table';
import { JADE_COLORS } from './carve/colors.table';

/** A venue's prices. Its name and its character stand in the source data. */
export interface WorkshopVenue {
  key: string;
  /** The price of the first of its three stones. Read it when it is needed: it depends on the economy. */
  base: number;
}

/** What a video can open. */
export interface WorkshopAdPlacement {
  label: string;
  /** As often as the player likes, and free for a stone after so many. */
  unlimited?: true;
  freeAfter?: number;
  /** Once for good. */
  unlockOnce?: true;
  unlockHint?: string;
  /** How many cuts are tried at once, and how many of them are offered. */
  cuts?: number;
  picks?: number;
}

export type AdKind = 'recut' | 'multicut' | 'autofeed';

/** The pictures of a craft: scenes by band, and by band the slot that each colour has. */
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

/** The cheapest first: prices, grades and odds go by the place. */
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

/** Everything that the stone workshop is tuned by. */
export const RUVE_CONFIG = {
  grades: STONE_GRADES as readonly string[],
  /** By grade: how far money can nourish a stone, and what the grade does to the value of its jade. */
  potential: [80, 120, 160, 200, 240, 280, 320, 380] as readonly number[],
  gradeMul: [0.92, 0.98, 1.05, 1.15, 1.3, 1.52, 1.88, 2.8] as readonly number[],

  stats: ['灵蕴', '润泽', '固脉', '丰实', '映彩'] as readonly string[],
  /** The stat that an antique's condition goes to. */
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
  /** The most that the two best kinds can come to; the rest goes to the plainest. */
  rareCaps: { highIce: 0.025, glass: 0.01 },
  /** The best kind, and how often it has the colour that no other has. */
  glassKind: 6,
  liuliGoldChance: 0.25,

  failBase: 0.76,
  failVenueW: 0.45,
  failMin: 0.56,
  failMax: 0.9,
  /** What a point of 固脉 takes off. */
  failSolidW: 0.007,
  /** After so many failures in a row the next cut can't fail; its jade is worth less. */
  luck: { n: 5, valueMul: 0.55 },
  /** A failed cut may hide jade: cut again, or sold as it is. */
  stoneJade: { hiddenChance: 0.012, resaleMul: 0.7, resaleFloor: 0.35 },

  /** The price of one nourishing, by what the stone cost. */
  warmCostRate: 0.003,
  /** So many good antiques, fed with full force, make every dimension of a piece a good one. */
  dimGraceN: 8,

  venues,
  /** The cash that a venue wants to see, by its price; the cheapest one doesn't ask. */
  cashGateFactor: 2,
  cashGateSkipCheapest: true,
  maxHeldStones: 3,
  /** The hundredth stone since the last one of the top grade is one. */
  pityXuanqiong: 100,

  crafts: CRAFTS,
  nameMax: 8,
  /** No material and no piece is worth more than so many times its stone. */
  payoutCap: 2400,
  /** A finished piece is worth at least this much of its material. */
  craftFloorRatio: 1,
  /** Working around the flaws costs more and loses material; working with them pays. */
  craftAvoid: { feeMul: 1.3, recover: 0.75 },
  craftFollow: { valueMul: 1.1 },

  ads: {
    recut: { unlimited: true, freeAfter: 1, label: '广告逆转一刀' },
    multicut: { unlimited: true, freeAfter: 1, cuts: 50, picks: 5, label: '看广告连切五十刀' },
    autofeed: { unlockOnce: true, label: '一养到底', unlockHint: '看一次广告，永久解锁' },
  } as Readonly<Record<AdKind, WorkshopAdPlacement>>,

  /** Pictures that take the place of others: of material by kind and colour, of pieces by craft, kind and colour. */
  assets: {
    materialOverrides: {} as Readonly<Record<string, string>>,
    jewelryOverrides: {} as Readonly<Record<string, string>>,
  },
  /** How many scenes there are of a craft, by band, where it has no layout of its own. */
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
