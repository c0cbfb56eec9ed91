import { newId } from '../core/ids';
import { fill, isLike, isRecord, only } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** Where the skin was ground away: a point of the surface with a radius, or, in old saves, of a flat picture. */
export interface Scratch {
  u?: number;
  v?: number;
  r?: number;
  x?: number;
  y?: number;
}

/** What the player has read of a stone; never quite what is inside. */
export interface Readings {
  sand?: number;
  song?: number;
  python?: boolean;
  moss?: number;
  mist?: number;
  kindLight?: number;
  kindWin?: number;
  /** The colour, by the latest read. */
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
  /** Hidden until the cut: the rows of the tables of grades, colours, grounds and cracks. */
  tKind: number;
  tColor: number;
  tBase: number;
  tCrack: number;
  /** Signs on the skin: pine flower, sand, mist, the python's band, moss. */
  cSong?: number;
  cSand?: number;
  cMist?: number;
  cPython?: boolean;
  cMoss?: number;
  /** How it looks. */
  sz?: number;
  shape?: number;
  skin?: number;
  wiped: boolean;
  lit: boolean;
  windowed: boolean;
  /** The grade behind the window, which need not be the stone's. */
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
  /** Hidden: its worth, and what the other dealers wrote down. */
  trueValue: number;
  rivalBid: number;
  /** The estimate that everybody is told. */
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

/** What a stone on the stall and a lot of the tender are nothing without. */
const PICK = { id: '', cost: 0 };
const LOT = { id: '', name: '', kind: 0, color: 0, base: 0, crack: 0, trueValue: 0, rivalBid: 0, est: 0 };

/** Makes every rough stone in hand whole. */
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
    // Older saves counted these two otherwise.
    stone.tKind ??= Number(stone.trueIdx) || 0;
    stone.windowLocal ??= typeof stone.windowIdx === 'number' ? stone.windowIdx : -1;
    stone.tColor ??= 0;
    stone.tBase ??= 0;
    stone.tCrack ??= 0;
  }
}
