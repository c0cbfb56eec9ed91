import type { GameState, OpenRecord } from '../record/state';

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

export const fresh = () => ({
  privAuction: { lastDay: 0, active: false, itemId: null, heat: 0, buyers: [], turn: 0, actsLeft: 3 },
  redeemUsed: {},
});

export function repair(save: GameState): void {
  // A bid warmed up in another week has gone cold.
  if (save.privAuction.lastDay !== save.day) save.privAuction.active = false;
}
