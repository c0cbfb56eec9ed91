// Runs first: the title page takes taps while the rest of the game is still on its way.

// What old web views lack comes before anything that may use it.
import './core/fallbacks';
import { attempt } from './core/attempt';
import { afterFrame } from './core/quiet';
import { openEntrance } from './game/entrance';

window.__KX_BOOTED__ = true;

const PAUSE = 3000;

/** Fetches the rest of the game. What a bad net has lost is asked for again: with the next tap, or after a pause. */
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
  // A newcomer's taps are answered here, and may come before the rest holds the page up; all others wait for it.
  if (attempt('门口', openEntrance)) afterFrame(start);
  else start();
}

// A busy phone may run this before it has read the page to its end.
if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', open);
else open();
