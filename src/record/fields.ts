import { clamp } from '../core/chance';
import { fill, isLike, only } from './shape';
import type { GameState } from './state';
import type { Stats } from './stats.table';
import { freshStats } from './stats.table';

/** Membership in a school of antique dealers. The feature is gone: older saves still have it, without any effect. */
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

/** One line of the shop's journal. */
export interface LogEntry {
  tag: string;
  text: string;
  /** The week; lines of very old saves lack it. */
  day?: number;
}

declare module './state' {
  interface GameState {
    /** The journal, the newest 300 lines, the newest last. */
    log: LogEntry[];
    /** The shopkeeper's name and the shop's. */
    player: string;
    shop: string;
    /** The origin's key; its perks are read through `bgPerks`. */
    bg: string;
    /** The week, from 1. */
    day: number;
    stats: Stats;
    /** Trading profit so far, without sales on the black market. */
    totalProfit: number;
    /** Titles earned at the jade stall, the auction house and private auctions. */
    titles: string[];
    /** The recent draws of `pickNoRepeat`, by key. */
    recent: Record<string, string[]>;
    sect: Sect;
    /** Whether the one-time repair of the tomb relics' appraisals has run. */
    relicAuthFlipDone: boolean;
  }
}

/** The fields of a new game that depend on the player's choices and the origin. */
export type Start = Pick<GameState, 'player' | 'shop' | 'bg' | 'realWorld' | 'cash' | 'rep' | 'level'>;

const freshSect = (): Sect => ({
  id: null,
  share: null,
  contrib: 0,
  rank: 0,
  joinedDay: 0,
  lastAssign: 0,
  pendingDay: 0,
  recheckDay: 10,
  legacy: false,
  taskId: null,
  taskDone: false,
});

export const fresh = ({ player, shop, bg }: Start) => ({
  player,
  shop,
  bg,
  day: 1,
  stats: freshStats(),
  totalProfit: 0,
  titles: [],
  recent: {},
  log: [],
  sect: freshSect(),
  relicAuthFlipDone: true,
});

const LAST_WEEK = 9999;

/** Repairs the week, the counters and the journal, and resets `sect`, which has no effect any more. */
export function repair(save: GameState): void {
  save.day = Number.isInteger(save.day) ? clamp(save.day, 1, LAST_WEEK) : 1;
  fill(save.stats, Object.fromEntries(Object.keys(save.stats).map((counter) => [counter, 0])));
  save.log = only(save.log, (line) => isLike(line, { tag: '', text: '' }));
  save.sect = freshSect();
}

/** Sets week fields that lie in the future to the current week. */
export function capFutureWeeks<Holder>(holder: Holder, day: number, ...fields: (keyof Holder)[]): void {
  for (const field of fields) {
    if ((holder[field] as number) > day) holder[field] = day as Holder[keyof Holder];
  }
}
