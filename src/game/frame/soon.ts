import { guard } from '../../core/guard';
import { save } from '../../record/save';
import { state } from '../../record/state';
import { renderHUD } from './hud';
import { renderScreens } from './render';

/** Does something once, a moment after the first call of a burst. */
function soon(delay: number, action: () => void): () => void {
  let waits = false;
  return () => {
    if (waits) return;
    waits = true;
    setTimeout(() => {
      waits = false;
      if (state) action();
    }, delay);
  };
}

/** Whether this screen is the one on show. */
export const screenActive = (id: string): boolean =>
  !!document.getElementById(id)?.classList.contains('active');

/** Asks for one save of everything that a burst of taps changed. */
export const saveSoon = soon(320, save);

/** Asks for one redraw of the warehouse, when it is on show, and of the status bar. */
export const invRedrawSoon = soon(140, () => {
  if (screenActive('screen-wh')) renderScreens('screen-wh');
  guard('状态栏', renderHUD);
});
