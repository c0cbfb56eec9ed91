import type { Dims, Item } from '../items/item';
import type { OpenRecord } from '../state/state';

export interface ContactBond extends OpenRecord {
  /** Friendship; 0 before the first meeting. */
  friend: number;
}

/** What is being appraised. */
export interface AppraisalSession extends OpenRecord {
  item: Item;
  /** The very map of the item's own dimensions, never a copy. */
  dims: Dims;
  clueUsed: Record<string, boolean>;
}

/** A contact's commission for a genuine object of one category. */
export interface Bounty extends OpenRecord {
  id: string;
  /** The contact. */
  cId: string;
  cat: string;
  /** Weeks left. */
  days: number;
}

declare module '../state/state' {
  interface GameState {
    /** Skill at appraising and at forging, 1 to 10. */
    level: number;
    forge: number;
    /** The tier owned of each tool, 1 the first. */
    tools: Record<string, number>;
    /** The tiers in `tools` are counted on the present lists. */
    toolCurveVersion: number;
    contacts: Record<string, ContactBond>;
    contactFilter?: string;
    /** The object under inspection in the warehouse; never saved. */
    whAppr: AppraisalSession | null;
    /** The master appraiser's readings this week. */
    sunUses: number;
    /** False keeps the master appraiser out of batch appraisals. */
    batchSun?: boolean;
    bounties: Bounty[];
    /** Week of the journalist's last report. */
    lastShenDay?: number;
  }
}

declare module '../items/item' {
  interface Item {
    /** What category experts said about single dimensions. */
    soft?: Record<string, unknown>;
    verdict?: unknown;
  }
}
