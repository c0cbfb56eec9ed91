// @vitest-environment happy-dom
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { piece, play } from '../items/items.fixture';
import { watchLongPress } from './long-press';
import { whView } from './wh-view';

const vase = piece({ id: 'vase' });
const bowl = piece({ id: 'bowl' });
const sold = vi.fn();
let hour = 0;

beforeAll(watchLongPress);
beforeEach(() => {
  vi.useFakeTimers();
  vi.setSystemTime(++hour * 3_600_000);
  play({ inv: [vase, bowl] });
  Object.assign(vase, { locked: true });
  whView.whMulti = false;
  document.body.innerHTML =
    '<div id="toast"></div>' +
    ['vase', 'bowl']
      .map((id) => `<div class="wh-row" data-id="${id}"><button id="${id}">出货</button></div>`)
      .join('');
  for (const button of document.querySelectorAll('button')) button.onclick = () => sold(button.id);
  sold.mockClear();
});
afterEach(() => vi.useRealTimers());

/** Simulates touch or mouse events on a row, in this order; a number waits that many ms. */
function gesture(id: string, ...steps: (string | number)[]): void {
  const at = { clientX: 100, clientY: 100 };
  for (const step of steps) {
    if (typeof step === 'number') {
      vi.advanceTimersByTime(step);
      continue;
    }
    const [type = '', moved = 0] = step.split('+');
    const point = { ...at, clientY: at.clientY + Number(moved) };
    const event = new Event(type, { bubbles: true, cancelable: true });
    Object.assign(event, type.startsWith('touch') ? { touches: [point] } : point);
    document.getElementById(id)?.dispatchEvent(event);
  }
}

/** Phones emulate these mouse events after a touch. */
const ECHO = ['mousemove', 'mousedown', 'mouseup', 'click'];

it.each<[string, (string | number)[], unlocked: boolean, clicks: number]>([
  ['a tap', ['touchstart', 90, 'touchend', ...ECHO], false, 1],
  ['a press of just under half a second', ['mousedown', 499, 'mouseup', 'click'], false, 1],
  ['a held finger', ['touchstart', 520, 'touchend', ...ECHO], true, 0],
  [
    'a finger held for three seconds, whose click comes late',
    ['touchstart', 3000, 'touchend', 300, ...ECHO],
    true,
    0,
  ],
  ['a held mouse button', ['mousedown', 900, 'mouseup', 'click'], true, 0],
  ['a trembling finger', ['touchstart', 200, 'touchmove+8', 400, 'touchend', ...ECHO], true, 0],
  ['a mouse that pulls at a picture', ['mousedown', 200, 'mousemove+60', 400, 'mouseup'], false, 0],
  ['a finger that scrolls', ['touchstart', 200, 'touchmove+12', 400, 'touchend'], false, 0],
  [
    'a tap long after a held finger',
    ['touchstart', 520, 'touchend', 500, 'touchstart', 'touchend', 'click'],
    true,
    1,
  ],
])('%s', (_, steps, unlocked, clicks) => {
  gesture('vase', ...steps, 50);
  expect([!vase.locked, sold.mock.calls.length]).toEqual([unlocked, clicks]);
});

it('takes no click from another row', () => {
  gesture('vase', 'touchstart', 520, 'touchend');
  gesture('bowl', 'click');
  gesture('vase', 'click');
  expect(sold.mock.calls).toEqual([['bowl'], ['vase']]);
});

it('leaves locks alone while items are being ticked', () => {
  whView.whMulti = true;
  gesture('vase', 'touchstart', 900, 'touchend', 'click');
  expect([vase.locked, sold.mock.calls.length]).toEqual([true, 1]);
});

it('keeps the browser from opening its menu on a held row, and only there', () => {
  const menu = (id: string) =>
    !document
      .getElementById(id)
      ?.dispatchEvent(new Event('contextmenu', { bubbles: true, cancelable: true }));
  gesture('vase', 'touchstart', 450);
  expect(menu('vase')).toBe(true);
  gesture('vase', 'touchend');
  expect(menu('vase')).toBe(false);
  gesture('vase', 'touchstart', 520);
  expect(menu('vase')).toBe(true);
});
