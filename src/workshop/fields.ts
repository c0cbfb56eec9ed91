import { newId } from '../core/ids';
import type { TierKey } from '../items/catalogue/rough-stones.table';
import type { ConditionState } from '../items/item';
import { dropUnlike, fill, isLike, isRecord, only } from '../record/shape';
import type { GameState } from '../record/state';

/** The jade that a cut revealed. */
export interface WorkshopMaterial {
  /** `kind`, `color`, `base`, `crack`: index in `JADE_KINDS`, `carve/colors.table.ts`, `JADE_BASES`, `JADE_CRACKS`. */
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
  /** The stone's grade, and its factor on the value. */
  fromGrade: number;
  gradeMul: number;
  /** The carver worked around the flaws (`avoided`), or made them part of the design (`qiaodiao`). */
  avoided?: true;
  qiaodiao?: true;
}

/** An antique that was fed to a stone. */
export interface WorkshopFeed {
  id: string;
  name: string;
  /** Its value before that. */
  value: number;
  at: number;
}

/** Number of antiques fed to a stone, by their condition in one dimension. */
export interface WorkshopDimTally {
  good: number;
  mid: number;
  bad: number;
  /** The good ones that were fed with full force. */
  gs?: number;
}

/** Uncut; cut with jade, without, or with jade showing in the crack. The last three are out of play. */
export type StoneStatus = 'raw' | 'material' | 'failed' | 'hidden' | 'sold' | 'crafted' | 'lost';

export interface WorkshopStone {
  id: string;
  /** Given by the player. */
  name: string;
  venue: string;
  /** The venue's name. */
  origin: string;
  grade: number;
  /** Limit on the sum of its five stats, as far as money raises them. */
  potential: number;
  stats: number[];
  crack: number;
  baseFail?: number;
  cost: number;
  /** `spent`: all money paid for it. `absorbed`: value of the antiques fed to it. */
  spent: number;
  absorbed: number;
  feeds: WorkshopFeed[];
  moneyFeeds: number;
  status: StoneStatus;
  revived: boolean;
  visual: number;
  tier: TierKey;
  createdAt: number;
  /** The price before its tier's factor. */
  basePrice?: number;
  /** How much the player sees of it: 0 nothing, 1 the wiped rind, 2 a window, 3 everything. */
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
  /** Videos watched to revive it, and to unlock fifty trial cuts; after `freeAfter` of them it's free. */
  recutAds?: number;
  recutFree?: boolean;
  multicutAds?: number;
  multicutFree?: boolean;
  /** Revived before: in the real-world economy that can be done once. */
  recutUsed260?: boolean;
  /** Name entered for the piece that will be carved from it. */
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

/** How the carver treats flaws: ignores them, works around them, or makes them part of the design. */
export type CraftMode = 'plain' | 'avoid' | 'follow';

/** Modifiers on a piece's price: from verdicts, from its condition, and from its condition before clamping. */
export interface DimApplied {
  tagMod: number;
  dimMod: number;
  rawDimMod: number;
}

/** A piece that the player had carved. */
export interface WorkshopJewel {
  id: string;
  name: string;
  /** Index of its craft in `CRAFTS`. */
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
  /** By dimension: chance of a good condition, thanks to the antiques fed to the stone. */
  dimLuck: Record<string, number>;
  feedDims: Record<string, WorkshopDimTally> | null;
  /** All dimensions get a good condition. */
  dimForce: boolean;

  // Set when the piece becomes an `Item`.
  artKey?: string;
  art?: string;
  dimImproved?: string[];
  dimForceHit?: string[];
  dimApplied?: DimApplied;
  craftBase?: number;
  craftFloorHit?: boolean;
  craftFloorFrom?: number;
}

/** The most valuable cut of a venue's stones. */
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

/** The stone workshop's part of the save. */
export interface WorkshopState {
  version: number;
  stones: WorkshopStone[];
  /** The player's thirty most valuable pieces; sold ones stay. */
  collection: WorkshopJewel[];
  /** Id of the stone in hand. */
  active: string | null;
  venue: string;
  /** Stones on sale, by venue; a sold one leaves `null`. */
  offers: Record<string, (WorkshopOffer | null)[]>;
  ledger: Record<string, VenueRecord>;
  adDay: string;
  adCount: number;
  adCounts: Record<string, number>;
  /** Ids of the video rewards that were used. */
  rewardIds: string[];
  /** Number of failed cuts in a row. */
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

  // Accessors to the game's own fields, which are saved there (see `model`).
  cash: number;
  readonly rep: number;
  readonly antiques: FeedableAntique[];
}

declare module '../record/state' {
  interface GameState {
    /** The stone workshop's state, a `WorkshopState`; created on first use. */
    dsGoldV2?: OpenRecord;
    /** Workshop features that videos have unlocked permanently. */
    unlockedAdsDs?: Record<string, true>;
  }
}

declare module '../items/item' {
  interface Item {
    /** Set on an antique that was fed to a stone: the stone's id, and the item's name and value before. */
    dsDrained?: boolean;
    dsFedTo?: string;
    dsOriginalName?: string;
    dsOriginalValue?: number;
    /** The workshop's data on a carved jade piece. */
    dsOrigin?: WorkshopJewel;
    /** Material of a carved piece, for display; older pieces only have `jadeTags`. */
    jade?: { kindName?: string; origin?: string; colorName?: string };
    jadeTags?: string[];
  }
}

/** Default values of a stone. */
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

/** Repairs the player's stones; drops offers, venue records and finished pieces that can't be read. */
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
  // A cut stone whose material is missing becomes uncut again.
  if (stone.status === 'material' && !isLike(stone.material, MATERIAL)) {
    Object.assign(stone, { status: 'raw', material: null });
  }
}
