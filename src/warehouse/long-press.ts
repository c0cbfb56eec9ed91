// A long press (half a second) on a warehouse row locks or unlocks its item.
import { now } from '../core/clock';
import { toggleLockItem } from './lock';
import { whView } from './wh-view';

const LONG_PRESS_MS = 500;
/** If the pointer moves further than this, in px, the player is scrolling. */
const MOVE_TOLERANCE_PX = 10;
/** How long after the release the click event of a long press may still come, in ms. */
const LATE_CLICK = 400;
/** Mouse events within this time after a touch, in ms, are emulated by the browser. */
const EMULATED_MOUSE_MS = 1000;

type Timer = ReturnType<typeof setTimeout>;

const press = {
  timer: undefined as Timer | undefined,
  /** A row is pressed, and the pointer hasn't moved away. */
  held: false,
  x: 0,
  y: 0,
  /** The last press on a row was a long one. */
  fired: false,
  /** Item id of the row whose next click belongs to a long press, and the timer that resets it. */
  swallow: null as string | null,
  forget: undefined as Timer | undefined,
  lastTouch: Number.NEGATIVE_INFINITY,
};

const rowOf = (target: EventTarget | null): string | undefined =>
  target instanceof Element ? target.closest<HTMLElement>('.wh-row')?.dataset.id : undefined;

/** Whether this is a mouse event that the browser emulates after a touch. */
function isEmulatedMouseEvent(event: Event): boolean {
  if (event.type.startsWith('touch')) press.lastTouch = now();
  return event.type.startsWith('mouse') && now() - press.lastTouch < EMULATED_MOUSE_MS;
}

function stopIgnoringClick(): void {
  clearTimeout(press.forget);
  press.swallow = null;
}

const pointOf = (event: TouchEvent | MouseEvent) => ('touches' in event ? event.touches[0] : event);

export function _lockStart(event: TouchEvent | MouseEvent): void {
  if (isEmulatedMouseEvent(event)) return;
  stopIgnoringClick();
  const id = rowOf(event.target);
  const point = pointOf(event);
  if (!id || !point || whView.whMulti) return;
  press.x = point.clientX;
  press.y = point.clientY;
  press.fired = false;
  cancelLongPress();
  press.held = true;
  press.timer = setTimeout(() => {
    press.fired = true;
    press.swallow = id;
    requestAnimationFrame(() => toggleLockItem(id));
  }, LONG_PRESS_MS);
}

function cancelLongPress(): void {
  clearTimeout(press.timer);
  press.held = false;
}

export function _lockMove(event: TouchEvent | MouseEvent): void {
  const point = pointOf(event);
  if (isEmulatedMouseEvent(event) || !point) return;
  if (Math.hypot(point.clientX - press.x, point.clientY - press.y) > MOVE_TOLERANCE_PX) cancelLongPress();
}

export function _lockEnd(event: Event): void {
  if (isEmulatedMouseEvent(event)) return;
  cancelLongPress();
  clearTimeout(press.forget);
  press.forget = setTimeout(stopIgnoringClick, LATE_CLICK);
}

/** Ignores the click event that ends a long press, before the row's buttons receive it. */
function swallowClick(event: MouseEvent): void {
  const row = press.swallow;
  if (!row) return;
  stopIgnoringClick();
  if (rowOf(event.target) !== row) return;
  event.preventDefault();
  event.stopImmediatePropagation();
}

/** Adds the event listeners for the long press. */
export function watchLongPress(): void {
  const passive = { passive: true };
  document.addEventListener('touchstart', _lockStart, passive);
  document.addEventListener('touchmove', _lockMove, passive);
  document.addEventListener('touchend', _lockEnd, passive);
  document.addEventListener('touchcancel', _lockEnd, passive);
  document.addEventListener('mousedown', _lockStart);
  document.addEventListener('mousemove', _lockMove);
  document.addEventListener('mouseup', _lockEnd);
  // On `window`, so that it runs before every other listener.
  window.addEventListener('click', swallowClick, true);
  // The browser's context menu for a pressed picture would end the long press too early.
  document.addEventListener('contextmenu', (event) => {
    if (press.held || press.fired) event.preventDefault();
  });
}
