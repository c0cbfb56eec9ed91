import { runInIdleBatches } from '../core/quiet';
import { $ } from './draw';
import { keepLaidOut } from './overlay';
import { drawWithShortLists } from './parts/Growing';

const steps: [place: string, draw: () => void, stays: boolean][] = [];
let running = false;

/**
 * Draws something unseen while the player's hands rest. The first drawing of a page takes three times as long as any
 * later one, for its letters and its code are new to the phone: so his own tap is answered as quickly as all others.
 * A dialog that comes up all the time `stays` laid out: to show it, the page only has to paint it.
 */
export function prerender(place: string, draw: () => void, stays = false): void {
  steps.push([place, draw, stays]);
  if (!running) next();
}

const PAUSE = 250;

function next(): void {
  const step = steps.shift();
  running = !!step;
  if (step) setTimeout(() => runInIdleBatches(prerenderSteps(...step), next), PAUSE);
}

function* prerenderSteps(id: string, draw: () => void, stays: boolean): Iterator<void> {
  drawWithShortLists(draw);
  yield;
  const place = $(id);
  if (!place) return;
  for (const part of partsOf(place)) {
    if (isOpen(place)) break;
    if (place.contains(part)) layOut(place, part);
    yield;
  }
  if (stays) keepLaidOut(place);
}

/** The player has come here himself. Hidden for a moment, the page would jump to its top and a field lose its keyboard. */
const isOpen = ({ classList }: Element): boolean =>
  classList.contains('active') || classList.contains('show');

/** So many elements are laid out in one piece. */
const MAX_ELEMENTS_PER_STEP = 10;

/** Goes through the page part by part. Lists grow meanwhile, and what has come by then belongs to them. */
function* partsOf(page: Element): Generator<Element> {
  if (page.getElementsByTagName('*').length <= MAX_ELEMENTS_PER_STEP) yield page;
  else for (let part = page.firstElementChild; part; part = part.nextElementSibling) yield* partsOf(part);
}

/** Has the page work out where everything in this part would stand, as if it were alone there. */
function layOut(place: Element, part: Element): void {
  const others: HTMLElement[] = [];
  for (let at = part; at !== place && at.parentElement; at = at.parentElement) {
    for (const other of at.parentElement.children) {
      if (other !== at && other instanceof HTMLElement && !other.hidden) others.push(other);
    }
  }
  for (const other of others) other.hidden = true;
  place.classList.add('prerendering');
  place.getBoundingClientRect();
  place.classList.remove('prerendering');
  for (const other of others) other.hidden = false;
}
