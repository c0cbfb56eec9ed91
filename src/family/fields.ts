import type { Customer } from '../customers/customer';
import type { OpenRecord } from '../record/state';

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
