// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { play } from '../items/items.fixture';
import { progress } from '../record/progress';
import { rollTianji, tianjiCandidates } from './omens';
import { checkAch } from './titles';

const rich = { cash: 40_000_000, rep: 20, day: 299 };

it('from week 300 on an omen comes by luck, and after 48 weeks of waiting for certain', () => {
  progress.register({ titles: checkAch });
  setRandom(() => 0.5);
  const save = play(rich);
  rollTianji();
  expect(save.tianji).toEqual({ week: 0, got: {}, pity: 0 });
  for (let week = 0; week < 47; week++) {
    save.day++;
    rollTianji();
    rollTianji();
  }
  // Weeks without a candidate don't count, and don't reset the counter.
  save.cash = 0;
  save.day++;
  rollTianji();
  expect(save.tianji).toEqual({ week: 347, got: {}, pity: 47 });
  save.cash = rich.cash;
  save.day++;
  rollTianji();
  const [key] = Object.keys(save.tianji.got);
  expect(save.tianji).toMatchObject({ pity: 0, lastWeek: 348 });
  expect(save.ach[`tj_${key}`]).toBe(true);
  expect(save.log[0]?.text).toMatch(/^🌌 天机已现——「.+」（候足了 48 周）$/);

  setRandom(() => 0.0237);
  save.day++;
  rollTianji();
  expect([Object.keys(save.tianji.got).length, save.tianji.pity]).toEqual([2, 0]);
  setRandom();
});

it('an omen waits until the shop has grown up to it', () => {
  const names = (changes: object) =>
    tianjiCandidates(play({ ...rich, day: 300, ...changes })).map(({ key }) => key);
  expect(names({})).toEqual(['xuanniao', 'yaotai', 'fuxi']);
  expect(names({ rep: 14 })).toEqual([]);
  expect(names({ cash: 99_999, realWorld: true })).toEqual([]);
  expect(
    names({ cash: 100_000, realWorld: true, tianji: { week: 0, got: { fuxi: true }, pity: 0 } }),
  ).toEqual(['xuanniao', 'yaotai']);
  const stats = { bestSell: 500_000 } as never;
  expect(names({ cash: 30_000_000, rep: 80, realWorld: true, stats })).toContain('jinwu');
});
