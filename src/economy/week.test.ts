import { expect, it } from 'vitest';
import { shenIntelLine } from '../appraisal/reporter';
import { play } from '../items/items.fixture';
import { computeDayMax, fadeTrafficLoss, rollEvent } from './week';

const calm = { event: { name: '', desc: '', fx: {} }, weather: null };

it.each([
  ['a new shop', {}, 4],
  [
    'with a pedlar’s acquaintances, a stall and a sign',
    { bg: 'huolang', hasStall: true, decor: { sign: 1 } },
    7,
  ],
  ['more than its name can draw', { shopLv: 9 }, 10],
  ['a famous one', { rep: 100, shopLv: 9, adToday: 20 }, 42],
  ['what the street took from it', { rep: 100, shopLv: 9, adToday: 20, custCapLoss: 4 }, 38],
  ['never fewer than two', { custCapLoss: 3 }, 2],
  ['in a boom', { day: 6, trafficBoom: { n: 3, until: 6 } }, 7],
  ['after it', { day: 7, trafficBoom: { n: 3, until: 6 } }, 4],
])('visitors: %s', (_, changes, visitors) => {
  const save = play({ ...calm, ...changes });
  computeDayMax();
  expect(save.dayMax).toBe(visitors);
});

it('the street takes only so much, and gives one back in every eighth week', () => {
  const save = play({ ...calm, custCapLoss: 9, day: 15 });
  computeDayMax();
  fadeTrafficLoss();
  expect(save.custCapLoss).toBe(3);
  save.day = 16;
  fadeTrafficLoss();
  expect(save.custCapLoss).toBe(2);
});

it('every week has its event with its prices; what the reporter hears of comes true about every other time', () => {
  const save = play();
  const seen = new Set<string>();
  let right = 0;
  for (let week = 0; week < 300; week++) {
    const foretold = save.nextEvent;
    const told = shenIntelLine();
    rollEvent();
    const { event, market, jadeMul, fakeMul } = save;
    expect(event?.name).not.toBe(foretold?.name);
    const next = save.nextEvent;
    save.nextEvent = event;
    if (shenIntelLine() === told) right++;
    save.nextEvent = next;
    expect([market, jadeMul, fakeMul]).toEqual(
      ['market', 'jade', 'fake'].map((price) => event?.fx[price] ?? 1),
    );
    seen.add(event?.name ?? '');
  }
  expect(seen).toContain('严打文物走私');
  expect(seen.size).toBeGreaterThan(23);
  expect(right).toBeGreaterThan(90);
  expect(right).toBeLessThan(200);
});
