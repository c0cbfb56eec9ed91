// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setRandom } from '../core/chance';
import * as walkIn from '../customers/arrive/walk-in';
import type { Customer } from '../customers/customer';
import { seller } from '../customers/seller.fixture';
import { SPECIAL_CUSTOMERS } from '../events/special-guests.table';
import { condition, piece, play } from '../items/items.fixture';
import { itemSellPrice } from '../items/price/sell-price';
import { SHOP_MGR_ABILITIES } from '../people/managers.table';
import type { GameState } from '../record/state';
import { mgrDecide } from './decision';
import { mgrRunWeek } from './manager-week';

vi.mock('../customers/arrive/walk-in', { spy: true });

let save: GameState;

/** A shop with plenty of cash, managed by this partner. The week's walk-ins come in the given order. */
function shop(id: string, changes: Partial<GameState> = {}, sellers: Customer[] = []): GameState {
  save = play({
    day: 30,
    cash: 1_000_000,
    dayMax: 4,
    spRollWeek: 30,
    spRollHit: false,
    lastSpecialWeek: 29,
    ...changes,
  });
  save.wealth.loveAff[id] = 100;
  save.shopMgr = { ...save.shopMgr, id, ...changes.shopMgr };
  const coming = [...sellers];
  vi.mocked(walkIn.customerBuildV183).mockImplementation(
    () => coming.shift() ?? seller('普通客', { ask: 9e15 }),
  );
  save.customer = coming.shift() ?? null;
  return save;
}

/** Makes every random draw return this value. With 0, every chance comes true and every `eye` is right. */
const luck = (draw: number) => setRandom(() => draw);

const report = () => save.shopMgr.lastReport?.rep ?? expect.fail();
const asking = (ask: number, changes: Partial<Customer> = {}) =>
  seller('普通客', {
    ask,
    psych: Math.round(ask / 2),
    item: piece({ customerReference: 10_000 }),
    ...changes,
  });

beforeEach(() => {
  document.body.innerHTML = '<div id="fbOverlay"></div>';
  vi.spyOn(console, 'error').mockImplementation(() => {});
  luck(0.5);
});
afterEach(() => {
  setRandom();
  SPECIAL_CUSTOMERS.length = 0;
});

describe('what a manager makes of a seller', () => {
  const decide = (id: string, visitor: Customer, idx = 0) =>
    mgrDecide(visitor, SHOP_MGR_ABILITIES[id] ?? expect.fail(), idx);

  it.each<[string, string, Customer, Partial<GameState['shopMgr']>, string, string]>([
    ['an ask at her limit is hers', 'lf1', asking(100_000, { psych: 200 }), {}, 'buy', ''],
    ['one yuan more is the player’s', 'lf1', asking(100_001, { psych: 200 }), {}, 'hold', ''],
    ['a timid one leaves more to him', 'lf2', asking(240_001, { psych: 200 }), {}, 'hold', ''],
    [
      'the least price comes first',
      'lf1',
      asking(200_000),
      { minPrice: 300_000 },
      'reject',
      '你交代过，这么小的生意就不必收了',
    ],
    ['too dear for what it is', 'lf1', asking(90_000), {}, 'reject', '他要得太狠了，我没敢应'],
    ['a brave one pays more', 'lm1', asking(9000, { psych: 7000 }), { style: 'brave' }, 'buy', ''],
    [
      'a careful one doesn’t',
      'lm1',
      asking(9000, { psych: 7000 }),
      { style: 'safe' },
      'reject',
      '他要得太狠了，我没敢应',
    ],
    [
      'too modern for her taste',
      'lf11',
      asking(90, { item: piece({ era: '六十年代' }) }),
      {},
      'reject',
      '近现代的物件，她提不起兴致',
    ],
    [
      'too worn for his',
      'lm5',
      asking(90, { item: piece({ cond: 0.77 }) }),
      {},
      'reject',
      '品相不入眼，她摇了摇头',
    ],
    [
      'too small for the great',
      'lm11',
      asking(90, { item: piece({ customerReference: 100 }) }),
      {},
      'reject',
      '这点小东西，她看不上眼',
    ],
  ])('%s', (_, id, visitor, orders, action, note) => {
    shop(id);
    Object.assign(save.shopMgr, orders);
    expect(decide(id, visitor)).toMatchObject({ action, note });
  });

  it('the eye is right as often as it is good, and a second look finds half of the fakes', () => {
    const fake = asking(100, { item: piece({ authentic: false, trueValue: 0 }) });
    shop('lm2');
    luck(0.62);
    expect([decide('lm2', fake).thinksReal, decide('lm2', asking(100)).thinksReal]).toEqual([false, true]);
    luck(0.64);
    expect([decide('lm2', fake).action, decide('lm2', asking(100)).thinksReal]).toEqual(['buy', false]);
    const draws = [0.64, 0.4];
    setRandom(() => draws.shift() ?? 0.5);
    expect(decide('lm2', fake).note).toBe('我看着像仿的，没敢收');
  });

  it('a price lies between the reserve and the ask, and a soft heart adds to it', () => {
    shop('lf1');
    const price = (arch: '普通客' | '急售客') =>
      decide('lf1', seller(arch, { ask: 2000, psych: 1000, item: piece({ customerReference: 10_000 }) }))
        .price;
    expect([price('普通客'), price('急售客')]).toEqual([1649, 1847]);
    save.cash = 1648;
    expect(decide('lf1', asking(2000)).note).toBe('柜上的现钱不够，我没敢应');
  });
});

