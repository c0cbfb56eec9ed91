// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setRandom } from '../../../core/chance';
import { load } from '../../../game/load';
import { play } from '../../../items/items.fixture';
import { rwApplyMoneyTables } from '../../../money/money-tables';
import { ACH } from '../../../museum/achievements.table';
import { dropResults } from '../../../page/feedback';
import { saveNow } from '../../../record/save';
import { type GameState, game } from '../../../record/state';
import type { ScamScript } from '../../scams';
import { maybeTriggerScam, normScamIntro, scamPick, showScamEvent } from './scam-run';
import { SCAM_EVENTS_ALL } from './scams';

document.body.innerHTML = '<div id="eventOverlay"></div><div id="fbOverlay"></div>';

const CHAIN = '海外回流国宝·爱国局';
const ROUNDS = 'Pre-IPO 内部份额';

beforeEach(dropResults);
afterEach(() => setRandom());

function begin(title: string, changes: Partial<GameState> = {}): GameState {
  const ev = SCAM_EVENTS_ALL().find((row) => row.title === title) as ScamScript;
  const save = play({ cash: 400_000, day: 9, ...changes });
  rwApplyMoneyTables();
  save.pendingScam = { ev, round: 0, correct: 0, sceneIdx: 0 };
  return save;
}

const last = (): string => game().log[game().log.length - 1]?.text ?? '';
const buttons = (): string[] =>
  [...document.querySelectorAll('#eventOverlay button')].map((one) => one.textContent ?? '');

/** Answers all three rounds, the first `right` of them correctly. */
function answerRounds(right: number): void {
  for (let round = 0; round < 3; round++) {
    const choices = game().pendingScam?.ev.rounds?.[round]?.choices ?? [];
    scamPick(choices.findIndex(({ ok }) => !!ok === round < right));
  }
}

it.each([
  [400_000, false, 0, -60_000, '大亏'],
  [400_000, false, 1, -25_000, '亏钱'],
  [400_000, false, 2, 0, '保本，净赚 ¥0'],
  [20_000_000, false, 3, 640_000, '盈利'],
  [100_000, true, 3, 6400, '盈利'],
  [100_000, true, 0, -9600, '净亏 ¥9,600'],
])('with %i (real world: %s) %i right answers bring %i', (cash, realWorld, right, change, told) => {
  const save = begin(ROUNDS, { cash, realWorld });
  answerRounds(right);
  expect([save.cash - cash, save.totalProfit, save.pendingScam]).toEqual([change, change, null]);
  expect(last()).toContain(told);
  expect(save.scamMastered?.[ROUNDS]).toBe(right === 3 || undefined);
  expect(document.getElementById('fbBody')?.textContent).toBe(last());
});

it('a trained eye finds more; every finding is journaled once', () => {
  const save = begin(CHAIN, { level: 6 });
  for (const choice of [0, 2, 0]) scamPick(choice);
  expect(save.scamClues).toEqual([
    '瓶底的款少了一笔',
    '相片背后印着本城照相馆',
    '二月三十日的证明',
    '回归促进会一伙',
  ]);
  expect([save.cash, save.rep]).toEqual([900_000, 2]);
  expect(last()).toBe(`「${CHAIN}」三关周旋：净赚 ¥500,000，声望 +2，获线索 4 条。`);
  expect(document.getElementById('fbBody')?.textContent).toBe(last());
  begin(CHAIN, { level: 6, scamClues: save.scamClues });
  scamPick(0);
  expect(game().scamClues).toHaveLength(4);
  expect(game().log).toEqual([]);
});

it('without the eye there is only the plain finding; a loss can reach below nothing', () => {
  const save = begin(CHAIN, { level: 1, cash: 100_000 });
  showScamEvent();
  expect(buttons()).toEqual(save.pendingScam?.ev.scenes?.[0]?.choices.map(({ t }) => t));
  scamPick(0);
  expect(save.scamClues).toHaveLength(1);
  scamPick(1);
  expect([save.cash, save.pendingScam]).toEqual([-500_000, null]);
});

it('goes on after a reload where it stood, at the sums of the present economy', async () => {
  begin('苏富比保税·保税区局', { realWorld: true });
  showScamEvent();
  expect(buttons()[0]).toBe('交押金，请他开箱 · ¥44,833');
  scamPick(1);
  saveNow();
  load();
  showScamEvent();
  expect(document.querySelector('.scam-step')?.textContent).toBe('第 2 / 3 关');
  expect(buttons()[0]).toContain('¥52,820');
  scamPick(0);
  expect(game().cash).toBe(400_000 - 52_820);
  begin('苏富比保税·保税区局');
  showScamEvent();
  expect(buttons()[0]).toContain('¥67万');
});

it('comes to the rich only, at most every third week, and never again once seen through', () => {
  const save = play({ cash: 500_000, day: 9 });
  setRandom(() => 0);
  maybeTriggerScam();
  expect(save.pendingScam).toBeFalsy();
  save.cash++;
  save.scamMastered = Object.fromEntries(SCAM_EVENTS_ALL().map(({ title }) => [title, title !== CHAIN]));
  maybeTriggerScam();
  expect([save.pendingScam?.ev.title, save.lastScamDay, save.stats.scams]).toEqual([CHAIN, 9, 1]);
  // The title for it is earned when it is over.
  const earned = () => ACH.find(({ id }) => id === 'scam1')?.check(save);
  expect(earned()).toBe(false);
  save.pendingScam = null;
  expect(earned()).toBe(true);
  save.day = 11;
  maybeTriggerScam();
  expect(save.pendingScam).toBe(null);
});

it('keeps an old intro to the deal itself', () => {
  const intro = '钱主任带来「内部份额」，事情看着诱人，可越是稳赚的买卖，越要瞪大眼睛——你决定一关一关地接。';
  expect(normScamIntro({ intro })).toBe('钱主任带来「内部份额」，');
});
