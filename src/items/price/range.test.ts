import { afterEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import { play } from '../items.fixture';
import { baseRangeFor, fakeBaseOf, fakeValueMul, relicValueMul, valueMul } from './range';

afterEach(() => setRandom());

it.each([
  [-5_000_000, 1, 1],
  [1_000_000, 1, 1],
  [10_000_000, 5.5, 4.4],
  [100_000_000, 10, 8],
  [500_000_000, 30, 24],
  [5_000_000_000, 80, 50],
  [8_200_000_000, 100, 50],
  [1e12, 100, 50],
])('at a net worth of %d new items are worth %d times as much, relics %d times', (cash, items, relics) => {
  play({ cash });
  expect(valueMul()).toBeCloseTo(items, 9);
  expect(relicValueMul()).toBeCloseTo(relics, 9);
  play({ cash, realWorld: true });
  expect([valueMul(), relicValueMul()]).toEqual([1, 1]);
});

describe('the range of a new item', () => {
  const template = (minV: number, maxV: number, xs = false) => ({ minV, maxV, xs });

  it.each([
    ['small', 1_000_000, template(10, 600), [20, 600]],
    ['small, up to its cap', 100_000_000, template(4000, 90_000), [40_000, 900_000]],
    ['middling and doubled, up to its cap', 1_000_000, template(100_000, 400_000), [200_000, 400_000]],
    ['large: its cap grows single', 100_000_000, template(200_000, 1_400_000), [4_000_000, 20_000_000]],
    ['top: no cap', 1_000_000, template(300_000, 4_000_000), [600_000, 8_000_000]],
    ['a national treasure: its own curve', 100_000_000, template(1e8, 9e8, true), [8e8, 7.2e9]],
  ])('%s', (_case, cash, row, range) => {
    play({ cash });
    expect(baseRangeFor(row)).toEqual(range);
  });

  it('ends at five thousand million but for one draw in ten million', () => {
    play({ cash: 8_200_000_000 });
    const top = template(5_000_000, 110_000_000);
    setRandom(() => 0.5);
    expect(baseRangeFor(top)).toEqual([1_000_000_000, 5_000_000_000]);
    setRandom(() => 0);
    expect(baseRangeFor(top)).toEqual([1_000_000_000, 22_000_000_000]);
  });

  it('is the compressed range in the real world, whatever the template', () => {
    play({ cash: 1e12, realWorld: true });
    expect(baseRangeFor(template(12_000, 300_000))).toEqual([6000, 30_000]);
    expect(baseRangeFor(template(12_000, 300_000, true))).toEqual([6000, 30_000]);
    expect(baseRangeFor(template(5, 10))).toEqual([20, 20]);
  });
});

it('values fakes on a flatter axis', () => {
  play({ cash: 10_000_000 });
  const row = { minV: 1000, maxV: 10_000 };
  expect(fakeBaseOf({ ...row, fakeBase: [50, 900] })).toEqual([50, 900]);
  expect(fakeBaseOf(row)).toEqual([300, 3000]);
  expect(fakeBaseOf({})).toEqual([60, 300]);
  // The genuine value grows to 5.5 times; fakes gain 6 % of that rise.
  expect(fakeValueMul(row)).toBeCloseTo(1.27);
  expect(fakeValueMul({})).toBeCloseTo(1.27);

  play({ realWorld: true });
  expect(fakeBaseOf({ minV: 12_000, maxV: 300_000, fakeBase: [50, 900] })).toEqual([1800, 9000]);
  expect(fakeValueMul(row)).toBe(1);
});
