import { afterEach, expect, it, vi } from 'vitest';
import { MemoryStore } from './memory-store';
import { keepsSaves, setStorage, storage } from './storage';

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
  expect([storage.read('week'), storage.keys(), keepsSaves()]).toEqual(['9', ['week'], false]);
});
