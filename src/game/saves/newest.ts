// The newest state comes back also from a browser that was killed: every save goes into the browser's database besides,
// and a start takes from there what the slots have lost.
import { now } from '../../core/clock';
import { whileResting } from '../../core/quiet';
import { type LastingGame, type LastingStore, lastingStore } from '../../host/lasting';
import { keepsSaves, storage } from '../../host/storage';
import { keepRecord, SAVE_KEY, saveFlushDeferred, storeRecord } from '../../record/save';
import { state } from '../../record/state';
import { inMemory } from './page-life';
import {
  allOrNothing,
  attempt,
  backUp,
  ownerSlot,
  SLOT_PREFIX,
  setActiveSlot,
  summaryOf,
  writeSlot,
} from './slots';
import { withRoom } from './slots-room';

/** When the save was made that lies in the browser's store: what the database has of later is newer. */
const MOMENT_KEY = 'kexuan_lanqiao_saved_at_v1';

/** So long the player waits for it: some web views open no database and don't say so. */
const PATIENCE = 6000;

let place: LastingStore | undefined;
/** When the database was last given a game. */
let newest = 0;
let waiting: (() => void)[] | undefined;

/** Whether a save outlives the browser at once. */
export const savesLast = (): boolean => place !== undefined;

const savedAt = (): number => Number(storage.read(MOMENT_KEY)) || 0;

/** Looks for what the slots have lost and puts it back; `cameBack` then loads it. */
export function seekNewest(cameBack: () => void): void {
  const store = keepsSaves() ? lastingStore(goOnWithout) : undefined;
  if (!store) return;
  waiting = [];
  store
    .all()
    .then((games) => {
      place = store;
      // Otherwise the player has gone on without it.
      if (waiting && bringBack(games)) cameBack();
    })
    .catch((error) => console.error('[最新存档]', error))
    .then(goOn);
}

/** Runs a step that begins or goes on with a game, once the newest state is there. */
export function withNewest(step: () => void): void {
  if (!waiting) step();
  else if (waiting.push(step) === 1) setTimeout(goOn, PATIENCE);
}

/** From now on every save goes into the database too, if there is one: none may before its newest text was seen. */
function goOn(): void {
  keepRecord.extend(() => (record) => inMemory() && lastsAtOnce({ record }));
  storeRecord.extend(storeBesides);
  const steps = waiting ?? [];
  waiting = undefined;
  for (const step of steps) step();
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

/** The database refused a game: from now on only the slots keep it, beginning with what they don't have yet. */
function goOnWithout(): void {
  place = undefined;
  saveFlushDeferred();
}

/** Puts the game being played into the database; false when it can't. */
function lastsAtOnce(game: { text: string } | { record: object }): boolean {
  const slot = ownerSlot();
  newest = Math.max(now(), savedAt() + 1, newest + 1);
  if (slot) place?.put({ slot, moment: newest, ...game });
  return slot > 0 && savesLast();
}

const storeBesides = (next: (text: string) => void) => (text: string) => {
  lastsAtOnce({ text });
  next(text);
  noteMoment();
};

/** Also without a database: what lies there from before must not count as newer than this. */
const noteMoment = () => attempt(() => storage.write(MOMENT_KEY, String(newest)));

/** A slot's game was given up or exchanged: it must not come back, even if the page ends before the database hears. */
export function forgetNewest(slot: number): void {
  if (!place) return;
  newest = Math.max(newest, savedAt());
  noteMoment();
  place.remove(slot);
}

function bringBack(games: readonly LastingGame[]): boolean {
  const lost = games.filter(({ moment }) => moment > savedAt()).sort((a, b) => a.moment - b.moment);
  const last = lost[lost.length - 1];
  if (!last) return false;
  allOrNothing([SAVE_KEY, ...lost.map(({ slot }) => SLOT_PREFIX + slot)], () => {
    for (const { slot, text } of lost) {
      backUp(slot, summaryOf(text)?.day ?? 0, text);
      withRoom(() => writeSlot(slot, text));
      if (slot === ownerSlot()) withRoom(() => storage.write(SAVE_KEY, text));
    }
  });
  setActiveSlot(last.slot);
  storage.write(MOMENT_KEY, String(last.moment));
  return true;
}
