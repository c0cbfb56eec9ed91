import { afterEach, describe, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import { STONE_ORIGINS, type StoneOrigin } from '../items/catalogue/rough-stones.table';
import { play } from '../items/items.fixture';
import { repair } from './fields';
import { JADE_GRADES } from './grades.table';
import { GAMBLE_PICK_N, genGamblePicks, genStone, rollGradeBase, wpick } from './stall';
import { genGongpanLot, openGongpan } from './tender';

afterEach(() => setRandom());

const mine = (key: string) => STONE_ORIGINS.find((origin) => origin.key === key) as StoneOrigin;

/** Seeded random numbers: the same at every run. */
function fixLuck(seed = 7): void {
  let last = seed;
  setRandom(() => {
    last = (last * 48_271) % 2_147_483_647;
    return last / 2_147_483_647;
  });
}

const share = (n: number, hit: () => boolean) => Array.from({ length: n }, hit).filter(Boolean).length / n;

describe('what a stone holds', () => {
  it('is drawn by weights that need not add up to one', () => {
    setRandom(() => 0.5);
    expect([wpick([1, 1, 2]), wpick([3, 1]), wpick([0, 0])]).toEqual([1, 0, 0]);
    setRandom(() => 0.999);
    expect(rollGradeBase()).toBe(5);
  });

  it('is kinder to a beginner, and from the third cut on harder with the weeks', () => {
    const good = (day: number, cut: number, key: string) => {
      fixLuck();
      const save = play({ day });
      save.stats.cut = cut;
      return share(4000, () => genStone(mine(key)).kind >= 2);
    };
    expect(good(1, 0, 'buchang')).toBeCloseTo(0.2 + 0.8 * 0.25, 1);
    expect(good(41, 3, 'buchang')).toBeCloseTo(0.1, 1);
    expect(good(41, 3, 'buchang')).toBeLessThan(good(1, 3, 'buchang'));
  });

  it('shows on its skin: green by pine flower, water by fine sand and mist', () => {
    fixLuck();
    play();
    for (let n = 0; n < 300; n++) {
      const { kind, color, cSong, cSand, cMist, cPython } = genStone(mine('geyingjiao'));
      expect(cSong >= 2).toBe(color === 1 || color === 4);
      expect([cSand, cMist]).toEqual([[2, 2, 1, 1, 0, 0][kind], [0, 0, 1, 2, 3, 3][kind]]);
      if (!color) expect(cPython).toBe(false);
    }
  });
});

it('lays out three stones at round prices, each with an id of its own', () => {
  fixLuck();
  const save = play({ rep: 0 });
  const all = Array.from({ length: 200 }, genGamblePicks).flat();
  expect(save.gamble.picks).toHaveLength(GAMBLE_PICK_N);
  expect(new Set(all.map(({ id }) => id)).size).toBe(600);
  expect(all.every(({ cost }) => cost >= 120 && cost % 10 === 0)).toBe(true);
  expect(new Set(all.map(({ origin }) => origin)).size).toBe(5);
});

it('opens a tender of three to five lots, and none while one is open', () => {
  fixLuck();
  const save = play({ rep: 60, jadeMul: 1.2 });
  openGongpan();
  const lots = [...save.gongpan];
  openGongpan();
  expect(save.gongpan).toEqual(lots);
  expect(lots.length).toBeGreaterThanOrEqual(3);
  expect(save.log).toHaveLength(1);
  for (let n = 0; n < 200; n++) {
    const { trueValue, rivalBid, est, kind, name } = genGongpanLot(10);
    expect(name.startsWith(JADE_GRADES[kind]?.name ?? '?')).toBe(true);
    expect(rivalBid / trueValue).toBeGreaterThan(0.55);
    expect(rivalBid / trueValue).toBeLessThan(1);
    expect(est / trueValue).toBeLessThan(1.15);
  }
});

it('makes stones of older and damaged saves whole', () => {
  const save = play();
  Object.assign(save, {
    stones: [null, { trueIdx: 3, windowIdx: 2, cost: 'much', seen: null }],
    gongpan: [null],
    gamble: { picks: [null] },
  });
  repair(save);
  expect(save.stones).toHaveLength(1);
  expect(save.stones[0]).toMatchObject({ tKind: 3, windowLocal: 2, cost: 500, cut: false, seen: {} });
  expect(save.stones[0]?.id).toMatch(/^st\d+$/);
  expect([save.gongpan, save.gamble.picks]).toEqual([[], []]);
});
