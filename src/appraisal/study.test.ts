// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import { play } from '../items/items.fixture';
import { dropResults } from '../page/feedback';
import { type GameState, game } from '../record/state';
import { _lineMaxed, _rqFriend, _rqLines, TOOL_LINE_IDS } from './requirements';
import { apprStudyCost, forgeStudyCost, studyForge, studyLevel } from './study';
import { studyGate } from './study-gate';
import { TOOL_LINES } from './tools';

document.body.innerHTML = '<div id="toast"></div><div id="fbOverlay"></div>';
const text = (id: string) => document.getElementById(id)?.textContent;
const allTools = (best = false) =>
  Object.fromEntries(TOOL_LINE_IDS.map((id) => [id, best ? (TOOL_LINES[id]?.tiers.length ?? 0) : 1]));

beforeEach(dropResults);

it('lessons follow a rule at first and a price list later', () => {
  const prices = [1, 2, 3, 4, 9].map((level) => {
    play({ level, forge: level });
    return [apprStudyCost(), forgeStudyCost()];
  });
  expect(prices).toEqual([
    [800, 3000],
    [3200, 4500],
    [7200, 6750],
    [300_000, 500_000],
    [2_000_000_000, 1_500_000_000],
  ]);
});

it('a lesson costs what it says and sharpens the eye', () => {
  const save = play({ cash: 800 });
  studyLevel();
  expect([save.level, save.cash, text('fbTitle')]).toEqual([2, 0, '鉴定 · 进阶']);
  expect(text('fbBody')).toContain('真伪判断准确度+3.5%眼力总水平66%本次束脩¥800');
  studyLevel();
  expect([save.level, text('toast')]).toEqual([2, '拜师学艺需 ¥3,200，钱不够']);
  save.forge = 10;
  studyForge();
  expect(text('toast')).toBe('造假手艺已臻化境（满级）');
});

it('from the sixth level on money alone is not enough', () => {
  const save = play({ cash: 3_000_000, level: 5, tools: allTools() });
  Object.assign(save.stats, { buys: 20, buysAuthentic: 7 });
  save.contacts.sun = { friend: 1 };
  studyLevel();
  expect([save.level, save.cash, text('fbTitle')]).toEqual([5, 3_000_000, '📌 鉴定 Lv.6 门槛未达']);
  expect([...document.querySelectorAll('#fbBody li')].map((row) => row.textContent)).toEqual([
    '✓八条鉴定道具线各备一件已备齐',
    '✓与孙掌眼交情 ≥ 1当前交情 1',
    '✓累计过手收货 ≥ 20 件当前 20 件',
    '○累计收到真品 ≥ 8 件当前 7 件',
  ]);
  save.stats.buysAuthentic = 8;
  studyLevel();
  expect([save.level, save.cash]).toEqual([6, 0]);
});

it.each<[string, 'appr' | 'forge', number, Partial<GameState>, string[]]>([
  [
    'the master appraiser is an expert too',
    'appr',
    7,
    { shopLv: 3, rep: 30, galleryEver: 12 },
    ['累计出货 ≥ 40 笔（当前 0 笔）'],
  ],
  [
    'the real world asks for less',
    'forge',
    9,
    { realWorld: true, cash: 50_000, day: 50 },
    ['亲手仿制 ≥ 25 件（当前 0 件）'],
  ],
  [
    'a regular fortune is ten times as large',
    'forge',
    9,
    { cash: 50_000, day: 50 },
    ['亲手仿制 ≥ 25 件（当前 0 件）', '身家 ≥ ¥500,000（当前 ¥50,000）'],
  ],
])('%s', (_, skill, level, changes, need) => {
  const save = play({ tools: allTools(true), ...changes });
  for (const id of ['sun', 'zhou', 'gu']) save.contacts[id] = { friend: 2 };
  expect(studyGate(skill, level)).toMatchObject({ ok: false, need });
});

it('tool lines and friendships are named where they are missing', () => {
  play({ tools: { patina: 1, work: 0 } });
  expect(_rqLines('两线', ['work', 'aging']).cur).toBe('还缺：做工、老化');
  expect([_lineMaxed('patina'), _lineMaxed('work'), _lineMaxed('nothing')]).toEqual([false, false, false]);
  game().tools = allTools(true);
  expect([_lineMaxed('patina'), _rqLines('两线', ['work'], true)]).toMatchObject([
    true,
    { ok: true, cur: '已备齐' },
  ]);
  expect(_rqFriend('ma', 3).label).toBe('与马三情同手足（交情 3）');
});
