import { expect, it } from 'vitest';
import { itemDbByName } from '../../items/catalogue';
import { SCAMS } from './scams';

it('every scam has a title of its own and papers that fit the counter', () => {
  const unfit = SCAMS.filter(({ papers }) => {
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
  expect(new Set(SCAMS.map(({ title }) => title)).size).toBe(SCAMS.length);
});

it('two deals have at most one round in the same words', () => {
  const pairs = SCAMS.flatMap(({ title, rounds = [] }) => {
    const scenes = rounds.map(({ scene }) => scene);
    return scenes.map((scene, i) => [scene + scenes[(i + 1) % 3], title]);
  });
  expect(new Set(pairs.map(([two]) => two)).size).toBe(pairs.length);
});
