// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { breakTick } from './break';
import { hardenOverlays } from './reach';

const size = (element: Element | null, content: number, visible: number) =>
  Object.defineProperties(element, {
    scrollHeight: { value: content, configurable: true },
    clientHeight: { value: visible, configurable: true },
  });
const marked = () => [...document.querySelectorAll('.ov-foot')].map(({ id }) => id);

let list: HTMLElement;

/** Touches the list at y = 100, then moves to each of these y positions. */
function drag(ys: number[], native: (step: number) => void = () => {}): number[] {
  const touch = (name: string, clientY: number) => {
    const event = Object.assign(new Event(name, { bubbles: true }), { touches: [{ clientY }] });
    list.firstElementChild?.dispatchEvent(event);
  };
  touch('touchstart', 100);
  return ys.map((y, step) => {
    native(step);
    touch('touchmove', y);
    return list.scrollTop;
  });
}

beforeEach(() => {
  document.body.innerHTML = `
    <div id="fbOverlay" class="show"><div class="panel">
      <div id="list" style="overflow-y:auto"><p>长长的账</p></div><button id="other"></button><button id="fbClose"></button>
    </div></div>
    <div id="yearbookOverlay"><div class="panel"><button id="first"></button><button id="last"></button></div></div>`;
  list = document.getElementById('list') as HTMLElement;
  size(list, 500, 200);
});

it('pins the main action of a dialog that is taller than the screen, or else its last button', () => {
  expect([hardenOverlays(), marked()]).toEqual([1, []]);
  size(document.querySelector('#fbOverlay .panel'), 900, 600);
  size(document.querySelector('#yearbookOverlay .panel'), 900, 600);
  hardenOverlays();
  expect(marked()).toEqual(['fbClose']);
  document.getElementById('yearbookOverlay')?.classList.add('show');
  expect([hardenOverlays(), marked()]).toEqual([2, ['fbClose', 'last']]);
  size(document.querySelector('#fbOverlay .panel'), 600, 600);
  expect([hardenOverlays(), marked()]).toEqual([2, ['last']]);
});

it('moves with the finger only what the web view does not move', () => {
  hardenOverlays();
  expect(drag([97, 60, -900])).toEqual([0, 40, 300]);
  list.scrollTop = 0;
  const scrolls = () => {
    list.scrollTop += 7;
  };
  expect(drag([60, 20], scrolls)).toEqual([7, 14]);
  list.scrollTop = 0;
  expect(drag([60, 20, 0], (step) => step === 1 && scrolls())).toEqual([40, 47, 47]);
});

it('lets the reminder to rest have its turn when the last dialog closes', () => {
  const tick = vi.fn();
  breakTick.extend(() => tick);
  hardenOverlays();
  document.getElementById('fbOverlay')?.classList.remove('show');
  hardenOverlays();
  hardenOverlays();
  expect(tick).toHaveBeenCalledTimes(1);
});
