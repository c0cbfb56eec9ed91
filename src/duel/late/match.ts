import type { Dimension } from '../../items/dims.table';
import type { Tone } from '../../items/item';
import type { DuelCard } from './casket/card';
import type { Seeded } from './draw';
import type { DuelScore, Winner } from './hand/score';
import { THEMES } from './hand/themes.table';
import { type DuelTable, TABLES } from './stakes.table';

/** 0 the player, 1 the opponent. */
export type Side = 0 | 1;
/** A value for each side, the player's first. */
export type Pair<T> = [T, T];

/** What is known of a card by dimension; "unknown" is an age that nobody can read. */
export type Readings = Partial<Record<Dimension, Tone | 'unknown'>>;
/** Readings of the opponent's card, with the results of a full appraisal. */
export interface PrivateReadings extends Readings {
  real?: boolean;
  full?: DuelScore;
}
export interface ReadingIds extends Partial<Record<Dimension, string>> {
  real?: boolean;
}

/** What an opponent remembers of the player. */
export interface DuelMemory {
  /** Showdowns. */
  shown: number;
  /** Fakes among them. */
  bluffs: number;
  raises: number;
  folds: number;
}

export type MoveType = 'fold' | 'call' | 'check' | 'raise' | 'big' | 'max';

export interface DuelMove {
  type: MoveType;
  /** The moving side's stake after the move. */
  amount: number;
  /** What the player must add to call. */
  need?: number;
  then?: string;
}

/** A finished hand. After a fold, fields that only a showdown reveals are null or empty. */
export interface DuelHandResult {
  winner: Winner;
  shown: boolean;
  reason: string;
  matched: number;
  fee: number;
  /** What the player's chips gained or lost. */
  net: number;
  scores: Pair<number | null>;
  real: Pair<boolean | null>;
  traits: Pair<string[]>;
  values: Pair<number | null>;
  names: Pair<string>;
  cats: Pair<string>;
  themeId: number;
  theme: string;
  /** Total scores without the theme points. */
  foundation: Pair<number | null>;
  hand: number;
  signal: string;
  twist: number | null;
}

/** A card that the player lost at a showdown. */
export interface DuelSeizure {
  id: string;
  index: number;
  hand: number;
  opp: number;
  name: string;
  rare: boolean;
  cat: string;
  matched: number;
  ransom: number;
  hot: boolean;
  theme: string;
  scores: Pair<number>;
}

export type Phase = 'pick' | 'bet' | 'result' | 'stake' | 'finished';

/** The whole state of a match, as stored in the save. */
export interface DuelMatch extends Seeded {
  version: number;
  table: number;
  opp: number;
  themes: number[];
  player: DuelCard[];
  enemy: DuelCard[];
  bank: Pair<number>;
  bets: Pair<number>;
  fee: number;
  hand: number;
  stage: number;
  used: Pair<number[]>;
  current: Pair<number>;
  phase: Phase;
  raises: number;
  /** Inspection windows that each side may still use. */
  intel: Pair<number>;
  intelUsed: Pair<number>;
  /** The part of `intel` that expires with the hand. */
  intelBonus: Pair<number>;
  sunUsed: boolean;
  history: DuelHandResult[];
  memory: DuelMemory;
  /** What each side has shown of its own card. */
  public: Pair<Readings>;
  /** What each side has read of the other's card. */
  private: [PrivateReadings, Readings];
  publicId: Pair<ReadingIds>;
  privateId: Pair<ReadingIds>;
  evidence: boolean;
  signal: string;
  result: DuelHandResult | null;
  seized: DuelSeizure[];
  rebuys: number;
  allIn: boolean;
  rebought: boolean;
  stopped: boolean;
  twist: number | null;
  twistText: string;
  twistShort: string;
  maxRaises: number;
  noTwist: boolean;
  lastTwist: number;
  themeSwap: number;
  twistSide?: Side;
  /** The most that one side may stake in this hand. */
  cap?: number;
  /** What the player looked at: a dimension, "full" or "secret". */
  inspected?: string;
  archive?: string;
  oppAct?: DuelMove | null;
  myAct?: DuelMove | null;
  endReason?: 'allIn' | 'hand5' | 'oppBroke' | 'bothBroke';
  abandoned?: boolean;
  /** Practice match: no real cash or items at stake. */
  practice?: boolean;
}

/** Ids of the themes that aren't among the match's five. */
export const freshThemes = (r: DuelMatch): number[] =>
  THEMES.map((_, id) => id).filter((id) => !r.themes.includes(id));

/** The table that a match is played at. */
export const tableOf = ({ table }: Pick<DuelMatch, 'table'>): DuelTable => TABLES[table] as DuelTable;

/** The card that a side plays in this hand. */
export const sealed = (r: DuelMatch, side: Side): DuelCard =>
  (side ? r.enemy : r.player)[r.current[side]] as DuelCard;

/** Raises a side's stake to `target`, paid from its chips. */
export function pay(r: DuelMatch, side: Side, target: number): void {
  const more = target - r.bets[side];
  if (!(more >= 0 && more <= r.bank[side])) throw new Error('Invalid stake');
  r.bank[side] -= more;
  r.bets[side] = target;
}

/** Uses one of a side's inspection windows, first those that expire with the hand. */
export function spendIntel(r: DuelMatch, side: Side): boolean {
  if (r.intel[side] <= 0) return false;
  r.intel[side]--;
  if (r.intelBonus[side] > 0) r.intelBonus[side]--;
  else r.intelUsed[side]++;
  return true;
}

/** Shows one dimension of a side's card to the other. */
export function reveal(r: DuelMatch, side: Side, dim: Dimension): void {
  const card = sealed(r, side);
  r.public[side][dim] = card.tones[dim];
  r.publicId[side][dim] = card.ids[dim];
}

/** What one side may see of the other's sealed card. */
export interface DuelView {
  cat: string;
  clues: Readings;
  privateDims: string[];
  history: { score: number; real: boolean; foundation: number }[];
}

export function visible(r: DuelMatch, viewer: Side): DuelView {
  const other = viewer ? 0 : 1;
  return {
    cat: sealed(r, other).cat,
    clues: { ...r.public[other], ...r.private[viewer] },
    privateDims: Object.keys(r.private[viewer]),
    history: r.history
      .filter((hand) => hand.shown)
      .map(({ scores, real, foundation }) => ({
        score: scores[other] as number,
        real: !!real[other],
        foundation: foundation[other] as number,
      })),
  };
}
