// Which game is the one being played. It lies under the main key and belongs to one slot, its
// owner. Everything here can be cut short between any two writes: what the next start then finds
// is either the game from before or the one that was chosen, never a mixture.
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

/** Reloads the page into a slot's game. Throws, with everything as it was, when a write is refused. */
export function enterSlot(i: number, text: string): void {
  claimPage();
  window.__kxSlotSwitching = true;
  try {
    writeInTransaction([SAVE_KEY, OWNER_KEY, ACTIVE_KEY], () => {
      // Nobody's until the next start has found the slot's game under the main key.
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

/** Makes room for a new game in an empty slot; the game played before stays in its own. */
export function openSlotForNewGame(i: number): void {
  claimPage();
  writeInTransaction([SAVE_KEY, OWNER_KEY, ACTIVE_KEY], () => {
    setOwnerSlot(ownerSlot());
    setActiveSlot(i);
    flushFilesOrThrow();
    storage.remove(SAVE_KEY);
    setOwnerSlot(i);
    // The new game's first save must not find the other's name there.
    flushFilesOrThrow();
  });
  // Where no slot was without one, the game before has left its backup: the new one begins beside it, in week 1.
  protectBackup(i, 1, true);
  forgetRecord();
}

/** Puts the text of a game that can't be played aside. Throws when there is no room for it. */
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
    // The slot's copy makes the room.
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

/** Empties a slot and its backup for good. Answers whether the game being played was in it. */
export function clearSlot(i: number): boolean {
  // Until it is empty, it holds the newest.
  kxStoreFlush();
  const wasActive = activeSlot() === i;
  const owned = ownerSlot() === i;
  if (owned) discardPlayedGame();
  for (const key of [SLOT_PREFIX + i, BACKUP_PREFIX + i]) ignoreWriteErrors(() => storage.remove(key));
  ignoreWriteErrors(() => storage.remove(BACKUP_PROTECTION_PREFIX + i));
  recordSlotChange(i);
  if (wasActive) ignoreWriteErrors(() => storage.remove(ACTIVE_KEY));
  // Who deletes every game leaves nothing behind, not even one that couldn't be read.
  if (SLOTS.every((n) => !rawSlot(n) && !rawBackup(n))) ignoreWriteErrors(() => storage.remove(BROKEN_KEY));
  kxStoreFlush();
  return owned;
}

/** Lets a slot and its backup change places. Answers whether the game being played was in it. */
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
    // A third copy outlives an end between the two writes.
    if (text) storage.write(SWAP_PREFIX + i, text);
    flushFilesOrThrow();
    exchange();
  } catch {
    // As a rule there was no room for it.
    ignoreWriteErrors(() => storage.remove(SWAP_PREFIX + i));
    exchange();
  }
  ignoreWriteErrors(() => storage.remove(SWAP_PREFIX + i));
  recordSlotChange(i);
  if (owned) discardPlayedGame();
  return owned;
}

/**
 * Puts a text from elsewhere into a slot and makes it the active one; the game that was there
 * becomes the backup. Answers whether that was the game being played.
 */
export function fillSlot(i: number, text: string): boolean {
  const old = rawSlot(i);
  writeInTransaction(
    [SLOT_PREFIX + i, BACKUP_PREFIX + i, BACKUP_PROTECTION_PREFIX + i, OWNER_KEY, ACTIVE_KEY],
    () => {
      setOwnerSlot(ownerSlot());
      // Nobody knows whether both are of the same game.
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

/** Gives up the game being played: its slot now holds something else, or nothing. */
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
