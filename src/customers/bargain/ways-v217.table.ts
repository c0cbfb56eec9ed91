import { clamp, rand } from '../../core/chance';
import { fmtMoney } from '../../core/money';
import { game } from '../../record/state';
import { customerEvidenceV183 } from './evidence';
import { MECH_NOTES } from './mechanism-notes.table';
import { CUST_MECH_V217 } from './mechanisms.table';
import {
  gainFame,
  type MechAnswer,
  type MechQuote,
  notesOf,
  once,
  purchases,
  tell,
  type Way,
  type Ways,
} from './way';

type Tag = keyof typeof CUST_MECH_V217;
type Quote = NonNullable<Way['quote']>;

/** A quote that remembers whose way it is. */
const quoting =
  (tag: Tag, price: (quote: MechQuote) => MechAnswer): Quote =>
  (quote) => ({ ...price(quote), meta: { kind: CUST_MECH_V217[tag].kind } });

const times = ({ psych, ask }: MechQuote, k: number): MechAnswer => ({
  psych: Math.max(31, Math.round(psych * k)),
  ask: Math.max(32, Math.round(ask * k)),
});

/** A quote that multiplies both prices. */
const scaled = (tag: Tag, k: number | ((quote: MechQuote) => number)): Quote =>
  quoting(tag, (quote) => times(quote, typeof k === 'number' ? k : k(quote)));

/** A reserve of at least 31, and a price that many times as high. */
function close(reserve: number, markup: number): MechAnswer {
  const psych = Math.max(31, Math.round(reserve));
  return { psych, ask: Math.max(psych + 1, Math.round(psych * markup)) };
}

const refOf = ({ reference }: MechQuote): number => Math.max(30, reference || 1);
const genuineRefOf = (quote: MechQuote): number => Math.max(30, quote.genuineReference || refOf(quote));

const ofCategory =
  (...cats: string[]) =>
  ({ item }: MechQuote): boolean =>
    cats.includes(item.type.cat);

const named =
  (words: RegExp) =>
  ({ item }: MechQuote): boolean =>
    words.test(item.type.name);

const forSets = ofCategory('瓷器', '字画', '玉器', '钱币');
const wantedHome = ofCategory('瓷器', '字画', '玉器');
const devotional = named(/佛|观音|香炉|法器|供|塔|经/);
const inscribed = named(/[款铭题跋印]/);

/** How the shop's last purchases compare with what was asked; 0 before the first. */
function generosity(): number {
  const last = purchases().slice(-5);
  const shares = last.map(({ price, ask }) => clamp(price / Math.max(1, ask || price), 0.75, 1.15));
  return shares.reduce((sum, share) => sum + share, 0) / Math.max(1, last.length);
}

const way = CUST_MECH_V217;

