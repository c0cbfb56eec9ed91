import { expect, it } from 'vitest';
import { condition, piece, play } from '../../items/items.fixture';
import { lessonOf } from './hindsight';

/** A piece of plain condition but for its seal and its patina, of which the player has read so much. */
function bought(readings: Record<string, string> = {}, changes = {}) {
  const dims = condition('plain', { 款识: 'kuan_fake', 包浆: 'bao_perfect' });
  for (const [dim, playerState] of Object.entries(readings))
    Object.assign(dims[dim] as object, { playerState, seen: true });
  return piece({ dims, buy: 900, ...changes });
}

const verdict = (guessReal: boolean) => ({
  guessReal,
  authTxt: '',
  estLow: 1000,
  estHigh: 2000,
  rel: 0.7,
  seenCount: 1,
});

it.each([false, true])('tells why a purchase went as it did (real world: %s)', (realWorld) => {
  play({ realWorld });
  const told = (price: number, item = bought(), guessReal = true) =>
    lessonOf(verdict(guessReal), item, price);
  expect(told(800)).toBe('款识没验，其实「款识摹仿」，压价就在这儿。');
  expect(told(800, bought({ 款识: 'kuan_fine' }))).toBe(
    '款识看成「款识精到」，其实「款识摹仿」，压价就在这儿。',
  );
  expect(told(2500)).toBe('包浆没验，其实「宝光内蕴」，加价就在这儿。');
  expect(told(1500)).toBe('估得不差。');
  expect(told(1500, bought({}, { buy: 1600 }))).toBe('估得不差，是价钱给高了。');
  expect(told(2500, bought({}, { buy: 2600 }))).toBe('东西比你估的还好，可价钱给得更高。');
  // An agreed price doesn't go by the condition.
  expect(told(2500, bought({}, { fixedSell: 2500 }))).toBe('估得不差。');
  expect(told(1500, bought(), false)).toBe('疑错了，东西是真的。');
  expect(told(5, bought({}, { authentic: false }))).toBe('真假看走了眼。');
  expect(told(5, bought({}, { authentic: false, buy: 40 }))).toBe('真假看走了眼，价低得出奇就是破绽。');
  expect(told(950, bought({}, { authentic: false }), false)).toBe('眼力没错，仿的也卖得出这个价。');
});

it.each([
  ['as it was told', {}, 1500, '估得不差。'],
  ['dearer by the week', { market: 1.5 }, 2500, '估得不差，行情又抬了价。'],
  ['cheaper by the week', { market: 0.7 }, 950, '估得不差，是行情压了价。'],
  ["dearer by the shop's name", { market: 0.95, rep: 100 }, 2500, '估得不差，铺子的名声又抬了价。'],
  ['better than told', { rep: 100 }, 4000, '包浆没验，其实「宝光内蕴」，加价就在这儿。'],
  ['as told, but only by its shop', { rep: 100 }, 1100, '款识没验，其实「款识摹仿」，不然还能多卖。'],
  ['a little better than told', { rep: 100 }, 4000, '品相看得准，只差一点。', true],
  ['better than the real world told', { market: 1.5, realWorld: true }, 2500, '品相看得准，只差一点。', true],
])('knows a piece that sells %s', (_, changes, price, lesson, read = false) => {
  play(changes);
  const item = bought(read ? { 款识: 'kuan_fake', 包浆: 'bao_perfect', 年代: 'era_houfang' } : {});
  expect(lessonOf(verdict(true), item, price)).toBe(lesson);
});
