// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { stopSecondTaps } from './second-tap';

document.body.innerHTML = '<button id="close"><i></i></button><button id="refuse"></button>';
const frames: FrameRequestCallback[] = [];
vi.stubGlobal('requestAnimationFrame', (frame: FrameRequestCallback) => frames.push(frame));
vi.useFakeTimers();
stopSecondTaps();

const $ = (selector: string) => document.querySelector(selector) as HTMLElement;
const refused = vi.fn();
$('#refuse').addEventListener('click', refused);

function tap(selector: string, at: number, x = 100, detail = 1): void {
  const click = new MouseEvent('click', { bubbles: true, detail, clientX: x, clientY: 100 });
  Object.defineProperty(click, 'timeStamp', { value: at });
  $(selector).dispatchEvent(click);
}

let start = 0;
/** Taps the first button, whose work brings `next` up in its place and on the screen so many ms later. */
function first(next: string, work: number): number {
  start += 10_000;
  document.elementFromPoint = () => $(next);
  tap('i', start);
  vi.setSystemTime(0);
  vi.spyOn(performance, 'now').mockReturnValue(start + work);
  for (const frame of frames.splice(0)) frame(0);
  vi.runAllTimers();
  return start;
}

it.each<[string, string, number, number, number, number, boolean]>([
  ['stops what comes at once', '#refuse', 10, 300, 110, 1, false],
  ['stops what came before the first tap’s work was to be seen', '#refuse', 900, 700, 100, 1, false],
  ['lets a tap on what can be seen through', '#refuse', 10, 360, 100, 1, true],
  ['lets a tap elsewhere through', '#refuse', 10, 100, 130, 1, true],
  ['leaves a button that stays as quick as ever', '#close', 900, 100, 100, 1, true],
  ['leaves the keyboard alone', '#refuse', 10, 100, 100, 0, true],
])('%s', (_, next, work, gap, x, detail, through) => {
  refused.mockClear();
  tap('#refuse', first(next, work) + gap, x, detail);
  expect(refused).toHaveBeenCalledTimes(through ? 1 : 0);
});
