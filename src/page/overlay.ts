import { $ } from './draw';
import { OVERLAYS, type OverlayId } from './overlays.table';

/** What can lie over the stage: the tray "更多" comes with its own backdrop, the stone workshop stands in the stage itself. */
export type Shown = OverlayId | 'moreSheet' | 'moreBackdrop' | 'dsOverlay';

/** Everything that can lie over the screens, the uppermost first. */
const FROM_ABOVE: readonly Shown[] = [...OVERLAYS.map(([id]) => id).reverse(), 'moreSheet', 'dsOverlay'];

/** What had the keyboard when each overlay came up. */
const before = new Map<Shown, Element | null>();

/** Where the keyboard goes with the next frame, unless the player moves it himself until then. */
let move: { from: Element | null; to: Element } | null = null;

/** What has the keyboard, or is about to get it. */
export function keyboardAt(): Element | null {
  const { activeElement } = document;
  return move?.from === activeElement && move.to.isConnected ? move.to : activeElement;
}

/** Moves the keyboard once the tap is done: within it, the page would have to work out its layout twice. */
function moveKeyboard(to: Element): void {
  const asked = { from: document.activeElement, to };
  move = asked;
  requestAnimationFrame(() => {
    if (move !== asked) return;
    if (keyboardAt() === to && to instanceof HTMLElement) to.focus({ preventScroll: true });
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

/** Shows an overlay of the page; one that isn't there is skipped. */
export function showOverlay(id: Shown): void {
  const overlay = $(id);
  overlay?.classList.add('show');
  overlay?.removeAttribute('aria-hidden');
  if (!overlay) return;
  // Without it no browser lets the keyboard in.
  overlay.tabIndex = -1;
  // What comes up beneath a question takes no keyboard from its field.
  if (overlay.contains(keyboardAt()) || overlayInFront() !== id) return;
  // The keyboard moves in, or Enter would go on pressing the button beneath.
  before.set(id, keyboardAt());
  moveKeyboard(overlay);
}

/** Hides an overlay of the page. */
export function hideOverlay(id: Shown): void {
  const overlay = $(id);
  overlay?.classList.remove('show');
  if (overlay?.classList.contains('kept')) overlay.setAttribute('aria-hidden', 'true');
  const last = before.get(id);
  before.delete(id);
  if (!last || !overlay?.contains(keyboardAt())) return;
  // What came up beneath meanwhile lies before the player now.
  const front = $(overlayInFront() ?? '');
  moveKeyboard(front && !front.contains(last) ? front : last);
}

/** Whether an overlay is on show. */
export const isShown = (id: Shown): boolean => $(id)?.classList.contains('show') ?? false;

/** The uppermost thing that lies over the screens. What is only laid out, to come up sooner, isn't there. */
export const overlayInFront = (): Shown | undefined => FROM_ABOVE.find(isShown);
