// A browser writes its key-value store to the disk the more seldom the more text a page puts there: if it is killed,
// minutes are missing. What its database has taken lasts at once.

import { oneByOne } from '../core/quiet';

/** The newest text of a slot's game, and when it was saved. */
export interface LastingGame {
  slot: number;
  moment: number;
  text: string;
}

/** The game's door to the database. Nobody waits for a write. */
export interface LastingStore {
  all(): Promise<LastingGame[]>;
  put(game: LastingGame): void;
  remove(slot: number): void;
}

const NAME = 'kexuan_lanqiao';
const GAMES = 'games';

let replacement: LastingStore | undefined;

/** Puts another store in place, for tests. */
export const setLastingStore = (store?: LastingStore): void => {
  replacement = store;
};

/** The browser's database; nothing where there is none, and in the phone app, whose own files last. */
export function lastingStore(): LastingStore | undefined {
  if (replacement) return replacement;
  if (typeof window === 'undefined' || !window.indexedDB || window.KxStoreStat?.using === 'file')
    return undefined;
  return inDatabase(open());
}

function open(): Promise<IDBDatabase> {
  return new Promise((done, fail) => {
    const request = window.indexedDB.open(NAME, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(GAMES, { keyPath: 'slot' });
    request.onsuccess = () => done(request.result);
    request.onerror = () => fail(request.error);
  });
}

function inDatabase(opening: Promise<IDBDatabase>): LastingStore {
  let last = Promise.resolve();
  const change = (step: (games: IDBObjectStore) => void): void => {
    last = last
      // A text takes as long here as in the page's own store: between the two the page can answer a tap.
      .then(() => new Promise<void>((go) => oneByOne(() => {}, go)))
      .then(() => opening)
      // To outlive the browser is enough: nobody waits for the disk.
      .then((database) =>
        step(database.transaction(GAMES, 'readwrite', { durability: 'relaxed' }).objectStore(GAMES)),
      )
      .catch((error) => console.warn('[存档数据库]', error));
  };
  return {
    async all() {
      const request = (await opening).transaction(GAMES).objectStore(GAMES).getAll();
      return new Promise((done, fail) => {
        request.onsuccess = () => done(request.result);
        request.onerror = () => fail(request.error);
      });
    },
    put: (game) => change((games) => games.put(game)),
    remove: (slot) => change((games) => games.delete(slot)),
  };
}
