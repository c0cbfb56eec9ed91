/** How long a finger may take for the second half of a double tap, and how far it strays. */
const SOON = 350;
const NEAR = 24;

interface Tap {
  x: number;
  y: number;
  at: number;
  pressed: Element;
}

/**
 * Stops the second half of a double tap when the first half took its button away: nobody closes the week and
 * sends the new week's first visitor away in one breath. What counts is when the finger came down, however
 * long the page was busy meanwhile; a tap from before the first one's result could be seen wasn't meant for it.
 */
export function stopSecondTaps(): void {
  let last: Tap | undefined;
  let shownAt = 0;

  const meantForWhatWasThere = ({ clientX: x, clientY: y, timeStamp: at }: MouseEvent) =>
    last &&
    Math.hypot(x - last.x, y - last.y) < NEAR &&
    (at - last.at < SOON || at < shownAt) &&
    !last.pressed.contains(document.elementFromPoint(last.x, last.y));

  const onClick = (event: MouseEvent) => {
    const { target, detail, clientX: x, clientY: y, timeStamp: at } = event;
    // Without a count it was pressed by a key, or by the game itself.
    if (!detail || !(target instanceof Element)) return;
    if (meantForWhatWasThere(event)) {
      event.preventDefault();
      event.stopImmediatePropagation();
      return;
    }
    const tap = { x, y, at, pressed: target.closest('button, label') ?? target };
    last = tap;
    shownAt = Number.POSITIVE_INFINITY;
    requestAnimationFrame(() =>
      setTimeout(() => {
        if (last === tap) shownAt = performance.now();
      }),
    );
  };
  window.addEventListener('click', onClick, true);
}
