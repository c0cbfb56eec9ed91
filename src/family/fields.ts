import type { Customer } from '../customers/customer';
import type { GameState } from '../record/state';
import type { ShopMgrReport } from './report';

/** Partners, estates, cars and donations, each by id. */
export interface WealthState {
  orientation: string | null;
  loveM: string[];
  loveF: string[];
  estate: string[];
  cars: string[];
  charity: string[];
  /** Affection (0 to 100) and ids of the scenes already shown, by partner. */
  loveAff: Record<string, number>;
  loveAffEv: Record<string, string[]>;
}

export interface ShopManager {
  /** Id of the partner who manages the shop. */
  id: string | null;
  since: number;
  /** The buying style chosen by the player; empty for the manager's own. */
  style: string;
  /** Sellers who ask less are refused. */
  minPrice: number | null;
  /** Whether the manager sells from the warehouse, up to which price, and whether flawless items are included. */
  autoSell: boolean;
  autoSellCap: number | null;
  autoSellGreen: boolean;
  paused: boolean;
  lastReport: { day: number; name: string; rep: ShopMgrReport } | null;
}

declare module '../record/state' {
  interface GameState {
    wealth: WealthState;
    shopMgr: ShopManager;
    /** Sellers whom the manager left to the player. */
    custHold: Customer[];
    lastCharityDay: number;
    charityWatchFrom: number;
    karmaPenaltyActive?: boolean;
    lastKarmaStrikeWeek?: number;
  }
}

/** The default: no manager. */
export const nobody = (): ShopManager => ({
  id: null,
  since: 0,
  style: '',
  minPrice: null,
  autoSell: false,
  autoSellCap: null,
  autoSellGreen: true,
  paused: false,
  lastReport: null,
});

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
  shopMgr: nobody(),
  custHold: [],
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
  const { entries, held } = shopMgr.lastReport?.rep ?? {};
  if (!Array.isArray(entries) || !Array.isArray(held)) shopMgr.lastReport = null;
}
