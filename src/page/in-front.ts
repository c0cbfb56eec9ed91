// What the player has before him, and what waits until he has put it away.
import { now } from '../core/clock';
import { afterFrame } from '../core/quiet';
import { perGame } from '../record/state';
import { $ } from './draw';
import { hideOverlay, isShown, type Shown } from './overlay';
import { OVERLAYS } from './overlays.table';

const LAYERS = ['box', 'page', 'story', 'result', 'fest', 'guide', 'ask'];

/** Everything that can lie over the screens, the uppermost first. */
const FROM_ABOVE: readonly Shown[] = [
  ...[...OVERLAYS]
    .reverse()
    .sort(([, one], [, other]) => LAYERS.indexOf(other) - LAYERS.indexOf(one))
    .map(([id]) => id),
  'moreSheet',
  'dsOverlay',
];

/** The uppermost thing that lies over the screens. What is only laid out, to come up sooner, isn't there. */
export const overlayInFront = (): Shown | undefined => FROM_ABOVE.find(isShown);

/** Whether the player has anything before him but a screen: an overlay, the list of saves, a result that a screen shows. */
export const somethingInFront = (): boolean =>
  !!overlayInFront() || !!$('kxSlotDialog') || !!document.querySelector('.screen.active [data-result]');

/** Rooms in which he stays for long: what he earns there is celebrated there. */
const AT_HOME: readonly (Shown | undefined)[] = ['hallOverlay', 'wealthModal'];

/** Whether the game may show something by itself. */
export const mayInterrupt = (): boolean => AT_HOME.includes(overlayInFront()) || !somethingInFront();

/** Between two looks at what lies before him. */
const LOOK = 150;
/** Between two dialogs that follow each other the view is free for a moment. */
const FREE = 50;

const waiting = perGame(() => ({
  shows: [] as (() => void)[],
  /** The game's last page, which comes before all others. */
  last: undefined as (() => void) | undefined,
  /** Nothing of all this comes before. */
  notBefore: 0,
}));

let looking = false;

/**
 * Shows something that the player didn't ask for as soon as he has put away what lies before him. An action may open
 * its dialog last of all: the first look is taken when everything that it does can be seen. A question comes `first`.
 */
export function whenFree(show: () => void, first = false): void {
  if (waiting.shows.includes(show)) return;
  if (first) waiting.shows.unshift(show);
  else waiting.shows.push(show);
  watch();
}

/** Keeps all this back while something happens on the screen itself. */
export function holdBack(ms: number): void {
  waiting.notBefore = now() + ms;
}

function watch(): void {
  if (looking) return;
  looking = true;
  afterFrame(() => afterFrame(look));
}

function look(wasFree = false): void {
  const { last, shows, notBefore } = waiting;
  looking = !!last || shows.length > 0;
  if (!looking) return;
  const free = now() >= notBefore && mayInterrupt();
  if (free && wasFree) {
    if (last) showLastPage();
    else shows.shift()?.();
  }
  setTimeout(look, free && !wasFree ? FREE : LOOK, free && !wasFree);
}

/**
 * The last page of a game comes like that too. Until then nothing answers but closing the dialog before it: any
 * other button of it only puts it away.
 */
export function endWith(lastPage: () => void): void {
  waiting.last = lastPage;
  window.addEventListener('click', closeOnly, true);
  watch();
}

function showLastPage(): void {
  const { last } = waiting;
  waiting.last = undefined;
  window.removeEventListener('click', closeOnly, true);
  last?.();
}

/** What closes a dialog and does nothing else. */
const CLOSES = '.panel-x, #fbClose, #storyClose, #confirmNo';

function closeOnly(event: MouseEvent): void {
  const { target } = event;
  const front = overlayInFront();
  if (!waiting.last || !(target instanceof Element) || (front && target === $(front))) return;
  const button = target.closest('button, label, a');
  if (button?.matches(CLOSES)) return;
  event.preventDefault();
  event.stopImmediatePropagation();
  if (!button) return;
  if (front) hideOverlay(front);
  else showLastPage();
}
