import { clamp, rand, random } from '../../core/chance';
import { fmtMoney } from '../../core/money';
import { dimStateTone } from '../../items/condition';
import { DIMS } from '../../items/dims.table';
import type { Item } from '../../items/item';
import { game } from '../../record/state';
import { MECH_NOTES } from './mechanism-notes.table';
import type { Band } from './mechanisms.table';
import { CUST_MECH_V212 } from './mechanisms.table';
import { visiblePrice } from './quote';
import { notesOf, once, purchases, reprice, reserveFloor, scalePrices, tell, type Ways } from './way';

/** A reserve of at least 31, and a price that many times as high. */
function pair(reserve: number, markup: readonly [number, number]) {
  const psych = Math.max(31, Math.round(reserve));
  return { psych, ask: Math.max(psych + 1, Math.round(psych * rand(...markup))) };
}

/** A collector's pride in a flawless piece, or his shame over a flawed one. */
function pride(item: Item): number {
  const tones = DIMS.map((dim) => dimStateTone(dim, item.dims?.[dim]?.trueState));
  const { up, down } = CUST_MECH_V212.大藏家;
  if (tones.includes('bad')) return rand(...down);
  return tones.filter((tone) => tone === 'good').length >= 6 ? rand(...up) : 1;
}

/** The next thirteen kinds of seller. */
export const WAYS_V212: Ways<keyof typeof CUST_MECH_V212> = {
  普通客: {
    quote({ reference }) {
      const paid = purchases();
      const meta = { kind: CUST_MECH_V212.普通客.kind };
      if (paid.length < 3) return { meta };
      const last = paid.slice(-5);
      const usual = last.reduce((sum, { price }) => sum + price, 0) / last.length;
      const heard = Math.round(usual * rand(0.8, 1));
      const psych = clamp(heard, Math.round(reference * 0.45), Math.round(reference * 0.95));
      return { ...pair(psych, [2.6, 3.6]), meta };
    },
  },
  急售客: {
    round(customer, session) {
      const { drop, lastK } = CUST_MECH_V212.急售客;
      const floor = reserveFloor(customer.psych);
      const lastChance = session.turns === session.maxTurns - 1;
      if (!lastChance || !once(customer, 'rushDone')) {
        scalePrices(customer, drop, floor);
        return;
      }
      const psych = Math.max(floor, Math.round(customer.psych * lastK));
      reprice(customer, psych, psych * 1.18);
      tell(session, '让利', MECH_NOTES.急售客.round(fmtMoney(customer.ask)));
    },
  },
  行家客: {
    fit: { cash: 0.7 },
    offer: ({ psych }, price) =>
      price < psych * CUST_MECH_V212.行家客.walkP
        ? { leave: '他摇了摇头：「这个数离东西太远，没必要再谈下去。」' }
        : null,
  },
  大藏家: {
    quote({ item, psych, ask }) {
      const k = pride(item);
      return { psych: Math.round(psych * k), ask: Math.round(ask * k), meta: { kind: 'premium' } };
    },
  },
  黑市客: {
    quote({ reference, genuineReference }) {
      const ref = Math.max(30, genuineReference || reference);
      return { ...pair(ref * rand(...CUST_MECH_V212.黑市客.buy), [1.4, 2]), meta: { kind: 'hot' } };
    },
  },
  生手客: { fit: { cash: 1, evidence: 1, rapport: 1 } },
  继承客: {
    fit: { evidence: CUST_MECH_V212.继承客.evEff },
    move(customer, { move, askBefore, psych }) {
      if (move !== 'rapport' || !once(customer, 'memDone')) return null;
      const cut = Math.round((askBefore - psych) * CUST_MECH_V212.继承客.rapportCut);
      return { askDelta: -cut, note: MECH_NOTES.继承客.move };
    },
  },
  暴发户: {
    offer(customer, price) {
      const { walkRatio, near } = CUST_MECH_V212.暴发户;
      const { ask, psych } = customer;
      if (price < ask * walkRatio) return { leave: '他觉得被下了面子，把东西一卷就走。' };
      if (price >= psych || price < psych * near || !once(customer, 'vanDone')) return null;
      return { psych: price, note: MECH_NOTES.暴发户.offer };
    },
  },
  掮客: {
    quote({ reference }) {
      const { upstream, add } = CUST_MECH_V212.掮客;
      const base = Math.max(31, Math.round((reference || 1) * rand(...upstream)));
      return { ...pair(base * rand(...add), [1.6, 2.4]), meta: { kind: 'commission', base } };
    },
    move(customer, { move, askBefore }) {
      const { kind, base = 0 } = notesOf(customer);
      if (move !== 'evidence' || kind !== 'commission' || base <= 0) return null;
      return { askDelta: Math.min(0, Math.round(base) - askBefore), note: MECH_NOTES.掮客.move };
    },
  },
  华侨客: {
    quote({ psych, ask }) {
      const { cyc, period } = CUST_MECH_V212.华侨客;
      const [low, high] = cyc;
      const tide = low + (high - low) * ((Math.sin(game().day / period) + 1) / 2);
      const k = clamp(tide * rand(0.95, 1.05), low, high);
      return { psych: Math.round(psych * k), ask: Math.round(ask * k), meta: { kind: 'float' } };
    },
  },
  学生藏友: {
    move(customer, { move, askBefore, psych }) {
      if (move !== 'cash' || !once(customer, 'cashDone')) return null;
      const cut = Math.round((askBefore - psych) * CUST_MECH_V212.学生藏友.cashCut);
      return { askDelta: -cut, note: MECH_NOTES.学生藏友.move };
    },
    round(customer, session) {
      if (notesOf(customer).cashDone) return;
      scalePrices(customer, CUST_MECH_V212.学生藏友.ghost);
      tell(session, '变卦', MECH_NOTES.学生藏友.round(fmtMoney(customer.ask)));
    },
  },
  云游道人: {
    quote({ reference }) {
      const { lo, mid, hi } = CUST_MECH_V212.云游道人;
      const fate = random();
      const band: Band = fate < 0.2 ? lo : fate > 0.85 ? hi : mid;
      return { ...pair((reference || 1) * rand(...band), [1.6, 2.6]), meta: { kind: 'fate' } };
    },
    offer(customer, price) {
      const taken = price >= visiblePrice(customer) || price >= customer.psych;
      const generous = price >= customer.ask * CUST_MECH_V212.云游道人.noHaggle;
      if (!taken || !generous || !once(customer, 'fateDone')) return null;
      return { fate: true, note: MECH_NOTES.云游道人.offer };
    },
  },
  托儿: {
    fit: { cash: 0.25, rapport: 0.25 },
    move: (_, { move }) => (move === 'evidence' ? { bail: true, note: MECH_NOTES.托儿.move } : null),
    round(customer, session) {
      scalePrices(customer, CUST_MECH_V212.托儿.up);
      tell(session, '喊价', MECH_NOTES.托儿.round(fmtMoney(customer.ask)));
    },
  },
};
