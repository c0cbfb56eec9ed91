// A browser writes its key-value store to the disk the more seldom the more text a page puts there: if it is killed,
// minutes are missing. What its database has taken lasts at once, and another thread can put it there.
import { APPLY, type Change, follow } from '../core/follow';

/** The newest text of a slot's game, and when it was saved. */
export interface LastingGame {
  slot: number;
  moment: number;
  text: string;
}

/** The same as it is played. */
export interface PlayedGame extends Pick<LastingGame, 'slot' | 'moment'> {
  record: object;
}

/** The game's door to the database. Nobody waits for a write. */
export interface LastingStore {
  all(): Promise<LastingGame[]>;
  put(game: LastingGame | PlayedGame): void;
  /** Hears of a record, or the beginning of one, before it is put there: then only what changes has to follow. */
  prepare(record: object): void;
  remove(slot: number): void;
}

const NAME = 'kexuan_lanqiao';
const GAMES = 'games';

let replacement: LastingStore | undefined;

/** Puts another store in place, for tests. */
export const setLastingStore = (store?: LastingStore): void => {
  replacement = store;
};

/**
 * The browser's database; nothing where there is none, and in the phone app, whose own files last. `lost` hears that it
 * refuses to keep something.
 */
export function lastingStore(lost: () => void): LastingStore | undefined {
  if (replacement) return replacement;
  if (typeof window === 'undefined' || !window.indexedDB || window.KxStoreStat?.using === 'file')
    return undefined;
  let keeper: Worker | undefined;
  const refused = (error: unknown) => {
    console.warn('[存档数据库]', error);
    lost();
  };
  const send = (what: LastingGame | Heard | number): void => {
    try {
      keeper ??= startKeeper(refused);
      keeper.postMessage(what);
    } catch (error) {
      refused(error);
    }
  };
  const copy = {};
  let whole = false;
  return {
    all: readAll,
    put: (game) => {
      if ('text' in game) send(game);
      else {
        whole = true;
        send({ slot: game.slot, moment: game.moment, change: follow(copy, game.record as typeof copy) });
      }
    },
    // After a save the copy is whole: a beginning would only take away from it.
    prepare: (record) => {
      if (!whole) send({ change: follow(copy, record as typeof copy) });
    },
    remove: send,
  };
}

/** What the other thread hears of the game being played: what has changed, and whether to keep it like that. */
interface Heard extends Partial<Pick<LastingGame, 'slot' | 'moment'>> {
  change: Change | undefined;
}

function readAll(): Promise<LastingGame[]> {
  return new Promise((done, fail) => {
    const opening = window.indexedDB.open(NAME, 1);
    opening.onupgradeneeded = () => opening.result.createObjectStore(GAMES, { keyPath: 'slot' });
    opening.onerror = () => fail(opening.error);
    opening.onsuccess = () => {
      const reading = opening.result.transaction(GAMES).objectStore(GAMES).getAll();
      reading.onsuccess = () => done(reading.result);
      reading.onerror = () => fail(reading.error);
    };
  });
}

/**
 * Puts a game into the database, or removes a slot's, on a thread of its own: a long text would hold the page up.
 * To outlive the browser is enough, nobody waits for the disk. It speaks the language of the oldest web view.
 */
const KEEPER = `var database = new Promise(function (done, fail) {
  var opening = indexedDB.open('${NAME}');
  opening.onsuccess = function () { done(opening.result); };
  opening.onerror = function () { fail(opening.error); };
});
function refused(error) { postMessage(String(error)); }
${APPLY}
var played = {};
onmessage = function (event) {
  var game = event.data;
  if (game.change) apply(played, game.change);
  if (typeof game !== 'number') {
    if (!game.slot) return;
    game = { slot: game.slot, moment: game.moment, text: game.text || JSON.stringify(played) };
  }
  database.then(function (open) {
    var change = open.transaction('${GAMES}', 'readwrite', { durability: 'relaxed' });
    change.onabort = function () { refused(change.error); };
    var games = change.objectStore('${GAMES}');
    if (typeof game === 'number') games.delete(game);
    else games.put(game);
    if (change.commit) change.commit();
  }).catch(refused);
};`;

function startKeeper(refused: (error: unknown) => void): Worker {
  const address = URL.createObjectURL(new Blob([KEEPER], { type: 'text/javascript' }));
  const keeper = new Worker(address);
  keeper.onmessage = ({ data }) => refused(data);
  keeper.onerror = ({ message }) => refused(message);
  return keeper;
}
