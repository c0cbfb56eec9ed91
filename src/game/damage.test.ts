// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, type MockInstance, vi } from 'vitest';
import { BUY_IN } from '../duel/buy-in.table';
import { openDoubao } from '../duel/late/duel-part';
import { start } from '../duel/late/lobby/start';
import { loadStreet } from '../events/content';
import { MemoryStore } from '../host/memory-store';
import { setStorage } from '../host/storage';
import { piece } from '../items/items.fixture';
import { SAVE_KEY } from '../record/save';
import { type GameState, game, setState } from '../record/state';
import { open as openWorkroom } from '../restorer/late/workroom-part';
import { loadStory } from '../story/door';
import { repairEnding } from '../story/endings';
import { STORY_FAIL_ENDINGS } from '../story/late/tables';
import type { TombState } from '../tomb/fields';
import { rgOpen } from '../tomb/late/panel';
import { newRun } from '../tomb/late/prepare/start';
import { find } from '../tomb/late/run.fixture';
import { nextDay } from '../week/settlement';
import type { WorkshopState } from '../workshop/fields';
import { rollStone } from '../workshop/late/buy/offers';
import { RUVE226 } from '../workshop/late/workshop-part';
import { load } from './load';
import whole from './whole-save.fixture.json';

await Promise.all([loadStreet(), loadStory()]);

const disk = new MemoryStore();
const CASH = 900_000_000_000;
let failures: MockInstance;

beforeEach(() => {
  vi.useFakeTimers();
  setStorage(disk);
  const pages = ['dbOverlay', 'rgOverlay', 'fw261', 'toast'].map((id) => `<div id="${id}"></div>`);
  document.body.innerHTML = `<div id="app"></div>${pages.join('')}`;
  failures = vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  setState(null);
});

/** Loads the whole-save fixture after a change, with enough cash and reputation to enter every room. */
function opened(change: (save: GameState) => void): GameState {
  const save = structuredClone(whole) as unknown as GameState;
  Object.assign(save, { cash: CASH, rep: 200, ending: null });
  change(save);
  disk.setItem(SAVE_KEY, JSON.stringify(save));
  expect(load()).toBe(true);
  return game();
}

const staked = piece({ id: 'staked' });
const duel = (fields: object) => (save: GameState) => void Object.assign(save.doubao as object, fields);
const tomb = (fields: object) => (save: GameState) => void Object.assign(save.tomb?.slot as object, fields);
const stones = (fields: object) => (save: GameState) => void Object.assign(save.dsGoldV2 as object, fields);
const workroom = (fields: object) => (save: GameState) =>
  void Object.assign(save.fieldwork261 as object, fields);
const loop = { __: { _: 1 } };

it.each<[string, (save: GameState) => void]>([
  ['a shop between two levels', (save) => Object.assign(save, { shopLv: 4.5 })],
  [
    'a seller’s piece without verdicts',
    ({ customer }) => Object.assign(customer?.item as object, { tags: null }),
  ],
  [
    'a piece on display without verdicts',
    ({ gallery }) => Object.assign(gallery.items[0] as object, { tags: 0 }),
  ],
  ['an empty line in the journal', ({ log }) => void log.push(null as never, {} as never)],
  ['an empty story', ({ followups }) => void followups?.push(null as never)],
  [
    'a treasure that waits for room and is lost',
    (save) => Object.assign(save, { pendingMilestone: { key: 'week300' } }),
  ],
  ['stories that were switched off', (save) => Object.assign(save, { followups: false, storyCursor: 7 })],
  ['prices beyond all bounds', (save) => Object.assign(save, { market: 1e300, jadeMul: 1e300 })],
  ['a weather without figures', ({ weather }) => Object.assign(weather as object, { cust: {}, mood: 'x' })],
  ['an empty stone on the stall', ({ gamble }) => Object.assign(gamble, { picks: [{}] })],
  ['an empty lot of the tender', (save) => Object.assign(save, { gongpan: [{}] })],
  ...(['doubao', 'tomb', 'dsGoldV2', 'fieldwork261'] as const).flatMap((room) =>
    [7, [], {}].map((junk): [string, (save: GameState) => void] => [
      `${room}: ${JSON.stringify(junk)}`,
      (save) => Object.assign(save, { [room]: junk }),
    ]),
  ),
  ...Object.entries({ doubao: duel, tomb, dsGoldV2: stones, fieldwork261: workroom }).flatMap(
    ([room, damaged]) => {
      const { slot, ...fields } = whole[room as 'tomb'];
      return Object.keys(slot ?? fields).flatMap((field) =>
        [7, loop, [null, {}]].map((junk): [string, (save: GameState) => void] => [
          `${room}.${field}: ${JSON.stringify(junk)}`,
          damaged({ [field]: junk }),
        ]),
      );
    },
  ),
])('%s: the game opens, and every room and the next week too', (_, damage) => {
  opened(damage);
  openDoubao();
  rgOpen();
  openWorkroom();
  RUVE226.open();
  vi.advanceTimersByTime(100);
  nextDay();
  expect(failures.mock.calls).toEqual([]);
  expect([game().cash, game().dayMax].every(Number.isFinite)).toBe(true);
});

