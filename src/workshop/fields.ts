import { newId } from '../core/ids';
import type { TierKey } from '../items/catalogue/rough-stones.table';
import type { ConditionState } from '../items/item';
import { dropUnlike, fill, isLike, isRecord, only } from '../record/shape';
import type { GameState } from '../record/state';

/** What a cut brought to light. */
export interface WorkshopMaterial {
  /** Places in the tables of kinds, colours, grounds and cracks. */
  kind: number;
  color: number;
  colorName: string;
  /** 10 to 100; how large a piece can be carved from it. */
  size: number;
  /** 20 to 100. */
  purity: number;
  base: number;
  crack: number;
  /** What a dealer pays for it. */
  value: number;
  variant: number;
  /** The grade of the stone that it lay in, and what that does to the value. */
  fromGrade: number;
  gradeMul: number;
  /** How a carver dealt with its flaws: around them, or with them. */
  avoided?: true;
  qiaodiao?: true;
}

/** An antique that gave its spirit to a stone. */
export interface WorkshopFeed {
  id: string;
  name: string;
  /** Before it did. */
  value: number;
  at: number;
}

/** In what condition the antiques were that a stone was fed, for one dimension. */
export interface WorkshopDimTally {
  good: number;
  mid: number;
  bad: number;
  /** The good ones among those fed with full force. */
  gs?: number;
}

/** Uncut, cut open, split for nothing, jade under a broken rind; and how a stone leaves play. */
export type StoneStatus = 'raw' | 'material' | 'failed' | 'hidden' | 'sold' | 'crafted' | 'lost';

export interface WorkshopStone {
  id: string;
  /** Given by the player. */
  name: string;
  venue: string;
  /** The venue's name. */
  origin: string;
  grade: number;
  /** How far money can nourish it: the sum of its five stats. */
  potential: number;
  stats: number[];
  crack: number;
  baseFail?: number;
  cost: number;
  /** Everything that was paid for it, and the worth of the antiques that went into it. */
  spent: number;
  absorbed: number;
  feeds: WorkshopFeed[];
  moneyFeeds: number;
  status: StoneStatus;
  revived: boolean;
  visual: number;
  tier: TierKey;
  createdAt: number;
  /** The price before that of its tier. */
  basePrice?: number;
  /** How much of it the player sees: nothing, the rind, a window, all. */
  reveal?: number;
  material?: WorkshopMaterial | null;
  /** The chances of its last cut. */
  lastOdds?: number[];
  luckyCut?: boolean;
  /** Cuts made on it. */
  attempt?: number;
  cutAt?: number;
  hiddenAt?: number;
  jadeFromHidden?: boolean;
  /** The next cut can't fail. */
  guaranteedCut?: boolean;
  feedDims?: Record<string, WorkshopDimTally>;
  revives?: number;
  /** Videos watched for reviving it, and for fifty cuts at once; from some number on both are free. */
  recutAds?: number;
  recutFree?: boolean;
  multicutAds?: number;
  multicutFree?: boolean;
  /** In the real world a stone is revived once. */
  recutUsed260?: boolean;
  /** The name typed for the piece that it will become. */
  draftName?: string;
}

/** A stone on sale. */
export interface WorkshopOffer {
  id: string;
  price: number;
  look: string;
  visual: number;
  stone: WorkshopStone;
}

/** How the flaws of the material were dealt with. */
export type CraftMode = 'plain' | 'avoid' | 'follow';

/** What the condition did to the price of a piece: verdicts, condition, and condition before its limits. */
export interface DimApplied {
  tagMod: number;
  dimMod: number;
  rawDimMod: number;
}

/** A piece that the player had carved. */
export interface WorkshopJewel {
  id: string;
  name: string;
  /** Its place in the table of crafts. */
  type: number;
  material: WorkshopMaterial;
  value: number;
  sourceName: string;
  sourceId: string;
  origin: string;
  feeds: WorkshopFeed[];
  spent: number;
  createdAt: number;
  variant: number;
  exhibited: true;
  craftMode: CraftMode;
  cuts: number;
  revives: number;
  stoneGrade: number;
  attempt: number;
  jade: {
    kind: number;
    kindName: string;
    color: number;
    colorName: string;
    origin: string;
    originKey: string;
    originIdx: number;
    craft: string;
  };
  jadeTags: string[];
  /** By dimension, how likely the antiques that the stone was fed make it a good one. */
  dimLuck: Record<string, number>;
  feedDims: Record<string, WorkshopDimTally> | null;
  /** Every dimension becomes a good one. */
  dimForce: boolean;

