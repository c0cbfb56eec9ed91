// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { play } from '../../items/items.fixture';
import { drawOverlays } from '../../page/overlay';
import { BGM } from '../../page/sounds/bgm';
import { _audioPauseForBg, _audioResumeFromBg } from '../../page/sounds/life';
import { hardReset } from '../../record/reset';
import { game } from '../../record/state';
import type { RogueRun } from '../fields';
import { ENCOUNTERS } from './between/encounters.table';
import { rgGoRoom } from './between/view-fork';
import { __rgSel } from './desk';
import { closePanel, rgOpen } from './panel';
import { newRun } from './prepare/start';
import { stateOf } from './record';
import { RINGS } from './rings/rings.table';

// Fake timers: the tests don't depend on the machine's speed, and no timer fires after the last one.
vi.useFakeTimers();
document.body.innerHTML = '<div id="rgOverlay" class="veil"></div><div id="toast"></div>';

/** Stub for the browser's `Audio`. */
class Player {
  static all: Player[] = [];
  paused = true;
  constructor(readonly src: string) {
    Player.all.push(this);
  }
  play() {
    this.paused = false;
    return Promise.resolve();
  }
  pause() {
    this.paused = true;
  }
}
vi.stubGlobal('Audio', Player);

/** Draws pending changes, then queries the panel. */
function all(selector: string): HTMLElement[] {
  drawOverlays();
  return [...document.querySelectorAll<HTMLElement>(`#rgOverlay ${selector}`)];
}
const text = (selector: string) => all(selector)[0]?.textContent;
/** Taps the topmost button that contains this text. */
const tap = (words: string) =>
  all('button')
    .reverse()
    .find(({ textContent }) => textContent?.includes(words))
    ?.click();
/** Waits until the changes of the last tap are drawn. */
const frames = () => vi.advanceTimersByTimeAsync(200);

/** Opens the panel with an expedition in this state. */
function openOn(state: Partial<RogueRun>): RogueRun {
  const s = stateOf();
  if (!s) throw new Error('No game');
  const run = { ...newRun('fox'), room: 3, startDay: 1, costU: 60_000, ...state };
  s.rg = run;
  s.rgGuideClues1 = true;
  rgOpen();
  return run;
}

const signs = (place: number) => RINGS.map(({ items }) => items[place]) as RogueRun['last'];

beforeEach(() => {
  play({ cash: 5_000_000, rep: 40 });
});
afterEach(async () => {
  closePanel();
  // Lets toasts disappear before the next test.
  await vi.advanceTimersByTimeAsync(10_000);
});

it('lets in who is known and rich enough, and whoever has begun something', () => {
  play({ cash: 500, rep: 40 });
  rgOpen();
  expect(all('.rg-shell')).toHaveLength(0);
  expect(document.getElementById('toast')?.textContent).toBe('需要声望 25 与现金 ¥100万');
  openOn({ phase: 'route', routeOffer: ['safe', 'omen'] });
  expect(all('.rg-shell')).toHaveLength(1);
});

it('the guide comes back until it was read or put aside', async () => {
  const guide = () => all('#rgTutLayer').length;
  rgOpen();
  tap('下一页');
  expect(text('#rgTutLayer h2')).toBe('先算花费，再配行装');
  closePanel();
  rgOpen();
  expect([guide(), text('#rgTutLayer h2')]).toEqual([1, '一趟十室，随时知进退']);
  // A tap beside the guide doesn't close it.
  all('#rgTutLayer')[0]?.click();
  expect([guide(), stateOf()?.rgGuideClues1]).toEqual([1, undefined]);
  tap('稍后再读');
  closePanel();
  rgOpen();
  expect(guide()).toBe(0);
});

