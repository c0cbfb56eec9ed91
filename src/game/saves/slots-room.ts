import { storage } from '../../host/storage';
import { isQuotaError } from './save-warnings';
import { BACKUP_PREFIX, isChosen, ownerSlot, rawBackup, rawSlot, SLOTS, summary } from './slots';

/**
 * Runs a write. Where the store is full, backups make room for it, the played game's own first; but none that the player
 * chose, or that is all that is left of a game.
 */
export function withRoom(write: () => void): void {
  for (;;) {
    try {
      write();
      return;
    } catch (error) {
      if (!isQuotaError(error) || !dropBackup()) throw error;
    }
  }
}

function dropBackup(): boolean {
  const own = ownerSlot();
  const order = [...SLOTS].sort((a, b) => Number(b === own) - Number(a === own));
  const i = order.find((slot) => rawSlot(slot) && rawBackup(slot) && !isChosen(slot, summary(slot)?.day));
  if (i) storage.remove(BACKUP_PREFIX + i);
  return i !== undefined;
}
