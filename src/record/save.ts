import { extendable } from '../core/extendable';
import { afterFrame, oneByOne, trackInput, whenIdle, whenInputPauses } from '../core/quiet';
import { page } from '../host/app';
import { kxStoreFlush, storage } from '../host/storage';
import { isTold, keepNewest } from './shape';
import { type GameState, perGame, state } from './state';
import { invalidateCaches } from './until-changed';

/** The key that holds the whole record as one JSON text. */
export const SAVE_KEY = 'kexuan_lanqiao_save_v5';

declare global {
  interface Window {
    /** Stands while the page reloads into another save: the record in memory must not overwrite it. */
    __kxSlotSwitching?: boolean;
    /** Told after every save that was stored, and after every one that could not be. */
    __kxSaveOK?: () => void;
    __kxSaveFail?: (error: unknown) => void;
  }
}

/**
 * Writes the whole record here and now, for whoever is about to leave the page or the game; rooms ask for `save()`.
 * Without a record, or on the way into another save, it does nothing. It never throws. `text` is for this file alone.
 */
export const saveNow = extendable((text?: string): void => {
  if (!state || page().__kxSlotSwitching) return;
  try {
    storeRecord(text ?? textOf(state));
  } catch {
    // As a rule the store is full: the oldest lines go, and the rest is tried once more.
    trimLogs(state);
    try {
      storeRecord(textOf(state));
    } catch (error) {
      console.error(`存档写入失败（已瘦身重试仍失败）：${error instanceof Error ? error.message : error}`);
      tell(() => page().__kxSaveFail?.(error));
      return;
    }
  }
  // What was asked for until now is stored with it.
  cancelDeferredSave();
  tell(() => page().__kxSaveOK?.());
});

/** Puts the record's text into the store; what else lies there may have to make room for it. */
export const storeRecord = extendable((text: string): void => storage.write(SAVE_KEY, text));

/**
 * Puts the record into the browser's database, for which the page doesn't wait; `game/saves/newest.ts` says how. False where
 * there is none: then the store takes its text, and the page stands still meanwhile.
 */
export const storeRecordInDatabase = extendable((_record: GameState): boolean => false);

/** What is saved of the record: everything but an open inspection. */
const recordToSave = (record: GameState): GameState => ({ ...record, whAppr: null });

const textOf = (record: GameState): string => JSON.stringify(recordToSave(record));

function trimLogs(record: GameState): void {
  keepNewest(record.auctionLog, 60);
  keepNewest(record.log, 120);
  keepNewest(record.followups, 20, isTold);
}

function tell(hook: () => void): void {
  try {
    hook();
  } catch {
    // A listener's trouble is not the save's.
  }
}

/** Whether the player has done anything in this game since it was begun or loaded. */
export const played = perGame(() => ({ yet: false }));

let cancelScheduledSave: (() => void) | undefined;

/** Asks for one save in a quiet moment soon; further requests until then join it. */
export function saveDeferred(ms?: number): void {
  invalidateCaches();
  saveView(ms);
}

/** The same for what changed only how the player looks at his things: what was worked out from them still holds. */
export function saveView(ms?: number): void {
  played.yet = true;
  discardPreparedText();
  cancelScheduledSave ??= whenInputPauses(
    () => trySaveToDatabase() || prepareText(storeDeferred),
    ms || 1200,
  );
}

let due = false;

/**
 * Stores a result that closing the app must not undo: luck was drawn, or money and objects changed hands. The
 * player sees it first, so that no tap waits for the disk; it is in the store before anything else can happen.
 */
export function save(): void {
  invalidateCaches();
  played.yet = true;
  discardPreparedText();
  if (due) return;
  due = true;
  afterFrame(() => due && (trySaveToDatabase() || prepareText(saveDue)));
}

function saveDue(): void {
  if (!due) return;
  if (!trySaveToDatabase()) saveNow(ready.text);
  due = false;
  // In the app, killing it at once must not undo it either.
  kxStoreFlush();
}

/** What the database has comes into the store so many ms later, as soon as the player rests. */
const LOCAL_COPY_DELAY_MS = 30_000;
let cancelLocalCopy: (() => void) | undefined;

