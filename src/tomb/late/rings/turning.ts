import { vibe } from '../../../page/effects/feel';
import type { RogueRun } from '../../fields';
import { tombSfx } from '../sound';
import { drawAncient, spinRing, wheel } from './bronze';
import { wheelTargets } from './signs';

const TURN = Math.PI * 2;

/** Start delay between the rings, and how long each turns, in ms. */
const RING_DELAY_MS = 180;
const RING_TURN_MS = [1100, 1200, 1300] as const;
/** Duration with `prefers-reduced-motion`, in ms. */
const REDUCED_MOTION_MS = 150;

let turning: Animation[] = [];

/** Cancels the rings' animations. */
export function stopTurning(): void {
  for (const one of turning) one.cancel();
  turning = [];
}

const calm = (): boolean => !!window.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

/** Restarts a CSS animation, even while it is running. */
export function replay(element: Element | null | undefined, movement: string): void {
  if (!element) return;
  element.classList.remove(movement);
  requestAnimationFrame(() => element.classList.add(movement));
}

/** Plays the effects of a ring that stops: sound, vibration, and animations of band, plate and lamp. */
function lock(ring: number): void {
  const last = ring === 2;
  tombSfx(last ? 'lockLast' : 'lock');
  vibe(last ? 22 : 10);
  const plate = wheel()?.parentElement;
  plate?.getElementsByTagName('u')[ring]?.classList.add('closed');
  replay(plate, last ? 'rg-thud-last' : 'rg-thud');
  replay(plate?.closest('.rg-shell')?.querySelector('.rg-lamp'), 'rg-dip');
}

/** Spins the three rings to the signs that were drawn; they stop one after another. */
export function rgAnimate(run: RogueRun, done: () => void): void {
  stopTurning();
  const compass = wheel();
  if (!compass) {
    done();
    return;
  }
  tombSfx('spin');
  const from = run.rot;
  const to = wheelTargets(run);
  const still = calm();
  drawAncient(compass, from);
  for (const collar of compass.parentElement?.getElementsByTagName('u') ?? []) collar.className = '';
  const rest = () => {
    run.rot = to;
    const now = wheel();
    if (now) drawAncient(now, to);
    stopTurning();
    done();
  };
  to.forEach((angle, ring) => {
    const start = from[ring] ?? 0;
    const way = ((((angle - start) % TURN) + TURN) % TURN) + (3 + ring) * TURN;
    const [face, rush] = spinRing(ring, {
      from: start,
      way,
      wait: still ? 0 : RING_DELAY_MS * ring,
      lasts: still ? REDUCED_MOTION_MS : (RING_TURN_MS[ring] ?? 0),
    });
    if (!face || !rush) {
      if (ring === 2) rest();
      return;
    }
    turning.push(face, rush);
    face.onfinish = () => {
      lock(ring);
      if (ring === 2) rest();
    };
  });
}
