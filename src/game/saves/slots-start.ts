// Prepares the save slots at start-up, before and while the game is loaded.
import { attempt } from '../../core/attempt';
import { flushFilesOrThrow, kxStoreFlush, storage } from '../../host/storage';
import { SAVE_KEY } from '../../record/save';
import { claimPage } from './page-life';
import {
  ACTIVE_KEY,
  activeSlot,
  BACKUP_PREFIX,
  BROKEN_KEY,
  isBackupOfOtherGame,
  OWNER_KEY,
  ownerSlot,
  rawBackup,
  rawSlot,
  SLOTS,
  SWAP_PREFIX,
  setActiveSlot,
  setOwnerSlot,
  unwrapSave,
  validSave,
  writeInTransaction,
  writeSlot,
} from './slots';

const MIGRATED_KEY = 'kexuan_lanqiao_slots_migrated_v1';

/** Repairs the slots, so that the main key (`SAVE_KEY`) holds the active slot's game. */
export function prepareSlots(): void {
  attempt('恢复备份', finishSwaps);
  attempt('旧存档入档', prepareActiveSlot);
  attempt('当前档位', adoptActiveSlot);
}

/** Finishes a swap of a slot and its backup during which the app was closed: the newer text becomes the backup. */
function finishSwaps(): void {
  for (const i of SLOTS) {
    const text = storage.read(SWAP_PREFIX + i);
    if (text === null) continue;
    if (rawSlot(i) !== text) storage.write(BACKUP_PREFIX + i, text);
    flushFilesOrThrow();
    storage.remove(SWAP_PREFIX + i);
  }
}

/** One-time migration: a single save from before there were slots moves into slot 1. */
function prepareActiveSlot(): void {
  const main = storage.read(SAVE_KEY);
  if (storage.read(MIGRATED_KEY) === null && validSave(main)) {
    const older = storage.read(OWNER_KEY) === null;
    if (main && older && !rawSlot(1)) {
      writeSlot(1, main);
      if (!rawSlot(activeSlot())) setActiveSlot(1);
    }
    storage.write(MIGRATED_KEY, '1');
  }
  setOwnerSlot(ownerSlot());
}

/** Puts the active slot's game under the main key, where that still holds another slot's game. */
function adoptActiveSlot(): void {
  const owner = ownerSlot();
  if (owner && !/^[1-5]$/.test(storage.read(ACTIVE_KEY) ?? '')) setActiveSlot(owner);
  const active = activeSlot();
  const main = storage.read(SAVE_KEY);
  // Without an owner, the game could be neither entered nor deleted.
  if (!owner && main && !rawSlot(active)) setOwnerSlot(active);
  const text = owner === active ? null : unwrapSave(rawSlot(active));
  if (!text) return;
  claimPage();
  if (main && owner && main !== rawSlot(owner) && validSave(main)) {
    writeSlot(owner, main, true);
    flushFilesOrThrow();
  }
  // No owner during the change: if the app is closed here, the next start repeats it.
  setOwnerSlot(0);
  kxStoreFlush();
  storage.write(SAVE_KEY, text);
  kxStoreFlush();
  setOwnerSlot(active);
}

/**
 * Recovers from an unreadable save under the main key: tries its slot's copy, which is seconds old, then that slot's
 * backup, minutes old, unless it is another game's. Returns whether one has loaded; if not, nothing has changed.
 */
export function recoverSave(load: () => boolean): boolean {
  const slot = ownerSlot();
  // After a reset the slot's backup remains, but must not be restored automatically.
  if (!slot || !rawSlot(slot)) return false;
  return [rawSlot(slot), isBackupOfOtherGame(slot) ? null : rawBackup(slot)].some((copy) => {
    const text = unwrapSave(copy);
    if (!text) return false;
    try {
      writeInTransaction([SAVE_KEY, BROKEN_KEY], () => {
        storage.write(SAVE_KEY, text);
        if (!load()) throw new Error('存档副本也读不出来');
      });
      return true;
    } catch {
      return false;
    }
  });
}
