import { expect, it } from 'vitest';
import { play } from '../items/items.fixture';
import { setState } from '../record/state';
import { invCap, shopSellMul } from '../shop/shop';
import { isRealWorld, rw257Mid, rw257Price, rw257SaleMul, rwG, rwMoney } from './realworld';

it.each([
  [2999.6, 3000],
  [3001, 3000],
  [4000, 3464],
  [300_000, 30_000],
  [-20_000, -7746],
  [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY],
  ['一百', 0],
])('shrinks %s to %s', (amount, size) => {
  expect(rwMoney(amount)).toBe(size);
});

it('answers by the economy of the present save', () => {
  const answers = () => [
    isRealWorld(),
    rw257Price(300_000),
    rwG('bailCost', 20_000),
    rw257SaleMul(null, 2.5),
  ];
  play({ realWorld: true });
  expect(answers()).toEqual([true, 30_000, 800, 1.35]);
  expect(rw257Mid({ minV: 12_000, maxV: 300_000 })).toBe(18_000);
  play({ realWorld: undefined });
  expect(answers()).toEqual([false, 300_000, 20_000, 2.5]);
  expect(rw257Mid({ minV: 12_000, maxV: 300_000 })).toBe(156_000);
  setState(null);
  expect(answers()).toEqual([false, 300_000, 20_000, 2.5]);
});

it.each([
  [0, 16],
  [7, 100],
  [8, 113],
  [17, 500],
  [40, 500],
])('%d storerooms hold %d items', (storage, places) => {
  play({ decor: { storage } });
  expect(invCap()).toBe(places);
});

it('reads the shop’s level, and the last one above that', () => {
  play({ shopLv: 4 });
  expect(shopSellMul()).toBe(0.12);
  play({ shopLv: 12 });
  expect(shopSellMul()).toBe(0.23);
});
