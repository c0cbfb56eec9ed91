import { attempt } from '../../core/attempt';
import { mapArchetypes } from '../archetypes.table';
import type { Customer, NegoSession } from '../customer';
import type { Move } from './voices';
import type { MechAnswer, MechQuote, MoveAnswer, MoveAt, OfferAnswer, Way } from './way';

const WAYS: Partial<Record<string, Way>> = mapArchetypes(({ way }) => way);

/** Each archetype's `Way.kind`, by tag. */
const CUST_MECH_TAG_V205: Partial<Record<string, string>> = mapArchetypes(({ way }) => way.kind);

/** Calls a hook of the archetype's `Way`. Returns null if there is none, or if it throws. */
const ask = <T>(tag: string, question: (way: Partial<Way>) => T | undefined): T | null =>
  attempt(`${tag}的路数`, () => question(WAYS[tag] ?? {})) ?? null;

/** Whether this kind of seller names one price and doesn't haggle. */
export const hasOnePrice = (tag: string): boolean => !!WAYS[tag]?.onePrice;

/** Whether the item is genuine, for archetypes that decide this themselves; null leaves it to chance. */
export const custMechForceAuth = (tag: string): boolean | null => WAYS[tag]?.forceAuth?.() ?? null;

/** Prices set by the archetype's `Way`; null keeps the usual prices. */
export function custMechQuote(tag: string, quote: MechQuote): MechAnswer | null {
  const answer = ask(tag, (way) => way.quote?.(quote));
  return answer && { ...answer, meta: { kind: CUST_MECH_TAG_V205[tag], ...answer.meta } };
}

/** The archetype's own reaction to a condition move, before the random roll. */
export const custMechAction = (customer: Customer, at: MoveAt): MoveAnswer | null =>
  ask(customer.arch, (way) => way.move?.(customer, at));

/** How well a condition move works on this archetype, 0 to 1; null falls back to the persona's value. */
export const custMechEff = ({ arch }: Customer, move: Move): number | null => WAYS[arch]?.fit?.[move] ?? null;

/** The archetype's own reaction to an offer, before the seller answers. */
export const custMechSubmit = (customer: Customer, price: number, session: NegoSession): OfferAnswer | null =>
  ask(customer.arch, (way) => way.offer?.(customer, price, session));

/** What the archetype does by itself after a refused offer. */
export const custMechRound = (customer: Customer, session: NegoSession): void =>
  void ask(customer.arch, (way) => way.round?.(customer, session));
