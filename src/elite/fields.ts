import type { Item } from '../items/item';
import { isRecord } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** A buyer at the table of a private auction. */
export interface PrivBuyer extends OpenRecord {
  id: string;
  /** How well the item suits the buyer, 0 to 1. */
  score: number;
  /** Maximum bid at zero heat. */
  cap: number;
  /** Whether the buyer has left. */
  out: boolean;
}

export interface PrivAuctionState extends OpenRecord {
  /** Week of the last private auction. */
  lastDay: number;
  active: boolean;
  /** Id of the item on offer. It stays in the warehouse until it is sold. */
  itemId: string | null;
  /** In percent; raises every buyer's maximum bid. */
  heat: number;
  buyers: PrivBuyer[];
  /** Number of raises so far, and of actions that the player has left. */
  turn: number;
  actsLeft: number;
  /** The current bid, and the id of the buyer who made it. */
  bid: number;
  lead: string | null;
  /** The shop's price for the item when the auction started. */
  base: number;
  /** Id of the companion, a partner or a contact. */
  comp: string | null;
  /** Whether the terms have been shown. */
  seen: boolean;
}

/** A rival bidder for a lot, with a maximum bid. */
export interface NightOpponent extends OpenRecord {
  id: string;
  cap: number;
}

/** One lot of the night auction. */
export interface NightLot extends OpenRecord {
  item: Item;
  /** Estimated price. Bids and raises are based on it. */
  ref: number;
  bid: number;
  /** Who made the current bid: a rival's id, or "me". */
  lead: string;
  rivals: NightOpponent[];
  /** A national treasure or a relic, offered as the last lot of the last hall. */
  headline?: boolean;
  /** Whether the lawyer has checked if it is genuine. */
  told?: boolean;
  end?: 'won' | 'lost';
}

/** The current evening at the night auction. */
export interface NightRun extends OpenRecord {
  week: number;
  /** Index of the hall, and its lots. While there are none, the player is at its door. */
  venue: number;
  lots: NightLot[];
  /** Index of the current lot. */
  at: number;
  stars: number;
  seat: number;
  car: string | null;
  /** Whether the car is borrowed. */
  lent: boolean;
  comp: string | null;
  kits: string[];
  /** Whether the companion has been asked tonight, and how many lots the lawyer has checked. */
  asked: boolean;
  read: number;
  /** Names of the items won, and whether a headline lot is among them. */
  won: string[];
  crowned: boolean;
  /** Affection that the companion has gained tonight. */
  affection?: number;
  spent: number;
  /** Names of the items offered tonight, so that none comes up twice. */
  shown: string[];
}

export interface NightAuctionState extends OpenRecord {
  meta: { xsGot: Record<string, true>; nights: number; seen: boolean };
  last: { car: string | null; comp: string | null; kits: string[] };
  /** Week in which a seat was last paid for. */
  week: number;
  run: NightRun | null;
}

declare module '../record/state' {
  interface GameState {
    privAuction: PrivAuctionState;
    /** The night auction; created on first use. */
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
  // A private auction ends with its week, and can't go on without valid buyers.
  const whole = privAuction.base > 0 && privAuction.buyers.length > 0 && privAuction.buyers.every(isBuyer);
  if (privAuction.lastDay !== save.day || !whole) privAuction.active = false;
}
