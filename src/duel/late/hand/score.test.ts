import { describe, expect, it } from 'vitest';
import { play } from '../../../items/items.fixture';
import { category, traitsOf } from '../casket/card';
import { hashSeed, rng } from '../draw';
import { card } from '../duel.fixture';
import { judge, knownScore, REASONS, ruleTheme, score, themes } from './score';
import { THEMES } from './themes.table';
import { TWISTS } from './twists.table';

const SONG = ruleTheme(0);

describe('the draws', () => {
  it('follow from the seed alone', () => {
    const holder = { seed: 1 };
    const states = [0, 0, 0].map(() => {
      rng(holder);
      return holder.seed;
    });
    expect(states).toEqual([270_369, 67_634_689, 2_647_435_461]);
    expect([themes(2_654_635_751), themes(1_014_104_216)]).toEqual([
      [4, 16, 7, 15, 17],
      [12, 6, 19, 11, 7],
    ]);
  });

  it('give a piece the same traits for ever', () => {
    expect(hashSeed('Tit3')).toBe(902_697_495);
    const of = (id: string, rare = false) => traitsOf({ id, rare });
    expect([of('it3'), of('it2'), of('it2', true), of('it1')]).toEqual([
      ['doubtful', 'undecided'],
      ['unclear'],
      ['unclear', 'uncleaned'],
      [],
    ]);
  });
});

it('a treasure plays in the category that its name tells', () => {
  const of = (name: string, cat = '稀世珍宝') => category({ name, cat });
  expect([of('玉版兰亭序'), of('传国玉玺'), of('夜明珠'), of('碗', ''), of('碗', '瓷器')]).toEqual([
    '字画',
    '玉器',
    '杂项',
    '杂项',
    '瓷器',
  ]);
});

describe('a score', () => {
  const bowl = card({ cat: '瓷器', era: '北宋', special: true }, 'ggggmmbb');

  it('adds value, condition, theme and history; a twist doubles the theme', () => {
    expect(score(bowl, SONG)).toEqual({
      base: 12,
      quality: 24,
      theme: 30,
      history: 3,
      trait: 0,
      total: 69,
    });
    expect(score(bowl, ruleTheme(0, TWISTS.doubleTheme.number)).total).toBe(99);
    expect(THEMES[0]).not.toHaveProperty('double');
    expect(score(bowl).total).toBe(39);
    expect(score({ ...bowl, real: false }, SONG).total).toBe(0);
  });

  it.each([
    [100_000, false, 0],
    [100_000, true, 14],
    [1_000_000, false, 4],
    [10_000_000_000, false, 20],
    [1e13, false, 20],
  ])('a value of %s (rare: %s) is worth %s', (value, rare, base) => {
    expect(score(card({ value, rare })).base).toBe(base);
  });

  it('is the same in both economies', () => {
    play({ realWorld: true });
    const bases = [3000, 60_000].map((value) => score(card({ value })).base);
    play();
    expect(bases).toEqual([0, 4]);
  });

  it('counts what the traits tell', () => {
    const undecided = { ...bowl, traits: ['undecided', 'gone'] };
    expect(score(undecided, SONG)).toMatchObject({ theme: 10, trait: 4 });
    expect(score({ ...undecided, era: '唐' }, ruleTheme(16)).theme).toBe(20);
    const palace = card({ tour: true, traits: ['palace'] });
    expect(score(palace, ruleTheme(5))).toMatchObject({ theme: 10, history: 11 });
    expect(score(palace, SONG).history).toBe(5);
  });

  it('is known to its owner only as far as it can be read', () => {
    const doubtful = card({ traits: ['doubtful'] }, 'g');
    const inscribed = ruleTheme(14);
    expect(knownScore(doubtful, inscribed) - score(doubtful, inscribed).total).toBe(-13);
    const total = (wanted: number) =>
      card({ value: 1, era: '', traits: [] }, 'b'.repeat(8 - wanted) + 'g'.repeat(wanted));
    expect([1, 2, 5, 6].map((good) => knownScore(total(good), undefined, TWISTS.blind.number))).toEqual([
      0, 15, 30, 30,
    ]);
  });
});

describe('a showdown', () => {
  const good = card({}, 'g');
  const plain = card();
  const fake = card({ real: false, value: 0 });
  const disputed = card({ traits: ['disputed'] }, 'bbbmmmmm');
  const rich = card({ value: 100_000_001 });
  const { lowWins, fierceCard } = TWISTS;

  it.each([
    ['a genuine piece beats a fake', plain, fake, lowWins, 0, REASONS.realWins],
    ['the player pays for his fake', fake, plain, null, 1, REASONS.fakeLoses],
    ['the better one wins', good, plain, null, 0, REASONS.score],
    ['or the worse one', good, plain, lowWins, 1, REASONS.lowScore],
    ['the fierce one counts more', plain, plain, fierceCard, 1, REASONS.score],
    ['also as a fake', fake, fake, fierceCard, 1, REASONS.score],
    ['the dearer of two equals', rich, plain, lowWins, 0, REASONS.value],
    ['nothing to choose between fakes', fake, fake, null, -1, REASONS.draw],
    ['doubt decides', disputed, plain, null, 1, REASONS.disputed],
    ['whoever owns it', plain, disputed, null, 0, REASONS.disputed],
  ])('%s', (_, mine, his, twist, winner, reason) => {
    expect(judge(mine, his, undefined, twist?.number)).toEqual({ winner, reason });
  });
});
