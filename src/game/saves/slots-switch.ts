// Switches the game being played: the one under the main key (`SAVE_KEY`), which belongs to one slot, its owner. The
// app may be closed between any two writes here: the next start then finds either the former game or the chosen one,
// never a mixture.
import { flushFilesOrThrow, kxStoreFlush, storage } from '../../host/storage';
import { cancelDeferredSave, SAVE_KEY } from '../../record/save';
import { setState } from '../../record/state';
import { recordSlotChange } from './newest';
import { claimPage, reloadIntoGame } from './page-life';
import { isQuotaError } from './save-warnings';
import {
  ACTIVE_KEY,
  activeSlot,
  BACKUP_PREFIX,
  BACKUP_PROTECTION_PREFIX,
  BROKEN_KEY,
  ignoreWriteErrors,
  isBackupOfOtherGame,
  OWNER_KEY,
  ownerSlot,
  protectBackup,
  rawBackup,
  rawSlot,
  SLOT_PREFIX,
  SLOTS,
  SWAP_PREFIX,
  setActiveSlot,
  setOwnerSlot,
  validSave,
  writeInTransaction,
  writeProtectedBackup,
  writeSlot,
} from './slots';
import { makeRoomFor } from './slots-room';

/** Reloads the page into a slot's game. Throws when a write is refused, and leaves everything as it was. */
export function enterSlot(i: number, text: string): void {
  claimPage();
  window.__kxSlotSwitching = true;
  try {
    writeInTransaction([SAVE_KEY, OWNER_KEY, ACTIVE_KEY], () => {
      // No owner until the next start has found the slot's game under the main key.
      setOwnerSlot(0);
      setActiveSlot(i);
      makeRoomFor(() => storage.write(SAVE_KEY, text));
      flushFilesOrThrow();
      reloadIntoGame();
    });
  } catch (error) {
    window.__kxSlotSwitching = false;
    throw error;
  }
}

/** Prepares an empty slot for a new game; the game played before stays in its own slot. */
export function openSlotForNewGame(i: number): void {
  claimPage();
  writeInTransaction([SAVE_KEY, OWNER_KEY, ACTIVE_KEY], () => {
    setOwnerSlot(ownerSlot());
    setActiveSlot(i);
    flushFilesOrThrow();
    storage.remove(SAVE_KEY);
    setOwnerSlot(i);
    // Flushed before the new game's first save: its owner must be stored by then.
    flushFilesOrThrow();
  });
  // If every empty slot had a backup, the one here is of another game: protected while the new game is in week 1.
  protectBackup(i, 1, true);
  forgetRecord();
}

/** Sets aside the text of a game that can't be played, under `BROKEN_KEY`. Throws when there is no room for it. */
export function keepBrokenText(): void {
  const text = storage.read(SAVE_KEY);
  if (!text) return;
  const keep = () => {
    storage.write(BROKEN_KEY, text);
    flushFilesOrThrow();
  };
  try {
    writeInTransaction([BROKEN_KEY], keep);
  } catch (error) {
    if (!isQuotaError(error)) throw error;
    // Make room by removing the slot's copy.
    const copy = SLOT_PREFIX + ownerSlot();
    writeInTransaction([BROKEN_KEY, copy], () => {
      storage.remove(copy);
      keep();
    });
  }
}

/** Removes the game being played and its slot; the slot's backup stays. */
export function removeGame(): void {
  const owner = ownerSlot();
  for (const key of [SLOT_PREFIX + owner, SAVE_KEY]) ignoreWriteErrors(() => storage.remove(key));
  if (owner) recordSlotChange(owner);
  forgetRecord();
}

/** Deletes a slot and its backup for good. Returns whether it held the game being played. */
export function clearSlot(i: number): boolean {
  // Flush first: until it is deleted, the slot holds the newest state.
  kxStoreFlush();
  const wasActive = activeSlot() === i;
  const owned = ownerSlot() === i;
  if (owned) discardPlayedGame();
  for (const key of [SLOT_PREFIX + i, BACKUP_PREFIX + i]) ignoreWriteErrors(() => storage.remove(key));
  ignoreWriteErrors(() => storage.remove(BACKUP_PROTECTION_PREFIX + i));
  recordSlotChange(i);
  if (wasActive) ignoreWriteErrors(() => storage.remove(ACTIVE_KEY));
  // Once every game is deleted, the unreadable one goes too.
  if (SLOTS.every((n) => !rawSlot(n) && !rawBackup(n))) ignoreWriteErrors(() => storage.remove(BROKEN_KEY));
  kxStoreFlush();
  return owned;
}

/** Swaps a slot and its backup. Returns whether the slot held the game being played. */
export function swapBackup(i: number): boolean {
  const text = rawSlot(i);
  const backup = rawBackup(i) ?? '';
  if (!validSave(backup)) throw new Error('存档数据格式不合法');
  const owned = ownerSlot() === i;
  const exchange = () =>
    writeInTransaction([SLOT_PREFIX + i, BACKUP_PREFIX + i, BACKUP_PROTECTION_PREFIX + i, OWNER_KEY], () => {
      if (owned) setOwnerSlot(0);
      storage.write(SLOT_PREFIX + i, backup);
      if (text) writeProtectedBackup(i, text, backup, isBackupOfOtherGame(i));
      else storage.remove(BACKUP_PROTECTION_PREFIX + i);
      flushFilesOrThrow();
    });
  try {
    // A third copy, in case the app is closed between the two writes.
    if (text) storage.write(SWAP_PREFIX + i, text);
    flushFilesOrThrow();
    exchange();
  } catch {
    // Usually there was no room for the third copy.
    ignoreWriteErrors(() => storage.remove(SWAP_PREFIX + i));
    exchange();
  }
  ignoreWriteErrors(() => storage.remove(SWAP_PREFIX + i));
  recordSlotChange(i);
  if (owned) discardPlayedGame();
  return owned;
}

/**
 * Writes a downloaded text into a slot and makes it the active one; the slot's former game becomes its backup. Returns
 * whether that was the game being played.
 */
export function fillSlot(i: number, text: string): boolean {
  const old = rawSlot(i);
  writeInTransaction(
    [SLOT_PREFIX + i, BACKUP_PREFIX + i, BACKUP_PROTECTION_PREFIX + i, OWNER_KEY, ACTIVE_KEY],
    () => {
      setOwnerSlot(ownerSlot());
      // Treated as another game's backup: it can't be told whether both are the same game.
      if (old && old !== text && validSave(old)) writeProtectedBackup(i, old, text, true);
      writeSlot(i, text);
      setActiveSlot(i);
      flushFilesOrThrow();
    },
  );
  recordSlotChange(i);
  const owned = ownerSlot() === i;
  if (owned) discardPlayedGame();
  kxStoreFlush();
  return owned;
}

/** Discards the game being played: its slot now holds something else, or nothing. */
function discardPlayedGame(): void {
  claimPage();
  ignoreWriteErrors(() => setOwnerSlot(0));
  ignoreWriteErrors(() => storage.remove(SAVE_KEY));
  forgetRecord();
}

function forgetRecord(): void {
  cancelDeferredSave();
  setState(null);
}
