import type { Item, ItemTemplate, ItemTrait } from '../items/item';
import { capFutureWeeks } from '../record/fields';
import { fill, isRecord, keepNewest } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** An object at the auction house; until it is sold it is in no other place. */
export interface Consignment extends OpenRecord {
  item: Item;
  /** Weekly closes until its sale. */
  daysLeft: number;
  /** It isn't sold for less; 0 is none. */
  reserve: number;
  venue: string;
  /** The interest that collectors showed in the preview: 0.05 for each. */
  buzz: number;
  id: string;
}

/** A sale in the auction yearbook. */
export interface AuctionLogEntry extends OpenRecord {
  name: string;
  cat: string;
  hammer: number;
  commission: number;
  /** What the player got, less what he had paid. */
  net: number;
  day: number;
  /** The venue as it is called. */
  venue: string;
}

/** An offer of the back alley, of which its tip sheet speaks. */
export interface BlackGood extends OpenRecord {
  id: string;
  type: ItemTemplate;
  authentic: boolean;
  trueValue: number;
  era: string;
  price: number;
  traits: ItemTrait[];
  /** Of a good that a rumour led to: how much likelier it is seized, and the rumour. */
  riskAdd?: number;
  srcTag?: string;
  rumorId?: string;
}

/** The live-stream channel. */
export interface LiveAccount extends OpenRecord {
  hired: boolean;
  certified: boolean;
  shillMax: number;
  trafficUsed: number;
  trafficUsedWeek: number;
  trafficArmed: boolean;
  /** Shows, sales, shows that the shill won, shows without a sale, the best hammer price, fakes that were seized. */
  stats: { sessions: number; sold: number; fake: number; pass: number; best: number; caught?: number };
  /** Shows in a row that sold nothing. */
  streakNoSale: number;
  comebackTriggered: boolean;
  /** What was earned and comes with the next closing. */
  pendingNet?: number;
}

export type Stall = 'bazaar' | 'black';

/** Something on a stall, not appraised. What it is and what it is worth the player never sees there. */
export interface MarketGood extends OpenRecord {
  id: string;
  type: ItemTemplate;
  authentic: boolean;
  trueValue: number;
  genuineValue: number;
  fakeValue: number;
  era: string;
  price: number;
  cond: number;
  /** The price was drawn as a bargain. */
  deal: boolean;
  kind: Stall;
}

/** The two stalls of the bazaar; in another week than its own the stock is drawn afresh. */
export interface MarketStore extends OpenRecord {
  day: string | null;
  /** The stall on show. */
  tab: 'home' | Stall;
  /** What was bought this week. */
  bought: Record<Stall, number>;
  goods: Record<Stall, MarketGood[]>;
}

declare module '../record/state' {
  interface GameState {
    blackGoods: BlackGood[];
    marketStore?: MarketStore;

    consign: Consignment[];
    /** The auction yearbook, the newest entry last. */
    auctionLog: AuctionLogEntry[];
    /** The venue picked last. */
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
    /** The stall on which it was bought. */
    marketKind?: Stall;
  }
}

export const fresh = () => ({
  blackGoods: [],
  consign: [],
  auctionLog: [],
  lastShowDay: 0,
  showBuff: 0,
  showBan: 0,
  showTierSel: '',
  showNarr: '',
  live: {
    hired: false,
    certified: false,
    shillMax: 0,
    trafficUsed: 0,
    trafficUsedWeek: 0,
    trafficArmed: false,
    stats: { sessions: 0, sold: 0, fake: 0, pass: 0, best: 0 },
    streakNoSale: 0,
    comebackTriggered: false,
  },
});

export function repair(save: GameState): void {
  keepNewest(save.auctionLog, 200);
  for (const lot of save.consign) {
    if (isRecord(lot)) fill(lot, { daysLeft: 3, reserve: 0, venue: 'fine', buzz: 0, id: 'cs' });
  }
  capFutureWeeks(save, save.day, 'lastShowDay');
  // No ban is longer.
  save.showBan = Math.min(save.showBan, save.day + 2);
}

/** The oldest saves kept consignments as one record: its items come back to the warehouse. */
export function returnOldConsignments(save: GameState): void {
  const old: unknown = save.consign;
  if (!isRecord(old)) return;
  const items = Array.isArray(old.items) ? old.items.map((entry) => entry?.item ?? entry) : [];
  save.inv = [...(Array.isArray(save.inv) ? save.inv : []), ...items];
  save.consign = [];
}

/** National treasures are not for sale at the stalls, which are then stocked afresh. */
export function removeTreasuresFromStalls(save: GameState): void {
  const { marketStore } = save;
  if (!isRecord(marketStore?.goods)) return;
  for (const stall of ['bazaar', 'black'] as const) {
    const goods = marketStore.goods[stall];
    if (!Array.isArray(goods)) continue;
    const allowed = goods.filter((good) => !isRecord(good?.type) || !good.type.xs);
    if (allowed.length === goods.length) continue;
    marketStore.goods[stall] = allowed;
    marketStore.day = null;
  }
}
