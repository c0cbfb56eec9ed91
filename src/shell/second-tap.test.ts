// @vitest-environment happy-dom
import { beforeEach, expect, it } from 'vitest';
import { setClock } from '../core/clock';
import { stopSecondTaps } from './second-tap';

let time = 0;
setClock(() => time);
stopSecondTaps();

let taps: string[];
const button = (name: string) => document.querySelector(`[name=${name}]`) as HTMLElement;
const tap = (name: string, changes: MouseEventInit = {}) =>
  button(name).dispatchEvent(
    new MouseEvent('click', { bubbles: true, detail: 1, clientX: 200, clientY: 600, ...changes }),
  );

beforeEach(() => {
  time += 10_000;
  taps = [];
  document.body.innerHTML =
    '<button name="close"><i name="icon"></i></button><button name="refuse"></button>';
  for (const name of ['close', 'refuse']) button(name).onclick = () => taps.push(name);
});

it('a double tap never reaches what its first half brought up', () => {
  tap('close');
  time += 120;
  tap('refuse');
  time += 120;
  tap('refuse');
  expect(taps).toEqual(['close']);
  time += 200;
  tap('refuse');
  expect(taps).toEqual(['close', 'refuse']);
});

it('the same button, another place and the keyboard are as quick as ever', () => {
  tap('close');
  tap('icon');
  tap('refuse', { clientY: 640 });
  tap('close', { detail: 0 });
  expect(taps).toEqual(['close', 'close', 'refuse', 'close']);
});
