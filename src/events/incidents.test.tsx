// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { TOOL_LINES } from '../appraisal/tools';
import { setRandom } from '../core/chance';
import { load } from '../game/load';
import { piece, play } from '../items/items.fixture';
import { baseRangeFor } from '../items/price/range';
import { dropResults } from '../page/feedback';
import { saveNow } from '../record/save';
import { type GameState, game } from '../record/state';
import { loadIncidents } from './content';
import { maybeTriggerEvent, RANDOM_EVENTS, resolveEvent, showEvent } from './incidents';
import { gainRandomItem } from './late/incidents/outcomes';
import { rwStake, rwStakeReset } from './stakes';

document.body.innerHTML = '<div id="eventOverlay"></div><div id="fbOverlay"></div>';
await loadIncidents();

/** Sets the random numbers: one for each draw, the last one repeats. */
const luck = (...draws: number[]): void =>
  setRandom(() => (draws.length > 1 ? draws.shift() : draws[0]) ?? 0);

beforeEach(dropResults);
afterEach(() => setRandom());

/** Answers an incident by its title and the index of the choice; returns its journal entry. */
function answer(title: string, choice: number): string {
  game().pendingEvent = { title };
  resolveEvent(choice);
  return game().log[game().log.length - 1]?.text ?? '';
}

const goods = () => [
  piece({ id: 'a', locked: true }),
  piece({ id: 'b', risky: true }),
  piece({ id: 'c', authentic: false, trueValue: 0, genuineValue: 500 }),
];

it('every choice of every incident has its outcome, for rich and poor, and leaves a sound record', () => {
  const wrong = vi.spyOn(console, 'error');
  const saves: Partial<GameState>[] = [
    { cash: 200_000, rep: 60, debt: 9000, level: 4, realWorld: true },
    { cash: 0, rep: 0 },
    { cash: -50, rep: 1, debt: 1 },
  ];
  for (const { title, choices } of RANDOM_EVENTS) {
    choices.forEach((_, i) => {
      for (const [n, changes] of saves.entries()) {
        for (const draw of [0.001, 0.5, 0.999]) {
          const save = play({ ...changes, inv: n === 1 ? [] : goods() });
          luck(draw);
          const before = save.cash;
          const text = answer(title, i);
          const where = `${title} ${i}, ${before}, ${draw}: ${text}`;
          expect(text.length, where).toBeGreaterThan(5);
          expect(text, where).not.toMatch(/undefined|NaN|\*\*/);
          expect([save.cash, save.rep, save.debt].every(Number.isInteger), where).toBe(true);
          expect(save.cash, where).toBeGreaterThanOrEqual(Math.min(0, before));
          expect(
            save.inv.some(({ id }) => id === 'a') || /失火|漏雨|小偷/.test(title) || n === 1,
            where,
          ).toBe(true);
        }
      }
    });
  }
  expect(new Set(RANDOM_EVENTS.map(({ title }) => title)).size).toBe(RANDOM_EVENTS.length);
  expect(wrong).not.toHaveBeenCalled();
});

it('an answer that the cash doesn’t cover says so before it is given', () => {
  for (const cash of [799, -50]) {
    play({ cash, pendingEvent: { title: '神秘老者' } });
    showEvent();
    const answers = [...document.querySelectorAll('#eventOverlay button')].map(
      ({ textContent }) => textContent,
    );
    expect(answers).toEqual(['花 ¥800 收下（钱不够）', '婉拒']);
  }
});

