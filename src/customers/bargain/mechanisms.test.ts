import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import { condition, piece, play } from '../../items/items.fixture';
import type { GameState } from '../../record/state';
import type { ArchetypeTag } from '../archetypes.table';
import type { CustomerPerson, TradeLogEntry } from '../customer';
import { seller } from '../seller.fixture';
import { playConditionMove, submitOffer } from './haggle';
import { custMechForceAuth, custMechQuote } from './mechanisms';
import { customerInitNegoV183 } from './session';
import type { Move } from './voices';

let save: GameState;
beforeEach(() => {
  save = play({ cash: 1e9, rep: 50 });
});
afterEach(() => setRandom());

const paid = (price: number, ask = 1000): TradeLogEntry => ({
  week: 1,
  profile: 'relation',
  bought: price > 0,
  turns: 2,
  actions: [],
  ask,
  price,
});
const times = (n: number, entry: TradeLogEntry) => Array.from({ length: n }, () => entry);

/** The archetype's prices for a reserve of 1000 and an ask of 2000, with every random number at 0.5. */
function quote(tag: ArchetypeTag, changes: object = {}) {
  setRandom(() => 0.5);
  const person = { visits: 1 } as CustomerPerson;
  const base = { item: piece(), reference: 1500, genuineReference: 3000, psych: 1000, ask: 2000 };
  const answer = custMechQuote(tag, { ...base, authentic: true, person, ...changes });
  return answer && [answer.psych ?? 1000, answer.ask ?? 2000];
}

const coin = piece({ type: { ...piece().type, cat: '钱币', name: '花钱' } });
const bronze = piece({ type: { ...piece().type, cat: '青铜', name: '铜观音' } });

describe('a seller prices in his own way', () => {
  it.each<[string, ArchetypeTag, object, number[] | null]>([
    ['an old friend’s son on his first visit', '故人之后', {}, [1000, 2000]],
    ['on his second', '故人之后', { person: { visits: 2 } }, [920, 1840]],
    ['and at most 35 % off', '故人之后', { person: { visits: 9 } }, [650, 1300]],
    ['a repair fee on top', '装裱客', {}, [1000, 2600]],
    ['a premium for box and papers', '套装客', {}, [1000, 2300]],
    ['a copyist by the genuine value', '造假客', {}, [499, 555]],
    ['a broker by what he paid himself', '掮客', {}, [1481, 2962]],
    ['a set with a coin in it', '凑套客', { item: coin }, [1700, 3400]],
    ['a set with a bronze', '凑套客', { item: bronze }, [650, 1300]],
    ['a devotional piece', '供养客', { item: bronze }, [1400, 2800]],
    ['a specimen when it is genuine', '标本客', {}, [1000, 2000]],
    ['a specimen when it is a copy', '标本客', { authentic: false }, [210, 252]],
    ['an agent’s genuine piece', '代购客', {}, [1350, 2700]],
    ['an agent’s copy', '代购客', { authentic: false }, [1000, 2000]],
    ['an undercover buyer’s probe', '暗访客', {}, [1000, 1800]],
    ['a flawless piece of a collector', '大藏家', { item: piece({ dims: condition('best') }) }, [1300, 2600]],
    ['a flawed one', '大藏家', { item: piece({ dims: condition('worst') }) }, [700, 1400]],
    ['nothing of his own', '守价客', {}, null],
  ])('%s', (_, tag, changes, prices) => expect(quote(tag, changes)).toEqual(prices));

  it.each<[ArchetypeTag, TradeLogEntry[], number[]]>([
    ['捡漏客', times(3, paid(500)), [760, 1520]],
    ['捡漏客', times(5, paid(500)), [600, 1200]],
    ['跟风客', [], [1000, 2000]],
    ['跟风客', times(3, paid(900)), [900, 1980]],
    ['普通客', times(2, paid(900)), [1000, 2000]],
    ['普通客', [...times(3, paid(900)), paid(0)], [810, 2511]],
  ])('%s hears what the shop paid before: %#', (tag, customerTradeLog, prices) => {
    Object.assign(save, { customerTradeLog });
    expect(quote(tag)).toEqual(prices);
  });

  it('by the season', () => {
    const prices = [1, 2, 3, 4, 5].map((day) => {
      save.day = day;
      return quote('时令客')?.[0];
    });
    expect(prices).toEqual([850, 950, 1050, 1150, 850]);
  });

  it('and some know what they bring', () => {
    setRandom(() => 0.1);
    expect([custMechForceAuth('造假客'), custMechForceAuth('旧货佬')]).toEqual([true, false]);
    setRandom(() => 0.6);
    expect(['造假客', '旧货佬', '普通客'].map(custMechForceAuth)).toEqual([false, null, null]);
  });
});

