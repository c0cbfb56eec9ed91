// Finds the newest state of each game. Games are saved twice: in localStorage, which is small and may not have reached
// the disk when the browser is killed, and in IndexedDB, which persists every save at once. Both store a timestamp for
// the content of each slot and each backup, even an empty one: the later one wins.
// - At start-up, anything newer in the database is copied to localStorage. Nothing is written to the database before
//   that. Starting or continuing a game waits for it, a few seconds at most.
// - If the player has played on without it, the database's save becomes the slot's backup, perhaps at a later start. If
//   the game was only opened, it continues from the database's save.
// - What doesn't fit into localStorage stays in the database alone, and is read through `storage.lend`.
import { attempt } from '../../core/attempt';
import { now } from '../../core/clock';
import { runInIdleBatches } from '../../core/quiet';
import { PENDING_DATABASE_SEARCH_KEY, page } from '../../host/app';
import { type DatabaseSave, openSaveDatabase, type SaveDatabase } from '../../host/lasting';
import { flushFilesOrThrow, isLocalStorageAvailable, storage } from '../../host/storage';
import { played, SAVE_KEY, saveFlushDeferred, storeRecord, storeRecordInDatabase } from '../../record/save';
import { state } from '../../record/state';
import { markNotPlaying, playedHere } from './page-life';
import {
  BACKUP_PREFIX,
  backUp,
  looksWhole,
  ownerSlot,
  protectBackup,
  rawBackup,
  rawSlot,
  SLOT_PREFIX,
  SLOTS,
  summary,
  summaryOf,
} from './slots';
import { makeRoomFor } from './slots-room';

/**
 * Prefix of the keys for the timestamps of localStorage: with "_3" for slot 3, with "_-3" for its backup. If the game
 * was played on without the database, the last known timestamp of the database follows after a slash: "200/100".
 */
const MOMENT_KEY = 'kexuan_lanqiao_saved_at_v1';

/** How long to wait for the database, in ms: some web views never open one and report no error. */
const DATABASE_TIMEOUT_MS = 6000;

let database: SaveDatabase | undefined;
/** Whether the database's newest saves were taken over. Stays true if the database fails later. */
let known = false;
/** Whether the database has missed its timeout. Nothing waits for it then, until it answers after all. */
let silent = false;
/** The latest timestamp known; each new one is higher, even if the clock was set back. */
let newest = 0;
let looking: Promise<void> | undefined;
/** Callback after the database has restored something; undefined if there was no database at start-up. */
let onSavesRestored: ((last?: number) => void) | undefined;

/** Whether saves go to IndexedDB, where they survive the browser being killed right afterwards. */
export const isSavingToDatabase = (): boolean => database !== undefined && known;

function moments(slot: number): { here: number; there: number } {
  // Older saves have one timestamp for all slots.
  const note = storage.read(`${MOMENT_KEY}_${slot}`) ?? storage.read(MOMENT_KEY) ?? '';
  const [here = 0, there = here] = note.split('/').map((moment) => Number(moment) || 0);
  return { here, there };
}

/** Stores a slot's timestamp in localStorage; `all`: its content includes all that the database had until then. */
const note = (slot: number, moment: number, all = known) =>
  attempt('存档时刻', () => {
    const text = all ? `${moment}` : `${moment}/${moments(slot).there}`;
    makeRoomFor(() => storage.write(`${MOMENT_KEY}_${slot}`, text));
  });

/**
 * Saves to IndexedDB from now on, if there is one, and looks for newer saves there. `reload` is called when the content
 * of the slots has changed; `last` is the slot that was played last, if localStorage doesn't know it.
 */
export function connectSaveDatabase(reload: (last?: number) => void): void {
  database = isLocalStorageAvailable() ? openSaveDatabase(continueWithoutDatabase) : undefined;
  if (!database) return;
  onSavesRestored = reload;
  storeRecordInDatabase.extend(() => (record) => {
    const slot = isSavingToDatabase() && playedSlot();
    if (slot) keep(slot, { record });
    return !!slot;
  });
  storeRecord.extend((next) => (text) => {
    const slot = playedSlot();
    const moment = slot && keep(slot, { text });
    next(text);
    // A start writes the loaded game back unchanged: a new timestamp would let it win over the database's save.
    if (slot && (known || played.yet)) note(slot, moment);
  });
  // Deferred until the game was read from localStorage: if that fails, the database may have it.
  Promise.resolve().then(look);
}

