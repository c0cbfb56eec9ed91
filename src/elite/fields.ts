import type { Item } from '../items/item';
import { isRecord } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** A buyer at the table of a private auction. */
export interface PrivBuyer extends OpenRecord {
  id: string;
  /** How well the piece suits him, 0 to 1. */
  score: number;
  /** What he would pay before the room warms up. */
  cap: number;
  /** He has left. */
  out: boolean;
}

export interface PrivAuctionState extends OpenRecord {
  /** The week of the last one. */
  lastDay: number;
  active: boolean;
  /** It stays in the warehouse until the hammer falls. */
  itemId: string | null;
  /** In percent; it lifts what everybody would pay. */
  heat: number;
  buyers: PrivBuyer[];
  /** How often the bid was raised, and how often the player may still speak. */
  turn: number;
  actsLeft: number;
  /** The standing bid, and whose it is. */
  bid: number;
  lead: string | null;
  /** What the shop would have sold it for when the doors closed. */
  base: number;
  /** Who came along: a partner's or a contact's id. */
  comp: string | null;
  /** The terms have been explained. */
  seen: boolean;
}

/** Somebody who wants the same lot. */
export interface NightOpponent extends OpenRecord {
  id: string;
  cap: number;
}

/** One lot of the night auction. */
export interface NightLot extends OpenRecord {
  item: Item;
  /** What it should fetch outside; all steps are shares of it. */
  ref: number;
  bid: number;
  /** Who holds the standing bid: a rival, or "me". */
  lead: string;
  rivals: NightOpponent[];
  /** The last lot of the last hall. */
  headline?: boolean;
  /** The lawyer has looked at its papers. */
  told?: boolean;
  end?: 'won' | 'lost';
}

/** An evening under way. */
export interface NightRun extends OpenRecord {
  week: number;
  /** The hall, from 0, and its lots; without lots the player stands at its door. */
  venue: number;
  lots: NightLot[];
  /** The lot on the stand. */
  at: number;
  stars: number;
  seat: number;
  car: string | null;
  /** The car is lent. */
  lent: boolean;
  comp: string | null;
  kits: string[];
  /** The companion has spoken; so many papers were read. */
  asked: boolean;
  read: number;
  /** The names of the pieces brought home, and whether a headline is among them. */
  won: string[];
  crowned: boolean;
  /** What they have done tonight for the companion's affection. */
  affection?: number;
  spent: number;
  /** What has been offered tonight doesn't come up again. */
  shown: string[];
}

export interface NightAuctionState extends OpenRecord {
  meta: { xsGot: Record<string, true>; nights: number; seen: boolean };
  last: { car: string | null; comp: string | null; kits: string[] };
  /** The week of the last evening for which a seat was paid. */
  week: number;
  run: NightRun | null;
}

declare module '../record/state' {
  interface GameState {
    privAuction: PrivAuctionState;
    /** The night auction; made when it is first used. */
    np?: NightAuctionState;
    /** Redeem codes used, each with the treasure it gave. */
    redeemUsed?: Record<string, string>;
  }
}

export const fresh = () => ({
  privAuction: {
    lastDay: 0,
    active: false,
    itemId: null,
    heat: 0,
    buyers: [],
    turn: 0,
    actsLeft: 3,
    bid: 0,
    lead: null,
    base: 0,
    comp: null,
    seen: false,
  },
  redeemUsed: {},
});

const isBuyer = (buyer: unknown): boolean =>
  isRecord(buyer) && typeof buyer.id === 'string' && Number.isFinite(buyer.cap);

export function repair(save: GameState): void {
  const { privAuction } = save;
  // A bid warmed up in another week has gone cold, and nobody bids at a table without buyers.
  const whole = privAuction.base > 0 && privAuction.buyers.length > 0 && privAuction.buyers.every(isBuyer);
  if (privAuction.lastDay !== save.day || !whole) privAuction.active = false;
}
