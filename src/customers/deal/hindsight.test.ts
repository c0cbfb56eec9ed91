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

/** A seller whose piece the player took for this. */
const judged = (guessReal: boolean, special = false) => ({
  selfVerdict: { guessReal, authTxt: '', estLow: 1000, estHigh: 2000, rel: 0.7, seenCount: 1 },
  special,
});

it.each([false, true])('tells which reading cost or brought how much (real world: %s)', (realWorld) => {
  play({ realWorld });
  const told = (item = bought()) => lessonOf(judged(true), item, 1500);
  const sum = (text: string) => Number(text.match(/¥([\d,]+)/)?.[1]?.replace(',', ''));
  expect(told(bought({ 款识: 'kuan_fake' }))).toMatch(/^包浆没验，其实「宝光内蕴」，多卖 ¥[\d,]+。$/);
  const misled = told(bought({ 包浆: 'bao_perfect', 款识: 'kuan_fine' }));
  expect(misled).toMatch(/^款识看成「款识精到」，其实「款识摹仿」，少卖 ¥[\d,]+。$/);
  // A seal that nobody looked at misled less than one that was praised.
  expect(sum(misled)).toBeGreaterThan(sum(told(bought({ 包浆: 'bao_perfect' }))));
  expect(told(bought({ 包浆: 'bao_perfect', 款识: 'kuan_fake', 年代: 'era_houfang' }))).toBe('');
  // An agreed price doesn't go by the condition.
  expect(told(bought({}, { fixedSell: 1500 }))).toBe('');
});

it.each([
  ['a fake', true, { authentic: false }, '眼力约 70%，这件看走了眼。'],
  [
    'a fake that was too cheap',
    true,
    { authentic: false, buy: 40 },
    '眼力约 70%，这件看走了眼，价低得出奇就是破绽。',
  ],
  ["a guest's fake", true, { authentic: false, buy: 40 }, '眼力约 70%，这件看走了眼。', true],
  ['a genuine piece taken for a fake', false, {}, '眼力约 70%，这件看走了眼。'],
  ['a fake that was seen through', false, { authentic: false }, ''],
  ['a piece paid too dearly', true, { buy: 1600 }, /^给的价过了估价的当中。款识没验/],
])("tells of %s what the figures don't", (_, guessReal, changes, lesson, special = false) => {
  play();
  const told = lessonOf(judged(guessReal, special), bought({}, changes), 1500);
  if (typeof lesson === 'string') expect(told).toBe(lesson);
  else expect(told).toMatch(lesson);
});
