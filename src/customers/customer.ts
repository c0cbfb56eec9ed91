import type { Dims, Item } from '../items/item';
import type { OpenRecord } from '../state/state';

/** The seller at the counter. He is also what is being appraised there. */
export interface Customer extends OpenRecord {
  name: string;
  /** The kind of seller, a Chinese label that keys the customer tables. */
  arch: string;
  sex: 'M' | 'F';
  portrait: string;
  story: string;
  lastLine: string;
  risky: boolean;

  item: Item;
  /** The very map of the item's own dimensions, never a copy. */
  dims: Dims;
  clueUsed: Record<string, boolean>;
  verdict: unknown;

  /** The public price, the lowest he takes, and the one he has in mind. */
  ask: number;
  bottom: number;
  psych: number;
  band: number;
  /** His standing counter-offer. */
  counter: number | null;
  patience: number;
  patienceMax: number;
  round: number;
  farReacted: boolean;
  hintBottom: boolean;
}

/** A seller who comes again. */
export interface CustomerPerson extends OpenRecord {
  id: string;
  name: string;
  sex: 'M' | 'F';
  portrait: string;
}
