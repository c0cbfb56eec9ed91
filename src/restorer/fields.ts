import type { Item } from '../items/item';
import { dropUnlike, fill, isLike, isRecord, only } from '../record/shape';
import type { GameState } from '../record/state';
import type { BuyingTrip } from './late/trips';

/** A damage that the workshop can restore. */
export interface ItemDamage {
  /** What is broken, in words. */
  name: string;
  level?: string;
  levelName?: string;
  /** The values before the damage, and the share of them that it left. */
  originalTrue: number;
  originalGenuine: number;
  ratio: number;
  /** A restorer has had it, with whatever luck: nobody takes it a second time. */
  treated: boolean;
  advised: boolean;

  // What the restorer left behind.
  plan?: string;
  mode?: string;
  modeName?: string;
  master?: string;
  over?: boolean;
  doneWeek?: number;
  result?: string;
}

/** What an object keeps of its restoration. */
export interface RestorationRecord {
  plan: string;
  week: number;
  success: boolean;
  over: boolean;
  mode: string;
  master: string;
  fee: number;
}

/** An object on a restorer's bench. */
export interface RepairJob {
  id: string;
  item: Item;
  plan: string;
  start: number;
  /** The week in which it comes back. */
  due: number;
  fee: number;
  /** The luck was drawn when it was sent. */
  ok: boolean;
  /** The intactness that this gives it. */
  ratio: number;
  ownerId: string;
  beforeRatio316: number;
  mode: string;
  modeName: string;
  master: string;
  masterName: string;
  overP: number;
}

/** What a collector looks at besides the price. */
export interface ContractRules {
  eras?: string[];
  dims: string[];
}

/** What a collector asks for: an offer of this week, or a commission that the player has signed. */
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
  /** It asks for a piece from the country, where nobody travels any more. */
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
  /** The newest first. */
  history: FieldworkJournalEntry[];
  stats: Record<string, number>;
  /** By route: what was bought there, and the names of what was genuine. */
  contacts: Record<string, number>;
  collections: Record<string, string[]>;
  /** The latest message. */
  notice: string;
  /** The commissions of older versions have been looked through. */
  rules316?: 1;
}

declare module '../record/state' {
  interface GameState {
    /** Restoration and commissions; made when it is first needed. */
    fieldwork261?: FieldworkState;
  }
}

declare module '../items/item' {
  interface Item {
    damage261?: ItemDamage;
    restoration261?: RestorationRecord;
    /** What it cost before the first restorer, and what the restorers took. */
    purchaseCost261?: number;
    repairCost261?: number;
    /** The road on which it was bought in the country. */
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

/** What the way home needs to know. */
const TRIP = { name: '', active: true, offers: [{ item: {} }] };

/** An entry without its piece holds nothing that could come back. */
const hasPiece = (job: unknown): boolean => isRecord(job) && isRecord(job.item);

const LISTS = [
  ['workshop', hasPiece],
  ['board', isRecord],
  ['contracts', isRecord],
  ['history', isRecord],
] as const;

/** Keeps its lists the same ones while nothing is wrong with them: the open workshop holds on to them. */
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