/** The last twenty-seven kinds of seller. */
export const WAYS_V217: Ways<Tag> = {
  捡漏客: {
    quote: scaled('捡漏客', () =>
      Math.max(way.捡漏客.floor, 1 - way.捡漏客.step * Math.min(8, purchases().length)),
    ),
  },
  典当客: {
    quote: quoting('典当客', (quote) => close(refOf(quote) * rand(...way.典当客.k), 1.15)),
    fit: { cash: 1, evidence: 0.25, rapport: 0.25 },
  },
  同行客: {
    offer(customer, price) {
      const { low, back } = way.同行客;
      if (price >= customer.psych * low || !once(customer, 'peerDone')) return null;
      return { psych: Math.round(customer.psych * back), note: MECH_NOTES.同行客.offer };
    },
  },
  仿单客: {
    move(customer, { move, askBefore, psych }) {
      if (move !== 'evidence' || !once(customer, 'eviDone')) return null;
      return { askDelta: -Math.round((askBefore - psych) * way.仿单客.eviK), note: MECH_NOTES.仿单客.move };
    },
  },
  凑套客: {
    quote: scaled('凑套客', (quote) => (forSets(quote) ? rand(...way.凑套客.hit) : way.凑套客.miss)),
  },
  拍卖客: {
    quote: quoting('拍卖客', (quote) => {
      const hammer = Math.max(31, Math.round(refOf(quote) * rand(...way.拍卖客.k)));
      return { psych: Math.max(31, Math.round(hammer * 0.82)), ask: hammer };
    }),
  },
  学徒客: {
    offer(customer, price) {
      const { near, allow } = way.学徒客;
      const { psych } = customer;
      if (price >= psych || price < psych * near || !once(customer, 'asked')) return null;
      return { psych: Math.round(psych * allow), note: MECH_NOTES.学徒客.offer };
    },
  },
  冷门客: {
    quote: scaled('冷门客', ({ item }) =>
      (item.cond ?? 1) < way.冷门客.cond ? way.冷门客.up : way.冷门客.down,
    ),
  },
  藏拙客: {
    quote: scaled('藏拙客', way.藏拙客.k),
    fit: { cash: 0.5, evidence: 0.5, rapport: 0.5 },
  },
  还债客: { quote: quoting('还债客', (quote) => close(genuineRefOf(quote) * rand(...way.还债客.k), 1.12)) },
  搬家客: {
    quote: scaled('搬家客', way.搬家客.k),
    fit: { cash: 1, evidence: 0.2, rapport: 0.2 },
  },
  标本客: {
    quote: quoting('标本客', (quote) =>
      quote.authentic ? {} : close(refOf(quote) * rand(...way.标本客.k), 1.2),
    ),
  },
  文管客: {
    quote: scaled('文管客', way.文管客.part),
  },
  回购客: {
    quote: scaled('回购客', (quote) => (wantedHome(quote) ? rand(...way.回购客.hit) : way.回购客.miss)),
  },
  毛料客: {
    quote: scaled('毛料客', way.毛料客.up),
  },
  供养客: {
    quote: scaled('供养客', (quote) => (devotional(quote) ? way.供养客.hit : way.供养客.miss)),
  },
  说书客: {
    offer(customer, price) {
      if (price < customer.psych || !once(customer, 'fameDone')) return null;
      gainFame(way.说书客.rep);
      return { note: MECH_NOTES.说书客.offer };
    },
  },
  代购客: {
    quote: quoting('代购客', (quote) => (quote.authentic ? times(quote, way.代购客.k) : {})),
    offer: (customer, _, { actionUsed }) =>
      actionUsed === 'evidence' && customerEvidenceV183(customer).length >= 2
        ? { leave: '你指出了几处疑点，他说要带回去与货主核实，暂不成交。' }
        : null,
  },
  比价客: {
    offer: ({ psych }, price) =>
      price < psych * way.比价客.low
        ? { leave: '他反倒起了疑心：「这么便宜……别是真有什么问题吧？算了，我不敢要。」' }
        : null,
  },
  外行客: {
    quote: quoting('外行客', ({ psych, ask }) => ({
      psych: Math.max(31, psych),
      ask: Math.max(32, Math.round(ask * way.外行客.up)),
    })),
    fit: { cash: 0.15, evidence: 0.15, rapport: 0.15 },
  },
  时令客: {
    quote: scaled('时令客', () => way.时令客.k[(Math.max(1, game().day) - 1) % 4] as number),
  },
  限时候客: {
    round(customer, session) {
      if (session.turns < way.限时候客.turns || !once(customer, 'timeUp')) return;
      customer.patience = 0;
      tell(session, '起身', MECH_NOTES.限时候客.round());
    },
  },
  // His whole way is the fixed price: it equals his reserve, and no condition moves it.
  守价客: { onePrice: true },
  暗访客: {
    quote({ psych, ask }) {
      const { kind, probe } = way.暗访客;
      const reserve = Math.max(31, psych);
      return {
        psych: reserve,
        ask: Math.max(reserve + 1, Math.round((reserve + ask) * probe)),
        meta: { kind, real: ask },
      };
    },
    round(customer, session) {
      const { real } = notesOf(customer);
      if (!real || !once(customer, 'feintDone')) return;
      customer.ask = Math.max(customer.psych + 1, Math.round(real));
      tell(session, '改口', MECH_NOTES.暗访客.round(fmtMoney(customer.ask)));
    },
  },
  迷信客: {
    quote: scaled('迷信客', (quote) => (inscribed(quote) ? way.迷信客.hit : way.迷信客.miss)),
  },
  分手客: {
    quote: scaled('分手客', way.分手客.k),
    offer(customer, price) {
      if (price < customer.psych || !once(customer, 'divDone')) return null;
      gainFame(way.分手客.rep);
      return { note: MECH_NOTES.分手客.offer };
    },
  },
  跟风客: {
    quote: quoting('跟风客', ({ psych }) => {
      const r = generosity();
      return r ? close(psych * r * rand(...way.跟风客.k), 2.2) : {};
    }),
  },
};
