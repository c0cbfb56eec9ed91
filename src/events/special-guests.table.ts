import type { Item } from '../items/item';
import type { GameState } from '../record/state';

/** A named guest, who comes to the counter with an object and a story of his own. */
export interface SpecialGuest {
  /** Stands in saves. */
  id: string;
  name: string;
  /** The name of the object in the catalogue; any object without one. */
  itemType?: string;
  gender: 'M' | 'F';
  /** The line under the name. */
  title: string;
  avatar: string;
  /** Below 1 the guest sells cheaply, above it dearly. */
  bias?: number;
  /** The chance that the object is genuine; a half when absent. */
  realBias?: number;
  /** What is told as the guest comes in. */
  intro: string;
  /** What the guest calls the object: 此碗. */
  word?: string;
  /** What the guest tells once the object is bought. */
  event?: { story: string; choices: readonly GuestChoice[] };
}

/** The guest whose story is answered, and the object bought of him as long as it is in the warehouse. */
export interface GuestContext {
  sp: SpecialGuest;
  item: Item | null;
}

export interface GuestChoice {
  label: string;
  /** Changes the record and tells what came of it. */
  apply: (save: GameState, ctx: GuestContext) => string;
}

/** The guests who call, filled when their stories have been fetched. */
export const SPECIAL_CUSTOMERS: SpecialGuest[] = [];
