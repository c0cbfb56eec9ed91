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
    /** True while the page reloads into another save: the record in memory must not overwrite it. */
    __kxSlotSwitching?: boolean;
    /** Callbacks after a save was stored, and after one failed. */
    __kxSaveOK?: () => void;
    __kxSaveFail?: (error: unknown) => void;
  }
}

/**
 * Saves the whole record to localStorage now, for code that starts, loads or is about to leave a game, and for rewards
 * of a video; all other code calls `save()`. Does nothing without a record or while switching slots. Never throws.
 * Only this file passes `text`.
 */
export const saveNow = extendable((text?: string): void => {
  if (!state || page().__kxSlotSwitching) return;
  try {
    storeRecord(text ?? textOf(state));
  } catch {
    // Usually localStorage is full: trim the logs and retry once.
    trimLogs(state);
    try {
      storeRecord(textOf(state));
    } catch (error) {
      console.error(`存档写入失败（已瘦身重试仍失败）：${error instanceof Error ? error.message : error}`);
      tell(() => page().__kxSaveFail?.(error));
      return;
    }
  }
  // All pending requests are covered by this save.
  cancelDeferredSave();
  tell(() => page().__kxSaveOK?.());
});

/** Writes the record's JSON to localStorage. Extended in `game/saves/`, where old backups are dropped if it is full. */
export const storeRecord = extendable((text: string): void => storage.write(SAVE_KEY, text));

/**
 * Saves the record to IndexedDB without blocking the page; `game/saves/newest.ts` implements it. False without a
 * database: then localStorage takes the JSON, which blocks the page meanwhile.
 */
export const storeRecordInDatabase = extendable((_record: GameState): boolean => false);

/** The record as it is saved: without an open inspection (`whAppr`). */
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
    // An error in a callback must not fail the save.
  }
}

/** Whether the player has done anything in this game since it was begun or loaded. */
export const played = perGame(() => ({ yet: false }));

let cancelScheduledSave: (() => void) | undefined;

/** Schedules a save for the player's next pause, by default after 1.2 s; requests until then are merged into it. */
export function saveDeferred(ms?: number): void {
  invalidateCaches();
  saveView(ms);
}

/** The same for a change of the view alone: values cached by `untilChanged` stay valid. */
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
 * Saves a result that closing the app must not undo: luck was drawn, or money or items changed hands. Runs after the
 * next frame, so that no tap waits for the disk, and is flushed before another tap is handled.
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
  // Flushes to the phone app's files, so that killing the app right away can't undo it either.
  kxStoreFlush();
}

/** Delay in ms until a save in IndexedDB is also written to localStorage, once the player is idle. */
const LOCAL_COPY_DELAY_MS = 30_000;
let cancelLocalCopy: (() => void) | undefined;

function trySaveToDatabase(): boolean {
  if (!state || page().__kxSlotSwitching || !storeRecordInDatabase(recordToSave(state))) return false;
  forgetRequests();
  cancelLocalCopy ??= whenIdle(() => prepareText(storeLocalCopy), LOCAL_COPY_DELAY_MS);
  return true;
}

/** Writes the delayed copy to localStorage. A failed write is retried after the next change. */
function storeLocalCopy(): void {
  if (!cancelLocalCopy) return;
  cancelLocalCopy = undefined;
  saveNow(ready.text);
}

/** The record's JSON, prepared one task before it is written. Any new save request invalidates it. */
const ready = perGame((): { text?: string; parts: string[] } => ({ text: undefined, parts: [] }));

function discardPreparedText(): void {
  ready.text = undefined;
  ready.parts = [];
}

/** Items serialised per task: a full warehouse takes several, and taps can be handled in between. */
const ITEMS_PER_TASK = 150;

/** Prepares `ready.text`, then calls `then`. */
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
      // The record has changed and the parts no longer match: drop them, and `saveNow` serialises everything.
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

/** Runs one step of the preparation. If it throws, `saveNow` serialises again and reports the error. */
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
 * JSON with non-ASCII characters escaped as `\uXXXX`, so that the string takes one byte per character instead of two:
 * the browser stores it in half the time, and a tap waits less. A string that `replace` makes from Chinese text keeps
 * two bytes per character; only the copy made by `JSON.parse` has one.
 */
const asciiJson = (value: object): string =>
  JSON.parse(JSON.stringify(JSON.stringify(value).replace(/[^ -~]/g, unicodeEscape)));

const unicodeEscape = (letter: string): string => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`;

function storeDeferred(): void {
  if (!cancelScheduledSave) return;
  cancelScheduledSave = undefined;
  saveNow(ready.text);
}

/** Flushes a pending save. */
export function saveFlushDeferred(): void {
  if (!cancelScheduledSave && !due && !cancelLocalCopy) return;
  cancelDeferredSave();
  saveNow();
}

/** Cancels a pending save, for a record that was just saved or is being discarded. */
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

/** Runs a callback whenever the page may be closing: any of the three events can be the last one to fire. */
export function onLeaving(step: () => void): void {
  window.addEventListener('pagehide', step);
  window.addEventListener('beforeunload', step);
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') step();
  });
}

/** Flushes pending saves when the page is left, and those of `save()` before the next tap is handled. */
export function flushSavesOnLeaving(): void {
  trackInput(saveDue);
  onLeaving(saveFlushDeferred);
}
