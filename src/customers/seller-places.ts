import { extendable } from '../core/extendable';
import type { Item } from '../items/item';
import type { Customer, CustomerPerson, MechMeta } from './customer';

/** What a seller's own way of pricing is told of his object and of the price he would ask. */
export interface MechQuote {
  item: Item;
  /** What he takes the object for, and what it would be worth as a genuine piece. */
  reference: number;
  genuineReference: number;
  psych: number;
  ask: number;
  authentic: boolean;
  person: CustomerPerson;
}

/** What it makes of the price, and what it has to remember. */
export interface MechAnswer {
  psych?: number;
  ask?: number;
  meta?: MechMeta;
}

/** Decides for some kinds of seller whether the object is genuine; null leaves it to the draw. */
export const custMechForceAuth = extendable((_tag: string): boolean | null => null);

/** Prices the object in the seller's own way; null leaves the usual price. */
export const custMechQuote = extendable((_tag: string, _quote: MechQuote): MechAnswer | null => null);

/** Begins the bargain of a seller who has just come in: he says his greeting. */
export const greetAtCounter = extendable((_customer: Customer): void => {});
