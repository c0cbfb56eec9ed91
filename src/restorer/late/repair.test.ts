// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { data, statOf } from '../record';
import { tick } from '../week';
import { MAT_PLAN } from './craft.table';
import { plans } from './methods.table';
import { repairView } from './RepairView';
import { damaged, MAX_ACTIVE_REPAIRS, type RepairOption, repairOptions, startRepair } from './repair';
import { ui } from './ui';
import { draw, hurtBowl, workroom } from './workroom.fixture';

const price = (item: Item) => itemSellPrice(item).price;

it('every material has its twelve methods, and begins with the gentlest', () => {
  for (const [family, texts] of Object.entries(MAT_PLAN)) {
    expect(texts, family).toHaveLength(plans.length);
    expect(new Set(texts.map(([name]) => name)).size, family).toBe(plans.length);
    expect(texts[0]?.[0], family).toMatch(/^清理与稳定/);
    for (const [name, desc] of texts) {
      expect(name.length, name).toBeGreaterThan(3);
      expect(name.length, name).toBeLessThan(9);
      expect(desc, name).toMatch(/。$/);
    }
  }
});

it('offers each method for its fee, with its odds and what may come of it', () => {
  const save = workroom();
  const bowl = hurtBowl(0.6, { fixedSell: 10_000 });
  save.inv.push(bowl);
  const all = (field: keyof RepairOption) => repairOptions(bowl).map((option) => option[field]);
  const round = (list: unknown[]) => list.map((n) => Math.round((n as number) * 1000) / 1000);
  expect(all('fee')).toEqual([600, 800, 1100, 1400, 1600, 1800, 2100, 2400, 2600, 3000, 3400, 4000]);
  expect(round(all('chance'))).toEqual(plans.map(({ p }) => p));
  expect(round(all('target'))).toEqual([
    0.7, 0.73, 0.77, 0.83, 0.86, 0.88, 0.91, 0.94, 0.95, 0.96, 0.97, 0.98,
  ]);

  Object.assign(ui, { master: 'zhou', mode: 'safe' });
  const [gentle] = repairOptions(bowl);
  expect([gentle?.fee, gentle?.chance, gentle?.target]).toEqual([
    383,
    expect.closeTo(0.91),
    expect.closeTo(0.665),
  ]);
  Object.assign(ui, { master: 'gu', mode: 'fine' });
  data().stats.restored = 12;
  expect(repairOptions(bowl)[0]?.chance).toBe(0.98);

  // `repairOptions` changes nothing; the first methods don't improve a nearly intact piece.
  Object.assign(ui, { master: 'chen', mode: 'std' });
  expect([bowl.trueValue, bowl.tags]).toEqual([6000, []]);
  const helps = repairOptions(hurtBowl(0.85)).findIndex(({ noGain }) => !noGain);
  expect(plans[helps]?.id).toBe('local');
});

it.each([
  ['the first that can be had', 0.6, {}, 'stabilize'],
  ['none that brings nothing', 0.85, {}, 'local'],
  ['the first that helps, though nobody would do it for him', 0.85, { rep: 10, cash: 0 }, 'local'],
])('lays out a method for a piece: %s', (_, ratio, changes, plan) => {
  const save = workroom({ rep: 200, ...changes });
  save.inv.push(hurtBowl(ratio));
  repairView();
  expect(ui.plan).toBe(plan);
});

it('takes the least fee for a cheap piece, and more of a rich man', () => {
  const save = workroom();
  const bowl = hurtBowl(0.5, { fixedSell: 2000 });
  save.inv.push(bowl);
  expect(repairOptions(bowl)[0]?.fee).toBe(180);
  Object.assign(save, { realWorld: false, cash: 10_000_000 });
  expect(repairOptions(bowl)[0]?.fee).toBe(Math.round(180 * 5.5));
});

