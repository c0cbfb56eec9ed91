// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setRandom } from '../../../core/chance';
import { load } from '../../../game/load';
import { play } from '../../../items/items.fixture';
import { rwApplyMoneyTables } from '../../../money/money-tables';
import { dropResults } from '../../../page/feedback';
import { saveNow } from '../../../record/save';
import { type GameState, game } from '../../../record/state';
import { RW_EVENTS } from '../everyday';
import { RICH_EVENTS } from './show-off';
import { maybeTriggerRichEvent, resolveRichEvent, showRichEvent } from './spending';

document.body.innerHTML = '<div id="eventOverlay"></div><div id="fbOverlay"></div>';

const GRAND = '国宝孤品夜场·明成化斗彩鸡缸杯同';

beforeEach(dropResults);
afterEach(() => setRandom());

function meet(title: string, changes: Partial<GameState> = {}): GameState {
  const save = play({ day: 20, pendingRichEvent: { title }, ...changes });
  rwApplyMoneyTables();
  showRichEvent();
  return save;
}

const buttons = (): string[] =>
  [...document.querySelectorAll('#eventOverlay button')].map((one) => one.textContent ?? '');
const last = (): string => game().log[game().log.length - 1]?.text ?? '';

it.each([
  [GRAND, `💰 ${GRAND}`],
  ['墙里的老执照', '🏮 墙里的老执照'],
  // An event with a portrait has no emoji.
  ['房东涨租', '房东涨租'],
])('says by a sign what kind of matter it is: %s', (title, heading) => {
  meet(title, { realWorld: true });
  expect(document.querySelector('#eventOverlay h2')?.textContent).toBe(heading);
});

it('outbidding takes the whole sum and makes a name, even when it can’t be paid', () => {
  const save = meet(GRAND, { cash: 6_800_000 });
  expect(buttons()[0]).toContain('¥680万');
  resolveRichEvent(0);
  expect([save.cash, save.stats.richSpend, save.rep]).toEqual([0, 6_800_000, 1]);
  expect(last()).toContain('¥680万');
  const poor = meet(GRAND, { cash: 6_799_999 });
  expect(buttons().map((text) => text.includes('（钱不够）'))).toEqual([true, false, false]);
  resolveRichEvent(0);
  expect([poor.cash, poor.stats.richSpend, poor.rep]).toEqual([6_799_999, 0, 1]);
  expect(document.getElementById('fbBody')?.textContent).toContain('声望 1（露脸名动一方）');
  // A quiet purchase raises reputation only half of the time; the result shows the current value all the same.
  dropResults();
  meet(GRAND, { cash: 6_800_000, rep: 7 });
  setRandom(() => 0.9);
  resolveRichEvent(1);
  expect(document.getElementById('fbBody')?.textContent).toContain('声望 7（露脸名动一方）');
  dropResults();
  meet(GRAND, { cash: 0 });
  resolveRichEvent(2);
  expect(last()).toMatch(/^你没接话|^你端着茶/);
  expect(document.getElementById('fbBody')?.textContent).not.toContain('露脸');
});

it('the real world has its own sums, in labels, texts and purse; the regular ones come back', () => {
  const save = meet(GRAND, { cash: 200_000, realWorld: true });
  expect(buttons()[0]).toContain('¥142,829');
  saveNow();
  load();
  showRichEvent();
  resolveRichEvent(0);
  expect(game().cash).toBe(200_000 - 142_829);
  expect(last()).toContain('¥142,829');
  expect(save.rep).toBe(0);
  meet(GRAND, { cash: 0 });
  expect(buttons()[0]).toContain('¥680万');
});

it('a matter of the street is paid whatever it counts as, and never rescaled', () => {
  const save = meet('房东涨租', { cash: 5000, realWorld: true });
  expect(buttons()).toEqual([
    expect.stringContaining('¥1,800'),
    expect.stringContaining('¥950'),
    expect.not.stringContaining('¥'),
  ]);
  resolveRichEvent(1);
  expect([save.cash, save.rep]).toEqual([4050, 0]);
  expect(document.getElementById('fbBody')?.textContent).not.toContain('露脸');
  meet('房东涨租', { cash: 10, realWorld: true });
  resolveRichEvent(0);
  expect(last()).toContain('钱不凑手');
});

it('comes by its interval, or at once after a highlight, which waits for its turn', () => {
  setRandom(() => 0.99);
  const save = play({ cash: 20_000_000, day: 7 });
  maybeTriggerRichEvent();
  expect(save.pendingRichEvent).toBeFalsy();
  save.pendingRichBeat = '升级';
  save.pendingEvent = { title: '走水' };
  maybeTriggerRichEvent();
  expect([save.pendingRichEvent, save.pendingRichBeat]).toEqual([undefined, '升级']);
  save.pendingEvent = null;
  maybeTriggerRichEvent();
  expect([RICH_EVENTS().includes(save.pendingRichEvent as never), save.pendingRichBeat]).toEqual([
    true,
    null,
  ]);
  expect([save.lastRichEventDay, save.stats.richEvents]).toEqual([7, 1]);
  const street = play({ cash: 2000, day: 3, realWorld: true });
  setRandom(() => 0.1);
  maybeTriggerRichEvent();
  expect(RW_EVENTS.includes(street.pendingRichEvent as never)).toBe(true);
});
