import { fill, isRecord } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** A rough stone in hand. */
export interface Stone extends OpenRecord {
  cost: number;
  cut: boolean;
  /** Its worth once cut. */
  value: number;
  /** The mine it came from. */
  origin: string;
  originName: string;
}

declare module '../record/state' {
  interface GameState {
    stones: Stone[];
    /** The covered stones on this week's stall. */
    gamble: { picks: OpenRecord[] };
    gambleVenue?: string | null;
    gambleStake?: number;
    /** Winning cuts in a row. */
    jadeStreak: number;
    /** Offers of the public jade tender. */
    gongpan: OpenRecord[];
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

/** Makes every rough stone in hand whole. */
export function repair(save: GameState): void {
  save.gambleStake ||= 1;
  save.stones = save.stones.filter(isRecord) as typeof save.stones;
  for (const stone of save.stones as OpenRecord[]) {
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
    // Older saves counted these two otherwise.
    stone.tKind ??= Number(stone.trueIdx) || 0;
    stone.windowLocal ??= typeof stone.windowIdx === 'number' ? stone.windowIdx : -1;
    stone.tColor ??= 0;
    stone.tBase ??= 0;
    stone.tCrack ??= 0;
  }
}
