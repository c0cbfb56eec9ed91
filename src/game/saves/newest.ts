// Which state of a game is the newest. Every save goes into the browser's database at once, which outlives a killed
// browser and has room when the page's own store is full; that store follows when the player rests. Both know since
// which moment they hold what a slot holds, be it nothing: the later one is right.
// So whoever begins or goes on with a game looks into the database first, and before its newest was taken over no game is
// saved there. What finds no room in the store stays in the database alone, and is read as if it lay here.
import { attempt } from '../../core/attempt';
import { now } from '../../core/clock';
import { whileResting } from '../../core/quiet';
import { type LastingGame, type LastingStore, lastingStore } from '../../host/lasting';
import { keepsSaves, storage } from '../../host/storage';
import { keepRecord, SAVE_KEY, saveFlushDeferred, storeRecord } from '../../record/save';
import { state } from '../../record/state';
import { inMemory } from './page-life';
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
  summaryOf,
} from './slots';
import { withRoom } from './slots-room';

/** Since when the page's store holds what a slot holds; behind a minus sign, its backup. */
const MOMENT_KEY = 'kexuan_lanqiao_saved_at_v1';

/** So long the player waits for it: some web views open no database and don't say so. */
const PATIENCE = 6000;

let place: LastingStore | undefined;
/** Whether its newest was taken over. */
let known = false;
let silent = false;
/** When the database was last given something. */
let newest = 0;
let looking: Promise<void> | undefined;
let cameBack: (last?: number) => void;

/** Whether a save outlives the browser at once. */
export const savesLast = (): boolean => place !== undefined && known;

// There was one moment for all slots once.
const savedAt = (slot: number): number =>
  Number(storage.read(`${MOMENT_KEY}_${slot}`) ?? storage.read(MOMENT_KEY)) || 0;

const note = (slot: number, moment: number) =>
  attempt('存档时刻', () => storage.write(`${MOMENT_KEY}_${slot}`, String(moment)));

/**
 * From now on every save lasts, if there is a database. `reload` hears that what the slots hold has changed, and which
 * one was played last where the page's store doesn't know.
 */
export function seekNewest(reload: (last?: number) => void): void {
  place = keepsSaves() ? lastingStore(goOnWithout) : undefined;
  if (!place) return;
  cameBack = reload;
  keepRecord.extend(() => (record) => keepPlayed({ record }) > 0 && savesLast());
  storeRecord.extend((next) => (text) => {
    const moment = keepPlayed({ text });
    next(text);
    if (moment) note(ownerSlot(), moment);
  });
  // The page's store is read first: what can't be is sought there.
  Promise.resolve().then(look);
}

/** Runs a step that begins or goes on with a game, once its newest state is there. */
export function withNewest(step: () => void): void {
  if (!place || silent || inMemory()) step();
  else look().then(() => step());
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
    new Promise<boolean>((done) => setTimeout(done, PATIENCE, true)),
  ]);
  looking = undefined;
}

async function takeNewest(): Promise<void> {
  if (!place) return;
  const slots = SLOTS.flatMap((i) => [i, -i]);
  const than = slots.map((slot) => [slot, isReadable(slot) ? savedAt(slot) : 0]);
  const games = await place.newer(Object.fromEntries(than));
  const latest = Math.max(...SLOTS.map(savedAt));
  const last = games.reduce((a, b) => (b.slot > 0 && b.text && b.moment > a.moment ? b : a), {
    slot: 0,
    moment: latest,
  });
  const lent = new Map<string, string>();
  let changes = false;
  // Games first: the backup that this makes gives way to the one that the database knows of.
  for (const game of games.sort((a, b) => b.slot - a.slot)) {
    attempt('最新存档', () => {
      changes = takeOver(game, lent) || changes;
    });
  }
  storage.lend(lent);
  const first = !known;
  known = true;
  if (changes && !inMemory()) cameBack(first && last.slot ? last.slot : undefined);
}

const textOf = (slot: number): string | null => (slot > 0 ? rawSlot(slot) : rawBackup(-slot));

/** A game that was read at the start must have become the one in memory. */
function isReadable(slot: number): boolean {
  if (slot === ownerSlot() && storage.read(SAVE_KEY)) return state !== null;
  return looksWhole(textOf(slot) ?? '{}');
}

/** Takes over what the database holds for a slot. Answers whether that is news. */
function takeOver({ slot, moment, text }: LastingGame, lent: Map<string, string>): boolean {
  const readable = isReadable(slot);
  if (readable && moment <= savedAt(slot)) return false;
  const week = summaryOf(text)?.day ?? 0;
  if (text && !week) throw new Error(`档位 ${slot} 的内容读不出来`);
  if (!readable && (summaryOf(textOf(slot))?.day ?? 0) > week) return false;
  const hold = (key: string): boolean => {
    const news = (storage.read(key) ?? '') !== text;
    try {
      if (text) withRoom(() => storage.write(key, text));
      else storage.remove(key);
    } catch {
      lent.set(key, text);
    }
    return news;
  };
  const owned = slot === ownerSlot();
  if (owned && inMemory()) {
    // The database was so slow that the player has gone on without it: what it had is the backup from now on.
    if (known || !text) return false;
    hold(BACKUP_PREFIX + slot);
    protectBackup(slot);
    keep(-slot, { text });
    return false;
  }
  newest = Math.max(newest, moment);
  if (slot > 0 && text) backUp(slot, week, text);
  const keys = slot > 0 ? [SLOT_PREFIX + slot] : [BACKUP_PREFIX + -slot];
  if (owned) keys.push(SAVE_KEY);
  const news = keys.map(hold).includes(true);
  if (!keys.some((key) => lent.has(key))) note(slot, moment);
  return news;
}

/** Objects of the warehouse that are copied in one piece. */
const MANY = 40;

/** Copies the game that was just opened, bit by bit while the player looks round: the first save then has little to tell. */
export const copyAhead = (): void => whileResting(copying());

function* copying(): Iterator<void> {
  for (let count = 0; state && count < state.inv.length + MANY; count += MANY) {
    place?.prepare({ ...state, inv: state.inv.slice(0, count) });
    yield;
  }
}

/** The database refused something: from now on only the slots keep the game, beginning with what they don't have yet. */
function goOnWithout(): void {
  place = undefined;
  saveFlushDeferred();
}

type Content = { text: string } | { record: object };

/** Puts the game being played into the database. Answers when, or 0 where it can't. */
function keepPlayed(content: Content): number {
  const slot = ownerSlot();
  return known && slot && inMemory() ? keep(slot, content) : 0;
}

function keep(slot: number, content: Content): number {
  newest = Math.max(now(), newest + 1, savedAt(slot) + 1);
  place?.put({ slot, moment: newest, ...content });
  return newest;
}

/** The player has emptied a slot or exchanged what it holds: nothing older comes back. What found no room before may have it now. */
export function keepChoice(i: number): void {
  if (!place && !known) return;
  for (const slot of [i, -i]) note(slot, keep(slot, { text: textOf(slot) ?? '' }));
  look();
}
