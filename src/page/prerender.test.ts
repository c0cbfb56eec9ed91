// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { prerender } from './prerender';

it('only what is out of sight is laid out ahead: a page that is open keeps its place', () => {
  vi.useFakeTimers();
  document.body.innerHTML =
    '<div id="away"></div><div id="open" class="active"></div><div id="sheet" class="show"></div>';
  const laidOut: string[] = [];
  for (const place of document.body.children) {
    vi.spyOn(place, 'getBoundingClientRect').mockImplementation(() => {
      laidOut.push(place.id);
      return new DOMRect();
    });
    prerender(place.id, () => {});
  }
  vi.runAllTimers();
  expect(laidOut).toEqual(['away']);
});
