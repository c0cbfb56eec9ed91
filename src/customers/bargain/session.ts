import { game } from '../../record/state';
import type { Customer, NegoSession } from '../customer';
import { CUSTOMER_PROFILE_MAP_V183, CUSTOMER_PROFILES_V183, type PersonaKey } from './personas.table';
import { customerLineV183 } from './speech';
import type { Move } from './voices';

const BARGAINS_KEPT = 100;

/** Returns the seller's bargain. The first call starts it with a greeting. */
export function customerInitNegoV183(customer: Customer): NegoSession {
  const { negoV183 } = customer;
  if (negoV183?.version === 1) {
    // Older saves may hold more than one condition move.
    negoV183.actionUsed ??= (Object.keys(negoV183.actions)[0] as Move | undefined) ?? '';
    if (!(negoV183.profile in CUSTOMER_PROFILES_V183)) negoV183.profile = 'relation';
    return negoV183;
  }
  const ask = Math.max(1, Math.round(customer.ask || 20));
  const psych = Math.max(1, Math.min(ask, Math.round(customer.psych || ask)));
  Object.assign(customer, { ask, psych, bottom: psych });

  const session = freshSession(customer);
  customer.negoV183 = session;
  customerLineV183(customer, session, 'greeting');
  return session;
}

/** A new bargain with an empty history. */
export function freshSession(customer: Customer): NegoSession {
  const profile = personaOf(customer.arch);
  const turns = Math.max(0, customer.round || 0);
  return {
    version: 1,
    profile,
    turns,
    maxTurns: Math.max(CUSTOMER_PROFILES_V183[profile].turns, turns + 1),
    trust: customer.returning ? 62 : 50,
    actionUsed: '',
    actions: {},
    history: [],
    bestOffer: 0,
    evidenceBoost: false,
    ended: false,
    recorded: false,
  };
}

const personaOf = (arch: string): PersonaKey =>
  (CUSTOMER_PROFILE_MAP_V183 as Partial<Record<string, PersonaKey>>)[arch] ?? 'relation';

/** Records once how a bargain ended, in the seller's `CustomerPerson` and in `customerTradeLog`. */
export function customerRecordOutcomeV183(customer: Customer, bought: boolean): void {
  const session = customerInitNegoV183(customer);
  if (session.recorded) return;
  session.recorded = true;
  session.ended = true;
  const record = game();
  const { trust, profile, turns, actions } = session;

  const person = record.customerPeople?.find(({ id }) => id === customer.personId);
  if (person) {
    if (bought) person.deals++;
    if (bought && trust >= 50) person.rapport = Math.min(6, person.rapport + 1);
    if (!bought && trust < 30) person.rapport = Math.max(0, person.rapport - 1);
    person.nextWeek = Math.max(person.nextWeek, record.day + 3);
  }

  record.customerTradeLog ??= [];
  record.customerTradeLog.push({
    week: record.day,
    profile,
    bought,
    turns,
    actions: Object.keys(actions) as Move[],
    ask: customer.ask,
    price: (bought && customer.lastPaidV183) || 0,
  });
  if (record.customerTradeLog.length > BARGAINS_KEPT) record.customerTradeLog.shift();
}