it('says why a piece can’t be sent, and changes nothing', () => {
  const save = workroom({ rep: 200 });
  const bowls = Array.from({ length: 4 }, () => hurtBowl(0.6));
  const [bowl, second, third, sound] = bowls as [Item, Item, Item, Item];
  save.inv.push(...bowls);
  const send =
    (plan = 'stabilize') =>
    () =>
      startRepair(bowl.id, plan);
  const needed = '需一件已鉴明为真的受损器物，且未被占用';
  for (const changes of [{ known: false }, { authentic: false }, { locked: true }, { dsDrained: true }]) {
    const before = { ...bowl, locked: false, dsDrained: undefined };
    Object.assign(bowl, changes);
    expect(send(), Object.keys(changes)[0]).toThrow(needed);
    Object.assign(bowl, before);
  }
  expect(() => startRepair('nothing', 'stabilize')).toThrow(needed);
  save.rep = 15;
  expect(send()).toThrow('声望不足以请动「陈师傅」');
  save.rep = 25;
  expect(send('master')).toThrow('声望不足，暂不能采用此工法');
  save.rep = 200;
  Object.assign(sound.damage261 as object, { ratio: 0.85 });
  expect(() => startRepair(sound.id, 'reglue')).toThrow('此件已达到该工法上限');
  save.cash = 10;
  expect(send()).toThrow('现金不足以支付工费');
  save.cash = 100_000;
  save.jail = { active: true } as never;
  expect(send()).toThrow('请先完成当前牢狱事件');
  save.jail = null as never;
  expect([save.cash, save.inv.length, data().workshop.length]).toEqual([100_000, 4, 0]);

  startRepair(bowl.id, 'stabilize');
  startRepair(second.id, 'stabilize');
  save.cash = 0;
  expect(data().workshop).toHaveLength(MAX_ACTIVE_REPAIRS);
  expect(() => startRepair(third.id, 'stabilize')).toThrow('修复师同时最多接两件');
});

it('a piece is away until its week, and comes back as the luck decided', () => {
  const outcomes = [
    { luck: [0.1, 0.9], mode: 'std', value: 7000, ratio: 0.7, says: '修复完成，保留修补痕迹' },
    { luck: [0.99, 0], mode: 'deep', value: 5600, ratio: 0.56, says: '干预未达预期，原貌略有受损' },
    { luck: [0.1, 0.1], mode: 'deep', value: 5500, ratio: 0.55, says: '用力过猛，修整过度' },
  ];
  for (const { luck, mode, value, ratio, says } of outcomes) {
    const save = workroom({ rep: 130 });
    const bowl = hurtBowl(0.6, { buy: 3000 });
    save.inv.push(bowl);
    save.whAppr = { item: bowl } as never;
    draw(...luck);
    const { fee } = startRepair(bowl.id, 'stabilize', mode);
    expect([save.inv, save.whAppr, save.cash, bowl.buy]).toEqual([[], null, 100_000 - fee, 3000 + fee]);
    tick();
    expect(save.inv).toEqual([]);
    save.day++;
    tick();
    expect(save.inv).toEqual([bowl]);
    expect([bowl.trueValue, bowl.damage261?.ratio]).toEqual([value, expect.closeTo(ratio)]);
    expect(bowl.damage261?.result).toContain(says);
    expect(data().notice).toContain(says);
    // It can't be restored a second time.
    expect([damaged(bowl), repairOptions(bowl)]).toEqual([false, []]);
    expect(bowl.tags?.length).toBe(says.startsWith('用力') ? 1 : 0);
  }
  expect([statOf('repairFinished'), statOf('overRestored'), statOf('preserved')]).toEqual([1, 1, 0]);
});

it('what was forecast is what the piece then sells for', () => {
  const save = workroom({ rep: 130 });
  const forecasts = [
    ['up', 0.1, 0.9],
    ['down', 0.99, 0],
    ['overValue', 0.1, 0.01],
  ] as const;
  for (const [forecast, ...luck] of forecasts) {
    const bowl = hurtBowl(0.6);
    // A tour raised its value while it was damaged: that stays.
    Object.assign(bowl, { tourGilded: true, trueValue: 6600 });
    save.inv = [bowl];
    ui.mode = 'fine';
    const expected = repairOptions(bowl)[3]?.[forecast];
    draw(...luck);
    save.day = startRepair(bowl.id, 'local').due;
    tick();
    expect(price(bowl), forecast).toBe(expected);
  }
});

it('bears jobs of older saves, loses no piece that can’t come back, and brings none that is there already', () => {
  const save = workroom();
  const old = hurtBowl(0.6);
  const stuck = hurtBowl(0.6);
  Object.defineProperty(stuck, 'trueValue', {
    get: () => 1,
    set: () => {
      throw new Error('broken');
    },
  });
  const here = hurtBowl(0.6);
  save.inv.push(here);
  const jobs = [
    { item: { ...here }, ok: true },
    { item: stuck, ok: true, due: 2 },
    null,
    { item: null },
    { item: old, ok: true },
  ];
  save.fieldwork261 = { workshop: jobs, contracts: 'none' } as never;
  const error = console.error;
  console.error = () => {};
  tick();
  console.error = error;
  expect(save.inv).toEqual([here, old]);
  expect(old).toMatchObject({ trueValue: 6000, damage261: { ratio: 0.6, treated: true } });
  expect(data().workshop.map(({ item }) => item)).toEqual([stuck]);
});