describe('a manager’s week', () => {
  it('buys, refuses, and leaves to the player what is too dear for her, but not everybody', () => {
    const dear = () => asking(200_000, { name: '阔客' });
    shop('lf1', { dayMax: 5 }, [asking(2000), dear(), dear(), dear(), asking(90_000)]);
    save.dayMax = 4;
    mgrRunWeek();
    const { bought, rejected, held, spent, entries } = report();
    expect([bought, rejected, held.length, save.dayCustomers]).toEqual([1, 1, 2, 4]);
    expect(entries[1]).toMatchObject({ note: '这件超我权限，我没敢收，替您婉拒了', thinksReal: true });
    expect([save.cash, save.inv.length]).toEqual([1_000_000 - spent, 1]);
    // The first of them is at the counter and no longer in `custHold`.
    expect(save.customer).toMatchObject({ name: '阔客', _mgrHeld: true });
    expect(save.custHold).toHaveLength(1);
  });

  it('does nothing while nobody is in charge, or she rests, or the player is in prison', () => {
    const waiting = asking(2000);
    shop('lf1', {}, [waiting]);
    const before = { ...save.shopMgr };
    for (const idle of [{ id: null }, { paused: true }]) {
      save.shopMgr = { ...before, ...idle };
      expect(mgrRunWeek()).toBe(false);
    }
    save.shopMgr = before;
    save.jail = { ...save.jail, active: true } as GameState['jail'];
    expect(mgrRunWeek()).toBe(false);
    expect([save.customer, save.shopMgr.lastReport]).toEqual([waiting, null]);
  });

  it('leaves every guest with a story to the player, without counting them against her', () => {
    const guests = [
      asking(1, { special: true }),
      asking(1, { rumorId: 'A01' }),
      asking(1, { partyGuest: true }),
    ];
    shop('lf9', { dayMax: 5 }, [...guests, asking(2000), asking(2000)]);
    mgrRunWeek();
    // lf9's first ordinary visitor only looks around.
    expect(report()).toMatchObject({ window: 1, bought: 1, held: [] });
    expect([save.customer, ...save.custHold]).toEqual(guests);
  });

  it('an extra guest takes an ordinary seller’s place, never that of another guest', () => {
    SPECIAL_CUSTOMERS.push({ id: 'sp1', name: '华侨', gender: 'F', title: '', avatar: '', intro: '' });
    const rumored = asking(1, { rumorId: 'A01' });
    shop('lm6', { dayMax: 2 }, [rumored, asking(2000)]);
    luck(0);
    mgrRunWeek();
    expect([save.customer, ...save.custHold].map((one) => one?.name)).toEqual(['赵木匠', '华侨']);
    const invited = asking(1, { partyGuest: true });
    shop('lm6', { dayMax: 1 }, [invited]);
    mgrRunWeek();
    expect([save.customer, save.custHold]).toEqual([invited, []]);
  });

  it.each([
    ['lf7', 'absent', 0, 7],
    ['lm7', 'half', 3, 4],
  ] as const)('%s is %s now and then, and leaves the rest to the player', (id, mood, served, left) => {
    shop(
      id,
      { dayMax: 7 },
      Array.from({ length: 7 }, () => asking(9000, { psych: 8999 })),
    );
    luck(0);
    mgrRunWeek();
    expect(report()).toMatchObject({ [mood]: true, held: { length: left }, entries: { length: served } });
    expect([save.customer, ...save.custHold]).toHaveLength(left);
  });

  it('fees come out of what is there', () => {
    const dear = asking(6000, { psych: 5000, item: piece({ customerReference: 1e6 }) });
    shop('lm8', { dayMax: 1, cash: 5200 }, [dear]);
    mgrRunWeek();
    expect([report().spent, report().fee, save.cash]).toEqual([5130, 70, 0]);
    shop('lm12', { dayMax: 1, cash: 1e9 }, [asking(6000)]);
    mgrRunWeek();
    expect(report().fee).toBe(Math.round(report().spent * 0.08));
  });

  it('keeps a hundred waiting sellers, and lets those go first who only want to sell', () => {
    const story = asking(1, { special: true });
    const old = Array.from({ length: 99 }, () => asking(1));
    shop('lf7', { dayMax: 3, custHold: [story, ...old] }, [asking(1), asking(1), asking(1)]);
    luck(0);
    mgrRunWeek();
    expect(save.customer).toBe(story);
    expect(save.custHold).toHaveLength(99);
    expect(save.custHold[0]).toBe(old[3]);
  });

  it('a batch that breaks off leaves a counter that works', () => {
    const broken = Object.assign(asking(2000), { item: null });
    const next = asking(2000);
    shop('lf1', { dayMax: 3 }, [asking(1500), broken, next]);
    expect(mgrRunWeek()).toBe(true);
    expect([report().bought, save.inv.length, save.customer]).toEqual([1, 1, next]);
  });
});

