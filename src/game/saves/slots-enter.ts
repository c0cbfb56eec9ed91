import { toast } from '../../page/toast';
import { state } from '../../record/state';
import { continueGame } from '../lifecycle';
import { load } from '../load';
import { withNewest } from './newest';
import { inMemory, playedHere } from './page-life';
import { messageOf } from './save-warnings';
import { ifPossible, ownerSlot, rawSlot, setActiveSlot, unwrapSave } from './slots';
import { keepRunningGame } from './slots-copy';
import { closeDialog } from './slots-dialog';
import { enterSlot } from './slots-switch';

let asking = false;

/** Goes on with a slot's game, once. Another one than the last takes its place by a reload of the page. */
export function continueSlot(i: number): void {
  if (asking) return;
  asking = true;
  withNewest(() => {
    asking = false;
    if (state && i === ownerSlot()) goOnWithLast(i);
    else change(i);
  });
}

/** The game played last lies under the main key: going on with it needs no room in a full store. */
function goOnWithLast(i: number): void {
  if (!playedHere()) return;
  ifPossible(() => setActiveSlot(i));
  // The game in memory is the newest there is, also when the store took none of it. One that only
  // a start has loaded may have been played on in another window since.
  if (!inMemory() && !load()) {
    toast('该存档已损坏，无法读取');
    return;
  }
  closeDialog();
  continueGame();
}

/** The running game is put into its own slot first. */
function change(i: number): void {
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
