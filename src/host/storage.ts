import { MemoryStore } from './memory-store';

/** A key-value store of the page, as the web view offers it. */
export type PageStore = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'>;

/** The game's door to one key-value store. */
export interface Store {
  /** The text under a key; null when there is none or the store can't be read. */
  read(key: string): string | null;
  /** Keeps a text under a key. Throws when the store refuses it. */
  write(key: string, text: string): void;
  /** Forgets a key. Throws when the store refuses. */
  remove(key: string): void;
  /** A text that lies safe elsewhere and finds no room here is read as if it did, until what lies here is changed. */
  lend(key: string, text: string): void;
  /** Every key that holds a text, the game's and others'. Throws when the store can't be read. */
  keys(): string[];
}

interface Door extends Store {
  replacement?: PageStore;
  /** The page has no such store: this one ends with the page. */
  inMemory: boolean;
}

// The page's store is asked for at each use: the phone app's file store takes its place at start-up.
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
      // Another window may have stored a newer one.
      return other?.over === own ? other.text : own;
    },
    write(key, text) {
      const store = place();
      try {
        // Storing a large text takes long, also one that is there already.
        if (kept(key) !== text) store.setItem(key, text);
        lent.delete(key);
      } catch (error) {
        // One that is empty and takes nothing is as good as none.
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
      // The browser forbids it; or there is no browser.
      if (typeof window === 'undefined') throw error;
    }
    return withoutPage();
  };
  return self;
}

const lasting = door(() => window.localStorage);
const passing = door(() => window.sessionStorage);

/** What stays until the app is removed: saves, preferences, consent. */
export const storage: Store = lasting;

/** What survives a reload of the page but not its closing. */
export const shortStorage: Store = passing;

/** Puts other stores in place (tests use `MemoryStore`); without them, the page's own. */
export function setStorage(store?: PageStore, short?: PageStore): void {
  Object.assign(lasting, { replacement: store, inMemory: false });
  Object.assign(passing, { replacement: short, inMemory: false });
}

/** Whether the browser lets the game keep anything; if not, it runs from memory and ends with the page. */
export const isLocalStorageAvailable = (): boolean => !lasting.inMemory;

/** Asks the browser to throw nothing away when the phone runs out of room, or after weeks without a visit. */
export function requestPersistentStorage(): void {
  navigator.storage?.persist?.().catch(() => {
    // It keeps what it can.
  });
}

/**
 * Writes every changed key to the phone app's files now instead of a moment later. Call it after
 * `save()` where closing the app at once must not undo a result. Without the app it does nothing.
 */
export function kxStoreFlush(): void {
  if (typeof window !== 'undefined') window.kxStoreFlush?.();
}

/**
 * Writes every changed key to the phone app's files and throws when the phone refused one. Whoever is about to
 * remove or overwrite the only other copy calls it first.
 */
export function flushFilesOrThrow(): void {
  const fails = () => (typeof window === 'undefined' ? 0 : window.KxStoreStat?.fails);
  const before = fails();
  kxStoreFlush();
  if (fails() !== before) throw new Error('手机存储写入出错');
}
