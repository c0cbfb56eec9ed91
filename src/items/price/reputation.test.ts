import { describe, expect, it, vi } from 'vitest';
import { setRandom } from '../../core/chance';
import { applyEventChoice, eventChoice, spCash, spDrawOf } from '../event-choice';
import { piece, play } from '../items.fixture';
import { goodTierBoost, goodTierFloor, goodTierOf } from './good-tiers';
import { addMerit, addRep, meritFromSale, repSaleMinProfit, tryRepFromSale } from './reputation';
import { meritOf, repEff } from './standing';

describe('reputation', () => {
  it('stays between 0 and 200 and counts up to 100 in prices', () => {
    const save = play({ rep: 195 });
    expect([addRep(save, 9), repEff(), addRep(save, -300), repEff()]).toEqual([200, 100, 0, 0]);
  });

  it.each([
    [1, 0],
    [5, 2],
    [9, 4],
    [-8, -4],
    [-1, -1],
  ])('a change of %d inside an event choice is %d', (n, change) => {
    const save = play({ rep: 50 });
    expect(applyEventChoice(() => addRep(save, n))).toBe(50 + change);
    expect(addRep(save, 1)).toBe(51 + change);
  });

  it('is halved no longer when the choice failed', () => {
    const save = play();
    expect(() =>
      applyEventChoice(() => {
        throw new Error('选项出错');
      }),
    ).toThrow();
    expect(addRep(save, 1)).toBe(1);
  });

  it('comes from two good genuine sales a week', () => {
    const save = play({ day: 5 });
    const vase = piece({ buy: 1000 });
    const sell = (price: number) => tryRepFromSale(vase, price);
    expect([sell(1199), sell(1200), sell(1200), sell(9000), save.rep]).toEqual([0, 1, 1, 0, 2]);
    save.day = 6;
    expect([sell(1200), tryRepFromSale(piece({ authentic: false, forged: true }), 9e9)]).toEqual([1, 0]);
  });

  it.each([
    [{ cash: -500 }, 200],
    [{ cash: 1_000_000 }, 1000],
    [{ cash: 5e9 }, 1_000_000],
    [{ cash: 5e9, realWorld: true, rep: 120 }, 580],
    [{ realWorld: true }, 80],
  ])('asks a sale of %j for a profit of %d', (changes, profit) => {
    play(changes);
    expect(repSaleMinProfit()).toBe(profit);
  });
});

describe('merit', () => {
  it('comes from three genuine sales a week and goes with every fake', () => {
    const save = play();
    for (let i = 0; i < 5; i++) meritFromSale(piece());
    expect(save.merit).toBe(3);
    for (let i = 0; i < 5; i++) meritFromSale(piece({ authentic: false }));
    expect(save.merit).toBe(0);
  });

  it('reads a value out of bounds as its bound', () => {
    const save = play({ merit: 104 });
    expect([meritOf(save), addMerit(save, 0), addMerit(save, 1)]).toEqual([100, 100, 100]);
  });
});

describe('goods tiers', () => {
  it.each([
    ['too little money', { rep: 100, merit: 75, cash: 300_000 }, 0],
    ['debts', { rep: 100, merit: 75, cash: -300_000 }, 0],
    ['the first tier', { rep: 100, merit: 75, cash: 400_000 }, 1],
    ['the first tier of the real world', { rep: 100, merit: 75, cash: 30_000, realWorld: true }, 1],
    ['merit a point short', { rep: 96, merit: 47, cash: 1e12 }, 3],
    ['reputation a point short', { rep: 99, merit: 80, cash: 1e12 }, 5],
    ['everything', { rep: 200, merit: 75, cash: 800_000_000 }, 6],
  ])('with %s', (_case, changes, tier) => {
    expect(goodTierOf(play(changes))).toBe(tier);
  });

  it('never falls for want of a valuation', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    const save = play({ rep: 100, merit: 75 });
    Object.defineProperty(save, 'cash', {
      get() {
        throw new Error('账本坏了');
      },
    });
    expect(goodTierOf(save)).toBe(6);
    log.mockRestore();
  });

  it('make walk-in goods dearer from the fourth on', () => {
    const best = { rep: 100, merit: 75, cash: 1e9 };
    play(best);
    expect([goodTierBoost(), goodTierFloor()]).toEqual([5, 20_000_000]);
    play({ ...best, realWorld: true });
    expect([goodTierBoost(), goodTierFloor()]).toEqual([1.45, 800_000]);
    play({ ...best, merit: 35 });
    expect([goodTierBoost(), goodTierFloor()]).toEqual([1, 0]);
    play();
    expect([goodTierBoost(), goodTierFloor()]).toEqual([1, 0]);
  });
});

it.each([
  [300, -500, 0, '支出 ¥500。'],
  [-3000, -500, -3000, '支出 ¥500。'],
  [-3000, 500, -2500, '入账 ¥500。'],
])('a guest’s option moves cash of %d by %d to %d', (cash, change, left, text) => {
  const save = play({ cash });
  expect([spCash(save, change), save.cash]).toEqual([text, left]);
});

it('draws the luck of a guest’s option once: a quarter doubles, a quarter comes to nothing', () => {
  const luck = [0, 0.249, 0.25, 0.749, 0.75, 0.999].map((draw) => {
    eventChoice.SP_LAST_DRAW = null;
    setRandom(() => draw);
    return spDrawOf().x;
  });
  expect(luck).toEqual([2, 2, 1, 1, 0, 0]);
  setRandom(() => 0);
  expect(spDrawOf().k).toBe('miss');
  setRandom();
});
