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
 * Goes on with a slot's game. The one played last lies under the main key: it needs no room in a full store. Another one
 * takes its place by a reload of the page.
 */
export const continueSlot = (i: number): void =>
  withNewestSaves(() => {
    if (!mayChangeSaves()) return;
    // The game in memory is the newest there is, also when the store took none of it. One that only
    // a start has loaded may have been played on in another window since.
    if (i !== ownerSlot() || !(playedHere() || load())) {
      change(i);
      return;
    }
    ignoreWriteErrors(() => setActiveSlot(i));
    closeDialog();
    continueGame();
  });

/** The running game is put into its own slot first. */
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
