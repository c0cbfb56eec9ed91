import { toast } from '../../page/toast';
import { continueGame } from '../lifecycle';
import { inMemory } from './page-life';
import { messageOf } from './save-warnings';
import { attempt, ownerSlot, rawSlot, setActiveSlot, unwrapSave } from './slots';
import { keepRunningGame } from './slots-copy';
import { closeDialog } from './slots-dialog';
import { enterSlot } from './slots-switch';

/** Goes on with a slot's game, by a reload of the page; the running game is put into its own slot first. */
export function continueSlot(i: number): void {
  // The game in memory is the newest there is, also when the store took none of it.
  if (inMemory() && i === ownerSlot()) {
    attempt(() => setActiveSlot(i));
    closeDialog();
    continueGame();
    return;
  }
  if (!rawSlot(i) || !keepRunningGame()) return;
  const text = unwrapSave(rawSlot(i));
  if (!text) {
    toast('该存档已损坏，无法读取');
    return;
  }
  try {
    enterSlot(i, text);
  } catch (error) {
    toast(`读取失败：${messageOf(error)}`);
  }
}
