import { storage } from '../../host/storage';
import { isQuotaError } from './save-warnings';
import {
  BACKUP_PREFIX,
  ignoreWriteErrors,
  isBackupProtected,
  ownerSlot,
  rawBackup,
  rawSlot,
  SLOTS,
  summary,
} from './slots';

/**
 * Runs a write. While localStorage is full, drops backups to make room, the played game's own first; but none that the
 * player chose, or that is all that is left of a game. If that isn't enough, the backups are restored.
 */
export function makeRoomFor(write: () => void): void {
  const dropped: [key: string, text: string][] = [];
  for (;;) {
    try {
      write();
      return;
    } catch (error) {
      const i = isQuotaError(error) ? findBackupToDrop() : undefined;
      if (!i) {
        for (const [key, text] of dropped) ignoreWriteErrors(() => storage.write(key, text));
        throw error;
      }
      dropped.push([BACKUP_PREFIX + i, rawBackup(i) ?? '']);
      storage.remove(BACKUP_PREFIX + i);
    }
  }
}

/** The slot whose backup is dropped next. */
function findBackupToDrop(): number | undefined {
  const own = ownerSlot();
  const order = [...SLOTS].sort((a, b) => Number(b === own) - Number(a === own));
  return order.find(
    (slot) => rawSlot(slot) && rawBackup(slot) && !isBackupProtected(slot, summary(slot)?.day),
  );
}
