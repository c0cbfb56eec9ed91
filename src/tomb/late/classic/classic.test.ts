// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import { setRandom } from '../../../core/chance';
import { play } from '../../../items/items.fixture';
import { rwApplyMoneyTables } from '../../../money/money-tables';
import { $ } from '../../../page/draw';
import { game } from '../../../record/state';
import type { TombRun, TombState } from '../../fields';
import { TOMBS } from '../../tombs.table';
import { clueCount } from '../map/clues';
import { stateOf } from '../record';
import { stage } from '../stage';
import {
  changeTomb,
  close,
  evacuate,
  manualExit,
  open,
  spin,
  start,
  storyChoice,
  storyContinue,
} from './classic';

let s: TombState;
const run = (): TombRun => s.run as TombRun;
const toasted = (): string => $('toast')?.textContent ?? '';

beforeEach(() => {
  document.body.innerHTML = '<div id="toast"></div>';
  setRandom();
  play({ rep: 120, cash: 500_000_000 });
  rwApplyMoneyTables();
  s = stateOf() as TombState;
});

it('three good signs can bring the tomb’s own relic; then it is sealed', () => {
  start('fox');
  setRandom(() => 0);
  spin(['G', 'G', 'G']);
  expect(run().lastResult?.title).toBe('三绿大吉 · 镇墓稀宝出世');
  expect([run().bag.length, run().lastLoot?.name, run().story, s.relics.fox]).toEqual([
    2,
    '华佗青囊书',
    null,
    true,
  ]);
  spin(['G', 'G', 'G']);
  expect(run().bag.length).toBe(3);
  evacuate();
  expect(game().inv.map(({ relic }) => !!relic)).toEqual([true, false, false]);
  expect(toasted()).toBe('✨ 稀世珍宝「华佗青囊书」已入主仓库！盗墓镇藏，已封存入库。');
  start('fox');
  expect([toasted(), s.run]).toEqual(['野狐岭古冢的稀世珍宝已被请出，此墓已封穴，再也无法进入。', null]);
});

it('the week has ten turns at one tomb, and the last has no side story', () => {
  start('fox');
  for (let turn = 1; turn <= 10; turn++) {
    setRandom(() => 0);
    spin(['P', 'P', 'P']);
    expect(!!run().story).toBe(turn < 10);
    storyChoice(0);
    storyContinue();
  }
  spin();
  expect([run().evacuate, clueCount(s, 'fox'), s.totalSpent]).toEqual([
    '本周在野狐岭古冢已转满十次。墓门将于下周再开。',
    10,
    300_000,
  ]);
  evacuate();
  start('seven');
  expect(toasted()).toBe('本周已选野狐岭古冢，只能下周再选其他墓穴。');
});

it('a turn needs its price to the last yuan', () => {
  start('fox');
  game().cash = 30_000;
  spin(['B', 'B', 'B']);
  expect([game().cash, run().lastResult?.title]).toEqual([0, '凶煞压盘']);
  run().story = null;
  spin();
  expect(run().evacuate).toContain('囊中现金不足 ¥30,000');
});

it('nothing in the bag is lost, however the run ends', () => {
  const withFind = (): void => {
    s.todaySpins = 0;
    start('vermilion');
    setRandom(() => 0);
    spin(['G', 'G', 'P']);
  };
  withFind();
  game().day++;
  expect([stateOf()?.run, s.pending.length, s.todayTomb]).toEqual([null, 1, null]);
  withFind();
  open();
  expect([s.run, s.pending.length]).toEqual([null, 2]);
  withFind();
  changeTomb();
  expect([s.run, s.pending.length, game().inv.length]).toEqual([null, 3, 0]);
  withFind();
  manualExit();
  close();
  expect([s.run, s.pending.length, game().inv.length]).toEqual([null, 0, 4]);
});

it('leaving while the wheel turns settles nothing', () => {
  const { turnWheel } = stage;
  let landed = (): void => {};
  stage.turnWheel = (_, done) => {
    landed = done;
  };
  start('fox');
  spin();
  close();
  landed();
  stage.turnWheel = turnWheel;
  expect([s.todaySpins, clueCount(s, 'fox'), game().inv.length]).toEqual([1, 0, 0]);
});

it('signs are drawn by the tomb’s chances', () => {
  for (const { g, p, b } of TOMBS) expect(g + p + b).toBeCloseTo(1, 9);
  start('fox');
  setRandom(() => 0.15);
  spin();
  expect(run().last?.map(({ tier }) => tier)).toEqual(['P', 'P', 'P']);
});
