import type { Item } from '../../items/item';
import { game } from '../../record/state';
import type { Customer, CustomerPerson, MechMeta, NegoSession, Speaker, TradeLogEntry } from '../customer';
import type { Move } from './voices';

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

/** A condition move as it finds the seller. */
export interface MoveAt {
  move: Move;
  askBefore: number;
  psych: number;
  /** In which dimensions the player has found fault. */
  faults: readonly string[];
}

export interface MoveAnswer {
  /** Changes the price he asks before the luck is tried. */
  askDelta?: number;
  /** He is exposed and flees. */
  bail?: boolean;
  note: string;
}

export interface OfferAnswer {
  /** He walks out, if the price is below the one he asks, and does this. */
  leave?: string;
  /** His new reserve, if the price is below the one he asks. */
  psych?: number;
  /** He leaves a gift of fate with an offer that he takes. */
  fate?: boolean;
  note?: string;
}

/**
 * One kind of seller's own way with prices, at each point of a visit. What is missing, or answers
 * nothing, leaves the common rules in force.
 */
export interface Way {
  /** Its name, which stands in the notes of a price. */
  kind: string;
  /** He names one price and hears of no other. */
  onePrice?: true;
  /** Whether his object is genuine. */
  forceAuth?: () => boolean | null;
  /** Before he names his price. */
  quote?: (quote: MechQuote) => MechAnswer | null;
  /** At a condition move. */
  move?: (customer: Customer, at: MoveAt) => MoveAnswer | null;
  /** How well a move suits him, in place of his character's own measure. */
  fit?: Partial<Record<Move, number>>;
  /** Before he answers an offer. */
  offer?: (customer: Customer, price: number, session: NegoSession) => OfferAnswer | null;
  /** After an offer that he refused. */
  round?: (customer: Customer, session: NegoSession) => void;
}

/** The notes of a seller's own way; one who has none yet gets a fresh record. */
export function mechMetaOf(customer: Customer): MechMeta {
  customer.mechMeta ??= {};
  return customer.mechMeta;
}

/** Whether this is the first time; from now on it was. */
export function once(customer: Customer, flag: keyof MechMeta): boolean {
  const notes = mechMetaOf(customer);
  if (notes[flag]) return false;
  Object.assign(notes, { [flag]: true });
  return true;
}

/** Adds a line to the record of a bargain. */
export const tell = ({ history }: NegoSession, speaker: Speaker, text: string): void =>
  void history.push({ speaker, text });

/** What the shop bought lately, the newest last. */
export const purchases = (): TradeLogEntry[] =>
  (game().customerTradeLog ?? []).filter(({ bought, price }) => bought && price > 0);
