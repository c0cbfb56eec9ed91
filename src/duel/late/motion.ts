// Animations of the duel. Weak devices, and players who prefer reduced motion, see the end state at once.
import { PERF } from '../../page/effects/perf';

const moves = (thing: Element): boolean => !!thing.animate && !PERF.isCompact;

/** Animates an image from its former position to its new one. */
export function travel(picture: HTMLElement, from: DOMRect): void {
  if (!moves(picture)) return;
  const to = picture.getBoundingClientRect();
  const points = picture.offsetWidth / (to.width || 1);
  const x = (from.left + from.width / 2 - to.left - to.width / 2) * points;
  const y = (from.top + from.height / 2 - to.top - to.height / 2) * points;
  picture.animate(
    [
      { zIndex: 9, transform: `translate(${x}px, ${y}px) scale(${from.height / (to.height || 1)})` },
      { zIndex: 9, offset: 0.8, transform: 'translateY(-5px) scale(1.04)' },
      { zIndex: 9, transform: 'none' },
    ],
    { duration: 420, easing: 'cubic-bezier(.4,.1,.3,1)' },
  );
}

/** Animates a stub being torn off its slip, then calls `then`. */
export function tearOff(stub: Element | null | undefined, then: () => void): void {
  if (!stub || !moves(stub)) {
    then();
    return;
  }
  const fall = stub.animate(
    [
      { transform: 'none', opacity: 1 },
      { offset: 0.35, transform: 'rotate(7deg)', opacity: 1 },
      { transform: 'translate(26px, 190px) rotate(34deg)', opacity: 0 },
    ],
    { duration: 500, easing: 'ease-in', fill: 'forwards' },
  );
  fall.onfinish = then;
}
