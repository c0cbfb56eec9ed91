import { toast } from '../../page/toast';
import { continueGame } from '../lifecycle';
import { load } from '../load';
import { withNewestSaves } from './newest';
import { mayChangeSaves, playedHere } from './page-life';
import { isQuotaError, messageOf } from './save-warnings';
import { ignoreWriteErrors, ownerSlot, rawSlot, setActiveSlot, unwrapSave } from './slots';
import { saveRunningGame } from './slots-copy';
import { closeDialog } from './slots-dialog';
import { enterSlot } from './slots-switch';

/**
 * Continues a slot's game. The one played last is still under the main key: it needs no room in a full localStorage.
 * Any other one is put there, and the page is reloaded.
 */
export const continueSlot = (i: number): void =>
  withNewestSaves(() => {
    if (!mayChangeSaves()) return;
    // A game played here is newest in memory, even if it couldn't be saved. One that was only loaded at start-up is
    // loaded again: it may have been continued in another window since.
    if (i !== ownerSlot() || !(playedHere() || load())) {
      change(i);
      return;
    }
    ignoreWriteErrors(() => setActiveSlot(i));
    closeDialog();
    continueGame();
  });

/** Changes to another slot's game, after saving the running one into its own slot. */
function change(i: number): void {
  if (!rawSlot(i) || !saveRunningGame()) return;
  const text = unwrapSave(rawSlot(i));
  if (!text) {
    toast('该存档已损坏，无法读取');
    return;
  }
  try {
    enterSlot(i, text);
  } catch (error) {
    toast(`读取失败：${isQuotaError(error) ? '浏览器存储已满，请先删掉不用的存档' : messageOf(error)}`);
  }
}
