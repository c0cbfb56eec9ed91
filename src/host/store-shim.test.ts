import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { phoneApp } from '../../test/phone-app';
import { PENDING_DATABASE_SEARCH_KEY } from './app';
import { MemoryStore } from './memory-store';
import { storage } from './storage';
import { installStoreShim } from './store-shim';

const SAVE = 'kexuan_lanqiao_save_v5';
let disk: MemoryStore;

/** Opens the page anew, as after a restart of the app; the phone's files are kept. */
function open(old: MemoryStore = new MemoryStore(), prepare?: (phone: ReturnType<typeof phoneApp>) => void) {
  const page = Object.assign(new EventTarget(), { localStorage: old, setTimeout, clearTimeout });
  vi.stubGlobal('window', page);
  vi.stubGlobal('document', Object.assign(new EventTarget(), { visibilityState: 'visible' }));
  const phone = phoneApp(page as never, disk);
  prepare?.(phone);
  installStoreShim();
  phone.calls.splice(0);
  return phone;
}

const older = (texts: Record<string, string>) => {
  const store = new MemoryStore();
  for (const [key, text] of Object.entries(texts)) store.setItem(key, text);
  return store;
};

beforeEach(() => {
  vi.useFakeTimers();
  disk = new MemoryStore();
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

describe('the app file store', () => {
  it('writes changed keys once, 400 ms after the first change, and finds them after a restart', () => {
    const phone = open();
    storage.write(SAVE, 'week 1');
    vi.advanceTimersByTime(399);
    storage.write(SAVE, 'week 2');
    storage.write('kx_privacy_consent', 'granted');
    storage.write('gone', 'before the flush');
    storage.remove('gone');
    storage.remove('never there');
    expect(phone.calls).toEqual(['remove gone']);
    vi.advanceTimersByTime(1);
    expect(phone.calls.slice(1)).toEqual([`put ${SAVE}`, 'put kx_privacy_consent']);
    storage.write(SAVE, 'week 2');
    vi.runAllTimers();
    expect(phone.calls).toHaveLength(3);
    open();
    expect([storage.read(SAVE), storage.keys()]).toEqual(['week 2', [SAVE, 'kx_privacy_consent']]);
  });

  it('keeps a refused key, tries it again and warns with the count so far', () => {
    const phone = open();
    const warn = vi.fn();
    window.__kxStoreFlushWarn = warn;
    phone.room = false;
    storage.write(SAVE, 'week 1');
    vi.runAllTimers();
    expect(window.KxStoreStat).toMatchObject({ writes: 1, fails: 1, lastErr: `put-fail:${SAVE}` });
    phone.room = true;
    window.dispatchEvent(new Event('blur'));
    storage.write(SAVE, 'week 2');
    vi.runAllTimers();
    expect(warn.mock.calls).toEqual([[1], [1], [1]]);
    open();
    expect(storage.read(SAVE)).toBe('week 2');
  });

  it('leaves the page store alone without the app or when the page refuses the exchange', () => {
    vi.stubGlobal('window', { localStorage: older({ [SAVE]: 'week 1' }) });
    installStoreShim();
    expect([window.KxStoreStat, window.kxStoreFlush, storage.read(SAVE)]).toEqual([
      undefined,
      undefined,
      'week 1',
    ]);

    const page = { KxSaveStore: { loadAll: () => '', put: () => true } };
    Object.defineProperty(page, 'localStorage', { value: older({ [SAVE]: 'week 1' }) });
    vi.stubGlobal('window', page);
    installStoreShim();
    expect(window.KxStoreStat).toMatchObject({ ready: false, using: 'localStorage', lastErr: 'swap-failed' });
    expect([window.kxStoreFlush, storage.read(SAVE)]).toEqual([undefined, 'week 1']);
  });
});

describe('saves from before the app had files', () => {
  const old = () => older({ kx_privacy_consent: 'granted', [SAVE]: 'week 9', kxTurnPos_v3015: '4,5' });

  it('are taken over once and at once', () => {
    open(old());
    expect(window.KxStoreStat).toMatchObject({ migrated: 2, ready: true, fails: 0 });
    expect(storage.keys()).toEqual([PENDING_DATABASE_SEARCH_KEY, 'kx_privacy_consent', SAVE]);
    storage.remove(SAVE);
    open(old());
    expect([window.KxStoreStat?.migrated, storage.read(SAVE)]).toEqual([0, null]);
  });

  it('are taken over to the end when the app was closed or the phone full halfway', () => {
    open(old(), (phone) => {
      const put = window.KxSaveStore?.put;
      if (!window.KxSaveStore) return;
      window.KxSaveStore.put = (key, text) => key !== SAVE && put?.(key, text);
      phone.calls.splice(0);
    });
    expect(disk.getItem(`file:${SAVE}`)).toBeNull();
    open(old());
    expect(storage.read(SAVE)).toBe('week 9');
    expect(disk.getItem(`file:${SAVE}`)).toBe('week 9');
  });
});

describe('files that can not be read', () => {
  it('are asked a second time', () => {
    disk.setItem(`file:${SAVE}`, 'week 9');
    open(undefined, () => {
      const files = window.KxSaveStore;
      const loadAll = files?.loadAll;
      if (!files) return;
      files.loadAll = () => {
        files.loadAll = loadAll;
        return '{"kexuan';
      };
    });
    expect([storage.read(SAVE), window.KxStoreStat?.sealed]).toEqual(['week 9', false]);
  });

  it('are never written over, nor filled with older saves', () => {
    disk.setItem(`file:${SAVE}`, 'week 9');
    const phone = open(older({ [SAVE]: 'week 2' }), (phone) => phone.broken.push('loadAll'));
    expect([window.KxStoreStat?.sealed, storage.read(SAVE)]).toEqual([true, null]);
    storage.write(SAVE, 'week 1');
    storage.write('kxTurnPos_v3015', '4,5');
    vi.runAllTimers();
    storage.remove(SAVE);
    window.kxStoreFlush?.();
    expect(phone.calls).toEqual(['put kxTurnPos_v3015']);
    open();
    expect(storage.read(SAVE)).toBe('week 9');
  });
});
