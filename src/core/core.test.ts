import { afterEach, describe, expect, it, vi } from 'vitest';
import { attempt } from './attempt';
import { pick, randInt, setRandom } from './chance';
import { extendable } from './extendable';
import { earn, fmtMoney, pay } from './money';

afterEach(() => setRandom());

describe('extendable', () => {
  it('gives every caller the newest version and adds a step once', () => {
    const steps: string[] = [];
    const redraw = extendable((what: string) => steps.push(what));
    const imported = redraw;
    const tidyFirst = (next: (what: string) => number) => (what: string) => {
      steps.push('tidy');
      return next(what);
    };
    redraw.extend(tidyFirst);
    redraw.extend(tidyFirst);
    imported('shop');
    expect(steps).toEqual(['tidy', 'shop']);
  });
});

describe('attempt', () => {
  it('logs a failure under its name and goes on', () => {
    const log = vi.spyOn(console, 'error').mockImplementation(() => {});
    const failure = new Error('坏了');
    expect(
      attempt('行情', () => {
        throw failure;
      }),
    ).toBeUndefined();
    expect(log).toHaveBeenCalledWith('[行情]', failure);
    log.mockRestore();
  });
});

describe('chance', () => {
  it('reaches both ends of a range and no further', () => {
    setRandom(() => 0);
    expect([randInt(1, 6), pick(['a', 'b'])]).toEqual([1, 'a']);
    setRandom(() => 0.999999);
    expect([randInt(1, 6), pick(['a', 'b'])]).toEqual([6, 'b']);
    expect(pick([])).toBeUndefined();
  });
});

describe('money', () => {
  it.each([
    [0, '¥0'],
    [-1500, '-¥1,500'],
    [1499.5, '¥1,500'],
    [-1499.5, '-¥1,499'],
    [999_999, '¥999,999'],
    [1_000_000, '¥100万'],
    [99_999_999, '¥10000万'],
    [100_000_000, '¥1.00亿'],
    [-100_000_000, '-¥1.00亿'],
    [125_000_000, '¥1.25亿'],
    [100_500_000, '¥1.01亿'],
    [15_570_000_000, '¥155.70亿'],
    [1_234_567_000_000, '¥12345.67亿'],
  ])('writes %d as %s', (amount, text) => {
    expect(fmtMoney(amount)).toBe(text);
  });

  it.each([
    [300, 500, 0, 300],
    [500, 200, 300, 200],
    [-3000, 500, -3000, 0],
    [100, Number.NaN, 100, 0],
  ])('a cost taken from %d never raises the cash', (cash, cost, left, taken) => {
    const purse = { cash };
    expect(pay(purse, cost)).toBe(taken);
    expect(purse.cash).toBe(left);
  });

  it('adds a gain, also to a purse in the red, and nothing that is no number', () => {
    const purse = { cash: -3000 };
    earn(purse, 500);
    earn(purse, Number.NaN);
    expect(purse.cash).toBe(-2500);
  });
});
