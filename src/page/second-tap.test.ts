// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { ignoreEarlyTaps, stopSecondTaps } from './second-tap';

document.body.innerHTML = `
  <button id="close"><i></i></button><button id="refuse"></button>
  <button id="check">观望</button><div data-moving><button id="next"></button><button id="skip" data-quick></button></div>`;
vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'requestAnimationFrame'] });
let clock = 0;
vi.spyOn(performance, 'now').mockImplementation(() => clock);
/** Lets this many ms pass in one go: the page was busy all the time before it drew a frame. */
function pass(ms: number): void {
  clock += ms;
  vi.advanceTimersByTime(ms);
}
stopSecondTaps();

const $ = (selector: string) => document.querySelector(selector) as HTMLElement;
const answered = vi.fn();
for (const button of document.querySelectorAll('button')) button.addEventListener('click', answered);

function tap(selector: string, at = performance.now(), x = 100, detail = 1): void {
  const click = new MouseEvent('click', { bubbles: true, detail, clientX: x, clientY: 100 });
  Object.defineProperty(click, 'timeStamp', { value: at });
  $(selector).dispatchEvent(click);
}

beforeEach(() => {
  // Lets earlier taps expire.
  pass(10_000);
  answered.mockClear();
  $('#check').textContent = '观望';
});

/** Taps the first button; `work` ms later `next` is on the screen in its place. */
function first(next: string, work: number): number {
  const start = performance.now();
  document.elementFromPoint = () => $(next);
  tap('i', start);
  pass(work);
  answered.mockClear();
  return start;
}

it.each<[string, string, number, number, number, number, boolean]>([
  ['stops what comes at once', '#refuse', 20, 300, 110, 1, false],
  ['stops what came before the first tap’s work was to be seen', '#refuse', 900, 700, 100, 1, false],
  ['lets a tap on what can be read through', '#refuse', 20, 450, 100, 1, true],
  ['lets a tap elsewhere through', '#refuse', 20, 100, 130, 1, true],
  ['leaves a button that stays as quick as ever', '#close', 900, 100, 100, 1, true],
  ['leaves the keyboard alone', '#refuse', 20, 100, 100, 0, true],
])('%s', (_, next, work, gap, x, detail, through) => {
  tap('#refuse', first(next, work) + gap, x, detail);
  expect(answered).toHaveBeenCalledTimes(through ? 1 : 0);
});

it('a button that says something else is another one, also when it changes by itself', async () => {
  document.elementFromPoint = () => $('#check');
  tap('#check');
  pass(900);
  $('#check').textContent = '跟注 补齐 40亿';
  await null;
  pass(20);
  pass(230);
  tap('#check');
  expect(answered).toHaveBeenCalledTimes(1);
  pass(250);
  tap('#check');
  expect(answered).toHaveBeenCalledTimes(2);
});

it('while something is still moving only what skips it answers', () => {
  tap('#next');
  tap('#skip');
  expect(answered).toHaveBeenCalledTimes(1);
});

it('what comes up by itself is not answered by a finger that was on its way to something else', () => {
  ignoreEarlyTaps($('div'));
  $('#next').parentElement?.removeAttribute('data-moving');
  pass(600);
  tap('#next');
  expect(answered).not.toHaveBeenCalled();
  pass(150);
  tap('#next', undefined, 300);
  expect(answered).toHaveBeenCalledTimes(1);
});

it.each<[string, number[], number, string, boolean]>([
  ['is dropped with its first', [500, 850], 100, '#next', false],
  ['drops no third', [500, 850, 1150], 100, '#next', true],
  ['is a tap of its own after a look', [500, 950], 100, '#next', true],
  ['is a tap of its own elsewhere', [500, 850], 200, '#next', true],
  ['answers where it skips what is moving', [500, 850], 100, '#skip', true],
])('the second half of a double tap at what has come up by itself %s', (_, taps, x, button, through) => {
  const start = performance.now();
  ignoreEarlyTaps($('div'));
  $('div').removeAttribute('data-moving');
  for (const [i, at] of taps.entries()) {
    pass(start + at - performance.now());
    answered.mockClear();
    tap(button, undefined, i ? x : 100);
  }
  expect(answered).toHaveBeenCalledTimes(through ? 1 : 0);
});
