// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { openSaveDatabase } from './lasting';

class Keeper {
  static last: Keeper;
  onmessage = (_: { data: unknown }) => {};
  postMessage = vi.fn();

  constructor() {
    Keeper.last = this;
  }
}

beforeEach(() => {
  vi.stubGlobal('indexedDB', {});
  vi.stubGlobal('Worker', Keeper);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

it('a record that can not be copied is refused like one that the database doesn’t take', () => {
  const lost = vi.fn();
  const store = openSaveDatabase(lost);
  const loop: { self?: unknown } = {};
  loop.self = loop;
  store?.put({ slot: 1, moment: 1, record: loop });
  expect([lost.mock.calls.length, Keeper.last.postMessage.mock.calls.length]).toEqual([1, 0]);
});

it('whoever asks a database that can not be read hears it', async () => {
  const lost = vi.fn();
  const games = openSaveDatabase(lost)?.newer({});
  Keeper.last.onmessage({ data: 'NotFoundError' });
  await expect(games).rejects.toBe('NotFoundError');
  expect(lost).toHaveBeenCalledOnce();
});
