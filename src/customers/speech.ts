import { chance } from '../core/chance';
import { lineNoRepeat } from '../record/no-repeat';
import type { Customer, NegoSession } from './customer';
import { custSexText } from './pronouns';
import { texts } from './texts';
import type { Lines, Phase } from './voices';
import { tell } from './way';

const OWN_REPLY = 0.35;
const RECORD_KEPT = 8;

/** The seller says something that suits the moment; it becomes his last line. */
export function customerLineV183(customer: Customer, session: NegoSession, phase: Phase): string {
  const { sex, arch } = customer;
  const line = ownReply(arch, phase) ?? fromCharacter(session, phase);
  customer.lastLine = sex === 'F' ? custSexText(line) : line;
  tell(session, '客人', customer.lastLine);
  if (session.history.length > RECORD_KEPT) session.history.shift();
  return customer.lastLine;
}

/** Now and then a refusal that only his kind of seller would say. */
function ownReply(arch: string, phase: Phase): string | null {
  const own = (texts.CUSTOMER_ARCH_LINES_V222 as Record<string, Lines>)[arch];
  if (phase !== 'counter' || !own || !chance(OWN_REPLY)) return null;
  return lineNoRepeat(own, `negoArch222-${arch}`, 2);
}

function fromCharacter({ profile }: NegoSession, phase: Phase): string {
  const more = (texts.CUSTOMER_ACTION_LINES_V192[profile] as Partial<Record<Phase, Lines>>)[phase] ?? [];
  const pool = [
    ...more,
    ...texts.CUSTOMER_DIALOGUE_V183[profile][phase],
    ...texts.CUSTOMER_LINES_V220[phase],
  ];
  return lineNoRepeat(pool, `nego183-${profile}-${phase}`, 4) ?? '';
}
