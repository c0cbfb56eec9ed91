// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { play } from '../../items/items.fixture';
import { GOALS } from '../../museum/goals.table';
import { game } from '../../record/state';
import { loadStory } from '../../story/door';
import { STORY_QUESTS, type StoryQuest } from '../../story/late/quests.table';
import { renderHUD } from './hud';

await loadStory();

vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame', 'performance', 'setTimeout'] });
document.body.innerHTML = '<header id="hud"></header><div id="cashDelta"></div><span id="questBadge"></span>';
const quests = [
  { id: 'old', title: '旧账', amount: 100, deadline: 3 },
  { id: 'house', title: '赎回祖产老宅', amount: 6000, deadline: 8 },
  { id: 'later', title: '后话', amount: 0 },
];

const text = (id: string) => document.getElementById(id)?.textContent;

beforeEach(() => {
  STORY_QUESTS[play({ cash: 1000, day: 4 }).bg] = quests as StoryQuest[];
  renderHUD();
  vi.runAllTimers();
});

it('counts the cash up to its newest sum and pops every change', () => {
  expect([text('hudWorth'), text('cashDelta')]).toEqual(['现金 ¥1,000', '']);
  game().cash = 1500;
  renderHUD();
  expect([text('cashDelta'), document.getElementById('cashDelta')?.className]).toEqual([
    '+¥500',
    'cash-delta up show',
  ]);
  vi.advanceTimersByTime(100);
  expect(text('hudWorth')).not.toMatch(/¥1,000|¥1,500/);
  game().cash = 1000;
  renderHUD();
  expect(text('cashDelta')).toBe('-¥500');
  vi.runAllTimers();
  expect(text('hudWorth')).toBe('现金 ¥1,000');
});

it.each([
  // debt, cash, due in the week, what the line says
  [3000, 2500, 6, '💸欠¥3,000\u3000📖 赎回祖产老宅 还差 ¥3,500 · 剩 2周'],
  [0, 6000, 4, '📖 赎回祖产老宅 还差 ¥0 · 剩 本周'],
  [0, -200, 3, '📖 赎回祖产老宅 还差 ¥6,000 · 剩 本周'],
])('names the debt and the quest that is open: %d, %d, %d', (debt, cash, due, line) => {
  const { story } = game();
  Object.assign(story, { avail: { old: true, house: true }, done: { old: true }, due: { house: due } });
  Object.assign(game(), { debt, cash });
  renderHUD();
  expect(text('hudTask')).toBe(`当前任务：${line}`);
  expect(text('questBadge')).toBe(cash >= 6000 ? ' (1)' : '');
});

it('says so when nothing is to be done, there is no weather, or a goal lies ahead', () => {
  expect([text('hudTask'), text('hudWeather'), text('hudGoal')]).toEqual([
    '当前任务：无',
    '—',
    '目标：开门红',
  ]);
  game().goalsDone = GOALS.length;
  renderHUD();
  expect(text('hudGoal')).toBe('目标：博物馆建成');
});
