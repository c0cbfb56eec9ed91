// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { setRandom } from '../core/chance';
import { startFrame } from '../game/frame/start';
import { connectRooms } from '../game/rooms';
import { atAuction, piece, play } from '../items/items.fixture';
import type { GameState } from '../record/state';
import { loadStory } from '../story/door';
import { nextDay } from '../week/settlement';
import { inTheStreet } from './door';
import { updateInsolvency } from './insolvency';
import { cashToRecover } from './weekly-costs';

await Promise.all([inTheStreet.load(), loadStory()]);

// Real timers would run a dialog's delayed callbacks after the page is gone.
vi.useFakeTimers();

document.body.innerHTML =
  '<div id="app"><div id="hud"></div><div id="topbar"></div><div id="tabs"></div></div>';
startFrame();
connectRooms();

const shown = (id: string) => document.getElementById(id)?.classList.contains('show');
const dialog = () => document.getElementById('rescueOverlay');
const text = () => dialog()?.textContent ?? '';
const button = (label: string) =>
  [...(dialog()?.querySelectorAll('button') ?? [])].find((one) => one.textContent?.includes(label));

it('a shop that stays in the red has three weeks, each with its offer, and then has to close', () => {
  const save = play({ day: 5, cash: 20, shop: '<b>斋</b>' });
  const weeks = [1, 2, 3].map(() => {
    nextDay();
    expect(shown('rescueOverlay')).toBe(true);
    const [, week, , left] = text().match(/第 (\d) \/ (\d) 周宽限.*还剩 (\d) 周/) ?? [];
    button('先经营')?.click();
    expect(shown('rescueOverlay')).toBe(false);
    return [save.critical, save.grace, week, left];
  });
  expect(weeks).toEqual([
    [true, 3, '1', '3'],
    [true, 2, '2', '2'],
    [true, 1, '3', '1'],
  ]);
  nextDay();
  expect([save.ending?.id, save.day, shown('rescueOverlay'), shown('endingOverlay')]).toEqual([
    'bankrupt',
    9,
    false,
    true,
  ]);
  const page = document.getElementById('endingOverlay')?.textContent;
  expect(page).toContain('铺面关张');
  expect(page).toContain('店租已经拖了 4 周');
  expect(page).toContain('「<b>斋</b>」');
});

it('what the hammer brings on the last evening pays the rent', () => {
  setRandom(() => 0.5);
  const vase = piece({ trueValue: 9000 });
  const save = play({
    day: 9,
    cash: 20,
    critical: true,
    grace: 1,
    insolventDays: 3,
    inv: [vase],
    consign: [atAuction(vase, { daysLeft: 1 })],
  });
  nextDay();
  setRandom();
  expect(save.cash).toBeGreaterThan(1000);
  expect(save).toMatchObject({ ending: null, critical: false, insolventDays: 0 });
});

it('a shop deep in debt falls to the money house', () => {
  const save = play({ day: 9, cash: 0, debt: 4400, critical: true, grace: 1 });
  nextDay();
  expect(save.ending).toMatchObject({ id: 'debtcollapse', type: 'lose', day: 10 });
});

it.each<[string, Partial<GameState>, boolean, Partial<GameState>]>([
  [
    'cash that covers the rent ends the arrears',
    { cash: 900, insolventDays: 2, critical: true, grace: 1, rescueLabor: 3 },
    false,
    { insolventDays: 0, critical: false, grace: 0, rescueLabor: 0 },
  ],
  [
    'cash below the rent keeps them',
    { cash: 50, insolventDays: 1, critical: true, grace: 3 },
    false,
    { insolventDays: 1, critical: true, grace: 2 },
  ],
  [
    'rent that was not paid counts, though a loan filled the purse since',
    { cash: 900 },
    true,
    { insolventDays: 1, critical: true, grace: 3 },
  ],
  [
    'a short recovery keeps the grace that was left',
    { cash: 100, critical: true, grace: 1 },
    false,
    { critical: false, grace: 1 },
  ],
  ['and the next trouble goes on from it', { cash: -1, grace: 1 }, false, { critical: true, grace: 1 }],
])('%s', (_, changes, arrears, after) => {
  const save = play({ day: 9, ...changes });
  updateInsolvency(80, arrears);
  expect(save).toMatchObject(after);
});

it('offers six genuine pieces that lie free, the dearest first, and what else there is', () => {
  const pieces = [3, 9, 1, 7, 5, 8, 2].map((n) => piece({ name: `瓶${n}`, trueValue: n * 101 }));
  const fake = piece({ name: '假瓶', authentic: false, trueValue: 0 });
  const shown = piece({ name: '展瓶', trueValue: 9999 });
  const save = play({ day: 9, cash: -5000, inv: [...pieces, fake, shown], debt: 14_900 });
  save.gallery.items = [shown];
  nextDay();
  const names = text().match(/「瓶\d」 \+¥\d+|展瓶|假瓶/g);
  expect(names?.slice(0, 2)).toEqual(['「瓶9」 +¥455', '「瓶8」 +¥404']);
  expect(names).toHaveLength(6);
  // The unpaid charges were added to the debt, which is now above the cap.
  for (const part of ['暂无可托付的熟人', '+ ¥460 · 即时到手', '欠款已达上限 ¥15,000']) {
    expect(text()).toContain(part);
  }
  button('街头帮工')?.click();
  expect([save.cash, dialog()?.classList.contains('show')]).toEqual([460, false]);
});

it('has the odd jobs and the acquaintances of the real world', () => {
  const save = play({ day: 9, cash: -500, realWorld: true, rwLaborDay: 10, rep: 3 });
  nextDay();
  for (const part of ['老街零活 · 本周已做', '第 30 周后才听说有这条路子', '可借上限 ¥690', '孙阿姨']) {
    expect(text()).toContain(part);
  }
  button('码头搬货')?.click();
  expect(save.cash).toBeLessThan(0);
});

it.each<[string, Partial<GameState>]>([
  ['rent alone', {}],
  ['storage and interest', { inv: Array.from({ length: 9 }, () => piece()), debt: 3000 }],
  ['the real world', { realWorld: true, inv: Array.from({ length: 9 }, () => piece()), debt: 300 }],
  ['a lot that nobody buys', { consign: [atAuction(piece(), { daysLeft: 1, reserve: 1e9 })] }],
])('the sum that the rescue names is the one that saves the shop: %s', (_, changes) => {
  const closed = (short: number) => {
    const save = play({ day: 9, critical: true, grace: 2, insolventDays: 2, ...changes });
    save.cash = cashToRecover() - short;
    nextDay();
    return save.critical;
  };
  expect([closed(0), closed(1)]).toEqual([false, true]);
});
