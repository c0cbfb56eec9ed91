import { newId } from '../core/ids';
import { fill, isLike, isRecord, only } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** A hole ground into the skin: a surface point (`u`, `v`) and a radius. Old saves have `x` and `y` on a flat image. */
export interface Scratch {
  u?: number;
  v?: number;
  r?: number;
  x?: number;
  y?: number;
}

/** Results of the player's readings of a stone; deliberately inexact. */
export interface Readings {
  sand?: number;
  song?: number;
  python?: boolean;
  moss?: number;
  mist?: number;
  kindLight?: number;
  kindWin?: number;
  /** Colour according to the latest reading. */
  tint?: number;
}

/** A rough stone, on the stall or in hand. */
export interface Stone {
  id: string;
  cost: number;
  cut: boolean;
  /** Its grade and colour in words, once cut. */
  grade: string | null;
  /** Its worth once cut. */
  value: number;
  /** The mine it came from. */
  origin: string;
  originName: string;
  tier?: string;
  tierName?: string;
  /** Hidden until the cut: indexes into `JADE_GRADES`, `JADE_COLORS`, `JADE_BASES` and `JADE_CRACKS`. */
  tKind: number;
  tColor: number;
  tBase: number;
  tCrack: number;
  /** Signs on the skin: pine flower (松花), sand, mist (雾), python band (蟒带), moss (癣). */
  cSong?: number;
  cSand?: number;
  cMist?: number;
  cPython?: boolean;
  cMoss?: number;
  /** Size, shape and type of skin, for its looks only. */
  sz?: number;
  shape?: number;
  skin?: number;
  wiped: boolean;
  lit: boolean;
  windowed: boolean;
  /** Grade visible in the window; can differ from the stone's. */
  windowLocal: number | null;
  seen: Readings;
  skinScratches?: Scratch[];
}

/** A lot of opened jade at the public tender. */
export interface GongpanLot {
  id: string;
  name: string;
  kind: number;
  color: number;
  base: number;
  crack: number;
  /** Hidden: its true value, and the other dealers' bid. */
  trueValue: number;
  rivalBid: number;
  /** Public estimate. */
  est: number;
  yourBid: number | null;
  won: boolean;
}

declare module '../record/state' {
  interface GameState {
    stones: Stone[];
    /** The covered stones on this week's stall. */
    gamble: { picks: Stone[] };
    gambleVenue?: string | null;
    gambleStake?: number;
    /** Winning cuts in a row. */
    jadeStreak: number;
    /** Offers of the public jade tender. */
    gongpan: GongpanLot[];
  }
}

export const fresh = () => ({
  stones: [],
  gamble: { picks: [] },
  gambleVenue: null,
  gambleStake: 1,
  jadeStreak: 0,
  gongpan: [],
});

/** Samples for `isLike`: the fields that a stone on the stall and a tender lot must have. */
const PICK = { id: '', cost: 0 };
const LOT = { id: '', name: '', kind: 0, color: 0, base: 0, crack: 0, trueValue: 0, rivalBid: 0, est: 0 };

/** Removes damaged entries from a loaded save, and fills in missing fields of the stones in hand. */
export function repair(save: GameState): void {
  save.gambleStake ||= 1;
  save.stones = only(save.stones, isRecord);
  save.gamble.picks = only(save.gamble.picks, (pick) => isLike(pick, PICK));
  save.gongpan = only(save.gongpan, (lot) => isLike(lot, LOT));
  for (const stone of save.stones as unknown as OpenRecord[]) {
    fill(stone, {
      cost: 500,
      cut: false,
      wiped: false,
      lit: false,
      windowed: false,
      cPython: false,
      value: 0,
      cSong: 0,
      cSand: 0,
      cMist: 0,
      cMoss: 0,
      grade: '',
      origin: '',
      originName: '',
      seen: {},
    });
    stone.id ||= newId('st');
    // Older saves have these two under other names.
    stone.tKind ??= Number(stone.trueIdx) || 0;
    stone.windowLocal ??= typeof stone.windowIdx === 'number' ? stone.windowIdx : -1;
    stone.tColor ??= 0;
    stone.tBase ??= 0;
    stone.tCrack ??= 0;
  }
}
