// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { startFrame } from '../game/frame/start';
import { connectRooms } from '../game/rooms';
import { ITEM_DB } from '../items/catalogue/catalogue.table';
import { piece, play } from '../items/items.fixture';
import { GOALS } from '../museum/goals.table';
import { $ } from '../page/draw';
import { isShown } from '../page/overlay';
import { progressChecks } from '../record/progress';
import { type GameState, game } from '../record/state';
import { checkStory } from './beats';
import { book } from './book';
import { loadStory } from './door';
import { checkEndings, continueAfterEnding } from './endings';

await loadStory();
vi.useFakeTimers();
startFrame();
connectRooms();

const stats = (changes: Partial<GameState['stats']>) =>
  ({ stats: { ...play().stats, ...changes } }) as Partial<GameState>;
const friends = { a: { friend: 1 }, b: { friend: 1 }, c: { friend: 2 } } as unknown as GameState['contacts'];
const outOfGrace = { critical: true, grace: 0 };
const rich = { cash: 10_000_000 };

beforeEach(() => {
  document.getElementById('endingOverlay')?.classList.remove('show');
});

/** The minimum state that triggers each ending; the last column breaks one of its conditions. */
const REACHED: [id: string, reached: () => Partial<GameState>, missed: () => Partial<GameState>][] = [
  ['heart_attack', () => ({ ...stats({ cut: 25, win: 3 }), cash: 499 }), () => ({ cash: 500 })],
  ['fake_king', () => stats({ fakes: 20, buysAuthentic: 6 }), () => stats({ fakes: 20, buysAuthentic: 7 })],
  ['lonely', () => ({ day: 60, rep: 9 }), () => ({ rep: 10 })],
  ['show_scandal', () => ({ ...stats({ showBust: 3 }), rep: 5 }), () => ({ rep: 6 })],
  ['ruined', () => ({ maxRep: 15, rep: 0 }), () => ({ maxRep: 14 })],
  ['debtcollapse', () => ({ debt: 4500, ...outOfGrace }), () => ({ debt: 4499 })],
  ['bankrupt', () => ({ cash: -1, ...outOfGrace }), () => ({ grace: 1 })],
  ['legend', () => ({ cash: 100_000_000, debt: 1 }), () => ({ cash: 99_000_000 })],
  [
    'eye_master',
    () => ({ ...stats({ buysAuthentic: 60, fakes: 1 }), level: 10, rep: 92 }),
    () => ({ rep: 91 }),
  ],
  [
    'jade_king',
    () => ({ ...stats({ bestGrade: 4, win: 10, cut: 12 }), cash: 3_000_000 }),
    () => ({ cash: 2_999_999 }),
  ],
  ['black_emperor', () => ({ ...stats({ black: 15 }), cash: 3_000_000, caught: 1 }), () => ({ caught: 2 })],
  [
    'collector',
    () => ({ rep: 60, owned: Object.fromEntries(ITEM_DB.map(({ name }) => [name, true])) }),
    () => ({ rep: 59 }),
  ],
  ['tv_master', () => ({ ...stats({ shown: 15 }), rep: 78 }), () => ({ rep: 77 })],
  ['variety_star', () => ({ ...stats({ shown: 20 }), day: 150, contacts: friends }), () => ({ day: 149 })],
  ['museum', () => ({ goalsDone: GOALS.length }), () => ({ goalsDone: GOALS.length - 1 })],
  [
    'quiet_master',
    () => ({ ...stats({ buysAuthentic: 40 }), level: 10 }),
    () => stats({ buysAuthentic: 40, fakes: 1 }),
  ],
  ['good_name', () => ({ rep: 98 }), () => ({ caught: 1 })],
  ['tycoon_end', () => ({ cash: 30_000_000 }), () => ({ debt: 1 })],
  [
    'scholar',
    () => ({
      level: 10,
      rep: 72,
      ...stats({ fakes: 1 }),
      owned: Object.fromEntries(ITEM_DB.slice(0, 50).map(({ name }) => [name, true])),
    }),
    () => ({ level: 9 }),
  ],
  ['retire', () => ({ day: 200, ...rich, contacts: friends }), () => ({ day: 199 })],
];

