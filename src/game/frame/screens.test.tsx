// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { play } from '../../items/items.fixture';
import { LIVE } from '../../items/live';
import { draw } from '../../page/draw';
import { type GameState, game, setState } from '../../record/state';
import { registeredScreens } from './registry';
import { safeRender } from './render';
import { dropScreens, openMore, registerEntry, registerScreen, showScreen } from './screens';

document.body.innerHTML = `
  <div id="app"><main id="screen-title" class="screen active"></main><div id="topbar"></div><div id="tabs"></div></div>
  <div id="moreBackdrop"></div><div id="toast"></div>`;

const active = () =>
  [...document.querySelectorAll('.active')].map(({ id, textContent }) => id || textContent);
const find = (selector: string) => document.querySelector<HTMLElement>(selector);

registerScreen('screen-shop', () => draw('shopBody', '柜台'));
registerScreen('screen-contacts', () => draw('contactsBody', '周老'));
registerScreen('screen-live', () => draw('liveBody', '直播'));
registerEntry('moreDoubao', () => draw('shopBody', '斗宝'));

beforeEach(() => {
  play({ cash: 10_000, rep: 10 });
  LIVE.session = null;
  showScreen('screen-shop');
});

it('a tab or an entry of the tray exists only with its feature, and marks where the player is', () => {
  expect(find('#tabs')?.textContent).toBe('店铺更多');
  expect(active()).toEqual(['screen-shop', '店铺']);
  find('[data-screen=__more]')?.click();
  expect(find('#moreBackdrop')?.className).toContain('show');
  expect(find('.nine')?.textContent).toBe('斗宝人脉');
  find('.more-item:last-child')?.click();
  expect(active()).toEqual(['screen-contacts', '更多']);
  expect(find('#moreBackdrop')?.className).not.toContain('show');
  openMore();
  find('#moreBackdrop')?.click();
  expect(find('#moreBackdrop')?.className).not.toContain('show');
  setState(null);
  showScreen('screen-shop');
  expect(active()).toEqual(['screen-contacts', '更多']);
});

it.each<[string, Partial<GameState>, string]>([
  ['too little money', { cash: 9999 }, '进入直播间需要至少 ¥10,000 本钱（当前 ¥9,999）'],
  ['too little reputation', { rep: 9 }, '进入直播间需要声望 ≥10（当前 9）'],
  [
    'the real world asks for less',
    { realWorld: true, cash: 399 },
    '进入直播间需要至少 ¥400 本钱（当前 ¥399）',
  ],
])('the live room refuses: %s', (_why, changes, notice) => {
  Object.assign(game(), changes);
  showScreen('screen-live');
  expect(active()).toEqual(['screen-shop', '店铺']);
  expect(find('#toast')?.textContent).toBe(notice);
});

it('the live room always takes back who has an object on show, and forgets a stream that is over', () => {
  LIVE.session = { item: { id: 'it' } as never, phase: 'result' };
  game().cash = 0;
  showScreen('screen-live');
  expect(active()).toEqual(['screen-live', '更多']);
  expect(LIVE.session).toBeNull();
  // The item was sold while the player was on another screen: the bill is still shown.
  showScreen('screen-shop');
  LIVE.session = { item: null, phase: 'ended' };
  showScreen('screen-live');
  expect(active()).toEqual(['screen-live', '更多']);
});

it('leaving the warehouse puts down what was being inspected there', () => {
  registerScreen('screen-wh', () => {});
  game().whAppr = {} as never;
  showScreen('screen-wh');
  expect(game().whAppr).not.toBeNull();
  showScreen('screen-shop');
  expect(game().whAppr).toBeNull();
});

it('the duel says what it asks for, and can be looked at all the same', () => {
  registerEntry(
    'moreDoubao',
    () => draw('shopBody', '斗宝'),
    () => '正式局需身家 ¥50万',
  );
  openMore();
  expect([find('.more-badge')?.textContent, find('#moreDoubao')?.title]).toEqual([
    '🔒 正式局需身家 ¥50万',
    '正式局需身家 ¥50万',
  ]);
  find('#moreDoubao')?.click();
  expect(find('#shopBody')?.textContent).toBe('斗宝');
});

it('the next game finds the screens as after a fresh start', () => {
  const top = () => (find('#screen-contacts') as HTMLElement).scrollTop;
  showScreen('screen-contacts');
  (find('#screen-contacts') as HTMLElement).scrollTop = 150;
  showScreen('screen-shop');
  showScreen('screen-contacts');
  expect(top()).toBe(150);
  dropScreens();
  showScreen('screen-contacts');
  expect([top(), find('#contactsBody')?.textContent]).toEqual([0, '周老']);
});

it('a screen that fails says so in its place, and is there again when it works', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  let broken = false;
  const Stock = () => {
    if (broken) throw new Error('架子塌了');
    return <p>三件</p>;
  };
  registerScreen('screen-wh', () =>
    draw(
      'warehouseBody',
      <>
        <h2>库存</h2>
        <Stock />
      </>,
    ),
  );
  registerScreen('screen-auction', () => draw('auctionBody', '拍卖'));
  const drawBoth = () => {
    for (const { screen, render } of registeredScreens(['screen-wh', 'screen-auction']))
      safeRender(render, screen.label, screen.body);
  };
  const shown = () => [find('#warehouseBody')?.textContent, find('#auctionBody')?.textContent];
  drawBoth();
  expect(shown()).toEqual(['库存三件', '拍卖']);
  broken = true;
  draw('auctionBody', '');
  drawBoth();
  expect(shown()).toEqual(['「仓库」显示异常，其余功能不受影响。架子塌了', '拍卖']);
  expect(log).toHaveBeenCalledWith('[渲染失败] 仓库', expect.any(Error));
  broken = false;
  drawBoth();
  expect(shown()).toEqual(['库存三件', '拍卖']);
  log.mockRestore();
});
