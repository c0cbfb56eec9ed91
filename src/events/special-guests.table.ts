/** A named guest, who comes to the counter with an object and a story of his own. */
export interface SpecialGuest {
  /** Stands in saves. */
  id: string;
  name: string;
  gender: 'M' | 'F';
  /** The line under the name. */
  title: string;
  avatar: string;
  /** What is told as the guest comes in. */
  intro: string;
  /** The name of the object in the catalogue; any object without one. */
  itemType?: string;
  /** Below 1 the guest sells cheaply, above it dearly. */
  bias?: number;
  /** The chance that the object is genuine; a half when absent. */
  realBias?: number;
}

export const SPECIAL_CUSTOMERS: readonly SpecialGuest[] = [];