it('a milestone’s treasure that was lost on the way is given again', () => {
  const { milestoneRelics, pendingMilestone } = opened((save) =>
    Object.assign(save, { pendingMilestone: { key: 'week300' }, milestoneRelics: { week300: true } }),
  );
  expect([milestoneRelics, pendingMilestone]).toEqual([{}, null]);
});

it.each([
  ['without a title', { id: 'legend', type: 'win' }, false],
  ['that no book knows', { id: 'moon', type: 'lose', title: '月亮' }, false],
  ['of a quest', { id: `story_${Object.keys(STORY_FAIL_ENDINGS)[0]}`, type: 'lose', title: '完' }, true],
  ['that was won', { id: 'legend', type: 'win', title: '传奇' }, true],
])('an ending %s holds the game up only if it can be told', (_, ending, told) => {
  opened((save) => Object.assign(save, { ending }));
  repairEnding();
  expect(!!game().ending).toBe(told);
});

it.each(['https://else.where/x.png', '//else.where/x.png', 'assets/../../x.png', 'x") , url("//else.where'])(
  'a piece shows the game’s own picture, not %s',
  (art) => {
    const { inv } = opened((save) => {
      const item = piece({ id: 'foreign', name: '没有此物', relic: true });
      save.inv = [{ ...item, art, type: { ...item.type, art } }];
    });
    expect([inv[0]?.art, inv[0]?.type.art].join()).not.toContain('x.png');
    expect(inv[0]?.type.art).not.toContain('url');
  },
);

it.each<[string, object, () => number]>([
  ['with his chips', { bank: [3000, 5000], bets: [500, 500] }, () => 3500],
  ['with what he paid for them', { bank: null }, () => BUY_IN[1]],
])('a match that can not be read gives the player his pieces back, %s', (_, chips, more) => {
  const { inv, cash, doubao } = opened(
    duel({ run: { table: 1, practice: false, originals: [staked], ...chips } }),
  );
  expect([inv.at(-1)?.id, cash - CASH, doubao?.run]).toEqual(['staked', more(), null]);
});

it('a piece comes home from a rival whose terms can not be read, and finds from a search', () => {
  const { inv, doubao } = opened(duel({ held: { 0: [{ item: staked }], 1: 7 } }));
  expect([inv.at(-1)?.id, doubao?.held]).toEqual(['staked', { 0: [], 1: [] }]);
  const slot = opened(tomb({ rg: { bag: [find('墓中疑物')] } })).tomb?.slot as TombState;
  expect([slot.rg, slot.pending.at(-1)?.tombOriginalLabel]).toEqual([null, '墓中疑物']);
});

it('what is whole stays as it is: a match, an expedition, stones', () => {
  const inv = Array.from({ length: 8 }, (_, n) =>
    piece({ id: `own${n}`, name: `第${n}件`, cat: n % 2 ? '瓷器' : n % 3 ? '玉器' : '青铜', trueValue: 1e9 }),
  );
  const save = opened((save) => Object.assign(save, { inv }));
  const match = start(false, { table: 0, selected: inv.slice(0, 6).map(({ id }) => id), advisors: [] });
  expect(match).toHaveProperty('bank');
  (save.tomb?.slot as TombState).rg = { ...newRun('fox'), phase: 'route' };
  (save.dsGoldV2 as unknown as WorkshopState).stones = [rollStone('nanqi', 1000, 0)];
  const before = JSON.parse(JSON.stringify(save));
  const after = opened((again) => Object.assign(again, before));
  expect(JSON.parse(JSON.stringify(after))).toEqual(before);
});
