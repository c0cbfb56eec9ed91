import { attempt } from '../../core/attempt';
import { clamp } from '../../core/chance';
import { now } from '../../core/clock';
import { oneByOne, whenIdle, whenInputPauses } from '../../core/quiet';
import { flushFilesOrThrow, storage } from '../../host/storage';
import { toast } from '../../page/toast';
import { played, SAVE_KEY, saveFlushDeferred, saveNow, storeRecord } from '../../record/save';
import { state } from '../../record/state';
import { isSavingToDatabase } from './newest';
import { isOpenElsewhere, mayChangeSaves, maySave, playedHere } from './page-life';
import {
  isQuotaError,
  messageOf,
  saveWarn,
  sizeInMB,
  storageFootprint,
  unsaved,
  warnOfFailedWrite,
} from './save-warnings';
import { backUp, ownerSlot, validSave, writeSlot } from './slots';
import { makeRoomFor } from './slots-room';

// Saves go to the main key (`SAVE_KEY`) alone; the game's slot gets a copy of it now and then. Writing every save to
// both would block the page and fill localStorage.
const SYNC_MIN_GAP = 4000;
/** `SYNC_MIN_GAP` while IndexedDB has every save: the more localStorage is written, the later it reaches the disk. */
const DATABASE_SYNC_GAP_MS = 30_000;
/** Lets the screen answer the tap first: a copy takes as long as the save did. */
const SYNC_DELAY = 50;
const SLOW_SAVE = 250;

let pending = false;
let callOff: (() => void) | undefined;
let copiedAt = Number.NEGATIVE_INFINITY;
let copied = '';

/** Schedules a copy of the running game into its slot: some seconds after the last copy, at the player's next pause. */
export function scheduleSlotSync(): void {
  pending = true;
  const gap = isSavingToDatabase() ? DATABASE_SYNC_GAP_MS : SYNC_MIN_GAP;
  const soon = isSavingToDatabase() ? whenIdle : whenInputPauses;
  // Clamped, in case the device's clock was set back.
  callOff ??= soon(() => oneByOne(backUpSlot, flushSlotSync), clamp(copiedAt + gap - now(), SYNC_DELAY, gap));
}

/** Makes a pending copy now. If it fails, the player is warned, and the next request tries again. */
export function flushSlotSync(): void {
  callOff?.();
  callOff = undefined;
  if (!pending) return;
  pending = false;
  copiedAt = now();
  try {
    syncToSlotNow();
  } catch (error) {
    pending = true;
    warnOfFailedWrite(error, '请到「继续游戏」删掉不用的档位。', () => `存档写入失败：${messageOf(error)}`);
  }
}

/** The game under the main key, if its slot has no copy of it yet. */
function uncopiedGame(): { slot: number; raw: string } | undefined {
  const slot = ownerSlot();
  if (!slot || window.__kxSlotSwitching || isOpenElsewhere()) return undefined;
  const raw = storage.read(SAVE_KEY);
  // A save that this page hasn't loaded may be another window's: it is copied if it is valid.
  return raw && raw !== copied && (state || validSave(raw)) ? { slot, raw } : undefined;
}

/** Backs up the slot's former content, once the player has done something: a start only writes the same game back. */
function backUpSlot(game = uncopiedGame()): void {
  if (game && state && played.yet) backUp(game.slot, state.day, game.raw);
}

function syncToSlotNow(): void {
  const game = uncopiedGame();
  if (!game) return;
  backUpSlot(game);
  makeRoomFor(() => writeCopy(game.slot, game.raw));
  copied = game.raw;
}

/** Writes a slot's copy; if there is no room, as shorter JSON, without the escapes that make saving fast. */
function writeCopy(slot: number, raw: string): void {
  try {
    writeSlot(slot, raw, true);
  } catch (error) {
    if (!isQuotaError(error)) throw error;
    writeSlot(slot, JSON.stringify(JSON.parse(raw)), true);
  }
}

/** Lets every save drop old backups when localStorage is full. */
export const makeRoomForSaves = (): void =>
  storeRecord.extend((next) => (text) => makeRoomFor(() => next(text)));

/** From now on, copies every save into its slot, beginning with what this start has written back. */
export function copySavesToSlot(): void {
  saveNow.extend((next) => (text) => {
    if (!maySave()) return;
    const start = now();
    next(text);
    scheduleSlotSync();
    const ms = now() - start;
    if (ms <= SLOW_SAVE) return;
    const size = storageFootprint();
    saveWarn(
      `存档耗时 ${Math.round(ms)} ms（存档占 ${sizeInMB(size)} MB${size.fileMode ? '·文件存储' : ''}）`,
    );
  });
  scheduleSlotSync();
}

/**
 * Saves the running game before another one replaces it. False if some of it is still in memory only: then nothing may
 * replace it, and the player is told.
 */
export function saveRunningGame(): boolean {
  if (!mayChangeSaves()) return false;
  const here = playedHere();
  if (here) {
    saveFlushDeferred();
    if (unsaved()) saveNow();
  }
  // Also copies what another window has saved since this one was opened.
  pending = true;
  flushSlotSync();
  if (!state) return !pending;
  const inFiles = attempt('存档文件', () => {
    flushFilesOrThrow();
    return true;
  });
  const kept = !!inFiles && !pending && !(here && unsaved());
  if (!kept) toast('当前进度还没存好，请先删掉不用的存档');
  return kept;
}
