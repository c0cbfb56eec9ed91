// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setClock } from '../core/clock';
import { storage } from '../host/storage';
import { play } from '../items/items.fixture';
import { restTick } from './late/rest';

let time = 0;
const overlay = () => document.getElementById('breakOverlay') as HTMLElement;
const reminded = () => overlay().classList.contains('show');

/** Plays for this many minutes, with a tick every ten seconds; returns whether a reminder came. */
function playOn(minutes: number): boolean {
  overlay().classList.remove('show');
  for (let n = 0; n < minutes * 6; n++) {
    time += 10_000;
    restTick();
  }
  return reminded();
}

beforeEach(() => {
  document.body.innerHTML =
    '<div id="breakOverlay" class="veil"></div><div id="questOverlay" class="veil"></div>';
  for (const key of storage.keys()) storage.remove(key);
  time = Date.parse('1996-03-01T08:00');
  setClock(() => time);
  play();
  restTick();
});
afterEach(() => setClock());

it('reminds after one, two and three hours of a day, and then no more', () => {
  expect([playOn(58), playOn(3), playOn(50), playOn(10), playOn(60), playOn(120)]).toEqual([
    ...[false, true, false, true, true, false],
  ]);
  time = Date.parse('1996-03-02T08:00');
  expect([playOn(50), playOn(11)]).toEqual([false, true]);
  expect(storage.keys().every((key) => key.endsWith('1996-03-02'))).toBe(true);
});

it('waits while something else is open, and counts no hours for a phone that slept', () => {
  const quest = document.getElementById('questOverlay');
  quest?.classList.add('show');
  expect(playOn(61)).toBe(false);
  quest?.classList.remove('show');
  expect(playOn(1)).toBe(true);
  time += 8 * 3_600_000;
  expect(playOn(1)).toBe(false);
});

it('leaves alone who closed it, and who gave today', () => {
  expect(playOn(61)).toBe(true);
  overlay().querySelector('button')?.click();
  expect(playOn(120)).toBe(false);
  time = Date.parse('1996-03-02T08:00');
  play({ gratitudeDate: '1996-03-02', gratitudeDay: 1 });
  expect(playOn(120)).toBe(false);
});
