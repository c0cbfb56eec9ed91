import type { Item } from '../../items/item';
import { game } from '../../record/state';
import type { Customer, CustomerPerson, MechMeta, NegoSession, Speaker, TradeLogEntry } from '../customer';
import type { Move } from './voices';

/** Input of the `quote` hook: the item and the usual prices. */
export interface MechQuote {
  item: Item;
  /** The value the seller assumes for the item, and its value if it were genuine. */
  reference: number;
  genuineReference: number;
  psych: number;
  ask: number;
  authentic: boolean;
  person: CustomerPerson;
}

/** Result of the `quote` hook: the prices it changes, and what `mechMeta` has to remember. */
export interface MechAnswer {
  psych?: number;
  ask?: number;
  meta?: MechMeta;
}

/** Input of the `move` hook: the condition move, and the state before it. */
export interface MoveAt {
  move: Move;
  askBefore: number;
  psych: number;
  /** Dimensions in which the player found a flaw. */
  faults: readonly string[];
}

export interface MoveAnswer {
  /** Added to the ask before the random roll. */
  askDelta?: number;
  /** The seller is exposed and leaves. */
  bail?: boolean;
  note: string;
}

export interface OfferAnswer {
  /** If the offer is below the price shown, the seller leaves with this text. */
  leave?: string;
  /** New reserve, if the offer is below the price shown. */
  psych?: number;
  /** If the offer is accepted, the player also gains reputation. */
  fate?: boolean;
  note?: string;
}

/** An archetype's own pricing rules, as hooks. Where one is missing or returns nothing, the common rules apply. */
export interface Way {
  /** Name of these rules, stored in `MechMeta`. */
  kind: string;
  /** The seller names one price and doesn't haggle. */
  onePrice?: true;
  /** Whether the item is genuine; null leaves it to chance. */
  forceAuth?: () => boolean | null;
  /** Sets the first prices. */
  quote?: (quote: MechQuote) => MechAnswer | null;
  /** Reacts to a condition move. */
  move?: (customer: Customer, at: MoveAt) => MoveAnswer | null;
  /** How well each condition move works, 0 to 1; overrides the persona's `eff`. */
  fit?: Partial<Record<Move, number>>;
  /** Reacts to an offer before the seller answers it. */
  offer?: (customer: Customer, price: number, session: NegoSession) => OfferAnswer | null;
  /** Runs after a refused offer. */
  round?: (customer: Customer, session: NegoSession) => void;
}

/** Returns `customer.mechMeta`, creating it if it is missing. */
export function mechMetaOf(customer: Customer): MechMeta {
  customer.mechMeta ??= {};
  return customer.mechMeta;
}

/** Returns true the first time it is called with this flag, then false. */
export function once(customer: Customer, flag: keyof MechMeta): boolean {
  const notes = mechMetaOf(customer);
  if (notes[flag]) return false;
  Object.assign(notes, { [flag]: true });
  return true;
}

/** Adds a line to the bargain's history. */
export const tell = ({ history }: NegoSession, speaker: Speaker, text: string): void =>
  void history.push({ speaker, text });

/** The shop's latest purchases, oldest first. */
export const purchases = (): TradeLogEntry[] =>
  (game().customerTradeLog ?? []).filter(({ bought, price }) => bought && price > 0);
