import { extendable } from '../core/extendable';
import { storage } from '../host/storage';
import { keepNewest } from './shape';
import { type GameState, state } from './state';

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

const page = (): Partial<Window> => (typeof window === 'undefined' ? {} : window);

/** Writes the whole record now. Without a record, or on the way into another save, it does nothing. It never throws. */
export const save = extendable((): void => {
  if (!state || page().__kxSlotSwitching) return;
  try {
    write(state);
  } catch {
    // As a rule the store is full: the oldest lines go, and the rest is tried once more.
    trimLogs(state);
    try {
      write(state);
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

function write(record: GameState): void {
  storage.write(SAVE_KEY, JSON.stringify({ ...record, whAppr: null }));
}

function trimLogs(record: GameState): void {
  keepNewest(record.auctionLog, 60);
  keepNewest(record.log, 120);
  keepNewest(record.followups, 20);
}

function tell(hook: () => void): void {
  try {
    hook();
  } catch {
    // A listener's trouble is not the save's.
  }
}

let pending: ReturnType<typeof setTimeout> | undefined;

/** Asks for one save a moment later; further requests until then join it. */
export function saveDeferred(ms?: number): void {
  pending ??= setTimeout(saveFlushDeferred, ms || 1200);
}

/** Performs a pending deferred save at once. */
export function saveFlushDeferred(): void {
  if (pending === undefined) return;
  cancelDeferredSave();
  save();
}

/** Forgets a pending deferred save, for a record that is stored or being given up. */
export function cancelDeferredSave(): void {
  clearTimeout(pending);
  pending = undefined;
}

/** From now on no pending save is lost when the page is left. */
export function flushSavesOnLeaving(): void {
  window.addEventListener('pagehide', saveFlushDeferred);
  window.addEventListener('beforeunload', saveFlushDeferred);
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') saveFlushDeferred();
  });
}
