import type { Item } from '../items/item';
import { fill, isRecord } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** A running exhibition tour. Its exhibits are stored only here. */
export interface Tour extends OpenRecord {
  type: 'national' | 'global';
  /** The route's name. */
  route: string;
  routeId?: string;
  items: Item[];
  weeks: number;
  currentWeek: number;
  heat: number;
  /** Real-world saves only: the route's cost, and how fresh the exhibits were at the start. */
  rwPaidCost?: number;
  rwFreshness?: number;
  /** Whether an event already happened this week. */
  eventTriggered?: boolean;
  /** Remaining kinds of the current batch of ten events, and the texts already shown. */
  eventBag?: ('good' | 'bad')[];
  eventHistory?: string[];
  /** Whether the legendary tour's letter has come. */
  legendFired?: boolean;
  /** Whether the exhibits of a finished tour are back in the warehouse. */
  itemsReturned?: boolean;
}

/** A tour being set up. Its exhibits are stored only here. */
export interface TourSetup extends OpenRecord {
  type: Tour['type'];
  items: Item[];
  routeId: string | null;
}

export interface Gallery extends OpenRecord {
  /** Items on display, in order. */
  items: Item[];
  /** Id of the hall's centrepiece. */
  throneId: string | null;
  /** Ticket income of the last closed week. */
  weekTicket?: number;
}

declare module '../record/state' {
  interface GameState {
    /** Number of main-line goals reached. */
    goalsDone: number;
    ach: Record<string, boolean>;
    /** State of the weekly roll for a hidden omen. */
    tianji: { week: number; got: Record<string, unknown>; pity: number; lastWeek?: number };

    /** Names of catalogue items that the player has been offered. */
    seen: Record<string, boolean>;
    codexFilter?: string;

    gallery: Gallery;
    /** How many different items were ever on display, in total and by category, and their ids. */
    galleryEver: number;
    galleryCatEver: Record<string, number>;
    galleryEverIds: (string | number)[];
    gallerySets: string[];
    gallerySort?: number;

    tour: Tour | null;
    tourSetup: TourSetup | null;
    tourMap: Record<string, boolean>;
    tourStats: { national?: number; global?: number; bestHeat?: number };
    /** A finished tour that still has to be settled; see `showTourResult`. */
    pendingTourResult: Tour | null;
  }
}

declare module '../items/item' {
  interface Item {
    /** Number of finished tours. The first one gilds the item. */
    tourCount?: number;
    tourGilded?: boolean;
    /** Whether the player has answered the legendary tour's letter about it. */
    legendDone?: boolean;
    /** Whether putting it on display raised the reputation. */
    repGranted?: boolean;
    /** It came from a redeem code. */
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

/** Defaults for the fields that a running tour needs. */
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