  // What becoming an object adds.
  artKey?: string;
  art?: string;
  dimImproved?: string[];
  dimForceHit?: string[];
  dimApplied?: DimApplied;
  craftBase?: number;
  craftFloorHit?: boolean;
  craftFloorFrom?: number;
}

/** The best cut of a venue's stones. */
export interface VenueRecord {
  kind: number;
  color: number;
  value: number;
}

/** An antique of the warehouse that can be fed to a stone. */
export interface FeedableAntique {
  readonly id: string;
  readonly name: string;
  readonly cat: string;
  readonly era: string;
  readonly art: string;
  readonly value: number;
  readonly originalValue: number;
  drained: boolean;
  readonly dims: Readonly<Record<string, ConditionState>>;
  fedTo?: string;
}

/** The stone workshop's record. */
export interface WorkshopState {
  version: number;
  stones: WorkshopStone[];
  /** The player's thirty most valuable pieces; sold ones stay. */
  collection: WorkshopJewel[];
  /** The stone in hand. */
  active: string | null;
  venue: string;
  /** What lies on sale at each venue; a stone that was bought leaves its slot empty. */
  offers: Record<string, (WorkshopOffer | null)[]>;
  ledger: Record<string, VenueRecord>;
  adDay: string;
  adCount: number;
  adCounts: Record<string, number>;
  /** Videos that have paid. */
  rewardIds: string[];
  /** Cuts that failed in a row. */
  luck: number;
  unlockedAds: Record<string, true>;
  failV2?: 1;
  /** Stones bought since the last one of the top grade. */
  pityXQ?: number;
  totalCuts?: number;
  autoCredits260?: number;
  seenCrowd?: Record<string, number[]>;
  seenCutFailGuide?: true;
  onboarding?: false;

  // The game's own, at hand here and saved there.
  cash: number;
  readonly rep: number;
  readonly antiques: FeedableAntique[];
}

declare module '../record/state' {
  interface GameState {
    /** The stone workshop's record, a WorkshopState; made when it is first needed. */
    dsGoldV2?: OpenRecord;
    /** What videos have opened in it for good. */
    unlockedAdsDs?: Record<string, true>;
  }
}

declare module '../items/item' {
  interface Item {
    /** Its spirit went into a stone: into which, and what the object was called and worth before. */
    dsDrained?: boolean;
    dsFedTo?: string;
    dsOriginalName?: string;
    dsOriginalValue?: number;
    /** The workshop's record of a jade piece. */
    dsOrigin?: WorkshopJewel;
    /** What a workshop piece is made of, for display; older pieces carry the labels alone. */
    jade?: { kindName?: string; origin?: string; colorName?: string };
    jadeTags?: string[];
  }
}

/** A stone that nobody has touched. */
export const plainStone = (): Omit<WorkshopStone, 'id'> => ({
  name: '未名玉胎',
  venue: 'nanqi',
  origin: '产地不详',
  grade: 0,
  potential: 80,
  stats: [0, 0, 0, 0, 0],
  crack: 0,
  cost: 0,
  spent: 0,
  absorbed: 0,
  feeds: [],
  moneyFeeds: 0,
  status: 'raw',
  revived: false,
  visual: 0,
  tier: 'rough',
  createdAt: 0,
});

const MATERIAL = { kind: 0, color: 0, value: 0 };

/** Makes the player's stones whole, and forgets what can't be read of the dealers' and of what was carved. */
export function repair(save: GameState): void {
  if (!isRecord(save.dsGoldV2)) {
    delete save.dsGoldV2;
    return;
  }
  const record = save.dsGoldV2 as unknown as WorkshopState;
  record.stones = only(record.stones, isRecord);
  record.stones.forEach(repairStone);
  record.collection = only(record.collection, isRecord);
  if (isRecord(record.offers)) dropUnlike(record.offers, []);
  if (isRecord(record.ledger)) dropUnlike(record.ledger, { kind: 0, color: 0, value: 0 });
}

function repairStone(stone: WorkshopStone): void {
  const plain = plainStone();
  fill(stone, plain);
  stone.id ||= newId('ds');
  if (!isLike(stone.stats, plain.stats)) stone.stats = plain.stats;
  // Without its jade a cut stone is a rough one again.
  if (stone.status === 'material' && !isLike(stone.material, MATERIAL)) {
    Object.assign(stone, { status: 'raw', material: null });
  }
}
