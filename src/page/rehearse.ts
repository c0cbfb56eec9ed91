import { oneByOne, whenQuiet } from '../core/quiet';
import { $ } from './draw';
import { keepLaidOut } from './overlay';

const steps: [place: string, draw: () => void][] = [];
let running = false;

/**
 * Draws something unseen while the player's hands rest. The first drawing of a page takes three times as long as any
 * later one, for its letters and its code are new to the phone: so his own tap is answered as quickly as all others.
 */
export function rehearse(place: string, draw: () => void): void {
  steps.push([place, draw]);
  if (!running) next();
}

const PAUSE = 250;

function next(): void {
  const step = steps.shift();
  running = !!step;
  if (!step) return;
  const [place, draw] = step;
  whenQuiet(() => {
    oneByOne(draw, () => {
      layOut($(place));
      next();
    });
  }, PAUSE);
}

/** Has the page work out where everything would stand. A dialog keeps that: showing it only has to paint it. */
function layOut(place: HTMLElement | null): void {
  if (place?.classList.contains('veil')) {
    keepLaidOut(place);
    return;
  }
  place?.classList.add('rehearsed');
  place?.getBoundingClientRect();
  place?.classList.remove('rehearsed');
}
