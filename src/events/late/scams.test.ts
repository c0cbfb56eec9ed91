import { expect, it } from 'vitest';
import { itemDbByName } from '../../items/catalogue';
import { SCAM_EVENTS_ALL } from './scams';

it('every scam has a title of its own and papers that fit the counter', () => {
  const unfit = SCAM_EVENTS_ALL.filter(({ papers }) => {
    if (!papers) return true;
    const { card, deed, photo } = papers;
    const fits =
      card.every((line) => line.length <= 13) &&
      deed.lines.length === 4 &&
      deed.lines.every(([label, value]) => label.length <= 4 && value.length <= 12) &&
      deed.seal.length <= 11;
    return !fits || (photo && !itemDbByName(photo));
  });
  expect(unfit.map(({ title }) => title)).toEqual([]);
  expect(new Set(SCAM_EVENTS_ALL.map(({ title }) => title)).size).toBe(SCAM_EVENTS_ALL.length);
});

it('two deals have at most one round in the same words', () => {
  const pairs = SCAM_EVENTS_ALL.flatMap(({ title, rounds = [] }) => {
    const scenes = rounds.map(({ scene }) => scene);
    return scenes.map((scene, i) => [scene + scenes[(i + 1) % 3], title]);
  });
  expect(new Set(pairs.map(([two]) => two)).size).toBe(pairs.length);
});