function trySaveToDatabase(): boolean {
  if (!state || page().__kxSlotSwitching || !storeRecordInDatabase(recordToSave(state))) return false;
  forgetRequests();
  cancelLocalCopy ??= whenIdle(() => prepareText(storeLocalCopy), LOCAL_COPY_DELAY_MS);
  return true;
}

/** A store that refuses is asked again after the next change. */
function storeLocalCopy(): void {
  if (!cancelLocalCopy) return;
  cancelLocalCopy = undefined;
  saveNow(ready.text);
}

/** The record's text, until it is stored one step later. Whoever asks for another save meanwhile has changed the record. */
const ready = perGame((): { text?: string; parts: string[] } => ({ text: undefined, parts: [] }));

function discardPreparedText(): void {
  ready.text = undefined;
  ready.parts = [];
}

/** So many objects are written down at once; a full warehouse takes several steps, and a tap can come between them. */
const ITEMS_PER_TASK = 150;

/** Prepares the text, then does what follows. */
function prepareText(then: () => void): void {
  if (!state || state.inv.length < ITEMS_PER_TASK) {
    prepareOne(() => {
      if (state) ready.text = textOf(state);
    }, then);
    return;
  }
  const { inv, cash } = state;
  const count = inv.length;
  const last = Math.ceil(count / ITEMS_PER_TASK);
  const step = (place: number): void => {
    const write = () => {
      // After a change the parts don't fit together any more: then the whole record is written at once.
      if (state?.inv !== inv || inv.length !== count || state.cash !== cash) ready.parts = [];
      else if (ready.parts.length !== place) return;
      else if (place < last)
        ready.parts.push(textOfItems(inv.slice(place * ITEMS_PER_TASK, (place + 1) * ITEMS_PER_TASK)));
      else {
        const rest = asciiJson({ ...recordToSave(state), inv: undefined }).slice(1);
        ready.text = `{"inv":[${ready.parts.join()}],${rest}`;
      }
    };
    prepareOne(write, place < last ? () => step(place + 1) : then);
  };
  step(0);
}

/** A record that can't be turned into text is left to `saveNow`, which tells the player. */
function prepareOne(step: () => void, then: () => void): void {
  const tried = () => {
    try {
      step();
    } catch {
      discardPreparedText();
    }
  };
  oneByOne(tried, then);
}

const textOfItems = (items: GameState['inv']): string => items.map(asciiJson).join();

/**
 * JSON that names each Chinese letter by its number, so that a letter takes one byte instead of two: the browser stores it
 * in half the time, and a tap waits that much less. What `replace` makes of a Chinese text keeps two bytes a letter; only
 * the copy that `JSON.parse` makes has one.
 */
const asciiJson = (value: object): string =>
  JSON.parse(JSON.stringify(JSON.stringify(value).replace(/[^ -~]/g, unicodeEscape)));

const unicodeEscape = (letter: string): string => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`;

function storeDeferred(): void {
  if (!cancelScheduledSave) return;
  cancelScheduledSave = undefined;
  saveNow(ready.text);
}

/** Performs a pending save at once. */
export function saveFlushDeferred(): void {
  if (!cancelScheduledSave && !due && !cancelLocalCopy) return;
  cancelDeferredSave();
  saveNow();
}

/** Forgets a pending save, for a record that is stored or being given up. */
export function cancelDeferredSave(): void {
  forgetRequests();
  cancelLocalCopy?.();
  cancelLocalCopy = undefined;
}

function forgetRequests(): void {
  cancelScheduledSave?.();
  cancelScheduledSave = undefined;
  due = false;
  discardPreparedText();
}

/** Runs a step on every way out of the page; any of the three may be the last that the game hears. */
export function onLeaving(step: () => void): void {
  window.addEventListener('pagehide', step);
  window.addEventListener('beforeunload', step);
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') step();
  });
}

/** From now on no pending save is lost when the page is left, and none is overtaken by the next tap. */
export function flushSavesOnLeaving(): void {
  trackInput(saveDue);
  onLeaving(saveFlushDeferred);
}
