// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { stopSecondTaps } from './second-tap';

vi.useFakeTimers();
document.body.innerHTML = '<button id="close"><i></i></button><button id="refuse"></button>';
stopSecondTaps();

const $ = (selector: string) => document.querySelector(selector) as HTMLElement;
/** Taps the first button; `next` is what lies there afterwards. Answers whether that is covered. */
function covered(next: string, detail = 1): boolean {
  vi.runAllTimers();
  document.elementFromPoint = () => $(next);
  $('i').dispatchEvent(new MouseEvent('click', { bubbles: true, detail }));
  vi.advanceTimersByTime(300);
  return !$('.tap-shield').hidden;
}

it('covers what a tap brought up in its place, for a moment', () => {
  expect(covered('#refuse')).toBe(true);
  vi.advanceTimersByTime(100);
  expect($('.tap-shield').hidden).toBe(true);
});

it('leaves the same button and the keyboard as quick as ever', () => {
  expect([covered('#close'), covered('#refuse', 0)]).toEqual([false, false]);
});
