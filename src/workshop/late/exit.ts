import { $, draw } from '../../page/draw';
import { hideOverlay } from '../../page/overlay';
import { SFX } from '../../page/sounds/sfx';
import { changed } from '../../record/changed';
import { desk, interruptBench } from './desk';

/** Closes the workshop; the jade stall is open under it. */
export function exit(): void {
  if (desk.busy) return;
  interruptBench();
  SFX.close();
  Object.assign(desk, { open: false, sheet: null, menu: '', scene: '', win: null });
  $('app')?.classList.remove('at-the-bench');
  hideOverlay('dsOverlay');
  draw('dsOverlay', null);
  changed();
}