describe('a condition that touches a seller’s own way', () => {
  const flawed = piece({ dims: condition('worst') });
  for (const entry of Object.values(flawed.dims ?? {})) {
    Object.assign(entry, { seen: true, playerState: entry.trueState });
  }

  it.each<[string, ArchetypeTag, Move, object, number]>([
    ['waives the repair fee', '装裱客', 'rapport', { fee: 300 }, 700],
    ['but not for money', '装裱客', 'cash', { fee: 300 }, 1000],
    ['waives the premium', '套装客', 'cash', { add: 300 }, 700],
    ['exposes an invented bid', '转述客', 'evidence', { lie: true }, 112],
    ['finds none to expose', '转述客', 'evidence', { lie: false }, 1000],
    ['proves the case to a scholar', '考据客', 'evidence', {}, 105],
    ['names what a broker paid', '掮客', 'evidence', { kind: 'commission', base: 400 }, 400],
    ['recalls the old man', '继承客', 'rapport', {}, 640],
    ['pays a student’s fees', '学生藏友', 'cash', {}, 685],
    ['holds his price list against the piece', '仿单客', 'evidence', {}, 730],
  ])('%s', (_, tag, move, mechMeta, most) => {
    // The move's own random roll fails, so it lowers the price as little as possible.
    setRandom(() => 0.999);
    const customer = seller(tag, { item: flawed, ask: 1000, mechMeta });
    playConditionMove(customer, move);
    const { history } = customerInitNegoV183(customer);
    const cut = history.find(({ text }) => text.includes(' → '))?.text;
    expect(cut).toContain(`要价  ¥${most.toLocaleString('en')} → `);
  });

  it('drives a shill away, whatever the luck', () => {
    const customer = seller('托儿', { item: flawed });
    expect(playConditionMove(customer, 'evidence')).toMatchObject({ end: 'left' });
    expect(save.rep).toBe(53);
    expect(save.log.at(-1)?.text).toContain('赵木匠灰溜溜地走了');
  });
});

describe('an offer that touches a seller’s own way', () => {
  const offer = (tag: ArchetypeTag, price: number, changes = {}) => {
    const customer = seller(tag, changes);
    return { customer, end: submitOffer(customer, price, false).end };
  };

  it.each<[string, ArchetypeTag, number, object, string]>([
    ['an expert leaves an insult', '行家客', 84, {}, 'left'],
    ['and answers a low price', '行家客', 86, {}, 'open'],
    ['a timid one suspects a bargain', '比价客', 85, {}, 'left'],
    ['a rich one gives way for a fair price', '暴发户', 92, {}, 'accepted'],
    ['but minds his face', '暴发户', 150, { ask: 400 }, 'left'],
    ['an apprentice asks his master', '学徒客', 95, {}, 'accepted'],
    ['who has his limits', '学徒客', 85, {}, 'open'],
  ])('%s', (_, tag, price, changes, end) => expect(offer(tag, price, changes).end).toBe(end));

  it('moves reputation once it is accepted, and never before', () => {
    offer('说书客', 99);
    offer('分手客', 99);
    expect(save.rep).toBe(50);
    expect(offer('说书客', 100).end).toBe('accepted');
    expect(save.rep).toBe(52);
    offer('分手客', 100);
    expect(save.rep).toBe(51);
  });

  it('uses up a monk’s gift only when he takes it', () => {
    const { customer, end } = offer('云游道人', 98, { ask: 102 });
    expect([end, customer.mechMeta?.fateDone]).toEqual(['open', undefined]);
    expect(submitOffer(customer, 101, false)).toEqual({ end: 'accepted', fate: true });
  });

  it('changes the prices of those who live by change', () => {
    setRandom(() => 0.5);
    expect(offer('同行客', 70).customer.psych).toBe(105);
    expect(offer('亡命客', 70, { negoV183: undefined }).customer).toMatchObject({ psych: 84, ask: 151 });
    expect(offer('捧场客', 70).customer).toMatchObject({ psych: 114, ask: 205 });
    expect(offer('学生藏友', 70).customer).toMatchObject({ psych: 104, ask: 187 });
    expect(offer('学生藏友', 70, { mechMeta: { cashDone: true } }).customer).toMatchObject({ psych: 100 });
    expect(offer('暗访客', 70, { mechMeta: { real: 300 } }).customer).toMatchObject({
      ask: 300,
      counter: 130,
    });
    expect(offer('赌徒客', 70, { mechMeta: { ref: 1000 } }).customer).toMatchObject({
      psych: 1125,
      ask: 1603,
    });
  });

  it('brings a hurried seller down to his floor at the last chance, and never up', () => {
    setRandom(() => 0.5);
    const dear = seller('急售客');
    submitOffer(dear, 60, false);
    submitOffer(dear, 70, false);
    // 93 after the first refused offer, then the final drop.
    expect(dear).toMatchObject({ psych: 58, ask: 68 });
    const cheap = seller('急售客', { psych: 20, ask: 26 });
    for (const price of [12, 13]) {
      const before = cheap.counter ?? cheap.ask;
      submitOffer(cheap, price, false);
      expect(cheap.counter).toBeLessThanOrEqual(before);
    }
    expect(offer('暴发户', 19, { psych: 20, ask: 26 }).end).toBe('accepted');
  });
});
