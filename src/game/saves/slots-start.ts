// What a start of the page does with the slots before and while the game is loaded.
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

/** Puts the slots in order, so that the main key holds the game to be played. */
export function prepareSlots(): void {
  attempt('恢复备份', finishSwaps);
  attempt('旧存档入档', prepareActiveSlot);
  attempt('当前档位', adoptActiveSlot);
}

/** A slot and its backup were changing places when the app was closed: the newer text is the backup. */
function finishSwaps(): void {
  for (const i of SLOTS) {
    const text = storage.read(SWAP_PREFIX + i);
    if (text === null) continue;
    if (rawSlot(i) !== text) storage.write(BACKUP_PREFIX + i, text);
    flushFilesOrThrow();
    storage.remove(SWAP_PREFIX + i);
  }
}

/** Once: a single save from before there were slots moves into the first. */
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

/** The player's choice holds: when the main key's game belongs elsewhere, the active slot's takes its place. */
function adoptActiveSlot(): void {
  const owner = ownerSlot();
  if (owner && !/^[1-5]$/.test(storage.read(ACTIVE_KEY) ?? '')) setActiveSlot(owner);
  const active = activeSlot();
  const main = storage.read(SAVE_KEY);
  // A game that belongs nowhere could be neither entered nor deleted.
  if (!owner && main && !rawSlot(active)) setOwnerSlot(active);
  const text = owner === active ? null : unwrapSave(rawSlot(active));
  if (!text) return;
  claimPage();
  if (main && owner && main !== rawSlot(owner) && validSave(main)) {
    writeSlot(owner, main, true);
    flushFilesOrThrow();
  }
  // Nobody's while it changes hands: a start that is cut off here begins again.
  setOwnerSlot(0);
  kxStoreFlush();
  storage.write(SAVE_KEY, text);
  kxStoreFlush();
  setOwnerSlot(active);
}

/**
 * The main key's save can't be read: its slot has a copy from seconds before, and that slot's
 * backup one from minutes before, unless it is another game's. Tries them until one loads; when none does, nothing has
 * changed.
 */
export function recoverSave(load: () => boolean): boolean {
  const slot = ownerSlot();
  // A game that was reset leaves a backup, but it must not return by itself.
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
