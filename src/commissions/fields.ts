import { fill, isRecord, only } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

/** A contact's commission for a genuine object of one category. */
export interface Bounty extends OpenRecord {
  id: string;
  /** The contact's id. */
  cId: string;
  cat: string;
  /** Weeks left. */
  days: number;
  /** The premium on the object's value, as a share of it. */
  prem?: number;
  /** A fixed sum agreed beforehand, in place of value and premium. */
  reward?: number;
}

declare module '../record/state' {
  interface GameState {
    bounties: Bounty[];
  }
}

export const fresh = () => ({ bounties: [] });

/** Drops commissions without a contact or a category. */
export function repair(save: GameState): void {
  save.bounties = only<Bounty>(save.bounties, isRecord).filter(
    ({ cId, cat }) => cId && typeof cat === 'string',
  );
  for (const bounty of save.bounties) fill(bounty, { days: 4 });
}
