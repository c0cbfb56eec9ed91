import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import { condition, piece, play } from '../../items/items.fixture';
import type { GameState } from '../../record/state';
import type { CustomerPerson, NegoSession } from '../customer';
import { CUSTOMER_ARCH_LINES_V222 } from '../late/texts';
import { seller } from '../seller.fixture';
import { playConditionMove, submitOffer } from './haggle';
import { visiblePrice } from './prices';
import { customerSyncQuote258 } from './quote';
import { customerInitNegoV183, customerRecordOutcomeV183 } from './session';
import { customerLineV183 } from './speech';

let save: GameState;
beforeEach(() => {
  save = play({ cash: 10_000 });
});
afterEach(() => setRandom());

// An archetype whose own pricing rules have no effect here. It has five turns, but the figures below need four.
const plain = (changes: Parameters<typeof seller>[1] = {}, session: Partial<NegoSession> = {}) => {
  const customer = seller('生手客', changes);
  Object.assign(customerInitNegoV183(customer), { maxTurns: 4 }, session);
  return customer;
};

describe('an offer', () => {
  it('is taken at the reserve, and answered below it with a price that only falls', () => {
    const customer = plain();
    expect(submitOffer(customer, 90, false)).toEqual({ end: 'open', before: 180, extreme: false });
    expect(customer).toMatchObject({ patience: 56, counter: 127, negoV183: { trust: 47, bestOffer: 90 } });
    expect(submitOffer(customer, 90, false)).toEqual({ end: 'open', before: 127, extreme: false });
    expect(customer).toMatchObject({ patience: 13, counter: 124, negoV183: { trust: 37 } });
    expect(submitOffer(customer, 100, false)).toEqual({ end: 'accepted', fate: false });
  });

  it('wears his patience out, or his turns', () => {
    const tired = plain();
    for (const price of [90, 90]) submitOffer(tired, price, false);
    expect(submitOffer(tired, 95, false)).toEqual({ end: 'left', why: '重复或过低的报价耗尽了耐心。' });
    const last = plain({}, { turns: 3 });
    expect(submitOffer(last, 99, false)).toEqual({ end: 'left', why: '约好的商谈机会已经用完。' });
    expect(last.counter).toBeNull();
  });

  it('that insults him costs the most', () => {
    const customer = plain();
    expect(submitOffer(customer, 80, false)).toMatchObject({ extreme: true });
    expect(customer).toMatchObject({ patience: 54, negoV183: { trust: 30 } });
  });

  it.each<[string, number, object, string]>([
    ['no sum', 0, {}, '请输入有效的整数报价。'],
    ['more than the purse holds', 10_001, {}, '现银不足，请先留足成交款。'],
    ['a full warehouse', 90, { inv: Array.from({ length: 16 }, () => piece()) }, '仓库满了，请先腾出地方。'],
  ])('is refused for %s and costs no turn', (_, price, changes, why) => {
    Object.assign(save, changes);
    const customer = plain();
    expect(submitOffer(customer, price, false)).toEqual({ end: 'refused', why });
    expect(customer.negoV183?.turns).toBe(0);
  });
});

