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

it('every partner has words for every kind of week, every stage two scenes of its own, the many stars more', () => {
  const silent = [...WEALTH.loveM, ...WEALTH.loveF].filter(({ id }) =>
    Object.values(SHOP_MGR_REPORT[id] ?? { none: [] }).some((lines) => lines.length < 4),
  );
  expect(silent).toEqual([]);
  const origins = Object.keys(BACKGROUNDS).filter((key) => key !== 'real');
  const pools = [LOVE_EVENTS_PARTNER, ...origins.map((key) => LOVE_EVENTS_CROSS[key] ?? {})];
  const scenes = pools.flatMap((pool) =>
    LOVE_KINDS.flatMap((kind) =>
      [1, 2, 3, 4].map((stage) => pool[kind]?.filter((scene) => scene.stage === stage).length ?? 0),
    ),
  );
  expect(Math.min(...scenes)).toBe(2);
  expect(LOVE_EVENTS_PARTNER.star?.filter(({ stage }) => stage === 4).length).toBeGreaterThan(6);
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
