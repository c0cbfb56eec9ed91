// Entry point: the title page takes taps while the rest of the game is loading.

// Polyfills first, before anything that may use them.
import './core/fallbacks';
import { attempt } from './core/attempt';
import { afterFrame } from './core/quiet';
import { openEntrance } from './game/entrance';

window.__KX_BOOTED__ = true;

const PAUSE = 3000;

/** Loads the rest of the game. After a network error, tries again at the next tap or after a pause. */
function start(): void {
  import('./main').catch((error) => {
    if (!error.lost) throw error;
    const again = () => {
      clearTimeout(pause);
      removeEventListener('click', again, true);
      start();
    };
    const pause = setTimeout(again, PAUSE);
    addEventListener('click', again, true);
  });
}

function open(): void {
  // Draw the title page first for a new player, whose taps are handled here; all others have to wait for the rest.
  if (attempt('门口', openEntrance)) afterFrame(start);
  else start();
}

// On a busy phone this may run before the DOM is complete.
if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', open);
else open();
