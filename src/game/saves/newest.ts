// Which state of a game is the newest. It is kept twice: in the page's own store (localStorage), which is small and which a
// killed browser may not have written to the disk yet, and in the browser's database (IndexedDB), which takes every save at
// once. Both know since which moment they hold what a slot holds, be it nothing: the later one is right.
// - A start asks the database for what is later than here, and takes it over into the store. Before that, nothing is put
//   there. Whoever begins or goes on with a game waits for it, for a few seconds at most.
// - If he has played on without it, it becomes his backup, perhaps at a later start. If he has only opened his game, that
//   goes on with it.
// - What finds no room in the store stays in the database alone, and is read as if it lay here (`storage.lend`).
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
 * With "_3" behind it, since when the page's store holds what slot 3 holds; with "_-3", its backup. Where the game was
 * played on without the database, a slash and the last moment of the database that is known here follow: "200/100".
 */
const MOMENT_KEY = 'kexuan_lanqiao_saved_at_v1';

/** So long the player waits for it: some web views open no database and don't say so. */
const DATABASE_TIMEOUT_MS = 6000;

let database: SaveDatabase | undefined;
/** Its newest was taken over. That stays true when it fails later. */
let known = false;
/** It hasn't answered in time: nobody waits for it any more. */
let silent = false;
/** The latest moment of all. */
let newest = 0;
let looking: Promise<void> | undefined;
/** Hears what the database has brought back; nothing where there was none at the start. */
let onSavesRestored: ((last?: number) => void) | undefined;

/** Whether a save outlives the browser at once. */
export const isSavingToDatabase = (): boolean => database !== undefined && known;

function moments(slot: number): { here: number; there: number } {
  // There was one moment for all slots once.
  const note = storage.read(`${MOMENT_KEY}_${slot}`) ?? storage.read(MOMENT_KEY) ?? '';
  const [here = 0, there = here] = note.split('/').map((moment) => Number(moment) || 0);
  return { here, there };
}

/** Notes since when the page's store holds what a slot holds, and whether that is all the database has had until then. */
const note = (slot: number, moment: number, all = known) =>
  attempt('存档时刻', () => {
    const text = all ? `${moment}` : `${moment}/${moments(slot).there}`;
    makeRoomFor(() => storage.write(`${MOMENT_KEY}_${slot}`, text));
  });

/**
 * From now on every save lasts, if there is a database. `reload` hears that what the slots hold has changed, and which
 * one was played last where the page's store doesn't know.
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
    // What a start writes back isn't new: with a new moment it would win over what the database has.
    if (slot && (known || played.yet)) note(slot, moment);
  });
  // The page's store is read first: what can't be is sought there.
  Promise.resolve().then(look);
}

/** The slot of the game that is played here, or 0. */
const playedSlot = (): number => (playedHere() ? ownerSlot() : 0);

/** Puts into the database what a slot holds from now on, once its newest was taken over. Answers since when that is. */
function keep(slot: number, content: { text: string } | { record: object }): number {
  newest = Math.max(now(), newest + 1, moments(slot).here + 1);
  if (known) database?.put({ slot, moment: newest, ...content });
  return newest;
}

/** Runs a step once the newest state of each game is there, or nobody waits for it any more. */
export function whenNewestKnown(step: () => void): void {
  if (!database || silent || playedHere()) step();
  else look().then(() => step());
}

let taps = 0;

/** Answers a tap that begins or goes on with a game in the same way. Of several taps made meanwhile the last one counts. */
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
  // What it had must be in the phone app's files first: the app may be closed at any moment.
  attempt('最新存档', () => {
    flushFilesOrThrow();
    storage.remove(PENDING_DATABASE_SEARCH_KEY);
  });
}

async function takeNewest(): Promise<void> {
  if (!database) return;
  const than = SLOTS.flatMap((i) => [i, -i]).map((slot) => [slot, knownOf(slot)]);
  // The player may have deleted one meanwhile.
  const games = (await database.newer(Object.fromEntries(than))).filter(isNews);
  const here = Math.max(...SLOTS.map((i) => moments(i).here));
  const there = Math.max(...games.map(({ slot, moment, text }) => (slot > 0 && text ? moment : 0)));
  const last = !known && there > here ? games.find(({ moment }) => moment === there)?.slot : undefined;
  newest = Math.max(newest, ...games.map(({ moment }) => moment));
  const overtaken = games.filter(isOvertaken);
  known = true;
  // Games first: the backup that this makes gives way to the one that the database knows of.
  const changed = games
    .sort((a, b) => b.slot - a.slot)
    .filter((game) =>
      attempt('最新存档', () => (overtaken.includes(game) ? keepAsBackup : restoreFromDatabase)(game)),
    );
  // What lay here from the time before the phone app had files is theirs now.
  if (page().KxStoreStat?.using === 'file') database = undefined;
  if (changed.some(({ slot }) => !playedHere() || slot === ownerSlot())) onSavesRestored?.(last);
}

