import { chance, rand } from '../../core/chance';
import { fmtMoney } from '../../core/money';
import { MECH_NOTES } from './mechanism-notes.table';
import { type CUST_MECH_TAG_V205, CUST_MECH_V205 } from './mechanisms.table';
import { type MechAnswer, type MechQuote, notesOf, once, reprice, scalePrices, tell, type Ways } from './way';

const { decay, rethrow, split, retell, lineage, bundle, forge, inflate, wholesale } = CUST_MECH_V205;

/** A gambler's next throw: anything from a third to nearly twice of what the object is worth. */
function throwPrices(ref: number) {
  const psych = Math.max(30, Math.round(ref * rand(rethrow.lo, rethrow.hi)));
  return { psych, ask: Math.max(psych + 1, Math.round(psych * rand(1.15, 1.7))) };
}

/** A price by what the object would be worth as a genuine piece, and a reserve close below it. */
function priceAsReal(
  { genuineReference, reference }: MechQuote,
  share: readonly [number, number],
  reserve: readonly [number, number],
): MechAnswer {
  const ask = Math.max(30, Math.round(Math.max(30, genuineReference || reference) * rand(...share)));
  return { ask, psych: Math.max(20, Math.round(ask * rand(...reserve))) };
}

/** The first ten kinds of seller. */
export const WAYS_V205: Ways<keyof typeof CUST_MECH_TAG_V205> = {
  亡命客: {
    round(customer, session) {
      scalePrices(customer, decay.drop);
      tell(session, '让利', MECH_NOTES.亡命客.round(fmtMoney(customer.ask)));
    },
  },
  赌徒客: {
    quote: ({ reference }) => ({
      ...throwPrices(reference),
      meta: { kind: 'rethrow', ref: Math.round(reference) },
    }),
    round(customer, session) {
      const before = customer.psych;
      const { psych, ask } = throwPrices(notesOf(customer).ref ?? before);
      reprice(customer, psych, ask);
      tell(session, '变卦', MECH_NOTES.赌徒客.round(fmtMoney(ask), psych < before));
    },
  },
  装裱客: {
    quote({ ask }) {
      const fee = Math.max(10, Math.round(ask * rand(...split.fee)));
      return { ask: Math.round(ask) + fee, meta: { kind: 'split', fee } };
    },
    move(customer, { move }) {
      const { fee } = notesOf(customer);
      if (move !== 'rapport' || !fee || !once(customer, 'feeWaived')) return null;
      return { askDelta: -fee, note: MECH_NOTES.装裱客.move };
    },
  },
  转述客: {
    quote({ ask }) {
      const lie = chance(retell.lieP);
      const told = lie ? Math.round(ask * rand(...retell.lieMul)) : ask;
      return { ask: told, meta: { kind: 'retell', lie } };
    },
    move(customer, { move, psych, askBefore }) {
      const notes = notesOf(customer);
      if (move !== 'evidence' || !notes.lie) return null;
      notes.lie = false;
      const honest = Math.max(psych + 1, Math.round(psych * 1.12));
      return { askDelta: Math.min(0, honest - askBefore), note: MECH_NOTES.转述客.move };
    },
  },
  故人之后: {
    quote({ psych, ask, person }) {
      const off = Math.min(lineage.cap, ((person?.visits || 1) - 1) * lineage.per);
      const meta = { kind: 'lineage' };
      if (off <= 0) return { meta };
      return {
        psych: Math.max(30, Math.round(psych * (1 - off))),
        ask: Math.max(31, Math.round(ask * (1 - off))),
        meta,
      };
    },
  },
  套装客: {
    quote({ psych, ask }) {
      const add = Math.max(10, Math.round(psych * rand(...bundle.add)));
      return { ask: Math.round(ask) + add, meta: { kind: 'bundle', add } };
    },
    move(customer, { move }) {
      const { add } = notesOf(customer);
      if (move !== 'cash' || !add || !once(customer, 'addWaived')) return null;
      return { askDelta: -add, note: MECH_NOTES.套装客.move };
    },
  },
  造假客: {
    // He sells his own copies; now and then an old piece has got among them.
    forceAuth: () => chance(forge.trueP),
    quote: (quote) => ({ ...priceAsReal(quote, forge.ask, [0.85, 0.95]), meta: { kind: 'forge' } }),
  },
  考据客: {
    quote: () => ({ meta: { kind: 'evidenceOnly' } }),
    move(_, { move, psych, askBefore, faults }) {
      if (move !== 'evidence' || faults.length < 2) return null;
      const proven = Math.max(psych + 1, Math.round(psych * 1.05));
      return { askDelta: Math.min(0, proven - askBefore), note: MECH_NOTES.考据客.move(faults.length) };
    },
  },
  捧场客: {
    quote: () => ({ meta: { kind: 'inflate' } }),
    round(customer, session) {
      scalePrices(customer, inflate.up);
      tell(session, '喊价', MECH_NOTES.捧场客.round(fmtMoney(customer.ask)));
    },
  },
  旧货佬: {
    forceAuth: () => (chance(wholesale.fakeP) ? false : null),
    quote: (quote) => ({ ...priceAsReal(quote, wholesale.ask, [0.7, 0.88]), meta: { kind: 'wholesale' } }),
  },
};
