// A browser writes its key-value store to the disk the more seldom the more text a page puts there: if it is killed,
// minutes are missing. What its database has taken lasts at once, and another thread can put it there.

/** The newest text of a slot's game, and when it was saved. */
export interface LastingGame {
  slot: number;
  moment: number;
  text: string;
}

/** The same as it is played: to copy it takes a third of the time that its text does. */
export interface PlayedGame extends Pick<LastingGame, 'slot' | 'moment'> {
  record: object;
}

/** The game's door to the database. Nobody waits for a write. */
export interface LastingStore {
  all(): Promise<LastingGame[]>;
  put(game: LastingGame | PlayedGame): void;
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
  const send = (what: LastingGame | PlayedGame | number): void => {
    keeper ??= startKeeper(refused);
    keeper.postMessage(what);
  };
  const orElse = (first: () => void, second: (error: unknown) => void): void => {
    try {
      first();
    } catch (error) {
      second(error);
    }
  };
  return {
    all: readAll,
    // An incident that waits for its answer holds what the answers do: then only its text can leave the page.
    put: (game) =>
      orElse(
        () => send(game),
        () => orElse(() => send(asText(game)), refused),
      ),
    remove: (slot) => orElse(() => send(slot), refused),
  };
}

const asText = (game: LastingGame | PlayedGame): LastingGame =>
  'text' in game ? game : { slot: game.slot, moment: game.moment, text: JSON.stringify(game.record) };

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
onmessage = function (event) {
  database.then(function (open) {
    var change = open.transaction('${GAMES}', 'readwrite', { durability: 'relaxed' });
    change.onabort = function () { refused(change.error); };
    var games = change.objectStore('${GAMES}');
    var game = event.data;
    if (typeof game === 'number') games.delete(game);
    else games.put({ slot: game.slot, moment: game.moment, text: game.text || JSON.stringify(game.record) });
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