/** Since when the database may have something new for a slot; of the game that is played here it has nothing. */
function knownOf(slot: number): number {
  if (known && slot === playedSlot()) return Number.POSITIVE_INFINITY;
  return isReadable(slot) ? moments(slot).there : 0;
}

/** What can't be read gives way to an older text, but not to none. */
const isNews = ({ slot, moment, text }: DatabaseSave): boolean =>
  moment > (text ? knownOf(slot) : moments(slot).there);

/** Whether the player has gone on with a slot's game without what the database had; to have opened it is not enough. */
function isOvertaken({ slot, moment }: DatabaseSave): boolean {
  const i = Math.abs(slot);
  return (played.yet && i === playedSlot()) || (isReadable(slot) && moment <= moments(i).here);
}

const textOf = (slot: number): string | null => (slot > 0 ? rawSlot(slot) : rawBackup(-slot));

/** A game that was read at the start must have become the one in memory. */
function isReadable(slot: number): boolean {
  if (slot === ownerSlot() && storage.read(SAVE_KEY)) return state !== null;
  return looksWhole(textOf(slot) ?? '{}');
}

const weekOf = (text?: string | null): number => summaryOf(text)?.day ?? 0;

/** Puts a text into the page's store, or lends it where there is no room. Answers whether it lies there. */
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

/** Takes over what the database holds for a slot. Answers whether that is news. */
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

/** What the player has gone on without is the backup from now on, unless a later week lies there. His game stays as it is. */
function keepAsBackup({ slot, moment, text }: DatabaseSave): false {
  const i = Math.abs(slot);
  const week = weekOf(text);
  if (week && week >= weekOf(rawBackup(i))) {
    const held = hold(BACKUP_PREFIX + i, text);
    // He may find it long after: it stays until his game is further.
    protectBackup(i, Math.max(week, (i === playedSlot() ? state : summary(i))?.day ?? 0));
    const since = keep(-i, { text });
    if (!held) return false;
    note(-i, since);
  }
  note(slot, Math.max(moment, moments(slot).here));
  return false;
}

/** Objects of the warehouse that are copied in one piece. */
const ITEMS_PER_COPY_STEP = 40;

/** Copies the game that was just opened, bit by bit while the player looks round: the first save then has little to tell. */
export const copyGameToWorker = (): void => runInIdleBatches(copying());

function* copying(): Iterator<void> {
  for (let count = 0; state && count < state.inv.length + ITEMS_PER_COPY_STEP; count += ITEMS_PER_COPY_STEP) {
    database?.prepare({ ...state, inv: state.inv.slice(0, count) });
    yield;
  }
}

/** The database refused something: from now on only the slots keep the game, beginning with what they don't have yet. */
function continueWithoutDatabase(): void {
  database = undefined;
  saveFlushDeferred();
}

/** The player has emptied a slot or exchanged what it holds: nothing older comes back. What found no room before may have it now. */
export function recordSlotChange(i: number): void {
  if (!onSavesRestored) return;
  for (const slot of [i, -i]) {
    const text = textOf(slot) ?? '';
    const moment = keep(slot, { text });
    // What the database has besides may be newer than all he could choose from; of a deleted game he wants nothing back.
    note(slot, moment, known || !text);
  }
  if (known) look();
}

/**
 * Where the page's store has no room for it, the database lets a slot and its backup change places, and `done` follows.
 * Answers whether it can.
 */
export function swapInDatabase(i: number, done: () => void): boolean {
  if (!isSavingToDatabase()) return false;
  const [game, backup] = [textOf(i) ?? '', textOf(-i) ?? ''];
  if (i === playedSlot()) markNotPlaying();
  keep(i, { text: backup });
  keep(-i, { text: game });
  // One that was on its way before doesn't find it.
  Promise.resolve(looking).then(look).then(done);
  return true;
}
