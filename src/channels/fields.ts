import type { Item } from '../items/item';
import type { OpenRecord } from '../record/state';

/** One line of the shop's journal. */
export interface LogEntry {
  tag: string;
  text: string;
  /** The week; lines of very old saves lack it. */
  day?: number;
}

/** An object at the auction house. */
export interface Consignment extends OpenRecord {
  item: Item;
}

/** The live-stream channel. */
export interface LiveAccount extends OpenRecord {
  hired: boolean;
  certified: boolean;
  shillMax: number;
  trafficUsed: number;
  trafficUsedWeek: number;
  trafficArmed: boolean;
  stats: { sessions: number; sold: number; fake: number; pass: number; best: number };
  streakNoSale: number;
  comebackTriggered: boolean;
}

/** The stock of the bazaar and of the black market; without a week it is filled afresh. */
export interface MarketStore extends OpenRecord {
  day: number | null;
  goods: { bazaar?: OpenRecord[]; black?: OpenRecord[] };
}

declare module '../record/state' {
  interface GameState {
    /** The journal, the newest 300 lines, the newest last. */
    log: LogEntry[];

    blackGoods: OpenRecord[];
    marketStore?: MarketStore;

    consign: Consignment[];
    /** The auction yearbook, the newest entry last. */
    auctionLog: OpenRecord[];
    auctionVenue?: string;

    /** Week of the last television appearance. */
    lastShowDay: number;
    /** Prime-time factor of the next one; 0 is none. */
    showBuff: number;
    /** The show refuses the player before this week. */
    showBan: number;
    showTierSel: string;
    showNarr: string;

    live: LiveAccount;
  }
}

declare module '../items/item' {
  interface Item {
    /** How much likelier its sale is seized: black-market goods that a rumour led to. */
    riskAdd?: number;
  }
}
