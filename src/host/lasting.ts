// A browser writes localStorage to the disk the more seldom the more text a page puts there: if it is killed, minutes are
// missing. What its database (IndexedDB) has taken lasts at once, and has room where that store is full.
import { APPLY_CHANGE_SOURCE, type Change, follow } from '../core/follow';
import { PENDING_DATABASE_SEARCH_KEY } from './app';
import { storage } from './storage';

/** What a slot holds since a moment: a game, or nothing. Behind a minus sign stands the slot's backup. */
export interface DatabaseSave {
  slot: number;
  moment: number;
  text: string;
}

/** The same of the game being played. */
export interface PlayedGame extends Pick<DatabaseSave, 'slot' | 'moment'> {
  record: object;
}

/** The game's door to the database. Nobody waits for a write. */
export interface SaveDatabase {
  /** What it was given after the moment that is named for each slot. */
  newer(than: Readonly<Record<number, number>>): Promise<DatabaseSave[]>;
  put(game: DatabaseSave | PlayedGame): void;
  /** Hears of a record, or the beginning of one, before it is put there: then only what changes has to follow. */
  prepare(record: object): void;
}

let replacement: ((lost: () => void) => SaveDatabase) | undefined;

/** Puts another store in place, for tests. */
export const setSaveDatabase = (open: typeof replacement): void => {
  replacement = open;
};

/**
 * The browser's database; nothing in the phone app, whose own files last. Only when these have just taken over the
 * browser's store, the newest may still lie here. `lost` hears that there is no database, or that it refuses to read or to
 * keep something: it is no use any more.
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
    // After a save the copy is whole: a beginning would only take away from it.
    prepare: (record) => {
      if (!whole) send(() => ({ change: follow(copy, record as typeof copy) }));
    },
  };
}

/** What the other thread hears: a question, or a slot's text, or what has changed in the game being played. */
interface Message extends Partial<DatabaseSave> {
  than?: Readonly<Record<number, number>>;
  change?: Change | undefined;
}

/**
 * The database's keeper, on a thread of its own: a long text would hold the page up. To outlive the browser is enough,
 * nobody waits for the disk. It speaks the language of the oldest web view.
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