it('making ready: the bill follows the choice, and says what is missing', async () => {
  openOn({});
  const s = stateOf();
  if (s) s.rg = null;
  Object.assign(__rgSel, { tomb: 'fox', crew: null, item: 'xingwen', props: [] });
  rgOpen();
  await frames();
  expect(text('.rg-bill b')).toBe('¥240,000');
  tap('轻装出发');
  for (const supply of ['安灯油', '安灯油', '糯米']) tap(supply);
  expect(text('.rg-chosen p')).toBe('已选：安灯油、安灯油');
  expect(document.getElementById('toast')?.textContent).toBe('开局补给已选两件，可清空后重选。');
  tap('选好了');
  expect(text('.rg-bill b')).toBe('¥336,000');
  game().cash = 300_000;
  tap('声音');
  expect(text('.rg-bill small')).toContain('现金还差 ¥36,000');
  expect(all('.rg-main')[0]).toHaveProperty('disabled', true);
  game().cash = 350_000;
  tap('声音');
  tap('备妥，入墓');
  expect(document.getElementById('toast')?.textContent).toBe('此墓需要声望 25、现金 ¥100万');
});

it('one fork after the other leads on', async () => {
  const run = openOn({});
  for (const room of [4, 5]) {
    Object.assign(run, { phase: 'route', routeOffer: ['safe', 'omen'] });
    rgGoRoom('safe');
    await vi.advanceTimersByTimeAsync(1000);
    expect([run.phase, run.room]).toEqual(['table', room]);
  }
});

it('a room says what to do next, and what came of it only once by itself', async () => {
  const probs = [0, 1, 2].map(() => ({ g: 20, p: 50, b: 30 })) as RogueRun['probs'];
  const decision = () => text('.rg-main');
  const run = openOn({ phase: 'table' });
  await frames();
  expect([decision(), text('#rgStartCenter')]).toEqual(['起盘 · ¥30,000', '起盘点击转命']);

  // The panel was closed while the rings were turning.
  Object.assign(run, { phase: 'ready', spinning: true, last: signs(0), probs });
  closePanel();
  rgOpen();
  await frames();
  expect([decision(), run.spinning]).toEqual(['确认卦象 · 搜寻本室', false]);
  expect(all('.rg-rings p b').map(({ textContent }) => textContent)).toEqual(['吉', '吉', '吉']);
  expect(text('.rg-chance')).toContain('本次三吉0.80%镇墓珍宝0.40%');

  tap('确认卦象');
  await frames();
  expect(all('#rgSheet')).toHaveLength(1);
  expect(text('.rg-verdict')).toBe('吉 · 吉 · 吉');
  closePanel();
  rgOpen();
  await frames();
  expect(all('#rgSheet')).toHaveLength(0);
  expect(decision()).toBe('收好行囊 · 继续前行');
});

it('what was landed has to be settled before anybody leaves', async () => {
  const run = openOn({ phase: 'ready', last: signs(7) });
  tap('出墓');
  expect([run.over, document.getElementById('toast')?.textContent]).toEqual([
    false,
    '盘已落定，先搜完这一室，才走得脱。',
  ]);
});

it('the last page tells who was the death of the lamp', async () => {
  openOn({ phase: 'enc', lamp: 9, encOffer: ENCOUNTERS.find(({ id }) => id === 'shouquan') });
  await frames();
  tap('硬闯');
  await frames();
  expect(text('.rg-cause')).toBe('「守墓犬」硬闯，灯火 -15；进来时只剩 9。');
});

it('and with which signs, ring by ring', async () => {
  const last = signs(7);
  if (last) last[1] = RINGS[1].items[3] as (typeof last)[1];
  openOn({ phase: 'ready', lamp: 7, last });
  await frames();
  tap('确认卦象');
  await frames();
  tap('查看归途');
  await frames();
  expect(text('.rg-cause')).toBe('第 3 室「寻常室」转出 凶 · 平 · 凶，灯火 −20。');
});

it('the place is heard while the panel is open, and comes back with the app', () => {
  const heard = () => Player.all.filter(({ paused }) => !paused).map(({ src }) => src);
  BGM.start();
  const [theme] = heard();
  openOn({ phase: 'route', routeOffer: ['safe', 'omen'] });
  const place = ['assets/tomb_archive_ambient.mp3'];
  expect(heard()).toEqual(place);
  _audioPauseForBg();
  expect(heard()).toEqual([]);
  _audioResumeFromBg();
  expect(heard()).toEqual(place);
  document.querySelector<HTMLElement>('[aria-label=关闭探墓]')?.click();
  expect(heard()).toEqual([theme]);
  rgOpen();
  expect(heard()).toEqual(place);
  hardReset();
  expect(heard()).toEqual([theme]);
  BGM.stop();
});