describe('selling for the player', () => {
  const sell = (inv: GameState['inv'], orders: Partial<GameState['shopMgr']> = {}) => {
    shop('lf1', { inv, cash: 0, dayMax: 0 });
    Object.assign(save.shopMgr, { autoSell: true, ...orders });
    mgrRunWeek();
    return report();
  };

  it('sells what is known to be good and free, and keeps the rest', () => {
    const good = piece({ buy: 4000 });
    const kept = [
      piece({ known: false }),
      piece({ authentic: false }),
      piece({ forged: true }),
      piece({ risky: true }),
      piece({ locked: true }),
      piece({ relic: true }),
      piece({ tombGrade: '绝世孤品' }),
      piece({ trueValue: 1e6 }),
    ];
    play();
    const { price } = itemSellPrice(good);
    expect(sell([good, ...kept], { autoSellCap: price })).toMatchObject({
      autoSell: 1,
      autoSellKept: 1,
      autoSellRareKept: 2,
      autoSellItems: [{ name: good.name, price, profit: price - 4000 }],
    });
    expect([save.inv, save.cash, save.totalProfit]).toEqual([kept, price, price - 4000]);
    expect(save.log.filter(({ text }) => text.includes('自动卖出'))).toHaveLength(1);
  });

  it('prices a piece by what the player still owns, not by what she has just sold', () => {
    const stock = [4e7, 1.5e8].map((trueValue) => piece({ trueValue, buy: 0, econV2: true }));
    expect(sell(stock).autoSellItems?.[1]?.price).toBeGreaterThan(1.4e8);
  });

  it('keeps flawless pieces when told to, and sells them otherwise', () => {
    const flawless = () => piece({ dims: condition('best') });
    expect(sell([flawless()], { autoSellGreen: false })).toMatchObject({ autoSell: 0, autoSellGreenKept: 1 });
    expect(sell([flawless()])).toMatchObject({ autoSell: 1, autoSellGreenKept: 0 });
  });

  it('closes the inspection of what it sold; what was paid for is gone even if the booking fails', () => {
    const item = piece();
    shop('lf1', {
      inv: [item],
      dayMax: 0,
      whAppr: { item } as GameState['whAppr'],
      stats: undefined as never,
    });
    save.shopMgr.autoSell = true;
    mgrRunWeek();
    expect([save.inv, save.whAppr]).toEqual([[], null]);
  });
});
