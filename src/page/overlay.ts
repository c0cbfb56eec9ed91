import type { ComponentChildren } from 'preact';
import { attempt } from '../core/attempt';
import { viewChanged } from '../record/changed';
import { $, draw, withRenderCache } from './draw';
import { isHandlingTap } from './last-tap';
import {
  ALWAYS_IGNORE_EARLY_TAPS,
  FULL_SCREEN_OVERLAYS,
  OVERLAYS,
  type OverlayId,
  type Shown,
  STAY_ON_OUTSIDE_TAP,
} from './overlays.table';
import { ignoreEarlyTaps } from './second-tap';

/** Everything that can lie over the screens, the uppermost first. */
const OVERLAYS_TOP_FIRST: readonly Shown[] = [...OVERLAYS.map(([id]) => id).reverse(), 'dsOverlay'];

type View = () => ComponentChildren;

/** What is drawn into the overlays on show. */
const views = new Map<Shown, View>();

/** What had the keyboard when something came up over it. */
const before = new Map<Element, Element | null>();

/** How what lies over a page is taken away again; nothing where it wants an answer. */
const ways = new WeakMap<Element, () => void>();

/** Where the keyboard goes with the next frame, unless the player moves it himself until then. */
let move: { from: Element | null; to: Element } | null = null;

/** Whether the player hasn't moved the keyboard himself. It falls to the page when what had it is taken away. */
const isFocusStillOn = (from?: Element | null): boolean =>
  document.activeElement === from || (document.activeElement === document.body && !from?.isConnected);

/** What has the keyboard, or is about to get it. */
export const focusedElement = (): Element | null =>
  move?.to.isConnected && isFocusStillOn(move.from) ? move.to : document.activeElement;

