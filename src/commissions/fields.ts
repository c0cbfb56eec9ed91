import { fill, isRecord, only } from '../record/shape';
import type { GameState, OpenRecord } from '../record/state';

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

/** Whoever asks for nothing that can be read is forgotten. */
export function repair(save: GameState): void {
  save.bounties = only<Bounty>(save.bounties, isRecord).filter(
    ({ cId, cat }) => cId && typeof cat === 'string',
  );
  for (const bounty of save.bounties) fill(bounty, { days: 4 });
}
