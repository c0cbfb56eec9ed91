// What moves on the table by itself. Weak devices and players who want calm see the end at once.
import { PERF } from '../../page/effects/perf';

const moves = (thing: Element): boolean => !!thing.animate && !PERF.isCompact;

/** A picture travels to its place from where it lay. */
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

/** A stub is torn off its slip; what comes of it is shown when it has fallen. */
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
