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

/** All overlays, topmost first. */
const OVERLAYS_TOP_FIRST: readonly Shown[] = [...OVERLAYS.map(([id]) => id).reverse(), 'dsOverlay'];

type View = () => ComponentChildren;

/** Render functions of the open overlays. */
const views = new Map<Shown, View>();

/** The element that had the focus before each overlay opened. */
const before = new Map<Element, Element | null>();

/** Callback that closes each overlay; none where the player has to answer. */
const ways = new WeakMap<Element, () => void>();

/** The pending focus change: happens in the next frame, unless the player moves the focus first. */
let move: { from: Element | null; to: Element } | null = null;

/** Whether the player hasn't moved the focus. It falls back to `body` when the focused element is removed. */
const isFocusStillOn = (from?: Element | null): boolean =>
  document.activeElement === from || (document.activeElement === document.body && !from?.isConnected);

/** The focused element, or the one about to be focused. */
export const focusedElement = (): Element | null =>
  move?.to.isConnected && isFocusStillOn(move.from) ? move.to : document.activeElement;

/** Focuses an element or, if it can't take the focus (a disabled button), the overlay it is in. */
function focusOn(to: Element): void {
  for (const one of [to, to.closest('.veil')]) {
    if (one instanceof HTMLElement) one.focus({ preventScroll: true });
    if (document.activeElement === one) return;
  }
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
}

/** Moves the focus in the next frame: within the tap's event handler it would force an extra layout. */
function moveFocus(to: Element): void {
  const asked = { from: document.activeElement, to };
  move = asked;
  requestAnimationFrame(() => {
    if (move !== asked) return;
    if (isFocusStillOn(asked.from)) focusOn(to);
    move = null;
  });
}

/** Adds an overlay's element to the page, unless it exists. */
export function addOverlay(id: OverlayId): void {
  if ($(id)) return;
  const overlay = document.createElement('div');
  overlay.id = id;
  overlay.className = `veil layer-${OVERLAYS.find(([name]) => name === id)?.[1]}`;
  document.body.append(overlay);
}

/**
 * Keeps a hidden overlay laid out off-screen, so that it opens sooner. Screen readers ignore it, and it is no longer
 * kept once the keyboard focus gets into it.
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

/** Open overlays that weren't redrawn since the last change, topmost first. */
let outdated: Shown[] = [];

function drawNext(): void {
  const id = outdated.shift();
  const view = id && views.get(id);
  if (view) attempt('画面', () => drawView(id, view));
}

/** Redraws the topmost overlay after a change; `drawOverlaysBeneath` does the others. */
export function drawFrontOverlay(): void {
  outdated = OVERLAYS_TOP_FIRST.filter((id) => views.has(id));
  drawNext();
}

/** Redraws the overlays that `drawFrontOverlay` left. */
export function drawOverlaysBeneath(): void {
  while (outdated.length) drawNext();
}

export function drawOverlays(): void {
  drawFrontOverlay();
  drawOverlaysBeneath();
}

/** Whether an overlay hides the screens completely, so that nobody sees them change. */
export const screensCovered = (): boolean => FULL_SCREEN_OVERLAYS.some(isShown);

/**
 * Shows an overlay; does nothing if its element is missing. `view` is drawn at once, and again by `changed()` until the
 * overlay is hidden. `close` is called by Escape and by a tap beside the content.
 */
export function showOverlay(id: Shown, view?: View, close?: () => void): void {
  const overlay = $(id);
  if (!overlay) return;
  if (!isShown(id) && (ALWAYS_IGNORE_EARLY_TAPS.includes(id) || !isHandlingTap())) ignoreEarlyTaps(overlay);
  // Shown before its view is drawn, because some views measure themselves.
  overlay.classList.add('show');
  overlay.removeAttribute('aria-hidden');
  if (view) {
    views.set(id, view);
    drawView(id, view);
  }
  setCloseHandler(overlay, close);
  // An overlay that opens beneath another one must not take the focus from it.
  if (overlayInFront() === id) moveFocusInto(overlay);
}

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

/** Hides and empties all overlays of `OVERLAYS`. */
export function dropOverlays(): void {
  for (const [id] of OVERLAYS) {
    hideOverlay(id);
    draw(id, null);
  }
}

/** Moves the focus into an opened overlay; otherwise Enter would still press the button beneath it. */
export function moveFocusInto(veil: HTMLElement): void {
  // Makes the element focusable.
  veil.tabIndex = -1;
  if (veil.contains(focusedElement())) return;
  before.set(veil, focusedElement());
  moveFocus(veil);
}

export function restoreFocus(veil: HTMLElement): void {
  const last = before.get(veil);
  before.delete(veil);
  if (!last || !veil.contains(focusedElement())) return;
  // An overlay that opened beneath meanwhile is in front now, and gets the focus.
  const front = $(overlayInFront() ?? '');
  moveFocus(front && !front.contains(last) ? front : last);
}

/**
 * Sets the callback that closes an overlay on Escape or a tap beside its content. Those in `STAY_ON_OUTSIDE_TAP` ignore
 * the tap.
 */
export function setCloseHandler(veil: HTMLElement, close?: () => void): void {
  if (close) ways.set(veil, close);
  else ways.delete(veil);
  veil.onclick = ({ target }) => {
    if (target === veil && !STAY_ON_OUTSIDE_TAP.includes(veil.id as Shown)) ways.get(veil)?.();
  };
}

const CONTROLS = 'button:not([disabled]), input, select, textarea, a[href]';

/** Keyboard handling of open overlays: Tab cycles within the topmost one (focus trap), Escape closes it. */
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

/** Whether an overlay is open. */
export const isShown = (id: Shown): boolean => $(id)?.classList.contains('show') ?? false;

/** The topmost open overlay. Those that are only kept laid out (`keepLaidOut`) don't count. */
export const overlayInFront = (): Shown | undefined => OVERLAYS_TOP_FIRST.find(isShown);
