import { runInIdleBatches } from '../core/quiet';
import { $ } from './draw';
import { keepLaidOut } from './overlay';
import { drawWithShortLists } from './parts/Growing';

const steps: [place: string, draw: () => void, stays: boolean][] = [];
let running = false;

/**
 * Draws a page in advance, hidden, while the player is idle. The first drawing takes three times as long as any later
 * one, because fonts and code are new to the phone; this way the first tap is answered as quickly as all others. With
 * `stays`, for a dialog that opens all the time, it is kept laid out: showing it only takes a paint.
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

/** Whether the player has opened the page meanwhile: hiding parts of it would reset its scroll position and focus. */
const isOpen = ({ classList }: Element): boolean =>
  classList.contains('active') || classList.contains('show');

/** Maximum number of elements laid out in one step. */
const MAX_ELEMENTS_PER_STEP = 10;

/** Yields the page in parts of at most `MAX_ELEMENTS_PER_STEP` elements, with the rows that lists gain meanwhile. */
function* partsOf(page: Element): Generator<Element> {
  if (page.getElementsByTagName('*').length <= MAX_ELEMENTS_PER_STEP) yield page;
  else for (let part = page.firstElementChild; part; part = part.nextElementSibling) yield* partsOf(part);
}

/** Forces the layout of this part alone, with the rest of `place` hidden. */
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
