import { SFX } from '../audio/sfx';
import { $ } from '../shell/draw';
import { renderScreens } from '../shell/render';
import { game } from '../state/state';

/** Where the warehouse list stood when an inspection opened; whoever opens one notes it. */
export const inspection = { whScrollTop: 0 };

/** Ends the inspection of an item of the warehouse and goes back to its place in the list. */
export function closeAppr(): void {
  game().whAppr = null;
  renderScreens('screen-wh');
  const screen = $('screen-wh');
  if (screen) screen.scrollTop = inspection.whScrollTop;
  SFX.close();
}
