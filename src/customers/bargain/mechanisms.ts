import { attempt } from '../../core/attempt';
import { mapArchetypes } from '../archetypes.table';
import type { Customer, NegoSession } from '../customer';
import type { Move } from './voices';
import type { MechAnswer, MechQuote, MoveAnswer, MoveAt, OfferAnswer, Way } from './way';

const WAYS: Partial<Record<string, Way>> = mapArchetypes(({ way }) => way);

/** The name of each way. */
const CUST_MECH_TAG_V205: Partial<Record<string, string>> = mapArchetypes(({ way }) => way.kind);

/** Asks a seller's own way; a failure inside it counts as no answer. */
const ask = <T>(tag: string, question: (way: Partial<Way>) => T | undefined): T | null =>
  attempt(`${tag}的路数`, () => question(WAYS[tag] ?? {})) ?? null;

/** Whether this kind of seller names one price and doesn't haggle. */
export const hasOnePrice = (tag: string): boolean => !!WAYS[tag]?.onePrice;

/** Decides for some kinds of seller whether the object is genuine; null leaves it to the draw. */
export const custMechForceAuth = (tag: string): boolean | null => WAYS[tag]?.forceAuth?.() ?? null;

/** Prices the object in the seller's own way; null leaves the usual price. */
export function custMechQuote(tag: string, quote: MechQuote): MechAnswer | null {
  const answer = ask(tag, (way) => way.quote?.(quote));
  return answer && { ...answer, meta: { kind: CUST_MECH_TAG_V205[tag], ...answer.meta } };
}

/** What a condition move does to him before the luck is tried. */
export const custMechAction = (customer: Customer, at: MoveAt): MoveAnswer | null =>
  ask(customer.arch, (way) => way.move?.(customer, at));

/** How well a move suits him, 0 to 1; null leaves it to his character. */
export const custMechEff = ({ arch }: Customer, move: Move): number | null => WAYS[arch]?.fit?.[move] ?? null;

/** What an offer does to him before he answers it. */
export const custMechSubmit = (customer: Customer, price: number, session: NegoSession): OfferAnswer | null =>
  ask(customer.arch, (way) => way.offer?.(customer, price, session));

/** What he does of his own accord after an offer that he refused. */
export const custMechRound = (customer: Customer, session: NegoSession): void =>
  void ask(customer.arch, (way) => way.round?.(customer, session));
