import type { Item, ItemTemplate, ItemTrait } from '../items/item';
import { capFutureWeeks } from '../record/fields';
import { fill, isRecord, keepNewest } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** An item consigned to the auction house. Until it is sold, it is in no other place. */
export interface Consignment extends OpenRecord {
  item: Item;
  /** Weeks until its sale. */
  daysLeft: number;
  /** The reserve price: it isn't sold for less; 0 is none. */
  reserve: number;
  venue: string;
  /** The collectors' interest during the preview: 0.05 for each collector. */
  buzz: number;
  id: string;
}

/** A sale in the auction yearbook. */
export interface AuctionLogEntry extends OpenRecord {
  name: string;
  cat: string;
  hammer: number;
  commission: number;
  /** The proceeds less what the player had paid for the item. */
  net: number;
  day: number;
  /** The venue's name, not its key. */
  venue: string;
}

/** A black-market offer, which only appears in the news brief. */
export interface BlackGood extends OpenRecord {
  id: string;
  type: ItemTemplate;
  authentic: boolean;
  trueValue: number;
  era: string;
  price: number;
  traits: ItemTrait[];
  /** Set on a good that a rumour led to: the additional risk of a seizure, the rumour's item and its id. */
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
  /** Shows, sales, shows won by the shill, shows without a sale, highest hammer price, fakes that were seized. */
  stats: { sessions: number; sold: number; fake: number; pass: number; best: number; caught?: number };
  /** Shows without a sale in a row. */
  streakNoSale: number;
  comebackTriggered: boolean;
  /** Earnings to be paid out at the end of the week. */
  pendingNet?: number;
}

export type Stall = 'bazaar' | 'black';

/** An unappraised good on a stall. The player can't see there whether it is genuine or what it is worth. */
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
  /** Whether the price was drawn as a bargain. */
  deal: boolean;
  kind: Stall;
}

/** The bazaar's two stalls; restocked when `day` isn't the current week. */
export interface MarketStore extends OpenRecord {
  day: string | null;
  /** The open stall; `home` shows both. */
  tab: 'home' | Stall;
  /** The number of items bought this week. */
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
    /** The key of the venue picked last. */
    auctionVenue?: string;

    /** Week of the last television appearance. */
    lastShowDay: number;
    /** The prime-time multiplier of the next appearance; 0 is none. */
    showBuff: number;
    /** The player is banned from the show before this week. */
    showBan: number;
    showTierSel: string;
    showNarr: string;

    live: LiveAccount;
  }
}

declare module '../items/item' {
  interface Item {
    /** Added to the chance that its sale is seized. Only items from older saves have it. */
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
  // A ban lasts two weeks at most.
  save.showBan = Math.min(save.showBan, save.day + 2);
}

/** Migrates the oldest saves, in which `consign` was a single record: its items go back to the warehouse. */
export function returnOldConsignments(save: GameState): void {
  const old: unknown = save.consign;
  if (!isRecord(old)) return;
  const items = Array.isArray(old.items) ? old.items.map((entry) => entry?.item ?? entry) : [];
  save.inv = [...(Array.isArray(save.inv) ? save.inv : []), ...items];
  save.consign = [];
}

/** Removes national treasures, which must not be on sale, from the stalls and has these restocked. */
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
