import type { Customer } from '../customers/customer';
import type { GameState, OpenRecord } from '../record/state';

/** Partners, estates, cars and donations, each by id. */
export interface WealthState {
  orientation: string | null;
  loveM: string[];
  loveF: string[];
  estate: string[];
  cars: string[];
  charity: string[];
  /** Affection, 0 to 100, and the romance events of each partner. */
  loveAff: Record<string, number>;
  loveAffEv: Record<string, unknown>;
}

export interface ShopManager {
  /** The partner who runs the shop. */
  id: string | null;
  since: number;
  style: string;
  minPrice: number | null;
  autoSell: boolean;
  autoSellCap: number | null;
  autoSellGreen: boolean;
  paused: boolean;
  lastReport: OpenRecord | null;
}

declare module '../record/state' {
  interface GameState {
    wealth: WealthState;
    shopMgr: ShopManager;
    /** Sellers whom the manager left for the player. */
    custHold: Customer[];
    lastCharityDay: number;
    charityWatchFrom: number;
    karmaPenaltyActive?: boolean;
    lastKarmaStrikeWeek?: number;
  }
}

export const fresh = () => ({
  wealth: {
    orientation: null,
    loveM: [],
    loveF: [],
    estate: [],
    cars: [],
    charity: [],
    loveAff: {},
    loveAffEv: {},
  },
  shopMgr: {
    id: null,
    since: 0,
    style: '',
    minPrice: null,
    autoSell: false,
    autoSellCap: null,
    autoSellGreen: true,
    paused: false,
    lastReport: null,
  },
  lastCharityDay: 0,
  charityWatchFrom: 0,
  karmaPenaltyActive: false,
  lastKarmaStrikeWeek: 0,
});

export function repair({ wealth, shopMgr }: GameState): void {
  wealth.loveM = [...new Set(wealth.loveM)];
  wealth.loveF = [...new Set(wealth.loveF)];
  const limit = (price: unknown) => (typeof price === 'number' && price > 0 ? price : null);
  shopMgr.minPrice = limit(shopMgr.minPrice);
  shopMgr.autoSellCap = limit(shopMgr.autoSellCap);
}
