// @vitest-environment happy-dom
import { createElement } from 'preact';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { setClock } from '../core/clock';
import { registerScreen, showScreen } from '../game/frame/screens';
import { play } from '../items/items.fixture';
import { closeFeedback, dropResults, feedbackModal, watchTaps } from './feedback';
import { hideOverlay, isShown } from './overlay';

document.body.innerHTML =
  '<div id="app"><div id="topbar"></div><div id="tabs"></div></div><div id="fbOverlay"></div><button></button>';
watchTaps();
vi.useFakeTimers();

let time = 0;
setClock(() => time);
const tap = () =>
  document.querySelector('body > button')?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
const shown = () => isShown('fbOverlay') && document.getElementById('fbTitle')?.textContent;
const close = () => {
  closeFeedback();
  vi.runAllTimers();
  return shown();
};

beforeEach(() => {
  play();
  dropResults();
  time += 10_000;
});

it('reports wait for the open one; of those with one title only the newest is kept', () => {
  feedbackModal('拍卖结算');
  for (const title of ['委托', '巡展', '委托']) feedbackModal(title, title);
  expect([shown(), close(), close(), close()]).toEqual(['拍卖结算', '巡展', '委托', false]);
});

it('what the player tapped for shows at once, for a second', () => {
  feedbackModal('拍卖结算');
  feedbackModal('巡展');
  tap();
  time += 999;
  feedbackModal('成交');
  expect(shown()).toBe('成交');
  time += 1;
  feedbackModal('周报');
  expect([shown(), close(), close()]).toEqual(['成交', '巡展', '周报']);
});

it('a change of screen brings the next one; one that was hidden otherwise takes the queue with it', () => {
  registerScreen('screen-shop', () => {});
  for (const title of ['甲', '乙', '丙']) feedbackModal(title);
  showScreen('screen-shop');
  expect(shown()).toBe('乙');
  hideOverlay('fbOverlay');
  feedbackModal('丁');
  expect([shown(), close()]).toEqual(['丁', false]);
});

it('what follows a closed dialog comes before the next that waits', () => {
  const order: (string | false | null | undefined)[] = [];
  feedbackModal('甲', '', '好', () => order.push(shown()));
  feedbackModal('乙');
  document.getElementById('fbClose')?.click();
  vi.runAllTimers();
  expect([...order, shown()]).toEqual([false, '乙']);
});

it('takes the keyboard from the button beneath, and gives it back', () => {
  const beneath = document.querySelector<HTMLElement>('body > button');
  vi.runAllTimers();
  beneath?.focus();
  feedbackModal('甲');
  vi.runAllTimers();
  expect(document.activeElement?.id).toBe('fbOverlay');
  closeFeedback();
  vi.runAllTimers();
  expect(document.activeElement).toBe(beneath);
  // A dialog that is closed at once leaves the focus where it was.
  feedbackModal('甲');
  closeFeedback();
  vi.runAllTimers();
  expect(document.activeElement).toBe(beneath);
});

describe('a dialog with one button', () => {
  const press = (key: string, repeat = false) =>
    document.activeElement?.dispatchEvent(
      new KeyboardEvent('keydown', { key, repeat, bubbles: true, cancelable: true }),
    );
  const beside = () => document.getElementById('fbOverlay')?.click();

  it.each([
    ['a tap beside it', beside],
    ['Enter', () => press('Enter')],
    ['Escape', () => press('Escape')],
  ])('does by %s what the button does', (_, act) => {
    const after = vi.fn();
    const beyond = vi.fn();
    document.addEventListener('keydown', beyond);
    feedbackModal('甲', '', '好', after);
    act();
    press('Enter', true);
    document.removeEventListener('keydown', beyond);
    expect([shown(), after.mock.calls.length, beyond.mock.calls.length]).toEqual([
      false,
      1,
      act === beside ? 1 : 0,
    ]);
  });

  it('leaves a choice to the player', () => {
    feedbackModal('甲', createElement('button', null, '乙'));
    beside();
    press('Escape');
    expect(shown()).toBe('甲');
  });
});
