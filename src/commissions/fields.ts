import type { OpenRecord } from '../record/state';

/** A contact's commission for a genuine object of one category. */
export interface Bounty extends OpenRecord {
  id: string;
  /** The contact. */
  cId: string;
  cat: string;
  /** Weeks left. */
  days: number;
  /** What is paid above the object's value, as a share of it. */
  prem?: number;
  /** A sum agreed beforehand, whatever the object is worth. */
  reward?: number;
}

declare module '../record/state' {
  interface GameState {
    bounties: Bounty[];
  }
}

export const fresh = () => ({ bounties: [] });