/** The slot of the game that is played here, or 0. */
const playedSlot = (): number => (playedHere() ? ownerSlot() : 0);

/** Saves a slot's new content to the database if its newest saves were taken over. Returns the timestamp. */
function keep(slot: number, content: { text: string } | { record: object }): number {
  newest = Math.max(now(), newest + 1, moments(slot).here + 1);
  if (known) database?.put({ slot, moment: newest, ...content });
  return newest;
}

/** Runs a callback once the newest state of each game is known, or the database has missed its timeout. */
export function whenNewestKnown(step: () => void): void {
  if (!database || silent || playedHere()) step();
  else look().then(() => step());
}

let taps = 0;

/** The same for a tap that starts or continues a game: of several taps made while waiting, only the last one counts. */
export function withNewestSaves(step: () => void): void {
  const tap = ++taps;
  whenNewestKnown(() => tap === taps && step());
}

function look(): Promise<void> {
  looking ??= lookOnce();
  return looking;
}

async function lookOnce(): Promise<void> {
  const answer = takeNewest()
    .catch((error) => console.error('[最新存档]', error))
    .then(() => {
      silent = false;
    });
  silent = await Promise.race([
    answer.then(() => false),
    new Promise<boolean>((done) => setTimeout(done, DATABASE_TIMEOUT_MS, true)),
  ]);
  looking = undefined;
  // Restored saves must be in the phone app's files before the flag is removed: the app may be closed at any moment.
  attempt('最新存档', () => {
    flushFilesOrThrow();
    storage.remove(PENDING_DATABASE_SEARCH_KEY);
  });
}

async function takeNewest(): Promise<void> {
  if (!database) return;
  const than = SLOTS.flatMap((i) => [i, -i]).map((slot) => [slot, knownOf(slot)]);
  // Filtered again: the player may have deleted a game meanwhile.
  const games = (await database.newer(Object.fromEntries(than))).filter(isNews);
  const here = Math.max(...SLOTS.map((i) => moments(i).here));
  const there = Math.max(...games.map(({ slot, moment, text }) => (slot > 0 && text ? moment : 0)));
  const last = !known && there > here ? games.find(({ moment }) => moment === there)?.slot : undefined;
  newest = Math.max(newest, ...games.map(({ moment }) => moment));
  const overtaken = games.filter(isOvertaken);
  known = true;
  // Games before backups: a backup that `restoreFromDatabase` makes is then replaced by the database's own.
  const changed = games
    .sort((a, b) => b.slot - a.slot)
    .filter((game) =>
      attempt('最新存档', () => (overtaken.includes(game) ? keepAsBackup : restoreFromDatabase)(game)),
    );
  // In the phone app, its files hold these older saves from now on.
  if (page().KxStoreStat?.using === 'file') database = undefined;
  if (changed.some(({ slot }) => !playedHere() || slot === ownerSlot())) onSavesRestored?.(last);
}

/** Timestamp after which the database's save of a slot is news. Once `known`, nothing is for the game played here. */
function knownOf(slot: number): number {
  if (known && slot === playedSlot()) return Number.POSITIVE_INFINITY;
  return isReadable(slot) ? moments(slot).there : 0;
}

/** Whether the database has something newer. For an unreadable slot, any older save will do, but not an empty one. */
const isNews = ({ slot, moment, text }: DatabaseSave): boolean =>
  moment > (text ? knownOf(slot) : moments(slot).there);

/** Whether the player has played on with a slot's game without the database's save; opening it is not enough. */
function isOvertaken({ slot, moment }: DatabaseSave): boolean {
  const i = Math.abs(slot);
  return (played.yet && i === playedSlot()) || (isReadable(slot) && moment <= moments(i).here);
}

const textOf = (slot: number): string | null => (slot > 0 ? rawSlot(slot) : rawBackup(-slot));