describe('a condition', () => {
  it.each([
    ['brings him near his reserve', 0.5, 114],
    ['or hardly moves him', 0.95, 136],
  ])('%s', (_, luck, ask) => {
    const customer = plain({ ask: 200 });
    setRandom(() => luck);
    expect(playConditionMove(customer, 'rapport')).toEqual({ end: 'open', before: 200, extreme: false });
    expect(customer).toMatchObject({ psych: 100, ask, counter: Math.round(100 + (ask - 100) * 0.45) });
    expect(customer).toMatchObject({
      patience: 78,
      negoV183: { trust: 75, turns: 1, actionUsed: 'rapport' },
    });
  });

  it('of ready money leaves two more turns at most, and there is only one condition', () => {
    const customer = plain({}, { maxTurns: 5 });
    playConditionMove(customer, 'cash');
    expect(customer.negoV183?.maxTurns).toBe(3);
    expect(playConditionMove(customer, 'rapport')).toMatchObject({
      why: expect.stringMatching('只能选一个条件'),
    });
    const late = plain({}, { turns: 3 });
    expect(playConditionMove(late, 'cash')).toEqual({ end: 'refused', why: '请把最后一次机会留给报价。' });
    expect(playConditionMove(seller('守价客'), 'cash')).toMatchObject({
      why: expect.stringMatching('一口价'),
    });
  });

  it('of evidence needs a fault that the player has read, true or not', () => {
    const item = piece({ dims: condition('best') });
    const customer = plain({ item });
    expect(playConditionMove(customer, 'evidence')).toMatchObject({ end: 'refused' });
    Object.assign(item.dims?.款识 ?? {}, { seen: true, playerState: 'kuan_fake' });
    const worst = condition('worst').款识?.trueState;
    Object.assign(item.dims?.款识 ?? {}, { playerState: worst });
    expect(playConditionMove(customer, 'evidence')).toMatchObject({ end: 'open' });
    expect(save.log.at(-1)?.text).toContain('你提出已观察到的款识问题。');
  });

  it('leaves the visible price alone where there is no room', () => {
    const customer = plain({ ask: 100 });
    playConditionMove(customer, 'rapport');
    expect([customer.ask, visiblePrice(customer)]).toEqual([101, 100]);
  });
});

describe('the record of a bargain', () => {
  it('goes on from an older save, with one more turn at least', () => {
    const customer = seller('生手客', { round: 9, ask: 0, psych: 0, returning: true });
    expect(customerInitNegoV183(customer)).toMatchObject({ turns: 9, maxTurns: 10, trust: 62 });
    expect(customer).toMatchObject({ ask: 20, psych: 20 });
    const stored = JSON.parse(JSON.stringify(customer.negoV183));
    Object.assign(stored, { actionUsed: undefined, actions: { cash: true }, profile: '旧脾气' });
    customer.negoV183 = stored;
    expect(customerInitNegoV183(customer)).toMatchObject({ actionUsed: 'cash', profile: 'relation' });
  });

  it('is closed once, with the seller and in the log of the last hundred', () => {
    const person = { id: 'p', deals: 0, rapport: 6, nextWeek: 0 } as CustomerPerson;
    Object.assign(save, { day: 7, customerPeople: [person] });
    const customer = plain({ personId: 'p', lastPaidV183: 120 });
    customerRecordOutcomeV183(customer, true);
    customerRecordOutcomeV183(customer, false);
    expect(person).toMatchObject({ deals: 1, rapport: 6, nextWeek: 10 });
    expect(save.customerTradeLog).toMatchObject([{ week: 7, bought: true, price: 120, ask: 180 }]);
    for (let n = 0; n < 100; n++) {
      customerRecordOutcomeV183(plain({ personId: 'p' }, { trust: 29 }), false);
    }
    expect(person.rapport).toBe(0);
    expect(save.customerTradeLog).toHaveLength(100);
    expect(save.customerTradeLog?.[0]?.bought).toBe(false);
  });
});

it('keeps his prices whole and in order', () => {
  const customer = seller('生手客', { psych: 99.6, ask: 80, counter: 300 });
  customerSyncQuote258(customer);
  expect(customer).toMatchObject({ psych: 100, bottom: 100, ask: 100, counter: 100 });
});

it('lets a seller answer in the words of his kind now and then, and a woman in hers', () => {
  const own = CUSTOMER_ARCH_LINES_V222.赌徒客;
  const customer = seller('赌徒客', { sex: 'F' });
  const session = customerInitNegoV183(customer);
  const said = Array.from({ length: 600 }, () => customerLineV183(customer, session, 'counter'));
  expect(said.filter((line) => own?.includes(line)).length / said.length).toBeCloseTo(0.35, 1);
  expect(said.some((line, i) => line === said[i - 1])).toBe(false);
  expect(session.history).toHaveLength(8);
});
