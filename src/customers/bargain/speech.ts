import { chance } from '../../core/chance';
import { lineNoRepeat } from '../../record/no-repeat';
import type { Customer, NegoSession } from '../customer';
import { adaptPronouns } from '../pronouns';
import { texts } from '../texts';
import { hasOnePrice } from './mechanisms';
import { fallen, visiblePrice } from './prices';
import type { Lines, Phase, PriceReaction } from './voices';
import { tell } from './way';

const RECORD_KEPT = 8;

/** Picks a random line for the phase, stores it as `lastLine` and adds it to the history. */
export function customerLineV183(
  customer: Customer,
  session: NegoSession,
  phase: Phase | PriceReaction,
): string {
  const { arch } = customer;
  const refusals = phase === 'counter' && texts.CUSTOMER_ARCH_LINES_V222[arch];
  // Sometimes uses a refusal line of the archetype's own.
  const line =
    refusals && chance(0.35)
      ? lineNoRepeat(refusals, `negoArch222-${arch}`, 2)
      : lineNoRepeat(linesOf(customer, session, phase), `nego183-${session.profile}-${phase}`, 4);
  customer.lastLine = adaptPronouns(customer, line ?? '');
  tell(session, '客人', customer.lastLine);
  if (session.history.length > RECORD_KEPT) session.history.shift();
  return customer.lastLine;
}

/** The answer to a move or to a refused offer (`offered`), matching how the price changed since `before`. */
export function customerAnswer(
  customer: Customer,
  session: NegoSession,
  phase: Phase,
  before: number,
  offered = 0,
): string {
  const fell = fallen(customer, before);
  const turn =
    (visiblePrice(customer) <= offered && 'yields') ||
    ((fell > 0 || hasOnePrice(customer.arch)) && phase) ||
    (fell < 0 ? 'rises' : 'stands');
  return customerLineV183(customer, session, turn);
}

/** All lines available now: those of the persona, of the archetype, and the general ones. */
function linesOf(
  { arch, special, specialId = '' }: Customer,
  { profile }: NegoSession,
  phase: Phase | PriceReaction,
): Lines {
  const lines = (voice: Partial<Record<Phase | PriceReaction, Lines>> = {}) => voice[phase] ?? [];
  // Special guests use only their own lines, if they have any for the phase.
  const guest = special ? lines(texts.GUEST_VOICES[specialId] ?? texts.GUEST_VOICES.guest) : [];
  if (guest.length) return guest;
  return [
    ...lines(texts.CUSTOMER_ACTION_LINES_V192[profile]),
    ...lines(texts.CUSTOMER_DIALOGUE_V183[profile]),
    ...lines({ greeting: texts.OWN_GREETINGS[arch], rises: texts.PRICE_RISE_LINES[arch] }),
    // The general lines include concessions, which one-price sellers never make.
    ...(hasOnePrice(arch) ? [] : lines(texts.CUSTOMER_LINES_V220)),
  ];
}