/** Whether a slot or backup is readable or empty. The game loaded at start-up is readable if it is in memory now. */
function isReadable(slot: number): boolean {
  if (slot === ownerSlot() && storage.read(SAVE_KEY)) return state !== null;
  return looksWhole(textOf(slot) ?? '{}');
}

const weekOf = (text?: string | null): number => summaryOf(text)?.day ?? 0;

/** Writes a text to localStorage, or lends it if there is no room. Returns whether it was written. */
function hold(key: string, text: string): boolean {
  try {
    if (text) makeRoomFor(() => storage.write(key, text));
    else storage.remove(key);
    return true;
  } catch {
    storage.lend(key, text);
    return false;
  }
}

/** Copies the database's content of a slot to localStorage. Returns whether anything has changed. */
function restoreFromDatabase({ slot, moment, text }: DatabaseSave): boolean {
  const week = weekOf(text);
  if (text && !week) throw new Error(`档位 ${slot} 的内容读不出来`);
  if (!isReadable(slot) && weekOf(textOf(slot)) > week) return false;
  if (slot > 0 && text) backUp(slot, week, text);
  const keys = slot > 0 ? [SLOT_PREFIX + slot] : [BACKUP_PREFIX + -slot];
  if (slot === ownerSlot()) keys.push(SAVE_KEY);
  const news = keys.some((key) => (storage.read(key) ?? '') !== text);
  const held = keys.map((key) => hold(key, text));
  if (slot < 0) protectBackup(-slot, summary(-slot)?.day);
  if (!held.includes(false)) note(slot, moment);
  return news;
}

/** Makes the database's save the slot's backup, unless the present one is of a later week. The game itself stays. */
function keepAsBackup({ slot, moment, text }: DatabaseSave): false {
  const i = Math.abs(slot);
  const week = weekOf(text);
  if (week && week >= weekOf(rawBackup(i))) {
    const held = hold(BACKUP_PREFIX + i, text);
    // The player may notice it much later: the backup is protected until the game has passed this week.
    protectBackup(i, Math.max(week, (i === playedSlot() ? state : summary(i))?.day ?? 0));
    const since = keep(-i, { text });
    if (!held) return false;
    note(-i, since);
  }
  note(slot, Math.max(moment, moments(slot).here));
  return false;
}

/** Number of warehouse items that are copied per step. */
const ITEMS_PER_COPY_STEP = 40;

/** Copies the game that was just opened to the worker, in small steps between taps, so that the first save is quick. */
export const copyGameToWorker = (): void => runInIdleBatches(copying());

function* copying(): Iterator<void> {
  for (let count = 0; state && count < state.inv.length + ITEMS_PER_COPY_STEP; count += ITEMS_PER_COPY_STEP) {
    database?.prepare({ ...state, inv: state.inv.slice(0, count) });
    yield;
  }
}

/** Called when the database fails: saves to localStorage alone from now on, beginning with what isn't there yet. */
function continueWithoutDatabase(): void {
  database = undefined;
  saveFlushDeferred();
}

/**
 * Records that the player has emptied a slot or replaced its content, so that the database restores nothing older. Then
 * looks again for saves that found no room before.
 */
export function recordSlotChange(i: number): void {
  if (!onSavesRestored) return;
  for (const slot of [i, -i]) {
    const text = textOf(slot) ?? '';
    const moment = keep(slot, { text });
    // Before the first lookup, the database may have a newer save than any that the player could choose from: it must
    // still count as news. A deleted game must not return.
    note(slot, moment, known || !text);
  }
  if (known) look();
}

/**
 * Swaps a slot and its backup in the database, for when localStorage has no room for that, then calls `done`. Returns
 * false if saves don't go to the database.
 */
export function swapInDatabase(i: number, done: () => void): boolean {
  if (!isSavingToDatabase()) return false;
  const [game, backup] = [textOf(i) ?? '', textOf(-i) ?? ''];
  if (i === playedSlot()) markNotPlaying();
  keep(i, { text: backup });
  keep(-i, { text: game });
  // A lookup that is already running misses the swap: look again after it.
  Promise.resolve(looking).then(look).then(done);
  return true;
}
