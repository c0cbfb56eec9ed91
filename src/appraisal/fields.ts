import type { Dims, Item } from '../items/item';
import type { OpenRecord } from '../record/state';

export interface ContactBond extends OpenRecord {
  /** Friendship; 0 before the first meeting. */
  friend: number;
}

/** What is being appraised: the seller at the counter, or an item of the warehouse under inspection. */
export interface AppraisalSession extends OpenRecord {
  /** True for an item of the warehouse. */
  whAppr?: boolean;
  item: Item;
  /** The very map of the item's own dimensions, never a copy. */
  dims: Dims;
  /** Steps taken: "t_" and a tool, "c_" and a contact, "selfAppr" for the player's own judgement. */
  clueUsed: Record<string, boolean>;
  /** What category experts felt, by the quality that they judge. */
  soft?: Record<string, SoftReading>;
  eraDetermined?: string | null;
  /** The name of the expert who endorsed the item. */
  endorsed?: string | null;
  selfVerdict?: SelfVerdict | null;
  /** The luck of the player's own judgement, drawn once. */
  selfRoll258?: number;
  /** A judgement with all dimensions read has been counted. */
  fullApprCounted258?: boolean;
}

/** A category expert's impression of the one quality that only he can feel. */
export interface SoftReading {
  seen: boolean;
  /** It was good: he would endorse the item. */
  real: boolean;
  rel: number;
  who: string;
  label: string;
}

/** The player's own judgement of an item. */
export interface SelfVerdict {
  guessReal: boolean;
  /** Never shown. */
  correct?: boolean;
  authTxt: string;
  /** What it should sell for, from and to. */
  estLow: number;
  estHigh: number;
  /** How far the eye could be trusted. */
  rel: number;
  /** Dimensions read by then. */
  seenCount: number;
  /** What the readings did to the estimate. */
  dimMod?: number;
  valuationVersion?: number;
}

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
    /** What category experts felt about it. */
    soft?: Record<string, SoftReading>;
    verdict?: unknown;
  }
}
