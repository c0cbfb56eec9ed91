import { clamp } from '../core/chance';
import type { Dims, Item } from '../items/item';
import { CONTACTS } from '../people/contacts.table';
import { capFutureWeeks, type Start } from '../record/fields';
import type { GameState, OpenRecord } from '../record/state';

export interface ContactBond extends OpenRecord {
  /** Friendship level; 0 before the first meeting. */
  friend: number;
}

/** An appraisal, of the item of the seller at the counter or of a warehouse item under inspection. */
export interface AppraisalSession extends OpenRecord {
  /** True for a warehouse item. */
  whAppr?: boolean;
  item: Item;
  /** The same object as `item.dims`, never a copy. */
  dims: Dims;
  /** Steps taken: "t_" + tool id, "c_" + contact id, or "selfAppr" for the player's own judgement. */
  clueUsed: Record<string, boolean>;
  /** Impressions of category experts, by the quality that they judge. */
  soft?: Record<string, SoftReading>;
  eraDetermined?: string | null;
  /** The name of the expert who endorsed the item. */
  endorsed?: string | null;
  selfVerdict?: SelfVerdict | null;
  /** Random roll of the player's own judgement, drawn once. */
  selfRoll258?: number;
  /** A judgement with all dimensions read is already counted in `stats.fullAppr`. */
  fullApprCounted258?: boolean;
}

/** A category expert's impression of the one quality that only this expert can judge. */
export interface SoftReading {
  seen: boolean;
  /** The impression was good: the expert would endorse the item. */
  real: boolean;
  rel: number;
  who: string;
  label: string;
}

/** The player's own judgement of an item. */
export interface SelfVerdict {
  guessReal: boolean;
  /** Never shown to the player. */
  correct?: boolean;
  authTxt: string;
  /** Estimated sale price, from and to. */
  estLow: number;
  estHigh: number;
  /** Reliability of the judgement. */
  rel: number;
  /** Number of dimensions read at that time. */
  seenCount: number;
  /** Effect of the readings on the price, assuming that they are correct. */
  dimMod?: number;
  valuationVersion?: number;
}

declare module '../record/state' {
  interface GameState {
    /** Skill at appraising and at forging, 1 to 10. */
    level: number;
    forge: number;
    /** Owned tier of each tool line, starting at 1. */
    tools: Record<string, number>;
    /** Version of the tier lists that the numbers in `tools` refer to. */
    toolCurveVersion: number;
    contacts: Record<string, ContactBond>;
    contactFilter?: string;
    /** The warehouse item under inspection; never saved. */
    whAppr: AppraisalSession | null;
    /** Number of items that the master appraiser has read this week. */
    sunUses: number;
    /** False keeps the master appraiser out of batch appraisals. */
    batchSun?: boolean;
    /** Week of the reporter's last article about the shop. */
    lastShenDay?: number;
  }
}

declare module '../items/item' {
  interface Item {
    /** Impressions of category experts. */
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
  // Restores the order of `CONTACTS`: the duel takes the first befriended expert.
  const known = Object.keys(CONTACTS).map((id) => [id, save.contacts[id]]);
  save.contacts = { ...Object.fromEntries(known), ...save.contacts };
}