it.each<[string, number, Partial<GameState>, number, Partial<GameState>, string]>([
  ['神秘老者', 0, { cash: 799 }, 0, { cash: 799, inv: [] }, '八百'],
  ['贵人引荐', 0, { rep: 4 }, 0, { rep: 5 }, '（声望+1）'],
  ['家书催急', 0, { cash: 600, rep: 4 }, 0, { cash: 0, rep: 4 }, '（声望未涨）'],
  ['买家找上门', 1, { rep: 4 }, 0, { rep: 2 }, '（声望-2）'],
  ['收到假钞', 0, { cash: 30 }, 0.9, { cash: 0 }, '¥30'],
  ['债主上门', 0, { cash: 100, debt: 1000 }, 0, { cash: 0, debt: 900 }, '¥100'],
  ['债主上门', 0, { cash: 0, debt: 1000 }, 0, { debt: 1100 }, '¥1,100'],
  ['钱庄上门', 1, { debt: 1001 }, 0, { debt: 500 }, '¥501'],
  ['师父的遗物', 0, { level: 10 }, 0.5, { level: 10 }, '已经会了'],
  ['师父的遗物', 0, { level: 3 }, 0.5, { level: 4 }, 'Lv.4'],
  ['小偷光顾', 0, { safeGuard: true, cash: 900 }, 0, { cash: 900 }, '没进来'],
  ['老太太登门', 0, { cash: 700, rep: 0 }, 0, { cash: 700, rep: 3, inv: [] }, '（声望+3）'],
  ['三天为期', 1, { inv: [piece({ id: 'b' })] }, 0.9, { inv: [{ id: 'b' }] as never }, '放回柜上'],
])('%s, %i', (title, choice, before, draw, after, told) => {
  const save = play(before);
  luck(draw);
  expect(answer(title, choice)).toContain(told);
  expect(save).toMatchObject(after);
});

it('a second stall and a second set of bars cost and give the same; neither is said to bring more', () => {
  const save = play({ cash: 9000, rep: 40 });
  const stall = () => answer('古玩城招商', 0);
  expect([stall(), save.cash, save.rep]).toEqual([expect.stringContaining('一位客人'), 7500, 42]);
  expect([stall(), save.cash, save.rep]).toEqual([expect.not.stringContaining('一位客人'), 6000, 44]);
  answer('小偷光顾', 1);
  answer('小偷光顾', 1);
  expect([save.cash, save.safeGuard]).toEqual([5200, true]);
});

it('only a few incidents ask how the shop stands', () => {
  const save = play({ rep: 5 });
  const barred = RANDOM_EVENTS.filter(({ cond }) => cond && !cond(save)).map(({ title }) => title);
  expect(barred.slice(0, 3)).toEqual(['翡翠公盘', '栏目组递话', '钱庄上门']);
  expect(barred).toHaveLength(3 + 8);
});

it.each([
  ['神秘老者', 0],
  ['地摊惊鸿', 0],
  ['埋地雷', 0],
  ['打眼的老同行', 0],
  ['海关朋友的消息', 0],
])('what %s brings comes home unexamined, genuine or not', (title, choice) => {
  for (const draw of [0.1, 0.5, 0.9]) {
    const save = play({ cash: 9000 });
    luck(draw);
    answer(title, choice);
    expect(save.inv.filter(({ known }) => known)).toEqual([]);
  }
});

it('by the way comes anything in the real world, and what suits the means in a regular game', () => {
  const finds = (changes: Partial<GameState>) => {
    const found = Array.from({ length: 300 }, () => gainRandomItem(play(changes), {}).type);
    const middles = found.map((type) => baseRangeFor(type).reduce((low, high) => (low + high) / 2));
    return { dearest: Math.max(...middles), furniture: found.some(({ cat }) => cat === '家具') };
  };
  const poor = finds({ cash: 50 });
  expect(poor.dearest).toBeLessThanOrEqual(20_000);
  expect(poor.furniture).toBe(true);
  expect(finds({ cash: 900_000 }).dearest).toBeGreaterThan(100_000);
  expect(finds({ cash: 50, realWorld: true }).dearest).toBeGreaterThan(20_000);
});

it('sells and clears away only what is free; a fire asks nobody', () => {
  let save = play({ inv: goods() });
  expect(answer('外地客商包圆', 0)).toContain('2 件');
  expect(save.inv.map(({ id }) => id)).toEqual(['a']);
  luck(0.9);
  expect(answer('邻铺失火', 0)).toContain('「青花缠枝碗」没抢出来');
  expect(save.inv).toEqual([]);
  save = play({ inv: goods(), auctions: [] } as Partial<GameState>);
  answer('祖坟被盗', 0);
  expect(save.inv.map(({ id }) => id)).toEqual(['a', 'c']);
});

