import type { Item } from '../items/item';
import type { GameState } from '../record/state';

/** A named guest who comes to the counter with an item and a story. */
export interface SpecialGuest {
  /** Stored in saves. */
  id: string;
  name: string;
  /** The item's name in the catalogue; a random item without one. */
  itemType?: string;
  gender: 'M' | 'F';
  /** The line below the name. */
  title: string;
  avatar: string;
  /** The factor on the price that the guest asks for. */
  bias?: number;
  /** The chance that the item is genuine; 0.5 by default. */
  realBias?: number;
  /** Shown when the guest comes in. */
  intro: string;
  /** What the guest calls the item, such as 此碗. */
  word?: string;
  /** The story that follows when the item has been bought. */
  event?: { story: string; choices: readonly GuestChoice[] };
}

/** The guest whose story is answered, and the bought item if it is still in the warehouse. */
export interface GuestContext {
  sp: SpecialGuest;
  item: Item | null;
}

export interface GuestChoice {
  label: string;
  /** Applies the choice and returns the result text. */
  apply: (save: GameState, ctx: GuestContext) => string;
}

/** All special guests; empty until `loadIncidents()` has loaded them. */
export const SPECIAL_CUSTOMERS: SpecialGuest[] = [];
