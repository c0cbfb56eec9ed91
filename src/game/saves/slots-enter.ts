import { toast } from '../../page/toast';
import { messageOf } from './save-warnings';
import { rawSlot, unwrapSave } from './slots';
import { keepRunningGame } from './slots-copy';
import { enterSlot } from './slots-switch';

/** Goes on with a slot's game, by a reload of the page; the running game is put into its own slot first. */
export function continueSlot(i: number): void {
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
