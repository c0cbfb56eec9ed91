// Saves in IndexedDB, written by a worker. The more text a page writes to localStorage, the less often the browser
// flushes it to disk: if it is killed, minutes are lost. IndexedDB persists a write at once, and has room when
// localStorage is full.
import { APPLY_CHANGE_SOURCE, type Change, follow } from '../core/follow';
import { PENDING_DATABASE_SEARCH_KEY } from './app';
import { storage } from './storage';

/** The content of a slot since `moment` (ms). An empty text is an empty slot; a negative slot is its backup. */
export interface DatabaseSave {
  slot: number;
  moment: number;
  text: string;
}

/** The same for the game being played, as a record instead of JSON. */
export interface PlayedGame extends Pick<DatabaseSave, 'slot' | 'moment'> {
  record: object;
}

/** Access to the saves in IndexedDB. Writes are not awaited. */
export interface SaveDatabase {
  /** Returns the games that were saved later than the moment given for their slot. */
  newer(than: Readonly<Record<number, number>>): Promise<DatabaseSave[]>;
  put(game: DatabaseSave | PlayedGame): void;
  /** Copies a record, or the beginning of one, to the worker before the first `put`, which then only sends a diff. */
  prepare(record: object): void;
}

let replacement: ((lost: () => void) => SaveDatabase) | undefined;

/** Replaces the IndexedDB store, for tests. */
export const setSaveDatabase = (open: typeof replacement): void => {
  replacement = open;
};

/**
 * Returns the IndexedDB store; undefined in the phone app, whose own files are durable. Exception: if these have only
 * just taken over from localStorage, the newest save may still be in IndexedDB. `lost` is called when there is no
 * database, or when it fails to read or write: the store is unusable from then on.
 */
export function openSaveDatabase(lost: () => void): SaveDatabase | undefined {
  if (replacement) return replacement(lost);
  if (typeof window === 'undefined') return undefined;
  if (window.KxStoreStat?.using === 'file' && !storage.read(PENDING_DATABASE_SEARCH_KEY)) return undefined;
  let answer: { done(games: DatabaseSave[]): void; fail(error: unknown): void } | undefined;
  const refused = (error: unknown) => {
    console.warn('[存档数据库]', error);
    answer?.fail(error);
    lost();
  };
  let keeper: Worker | undefined;
  const send = (message: () => Message): void => {
    try {
      keeper ??= startDatabaseWorker((games) => answer?.done(games), refused);
      keeper.postMessage(message());
    } catch (error) {
      refused(error);
    }
  };
  const copy = {};
  let whole = false;
  return {
    newer: (than) =>
      new Promise((done, fail) => {
        answer = { done, fail };
        send(() => ({ than }));
      }),
    put: (game) =>
      send(() => {
        if ('text' in game) return game;
        whole = true;
        return { slot: game.slot, moment: game.moment, change: follow(copy, game.record as typeof copy) };
      }),
    // After the first save the worker's copy is complete: a partial record would truncate it.
    prepare: (record) => {
      if (!whole) send(() => ({ change: follow(copy, record as typeof copy) }));
    },
  };
}

/** A message to the worker: a query (`than`), a slot's text, or a diff of the game being played (`change`). */
interface Message extends Partial<DatabaseSave> {
  than?: Readonly<Record<number, number>>;
  change?: Change | undefined;
}

/**
 * Source of the worker that writes to IndexedDB: on the main thread, a long text would block the page. Writes only have
 * to survive the browser, so they don't wait for the disk ("relaxed"). The build doesn't transpile this string: it must
 * run in the oldest web view as it is.
 */
const DATABASE_WORKER_SOURCE = `var database;
function open() {
  return new Promise(function (done, fail) {
    var opening = indexedDB.open('kexuan_lanqiao', 2);
    opening.onupgradeneeded = function () {
      if (!opening.result.objectStoreNames.contains('games')) opening.result.createObjectStore('games', { keyPath: 'slot' });
    };
    opening.onerror = function () { fail(opening.error); };
    opening.onsuccess = function () {
      var there = opening.result;
      there.onclose = there.onversionchange = function () {
        there.close();
        database = null;
      };
      done(there);
    };
  });
}
function refused(error) { postMessage(String(error)); }
function use(step) {
  database = database || open();
  database.then(step).catch(refused);
}
${APPLY_CHANGE_SOURCE}
var played = {};
onmessage = function (event) {
  var message = event.data;
  if (message.change) apply(played, message.change);
  if (message.than) use(answer(message.than));
  if (!message.slot) return;
  var text = message.text === undefined ? JSON.stringify(played) : message.text;
  use(function (there) {
    var change = there.transaction('games', 'readwrite', { durability: 'relaxed' });
    change.onabort = function () { refused(change.error); };
    change.objectStore('games').put({ slot: message.slot, moment: message.moment, text: text });
    if (change.commit) change.commit();
  });
};
function answer(than) {
  return function (there) {
    var reading = there.transaction('games').objectStore('games').getAll();
    reading.onerror = function () { refused(reading.error); };
    reading.onsuccess = function () {
      postMessage(reading.result.filter(function (game) { return game.moment > than[game.slot]; }));
    };
  };
}`;

function startDatabaseWorker(
  answer: (games: DatabaseSave[]) => void,
  refused: (error: unknown) => void,
): Worker {
  if (!window.indexedDB) throw new Error('这个浏览器没有数据库');
  const address = URL.createObjectURL(new Blob([DATABASE_WORKER_SOURCE], { type: 'text/javascript' }));
  const keeper = new Worker(address);
  keeper.onmessage = ({ data }) => (typeof data === 'string' ? refused(data) : answer(data));
  keeper.onerror = ({ message }) => refused(message);
  return keeper;
}
