import { expect, it } from 'vitest';
import { markRichBeat } from './highlight';
import { play } from './items.fixture';

it.each([
  [{ cash: 10_000_000 }, '大单'],
  [{ cash: 9_999_999 }, '升级'],
  [{ cash: 2000, realWorld: true }, '大单'],
  [{ cash: 1e9, ending: { id: 'legend' } }, '升级'],
])('of %j the latest highlight is %s', (changes, kept) => {
  const save = play({ ...changes, pendingRichBeat: '升级' });
  markRichBeat('大单');
  expect(save.pendingRichBeat).toBe(kept);
});