/** A button that can't be pressed any more takes no keyboard: then what it stands on has it. */
function focusOn(to: Element): void {
  for (const one of [to, to.closest('.veil')]) {
    if (one instanceof HTMLElement) one.focus({ preventScroll: true });
    if (document.activeElement === one) return;
  }
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

/** Moves the keyboard once the tap is done: within it, the page would have to work out its layout twice. */
function moveFocus(to: Element): void {
  const asked = { from: document.activeElement, to };
  move = asked;
  requestAnimationFrame(() => {
    if (move !== asked) return;
    if (isFocusStillOn(asked.from)) focusOn(to);
    move = null;
  });
}

/** Puts up the place of an overlay, unless it is there. */
export function addOverlay(id: OverlayId): void {
  if ($(id)) return;
  const overlay = document.createElement('div');
  overlay.id = id;
  overlay.className = `veil layer-${OVERLAYS.find(([name]) => name === id)?.[1]}`;
  document.body.append(overlay);
}

/**
 * Leaves a hidden overlay laid out beside the screen, so that it comes up sooner. Who goes through the page by keyboard
 * or by ear doesn't meet it there.
 */
export function keepLaidOut(overlay: HTMLElement): void {
  if (!overlay.classList.contains('show')) overlay.setAttribute('aria-hidden', 'true');
  overlay.classList.add('kept');
  overlay.getBoundingClientRect();
  overlay.addEventListener('focusin', () => {
    if (!overlay.classList.contains('show')) overlay.classList.remove('kept');
  });
}

const drawView = (id: Shown, view: View): void => withRenderCache(() => draw(id, view()));

/** What the last change has left as it was, the uppermost first. */
let outdated: Shown[] = [];

function drawNext(): void {
  const id = outdated.shift();
  const view = id && views.get(id);
  if (view) attempt('画面', () => drawView(id, view));
}

/** Brings the uppermost overlay in line with the record. */
export function drawFrontOverlay(): void {
  outdated = OVERLAYS_TOP_FIRST.filter((id) => views.has(id));
  drawNext();
}

/** The same for those beneath it. */
export function drawOverlaysBeneath(): void {
  while (outdated.length) drawNext();
}

export function drawOverlays(): void {
  drawFrontOverlay();
  drawOverlaysBeneath();
}

/** Whether the screens are hidden altogether, so that nobody sees them change. */
export const screensCovered = (): boolean => FULL_SCREEN_OVERLAYS.some(isShown);

/**
 * Shows an overlay of the page; one that isn't there is skipped. Its view is drawn at once, and again by `changed()`
 * until the overlay is hidden. `close` takes it away: the player's tap beside it and Escape do so, too.
 */
export function showOverlay(id: Shown, view?: View, close?: () => void): void {
  const overlay = $(id);
  if (!overlay) return;
  if (!isShown(id) && (ALWAYS_IGNORE_EARLY_TAPS.includes(id) || !isHandlingTap())) ignoreEarlyTaps(overlay);
  // Before its view is drawn: some of that measures itself.
  overlay.classList.add('show');
  overlay.removeAttribute('aria-hidden');
  if (view) {
    views.set(id, view);
    drawView(id, view);
  }
  setCloseHandler(overlay, close);
  // What comes up beneath a question takes no keyboard from its field.
  if (overlayInFront() === id) moveFocusInto(overlay);
}

/** Hides an overlay of the page. */
export function hideOverlay(id: Shown): void {
  const overlay = $(id);
  if (!overlay || !isShown(id)) return;
  const covered = screensCovered();
  views.delete(id);
  overlay.classList.remove('show');
  if (overlay.classList.contains('kept')) overlay.setAttribute('aria-hidden', 'true');
  if (covered && !screensCovered()) viewChanged();
  restoreFocus(overlay);
}

/** Takes down what a game has drawn over its screens, shown or not. */
export function dropOverlays(): void {
  for (const [id] of OVERLAYS) {
    hideOverlay(id);
    draw(id, null);
  }
}

/** The keyboard moves into what has come up, or Enter would go on pressing the button beneath. */
export function moveFocusInto(veil: HTMLElement): void {
  // Without it no browser lets the keyboard in.
  veil.tabIndex = -1;
  if (veil.contains(focusedElement())) return;
  before.set(veil, focusedElement());
  moveFocus(veil);
}

export function restoreFocus(veil: HTMLElement): void {
  const last = before.get(veil);
  before.delete(veil);
  if (!last || !veil.contains(focusedElement())) return;
  // What came up beneath meanwhile lies before the player now.
  const front = $(overlayInFront() ?? '');
  moveFocus(front && !front.contains(last) ? front : last);
}

/** A tap beside what lies there takes it away, but for what stays, and so does Escape. */
export function setCloseHandler(veil: HTMLElement, close?: () => void): void {
  if (close) ways.set(veil, close);
  else ways.delete(veil);
  veil.onclick = ({ target }) => {
    if (target === veil && !STAY_ON_OUTSIDE_TAP.includes(veil.id as Shown)) ways.get(veil)?.();
  };
}

const CONTROLS = 'button:not([disabled]), input, select, textarea, a[href]';

/** As long as something lies over a page, Tab goes round in it, and Escape closes it. */
export function watchKeys(): void {
  document.addEventListener('keydown', (event) => {
    const overlay = $(overlayInFront() ?? '');
    const veil = overlay && ([...overlay.querySelectorAll('.inner-veil')].pop() ?? overlay);
    if (!veil || event.defaultPrevented) return;
    if (event.key === 'Escape') ways.get(veil)?.();
    if (event.key !== 'Tab') return;
    const controls = [...veil.querySelectorAll<HTMLElement>(CONTROLS)];
    const [first, last] = [controls[0], controls[controls.length - 1]];
    const at = document.activeElement;
    if (veil.contains(at) && at !== (event.shiftKey ? first : last)) return;
    event.preventDefault();
    (event.shiftKey ? last : first)?.focus();
  });
}

/** Whether an overlay is on show. */
export const isShown = (id: Shown): boolean => $(id)?.classList.contains('show') ?? false;

/** The uppermost thing that lies over the screens. What is only laid out, to come up sooner, isn't there. */
export const overlayInFront = (): Shown | undefined => OVERLAYS_TOP_FIRST.find(isShown);
