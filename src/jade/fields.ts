import type { OpenRecord } from '../record/state';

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