it.each([
  ['债主上门', ['认账，先还一笔', '硬顶回去']],
  ['老宅清仓', ['包圆（¥3,500）', '只挑一件（¥500）', '不去凑热闹']],
  ['收到假钞', ['自认倒霉，撕了', '想法子花出去', '送到银行去']],
  ['老同学的照应', ['把拿不准的都送去', '还是按规矩排队', '笑而不应']],
  ['大拍征集', ['挑三件送拍（¥15,000）', '只送一件试试（¥5,000）', '不送拍']],
])('the answers to %s say what the player does, and no more', (title, answers) => {
  play({ cash: 50_000, debt: 4000, realWorld: true, inv: goods(), pendingEvent: { title } });
  showEvent();
  const buttons = document.querySelectorAll('#eventOverlay button');
  expect([...buttons].map(({ textContent }) => textContent)).toEqual(answers);
});

it('a shop takes one apprentice, and says so to the second', () => {
  const save = play({ rep: 10 });
  expect(answer('徒弟上门', 0)).toContain('多招呼进来一位');
  expect(answer('徒弟上门', 0)).toContain('只带得了 1 个');
  expect(save.apprentice.list).toMatchObject([{ src: 'door', taught: { forge: 0 }, joinedDay: 1 }]);
});

it('the master’s box passes over the steps between two tools, and holds money for who has them all', () => {
  const save = play({ tools: {} });
  luck(0, 0);
  answer('师父的遗物', 0);
  expect(Object.values(save.tools)).toEqual([1]);
  for (const [line, { tiers }] of Object.entries(TOOL_LINES)) save.tools[line] = tiers.length;
  answer('师父的遗物', 0);
  expect(save.cash).toBe(800);
});

it('comes at most every other week, and one out of a save has all its outcomes', () => {
  const save = play({ day: 5 });
  luck(0.2);
  maybeTriggerEvent();
  const title = save.pendingEvent?.title;
  expect([save.lastRandomEventDay, save.stats.events, typeof title]).toEqual([5, 1, 'string']);
  document.getElementById('eventOverlay')?.classList.remove('show');
  save.day = 6;
  maybeTriggerEvent();
  expect(save.pendingEvent).toBe(null);
  save.day = 7;
  maybeTriggerEvent();
  expect(save.lastRandomEventDay).toBe(7);

  save.pendingEvent = RANDOM_EVENTS.find((event) => event.title === '老宅清库') as never;
  Object.assign(save, { realWorld: true, cash: 30_000 });
  saveNow();
  load();
  showEvent();
  expect(document.querySelector('#eventOverlay button')?.textContent).toBe('整库打包吃下（¥13,500）');
});

it('a stake holds for its week and never takes all there is', () => {
  const save = play({ cash: 30_000, realWorld: true });
  expect([rwStake(0.45, 2000), rwStake(0.13, 1200)]).toEqual([13_500, 3900]);
  save.cash = 2000;
  expect(rwStake(0.45, 2000)).toBe(13_500);
  expect(answer('老宅清库', 0)).toContain('吃不下来');
  rwStakeReset();
  expect(rwStake(0.45, 2000)).toBe(1940);
});

it('a pawned box is still that box after a reload; paper makes a fake genuine', () => {
  const save = play({ cash: 50_000, realWorld: true });
  luck(0.6);
  answer('押在你这里', 0);
  expect(save.inv[0]).toMatchObject({ name: '红木匣（押品）', trueValue: 0, genuineValue: 400 });
  saveNow();
  load();
  expect(game().inv[0]).toMatchObject({ name: '红木匣（押品）', cat: '杂项' });
  luck(0.1);
  answer('老同学的照应', 0);
  expect(game().inv[0]).toMatchObject({ authentic: true, trueEra: '清' });
  game().cash = 0;
  game().inv = goods();
  rwStakeReset();
  expect(answer('老同学的照应', 0)).toContain('没敢');
});
