import type { Stats } from './stats.table';

/** A shut school of antique dealers; older saves still carry their membership, which counts for nothing. */
export interface Sect {
  id: string | null;
  share: string | null;
  contrib: number;
  rank: number;
  joinedDay: number;
  lastAssign: number;
  pendingDay: number;
  recheckDay: number;
  legacy: boolean;
  taskId: string | null;
  taskDone: boolean;
}

declare module './state' {
  interface GameState {
    /** The shopkeeper's name and the shop's. */
    player: string;
    shop: string;
    /** The origin's key; its perks are read through `bgPerks`. */
    bg: string;
    /** The week, from 1. */
    day: number;
    stats: Stats;
    /** Trading profit so far; every way of selling adds to it. */
    totalProfit: number;
    /** Titles earned at the jade stall, the auction house and private auctions. */
    titles: string[];
    /** What was drawn lately, by memory key. */
    recent: Record<string, string[]>;
    sect: Sect;
    /** The appraisals of tomb relics were put right once. */
    relicAuthFlipDone: boolean;
  }
}
