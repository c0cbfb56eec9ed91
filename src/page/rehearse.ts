import { oneByOne, whenQuiet } from '../core/quiet';
import { $ } from './draw';
import { keepLaidOut } from './overlay';

const steps: [place: string, draw: () => void, stays: boolean][] = [];
let running = false;

/**
 * Draws something unseen while the player's hands rest. The first drawing of a page takes three times as long as any
 * later one, for its letters and its code are new to the phone: so his own tap is answered as quickly as all others.
 * A dialog that comes up all the time `stays` laid out: to show it, the page only has to paint it.
 */
export function rehearse(place: string, draw: () => void, stays = false): void {
  steps.push([place, draw, stays]);
  if (!running) next();
}

const PAUSE = 250;

function next(): void {
  const step = steps.shift();
  running = !!step;
  if (!step) return;
  const [place, draw, stays] = step;
  whenQuiet(() => {
    oneByOne(draw, () => {
      layOut($(place), stays);
      next();
    });
  }, PAUSE);
}

/** Has the page work out where everything would stand. */
function layOut(place: HTMLElement | null, stays: boolean): void {
  if (place && stays) {
    keepLaidOut(place);
    return;
  }
  place?.classList.add('rehearsed');
  place?.getBoundingClientRect();
  place?.classList.remove('rehearsed');
}
