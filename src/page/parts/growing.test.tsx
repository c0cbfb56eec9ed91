// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { draw } from '../draw';
import { Growing } from './Growing';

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
