import { readdirSync, readFileSync } from 'node:fs';
import { describe, expect, it } from 'vitest';
import { FALLBACKS } from './fallbacks';

/** Calls that are newer than Chromium 64, or missing in Safari, and are easily used by mistake. */
const NEWER =
  /\.(at|findLast|findLastIndex|flat|flatMap|matchAll|replaceAll|replaceChildren|toggleAttribute|toReversed|toSorted|toSpliced|trimEnd|trimStart|allSettled)\(|\b(fromEntries|hasOwn|groupBy|structuredClone|queueMicrotask|globalThis|randomUUID|requestIdleCallback|cancelIdleCallback)\b/g;

type Call = (...args: unknown[]) => unknown;
const CALLS: Record<string, Call> = Object.assign({}, ...FALLBACKS.map(([, calls]) => calls));
const call = (name: string, self: unknown, ...args: unknown[]) => CALLS[name]?.apply(self, args);

describe('on every web view', () => {
  it('the game finds every library call that it uses', () => {
    const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
      /(?<!\.test)\.tsx?$/.test(file),
    );
    const missing = files.flatMap((file) =>
      [...readFileSync(`src/${file}`, 'utf8').matchAll(NEWER)]
        .map(([, method, name]) => method ?? name)
        .filter((name) => !((name as string) in CALLS))
        .map((name) => `${file}: ${name}`),
    );
    expect(missing).toEqual([]);
  });

  it('the stand-ins do what the real calls do', () => {
    const list = [1, [2, [3]], 4];
    expect(call('flat', list)).toEqual(list.flat());
    expect(call('flat', list, 5)).toEqual([1, 2, 3, 4]);
    expect(call('flatMap', [1, 2], (n: number) => (n > 1 ? [n, [n]] : []))).toEqual([2, [2]]);
    expect([call('at', list, -1), call('at', list, 0), call('at', list, 9)]).toEqual([4, 1, undefined]);
    expect(call('findLast', [1, 2, 3], (n: number) => n < 3)).toBe(2);
    expect(call('fromEntries', Object, new Map([['a', 1]]))).toEqual({ a: 1 });
    expect(call('hasOwn', Object, { a: 1 }, 'toString')).toBe(false);
    expect(call('replaceAll', 'a.b.c', '.', '-')).toBe('a-b-c');
  });
});
