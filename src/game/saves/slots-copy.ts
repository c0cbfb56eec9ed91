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

// The game saves under the main key alone; from there its slot gets a copy now and then. Writing
// every save into the slot as well would stall the page and fill the store.
const SYNC_MIN_GAP = 4000;
/** The same where a save lasts without it: the more is written, the later the browser puts it on the disk. */
const DATABASE_SYNC_GAP_MS = 30_000;
/** The tap that was saved is answered on the screen first: a copy takes as long as the save did. */
const SYNC_DELAY = 50;
const SLOW_SAVE = 250;

let pending = false;
let callOff: (() => void) | undefined;
let copiedAt = Number.NEGATIVE_INFINITY;
let copied = '';

/** Asks for a copy of the running game into its slot: in the next quiet moment, or some seconds after the last one. */
export function scheduleSlotSync(): void {
  pending = true;
  const gap = isSavingToDatabase() ? DATABASE_SYNC_GAP_MS : SYNC_MIN_GAP;
  const soon = isSavingToDatabase() ? whenIdle : whenInputPauses;
  // Never longer, even when the device's clock was put back.
  callOff ??= soon(() => oneByOne(backUpSlot, flushSlotSync), clamp(copiedAt + gap - now(), SYNC_DELAY, gap));
}

/** Makes a requested copy now. One that fails waits for the next request, and the player is told. */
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

/** The game under the main key, where its slot doesn't hold it yet. */
function uncopiedGame(): { slot: number; raw: string } | undefined {
  const slot = ownerSlot();
  if (!slot || window.__kxSlotSwitching || isOpenElsewhere()) return undefined;
  const raw = storage.read(SAVE_KEY);
  // What this page couldn't load may be another window's.
  return raw && raw !== copied && (state || validSave(raw)) ? { slot, raw } : undefined;
}

/** What a start writes back is the same game: only play makes a backup of what the slot held. */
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

/** Where there is no room, the text that was quick to write gives way to a shorter one of the same game. */
function writeCopy(slot: number, raw: string): void {
  try {
    writeSlot(slot, raw, true);
  } catch (error) {
    if (!isQuotaError(error)) throw error;
    writeSlot(slot, JSON.stringify(JSON.parse(raw)), true);
  }
}

/** Lets a save find room in a full store. */
export const makeRoomForSaves = (): void =>
  storeRecord.extend((next) => (text) => makeRoomFor(() => next(text)));

/** Lets every save be followed by the copy into the slot, beginning with what this start has written back. */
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
 * Brings the running game to safety before another takes its place. False when some of it still
 * lies in memory alone; then nothing may replace it, and the player is told.
 */
export function saveRunningGame(): boolean {
  if (!mayChangeSaves()) return false;
  const here = playedHere();
  if (here) {
    saveFlushDeferred();
    if (unsaved()) saveNow();
  }
  // Also what another window has saved since this one was opened.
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
