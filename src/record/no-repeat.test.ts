import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { lineNoRepeat, pickNoRepeat, recentMem } from './no-repeat';
import { type GameState, setState, state } from './state';

beforeEach(() => setState({ recent: {} } as GameState));
afterEach(() => setState(null));

const draws = (list: readonly string[], count: number, cap?: number) =>
  Array.from({ length: count }, () => pickNoRepeat(list, 'k', cap));

describe('drawing without repeats', () => {
  it('alternates between two, and shows all of five before one returns', () => {
    expect(draws(['a'], 3)).toEqual(['a', 'a', 'a']);
    const two = draws(['b', 'c'], 6).join('');
    expect(['bcbcbc', 'cbcbcb']).toContain(two);
    const five = draws(['1', '2', '3', '4', '5'], 20, 12);
    for (let n = 0; n + 5 <= five.length; n++) expect(new Set(five.slice(n, n + 5)).size).toBe(5);
  });

  it('knows a row by its id, name or title, and mends a damaged memory', () => {
    setState({ recent: { people: 'x' } } as never);
    const people = [{ name: '周' }, { title: '马' }];
    const first = pickNoRepeat(people, 'people');
    expect(pickNoRepeat(people, 'people')).not.toBe(first);
    expect(recentMem('people')).toHaveLength(1);
    lineNoRepeat(['天光大好', '细雨'], 'wx');
    expect(Object.keys(state?.recent ?? {})).toEqual(['people', 'ln_wx']);
  });

  it('remembers nothing without a game, and has nothing from an empty list', () => {
    setState(null);
    expect(draws(['a', 'b'], 1)[0]).toMatch(/a|b/);
    expect([recentMem('k'), lineNoRepeat([], 'k')]).toEqual([[], null]);
  });
});
