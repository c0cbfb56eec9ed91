import { afterEach, expect, it, vi } from 'vitest';
import { MemoryStore } from './memory-store';
import { isLocalStorageAvailable, setStorage, storage } from './storage';

class NoRoomAtAll extends MemoryStore {
  override setItem(): void {
    throw new Error('QuotaExceededError');
  }
}

afterEach(() => {
  vi.unstubAllGlobals();
  setStorage();
});

it.each<[string, PropertyDescriptor]>([
  [
    'forbids it',
    {
      get() {
        throw new Error('SecurityError');
      },
    },
  ],
  ['has none', { value: null }],
  ['takes nothing', { value: new NoRoomAtAll() }],
])('works from memory where the browser %s, and says so', (_, localStorage) => {
  vi.stubGlobal('window', Object.defineProperty({}, 'localStorage', localStorage));
  expect(storage.read('week')).toBeNull();
  storage.write('week', '9');
  expect([storage.read('week'), storage.keys(), isLocalStorageAvailable()]).toEqual(['9', ['week'], false]);
});

it('what found no room here is read as if it lay here, until another window stores something newer', () => {
  const disk = new MemoryStore();
  setStorage(disk);
  disk.setItem('week', '8');
  storage.lend('week', '9');
  expect(storage.read('week')).toBe('9');
  disk.setItem('week', '10');
  expect(storage.read('week')).toBe('10');
});
