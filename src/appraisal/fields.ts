import { clamp } from '../core/chance';
import type { Dims, Item } from '../items/item';
import { CONTACTS } from '../people/contacts.table';
import { capFutureWeeks, type Start } from '../record/fields';
import type { GameState, OpenRecord } from '../record/state';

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
  /** What it would fetch, from and to. */
  estLow: number;
  estHigh: number;
  /** How far the eye could be trusted. */
  rel: number;
  /** Dimensions read by then. */
  seenCount: number;
  /** What the readings, taken at their word, do to the price. */
  dimMod?: number;
  valuationVersion?: number;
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

export const fresh = ({ level }: Start) => ({
  level,
  forge: 1,
  tools: { patina: 1 },
  toolCurveVersion: 1,
  contacts: Object.fromEntries(Object.keys(CONTACTS).map((id) => [id, { friend: 0 }])),
  whAppr: null,
  sunUses: 0,
  lastShenDay: 0,
});

export function repair(save: GameState): void {
  save.level = clamp(Math.floor(save.level), 1, 10);
  save.forge = clamp(Math.floor(save.forge), 1, 10);
  save.whAppr = null;
  capFutureWeeks(save, save.day, 'lastShenDay');
  // Lists of contacts follow the table's order.
  const known = Object.keys(CONTACTS).map((id) => [id, save.contacts[id]]);
  save.contacts = { ...Object.fromEntries(known), ...save.contacts };
}
