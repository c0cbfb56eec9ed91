// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { draw } from '../draw';
import { Growing, LazyRefreshList } from './Growing';

it('draws few new rows at once and the rest later; rows that stand there keep their element', async () => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="list"></div>';
  const rows = () => [...document.querySelectorAll('p')].map((row) => row.textContent).join('');
  const show = (letters: string) =>
    draw(
      'list',
      <Growing list={[...letters]} first={2} step={3}>
        {(letter) => <p key={letter}>{letter}</p>}
      </Growing>,
    );
  show('abcdef');
  expect(rows()).toBe('ab');
  await vi.runAllTimersAsync();
  expect(rows()).toBe('abcdef');

  const last = document.querySelector('p:last-child');
  show('fedxyzcba');
  expect(rows()).toBe('fedxy');
  expect(document.querySelector('p')).toBe(last);
  await vi.runAllTimersAsync();
  expect(rows()).toBe('fedxyzcba');
  vi.useRealTimers();
});

it('draws what is new before it redraws what stands there; a row that left the list goes at once', async () => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="list"></div>';
  const texts = () => [...document.querySelectorAll('p')].map((row) => row.textContent).join(' ');
  const show = (letters: string, mark: string) =>
    draw(
      'list',
      <LazyRefreshList list={[...letters]} first={2} step={1}>
        {(letter) => <p key={letter}>{letter + mark}</p>}
      </LazyRefreshList>,
    );
  show('abcde', '1');
  await vi.runAllTimersAsync();
  expect(texts()).toBe('a1 b1 c1 d1 e1');

  show('eabxd', '2');
  expect(texts()).toBe('e2 a1 b1 x2 d1');
  await vi.runAllTimersAsync();
  expect(texts()).toBe('e2 a2 b2 x2 d2');
  vi.useRealTimers();
});
