import { chance } from '../../core/chance';
import { lineNoRepeat } from '../../record/no-repeat';
import type { Customer, NegoSession } from '../customer';
import { isHimself, toldOf } from '../pronouns';
import { texts } from '../texts';
import { hasOnePrice } from './mechanisms';
import { visiblePrice } from './prices';
import type { GuestVoice, Lines, Phase } from './voices';
import { tell } from './way';

const OWN_REPLY = 0.35;
const RECORD_KEPT = 8;
/** Lines remembered of what anybody may say: every seller draws on them, so the player hears them most. */
const SHARED_KEPT = 45;

/** The seller says something that suits the moment; it becomes his last line. */
export function customerLineV183(customer: Customer, session: NegoSession, phase: Phase): string {
  return say(
    customer,
    session,
    asGuest(customer, phase) ?? ownReply(customer, phase) ?? fromCharacter(customer, session, phase),
  );
}

/**
 * The seller's answer to a move or to an offer that he refused, in keeping with what has become of his
 * price since it stood at `before`; `offered` is what he refused.
 */
export function customerAnswer(
  customer: Customer,
  session: NegoSession,
  phase: Phase,
  before: number,
  offered = 0,
): string {
  const { arch } = customer;
  const price = visiblePrice(customer);
  if (price <= offered) return say(customer, session, shared('yields', texts.PRICE_YIELDS));
  if (price < before || hasOnePrice(arch)) return customerLineV183(customer, session, phase);
  if (price === before) {
    return say(customer, session, asGuest(customer, 'stands') ?? shared('stands', texts.PRICE_STANDS));
  }
  const own = texts.OWN_RISES[arch];
  return say(
    customer,
    session,
    own ? (lineNoRepeat(own, `negoRise-${arch}`) ?? '') : shared('rises', texts.PRICE_RISES),
  );
}

function say(customer: Customer, session: NegoSession, line: string): string {
  customer.lastLine = toldOf(customer, line);
  tell(session, '客人', customer.lastLine);
  if (session.history.length > RECORD_KEPT) session.history.shift();
  return customer.lastLine;
}

/** A named guest has words of his own, and never those of the street. */
function asGuest({ special, specialId = '' }: Customer, phase: keyof GuestVoice): string | null {
  if (!special) return null;
  const who = texts.GUEST_VOICES[specialId] ? specialId : 'guest';
  const lines = texts.GUEST_VOICES[who]?.[phase] ?? [];
  return lineNoRepeat(lines, `negoGuest-${who}-${phase}`, half(lines));
}

/** Now and then a refusal that only his kind of seller would say. */
function ownReply(customer: Customer, phase: Phase): string | null {
  const { arch } = customer;
  const own = texts.CUSTOMER_ARCH_LINES_V222[arch];
  if (phase !== 'counter' || !own || isHimself(customer) || !chance(OWN_REPLY)) return null;
  return lineNoRepeat(own, `negoArch222-${arch}`, half(own));
}

/** The more a seller has of his own to say, the less he says what anybody would. */
function fromCharacter(customer: Customer, { profile }: NegoSession, phase: Phase): string {
  const { arch } = customer;
  if (isHimself(customer)) return shared(phase, texts.CUSTOMER_LINES_V220[phase]);
  const own = [
    ...((texts.CUSTOMER_ACTION_LINES_V192[profile] as Partial<Record<Phase, Lines>>)[phase] ?? []),
    ...texts.CUSTOMER_DIALOGUE_V183[profile][phase],
    ...((phase === 'greeting' && texts.OWN_GREETINGS[arch]) || []),
  ];
  if (!hasOnePrice(arch) && !chance(own.length / (own.length + 3))) {
    return shared(phase, texts.CUSTOMER_LINES_V220[phase]);
  }
  return lineNoRepeat(own, `nego183-${profile}-${phase}`, half(own)) ?? '';
}

const half = (lines: Lines): number => Math.ceil(lines.length / 2);

const shared = (key: string, lines: Lines): string =>
  lineNoRepeat(lines, `nego220-${key}`, SHARED_KEPT) ?? '';
