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
  /** Each partner's affection, 0 to 100, and the scenes that the player has had with each. */
  loveAff: Record<string, number>;
  loveAffEv: Record<string, string[]>;
}

export interface ShopManager {
  /** The partner who runs the shop. */
  id: string | null;
  since: number;
  /** How she buys; her own way where it is empty. */
  style: string;
  /** Whoever asks less is refused. */
  minPrice: number | null;
  /** She sells from the warehouse, nothing dearer than the cap, and flawless pieces only if she may. */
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
    /** Sellers whom the manager left for the player. */
    custHold: Customer[];
    lastCharityDay: number;
    charityWatchFrom: number;
    karmaPenaltyActive?: boolean;
    lastKarmaStrikeWeek?: number;
  }
}

/** The shop without a manager. */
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
