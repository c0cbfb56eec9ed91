import type { Item } from '../items/item';
import { noLaterThanNow } from '../record/fields';
import { isRecord, keepNewest } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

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
  noLaterThanNow(save, save.day, 'lastShowDay');
  // Nobody waits for ever.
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
export function purgeMarket(save: GameState): void {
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
