import type { OpenRecord } from '../record/state';

export interface PrivAuctionState extends OpenRecord {
  lastDay: number;
  active: boolean;
  itemId: string | null;
  heat: number;
  buyers: OpenRecord[];
  turn: number;
  actsLeft: number;
}

declare module '../record/state' {
  interface GameState {
    privAuction: PrivAuctionState;
    /** The night auction. */
    np?: OpenRecord;
    /** Redeem codes used, each with the treasure it gave. */
    redeemUsed?: Record<string, string>;
  }
}
