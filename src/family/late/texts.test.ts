import { expect, it } from 'vitest';
import { WEALTH } from '../../money/wealth.table';
import { BACKGROUNDS } from '../../people/origins.table';
import { SHOP_MGR_REPORT } from './manager-lines.table';
import { LOVE_EVENTS, LOVE_EVENTS_BG, LOVE_EVENTS_CROSS, LOVE_EVENTS_PARTNER } from './romance.table';

const LOVE_KINDS = ['student', 'office', 'coach', 'idol', 'model', 'star'] as const;

it('a manager speaks once and is then named; nothing calls the speaker she or he', () => {
  const wrong = Object.entries(SHOP_MGR_REPORT).flatMap(([id, moods]) => {
    const { name } = [...WEALTH.loveM, ...WEALTH.loveF].find((partner) => partner.id === id) ?? {
      name: '？',
    };
    return Object.values(moods)
      .flat()
      .filter(
        (line) =>
          !/^「[^「」]+」[^「」]+。$/.test(line) ||
          !line.split('」')[1]?.includes(name) ||
          /[她他{]/.test(line),
      );
  });
  expect(wrong).toEqual([]);
});

it('every partner has words for every kind of week, every stage two scenes of its own, or seven for the many stars', () => {
  const silent = [...WEALTH.loveM, ...WEALTH.loveF].filter(({ id }) =>
    Object.values(SHOP_MGR_REPORT[id] ?? { none: [] }).some((lines) => lines.length < 4),
  );
  expect(silent).toEqual([]);
  const origins = Object.keys(BACKGROUNDS).filter((key) => key !== 'real');
  const pools = [LOVE_EVENTS_PARTNER, ...origins.map((key) => LOVE_EVENTS_CROSS[key] ?? {})];
  const stages = pools.flatMap((pool) =>
    LOVE_KINDS.map((kind) => (pool[kind] ?? []).map(({ stage }) => stage).join('')),
  );
  expect(new Set(stages)).toEqual(new Set(['11223344', '1122334411111222223333344444']));
  expect(LOVE_EVENTS_PARTNER.star?.filter(({ stage }) => stage === 4)).toHaveLength(7);
});

it('scenes have ids of their own and can be told of a man or a woman', () => {
  const maps = [LOVE_EVENTS_PARTNER, LOVE_EVENTS_BG, ...Object.values(LOVE_EVENTS_CROSS)];
  const scenes = [...LOVE_EVENTS, ...maps.flatMap((map) => Object.values(map ?? {}).flat())];
  expect(new Set(scenes.map(({ id }) => id)).size).toBe(scenes.length);
  const wrong = scenes.filter(
    ({ stage, t, text }) =>
      !(stage >= 1 && stage <= 4) || !/^.{4,5}$/.test(t) || text.length > 65 || /他|\{(?!name\})/.test(text),
  );
  expect(wrong).toEqual([]);
});
