import type { Item } from '../items/item';
import type { OpenRecord } from '../record/state';
import type { DuelHandResult, DuelMatch, DuelMemory, DuelSeizure } from './late/match';

/** An open match with what the player has put into it. */
export interface DuelRun extends DuelMatch {
  practice: boolean;
  /** The pieces themselves: until the match is settled they are nowhere else. */
  originals: Item[];
  advisors: string[];
  entryFee: number;
  /** The week in which it began. */
  day: number;
  expertKey: string;
  /** Those of the pieces that were on display. */
  fromGallery: string[];
  /** Miss Lin has looked for the player. */
  linUsed?: boolean;
}

/** A piece of the player's that an opponent keeps. */
export interface DuelHeldItem extends OpenRecord {
  item: Item;
  /** What he wants for it in the first weeks. */
  ransom: number;
  /** The week of the match. */
  day: number;
  hot: boolean;
  card: { name: string; cat: string; rare: boolean; art: string };
  theme: string;
  scores: [number, number];
}

/** How a match ended. */
export interface DuelResult extends OpenRecord {
  practice: boolean;
  profit: number;
  refund: number;
  entryFee: number;
  opp: string;
  oppId: string;
  won: boolean;
  history: DuelHandResult[];
  day: number;
  abandoned: boolean;
  table: number;
  seized: DuelSeizure[];
  recovered: DuelHeldItem[];
  endReason?: DuelMatch['endReason'];
  hotBonus: number;
  hands: number;
  heirloom?: { name: string; img: string; desc: string };
}

export interface DuelState extends OpenRecord {
  /** The week of the last formal match. */
  lastDay: number;
  played: number;
  wins: number;
  profit: number;
  best: number;
  /** By opponent: what he remembers, what he keeps, how often he was beaten, whether he gave his heirloom. */
  memory: Record<string, DuelMemory>;
  held: Record<string, DuelHeldItem[]>;
  beat: Record<string, number>;
  heir: Record<string, boolean>;
  last: DuelResult | null;
  run: DuelRun | null;
  seenTut: boolean;
}

declare module '../record/state' {
  interface GameState {
    /** The treasure duel's record, a DuelState; made when it is first needed. */
    doubao?: OpenRecord;
  }
}
