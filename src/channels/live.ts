import type { Item } from '../items/item';

export interface LiveSession {
  /** What is being sold. */
  item: Item | null;
  /** "prepare", one of the bidding phases, "result" or "idle". */
  phase: string;
}

/** The live stream on air, if there is one. It is never saved. */
export const LIVE: { session: LiveSession | null } = { session: null };
