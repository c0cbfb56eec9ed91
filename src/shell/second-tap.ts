import { now } from '../core/clock';

/** How soon and how near a tap follows another to be the second half of a double tap. */
const SOON = 350;
const NEAR = 24;

const first = { at: Number.NEGATIVE_INFINITY, x: 0, y: 0, on: null as Element | null };

/**
 * Keeps the second half of a double tap away from whatever the first half brought up in its place: nobody
 * closes the week and sends the new week's first visitor away in one breath. The same button takes every tap.
 */
export function stopSecondTaps(): void {
  document.addEventListener('click', stopSecondTap, true);
}

function stopSecondTap(event: MouseEvent): void {
  const { detail, clientX: x, clientY: y, target } = event;
  // Pressed by a key, or by the game itself.
  if (!detail || !(target instanceof Element)) return;
  const on = target.closest('button, label') ?? target;
  const near = Math.abs(x - first.x) < NEAR && Math.abs(y - first.y) < NEAR;
  if (near && now() - first.at < SOON && on !== first.on) {
    event.preventDefault();
    event.stopImmediatePropagation();
  } else Object.assign(first, { at: now(), x, y, on });
}
