import type { Item } from '../items/item';
import { fill, isRecord } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** An exhibition tour: its exhibits are in no other place. */
export interface Tour extends OpenRecord {
  type: 'national' | 'global';
  /** The route's name. */
  route: string;
  routeId?: string;
  items: Item[];
  weeks: number;
  currentWeek: number;
  heat: number;
  /** In the real world: what the route cost, and how fresh the exhibits were when it began. */
  rwPaidCost?: number;
  rwFreshness?: number;
  /** Something happened on it this week. */
  eventTriggered?: boolean;
  /** What is left of the present ten events, and the texts that were told. */
  eventBag?: ('good' | 'bad')[];
  eventHistory?: string[];
  /** The letter from the world's catalogue has come. */
  legendFired?: boolean;
  /** A finished tour's exhibits are back in the warehouse. */
  itemsReturned?: boolean;
}

/** The curator's desk while it is being filled. What lies on it is in no other place. */
export interface TourSetup extends OpenRecord {
  type: Tour['type'];
  items: Item[];
  routeId: string | null;
}

export interface Gallery extends OpenRecord {
  /** On display, in their order. */
  items: Item[];
  /** The hall's centrepiece. */
  throneId: string | null;
  /** What visitors paid in the last closed week. */
  weekTicket?: number;
}

declare module '../record/state' {
  interface GameState {
    /** Main-line goals reached. */
    goalsDone: number;
    ach: Record<string, boolean>;
    /** The weekly roll for a hidden omen. */
    tianji: { week: number; got: Record<string, unknown>; pity: number; lastWeek?: number };

    /** Names of the catalogue seen on offer. */
    seen: Record<string, boolean>;
    codexFilter?: string;

    gallery: Gallery;
    /** Objects ever on display, in all and by category, and which were counted. */
    galleryEver: number;
    galleryCatEver: Record<string, number>;
    galleryEverIds: (string | number)[];
    gallerySets: string[];
    gallerySort?: number;

    tour: Tour | null;
    tourSetup: TourSetup | null;
    tourMap: Record<string, boolean>;
    tourStats: { national?: number; global?: number; bestHeat?: number };
    /** A finished tour that waits to be settled. */
    pendingTourResult: Tour | null;
  }
}

declare module '../items/item' {
  interface Item {
    /** Tours finished; the first one gilds the object. */
    tourCount?: number;
    tourGilded?: boolean;
    /** Its letter from the world's catalogue was answered. */
    legendDone?: boolean;
    /** Putting it on display raised the shop's name. */
    repGranted?: boolean;
    /** It came by a redeem code. */
    redeemed?: boolean;
  }
}

export const fresh = () => ({
  goalsDone: 0,
  ach: {},
  tianji: { week: 0, got: {}, pity: 0 },
  seen: {},
  gallery: { items: [], throneId: null },
  galleryEver: 0,
  galleryCatEver: {},
  galleryEverIds: [],
  gallerySets: [],
  tour: null,
  tourSetup: null,
  tourMap: {},
  tourStats: { national: 0, global: 0, bestHeat: 0 },
  pendingTourResult: null,
});

/** What a tour can't do without once it has set out. */
const runningTourDefaults = () => ({ items: [], route: '珍藏巡展', weeks: 3, currentWeek: 1, heat: 0 });

export function repair(save: GameState): void {
  for (const stage of ['tour', 'tourSetup', 'pendingTourResult'] as const) {
    const tour = save[stage];
    if (!isRecord(tour)) {
      save[stage] = null;
      continue;
    }
    fill(tour, stage === 'tourSetup' ? { items: [] } : runningTourDefaults());
    if (tour.type !== 'global') tour.type = 'national';
    tour.items = (tour.items as Item[]).filter(isRecord);
  }
}
