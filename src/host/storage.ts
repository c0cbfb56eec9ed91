import { MemoryStore } from './memory-store';

/** The methods of localStorage and sessionStorage that the game uses. */
export type PageStore = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'>;

/** Access to localStorage or sessionStorage. */
export interface Store {
  /** The text under a key; null when there is none or the store can't be read. */
  read(key: string): string | null;
  /** Stores a text under a key. Throws when the store refuses it. */
  write(key: string, text: string): void;
  /** Removes a key. Throws when the store refuses. */
  remove(key: string): void;
  /** Makes `read` return a text that found no room but is safe elsewhere, until the key's stored value changes. */
  lend(key: string, text: string): void;
  /** Every key that holds a text, the game's and others'. Throws when the store can't be read. */
  keys(): string[];
}

interface Door extends Store {
  replacement?: PageStore;
  /** The browser offers no such store: the data is kept in memory and lost with the page. */
  inMemory: boolean;
}

// Gets the browser's store anew at each use: the phone app's file store replaces localStorage at start-up.
function door(ofPage: () => PageStore): Door {
  const lent = new Map<string, { text: string; over: string | null }>();
  const kept = (key: string): string | null => {
    try {
      return place().getItem(key);
    } catch {
      return null;
    }
  };
  const self: Door = {
    inMemory: false,
    read(key) {
      const own = kept(key);
      const other = lent.get(key);
      // If the stored value has changed since, another window may have saved a newer one.
      return other?.over === own ? other.text : own;
    },
    write(key, text) {
      const store = place();
      try {
        // `setItem` is slow for a large text, even if it is unchanged.
        if (kept(key) !== text) store.setItem(key, text);
        lent.delete(key);
      } catch (error) {
        // A store that is empty and still refuses a write is unusable: fall back to memory.
        if (self.replacement || store.length) throw error;
        withoutPage().setItem(key, text);
      }
    },
    remove(key) {
      lent.delete(key);
      place().removeItem(key);
    },
    lend: (key, text) => void lent.set(key, { text, over: kept(key) }),
    keys() {
      const store = place();
      return Array.from({ length: store.length }, (_, n) => store.key(n)).filter((key) => key !== null);
    },
  };
  const withoutPage = (): PageStore => {
    self.inMemory = true;
    self.replacement = new MemoryStore();
    return self.replacement;
  };
  const place = (): PageStore => {
    if (self.replacement) return self.replacement;
    try {
      const store = ofPage();
      if (store) return store;
    } catch (error) {
      // The browser denies access; rethrow if there is no browser at all.
      if (typeof window === 'undefined') throw error;
    }
    return withoutPage();
  };
  return self;
}

const lasting = door(() => window.localStorage);
const passing = door(() => window.sessionStorage);

/** localStorage, or the phone app's files: saves, preferences and consent. Kept until the app is removed. */
export const storage: Store = lasting;

/** sessionStorage: survives a reload of the page, but not its closing. */
export const shortStorage: Store = passing;

/** Replaces localStorage and sessionStorage, for tests; without arguments, restores the browser's own. */
export function setStorage(store?: PageStore, short?: PageStore): void {
  Object.assign(lasting, { replacement: store, inMemory: false });
  Object.assign(passing, { replacement: short, inMemory: false });
}

/** Whether localStorage is available; if not, the game runs from memory and its progress is lost with the page. */
export const isLocalStorageAvailable = (): boolean => !lasting.inMemory;

/** Requests persistent storage: else the browser may evict the saves when space runs out, or after weeks. */
export function requestPersistentStorage(): void {
  navigator.storage?.persist?.().catch(() => {
    // Refused: the saves stay, but may be evicted.
  });
}

/**
 * Flushes every changed key to the phone app's files now instead of a moment later. Call it after `saveNow()` where
 * closing the app at once must not undo a result; `save()` does it itself. Does nothing outside the app.
 */
export function kxStoreFlush(): void {
  if (typeof window !== 'undefined') window.kxStoreFlush?.();
}

/**
 * Flushes every changed key to the phone app's files and throws if a write failed. Call it before removing or
 * overwriting the only other copy.
 */
export function flushFilesOrThrow(): void {
  const fails = () => (typeof window === 'undefined' ? 0 : window.KxStoreStat?.fails);
  const before = fails();
  kxStoreFlush();
  if (fails() !== before) throw new Error('手机存储写入出错');
}