it.each(REACHED)('%s is reached by what it asks for and by nothing less', (id, reached, missed) => {
  const end = () => {
    checkEndings();
    return [game().ending?.id, ...game().completedEndings];
  };
  play({ ...reached(), ...missed() });
  expect(end()).not.toContain(id);
  play(reached());
  expect(end()).toContain(id);
  const { ending } = game();
  if (!ending) return;
  // Wins don't end a regular game.
  expect(ending.type).toBe('lose');
  // Texts fit on one page and have no unfilled placeholders.
  expect(ending.text).toMatch(/^[^{}]{90,260}$/);
  expect(ending.text).not.toMatch(/undefined|NaN/);
  expect($('endingOverlay')?.textContent).toContain(ending.text);
});

it.each([
  ['rw_old_friend', { day: 150, rep: 55, contacts: friends }],
  ['rw_keeper', { day: 120, level: 8, rep: 20, ...stats({ buysAuthentic: 60, fakes: 1 }) }],
])(
  '%s is for the real-world economy alone, which shows its first win and then only notes them',
  (id, changes) => {
    play(changes);
    checkEndings();
    expect([game().ending, game().completedEndings]).toEqual([null, []]);

    const save = play({ ...changes, realWorld: true });
    checkEndings();
    expect([save.ending?.id, isShown('endingOverlay')]).toEqual([id, true]);
    continueAfterEnding();
    expect([save.ending, isShown('endingOverlay'), save.continueForever]).toEqual([null, false, true]);
    Object.assign(save, { cash: 3_000_000, rep: 99 });
    checkEndings();
    expect(save.completedEndings).toEqual([
      id,
      'legend',
      'good_name',
      'tycoon_end',
      ...(save.day >= 200 ? ['retire'] : []),
    ]);
    expect(save.log.at(-1)?.text).toBe(
      '又走通一条路：「一方巨贾」 等 3 个结局已记入结局册，按你先前的选择继续经营。',
    );
  },
);

it('a loss comes before any win, and the epitaph names what ruined the shop', () => {
  const lost = { cash: -5, ...outOfGrace, rep: 99 };
  play({ ...lost, ...stats({ cut: 10, win: 2 }) });
  checkEndings();
  expect(game().ending).toMatchObject({ id: 'bankrupt', type: 'lose' });
  expect(game().ending?.text).toMatch(/^赌石赌红了眼/);
  play({ ...lost, ...stats({ black: 1 }), caught: 1, debt: 300 });
  checkEndings();
  expect(game().ending?.text).toMatch(/^黑市里的便宜货没占到.*¥300/);
});

it('tells one moment of the shop at a time, in the order of the table, each once', () => {
  const save = play({ day: 120, bg: 'shijia', rep: 60, contacts: friends, inv: [piece()] });
  Object.assign(save.story, { resolved: { shijia_p0: 'fail', shijia_p1: 'ok' }, arcDone: true });
  const told = Array.from({ length: 12 }, () => {
    const before = save.log.length;
    checkStory();
    return save.log
      .slice(before)
      .map(({ text }) => text.match(/^【(.*?)】/)?.[1])
      .join();
  });
  expect(told).toEqual([
    '小有名气',
    '登门请教',
    '开张三十周',
    '百日为师',
    '祖父的旧信',
    '路子宽了',
    '两月光景',
    '续章 · 老宅之后',
    '终章 · 字号归处',
    '',
    '',
    '',
  ]);
  const text = save.log.map(({ text }) => text).join();
  expect(text).toContain('老宅门口，挂上了别人家的灯笼。');
  expect(text).toContain('「聚古斋」挂回了正堂');

  play({ cash: 30_000, realWorld: true, bg: 'real' });
  progressChecks('story');
  expect(game().log.at(-1)?.text).toMatch(/^【第一个三万】账上过了三万。/);
});

it('no two moments and no two endings share the id by which saves know them', () => {
  for (const rows of [book?.STORY_BEATS, book?.ENDINGS]) {
    const ids = rows?.map(({ id }) => id) ?? [];
    expect(ids.filter((id, i) => ids.indexOf(id) !== i)).toEqual([]);
  }
});
