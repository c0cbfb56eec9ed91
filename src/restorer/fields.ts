import type { Item } from '../items/item';
import { dropUnlike, fill, isLike, isRecord, only } from '../record/shape';
import type { GameState } from '../record/state';
import type { BuyingTrip } from './late/trips';

/** A damage that the workshop can restore. */
export interface ItemDamage {
  /** Description for the player. */
  name: string;
  level?: string;
  levelName?: string;
  /** Values before the damage, and the share of them that is left intact. */
  originalTrue: number;
  originalGenuine: number;
  ratio: number;
  /** A restorer has worked on it, with or without success; that is possible only once. */
  treated: boolean;
  advised: boolean;

  // Set when the item comes back from the restorer.
  plan?: string;
  mode?: string;
  modeName?: string;
  master?: string;
  over?: boolean;
  doneWeek?: number;
  result?: string;
}

/** An item's record of its restoration. */
export interface RestorationRecord {
  plan: string;
  week: number;
  success: boolean;
  over: boolean;
  mode: string;
  master: string;
  fee: number;
}

/** An item that is being restored. */
export interface RepairJob {
  id: string;
  item: Item;
  plan: string;
  start: number;
  /** The week in which it comes back. */
  due: number;
  fee: number;
  /** Whether it succeeds; drawn when the item is sent. */
  ok: boolean;
  /** Share that is intact afterwards, unless the piece is over-restored. */
  ratio: number;
  ownerId: string;
  beforeRatio316: number;
  mode: string;
  modeName: string;
  master: string;
  masterName: string;
  overP: number;
}

/** A collector's requirements besides the price. */
export interface ContractRules {
  eras?: string[];
  dims: string[];
}

/** A collector's commission: one of this week's offers, or one that the player has accepted. */
export interface Commission {
  kind: string;
  name: string;
  rep: number;
  min: number;
  budget: number;
  deposit: number;
  weeks: number;
  id: string;
  week: number;
  client: string;
  accepted: boolean;
  /** Commissions of older saves have none. */
  requirements316?: ContractRules | null;

  status?: 'active' | 'done' | 'failed' | 'retired';
  /** The last week in which the piece may be handed over. */
  due?: number;
  itemName?: string;
  paid?: number;
  /** Requires a piece from a buying trip; the game no longer offers those. */
  legacySource316?: boolean;
  retired316?: boolean;
  returnedDeposit316?: number;
  retiredWeek316?: number;
}

export interface FieldworkJournalEntry {
  week: number;
  title: string;
  text: string;
}

export interface FieldworkState {
  version: number;
  workshop: RepairJob[];
  lastTripWeek: number;
  trip: BuyingTrip | null;
  boardWeek: number;
  board: Commission[];
  contracts: Commission[];
  /** Newest first. */
  history: FieldworkJournalEntry[];
  stats: Record<string, number>;
  /** By route: number of purchases, and names of the genuine pieces. */
  contacts: Record<string, number>;
  collections: Record<string, string[]>;
  /** The latest message. */
  notice: string;
  /** Set once the commissions of older versions have been migrated. */
  rules316?: 1;
}

declare module '../record/state' {
  interface GameState {
    /** Restoration and commissions; created on first use. */
    fieldwork261?: FieldworkState;
  }
}

declare module '../items/item' {
  interface Item {
    damage261?: ItemDamage;
    restoration261?: RestorationRecord;
    /** Purchase price without restoration fees, and the total of those fees. */
    purchaseCost261?: number;
    repairCost261?: number;
    /** The buying trip that it comes from. */
    provenance261?: { route: string; place: string; week: number };
  }
}

export const fresh = (): FieldworkState => ({
  version: 1,
  workshop: [],
  lastTripWeek: 0,
  trip: null,
  boardWeek: 0,
  board: [],
  contracts: [],
  history: [],
  stats: {},
  contacts: {},
  collections: {},
  notice: '',
});

/** Minimum shape of a saved trip. */
const TRIP = { name: '', active: true, offers: [{ item: {} }] };

/** Whether a repair job has its item; without one there is nothing to return. */
const hasPiece = (job: unknown): boolean => isRecord(job) && isRecord(job.item);

const LISTS = [
  ['workshop', hasPiece],
  ['board', isRecord],
  ['contracts', isRecord],
  ['history', isRecord],
] as const;

/** Replaces a list only if it has invalid entries, because the open workshop holds references to the lists. */
export function repair(save: GameState): void {
  if (!isRecord(save.fieldwork261)) {
    delete save.fieldwork261;
    return;
  }
  const record = save.fieldwork261;
  fill(record, fresh());
  for (const [list, fits] of LISTS) {
    if (!(record[list] as unknown[]).every(fits)) Object.assign(record, { [list]: only(record[list], fits) });
  }
  dropUnlike(record.stats, 0);
  dropUnlike(record.contacts, 0);
  dropUnlike(record.collections, ['']);
  if (record.trip && !isLike(record.trip, TRIP)) record.trip = null;
}
