import { vibe } from '../../../page/effects/feel';
import type { RogueRun } from '../../fields';
import { tombSfx } from '../sound';
import { drawAncient, spinRing, wheel } from './bronze';
import { wheelTargets } from './signs';

const TURN = Math.PI * 2;

/** When each ring is let go, and how long it turns. */
const RING_DELAY_MS = 180;
const RING_TURN_MS = [1100, 1200, 1300] as const;
/** For who wants things calm. */
const REDUCED_MOTION_MS = 150;

let turning: Animation[] = [];

/** Lets go of a compass that still turns. */
export function stopTurning(): void {
  for (const one of turning) one.cancel();
  turning = [];
}

const calm = (): boolean => !!window.matchMedia?.('(prefers-reduced-motion: reduce)').matches;

/** Plays a short movement again, even while it is under way. */
export function replay(element: Element | null | undefined, movement: string): void {
  if (!element) return;
  element.classList.remove(movement);
  requestAnimationFrame(() => element.classList.add(movement));
}

/** A ring has come to rest: its collar closes, the plate takes the weight, the flame ducks. */
function lock(ring: number): void {
  const last = ring === 2;
  tombSfx(last ? 'lockLast' : 'lock');
  vibe(last ? 22 : 10);
  const plate = wheel()?.parentElement;
  plate?.getElementsByTagName('u')[ring]?.classList.add('closed');
  replay(plate, last ? 'rg-thud-last' : 'rg-thud');
  replay(plate?.closest('.rg-shell')?.querySelector('.rg-lamp'), 'rg-dip');
}

/** Turns the three rings to the signs that were drawn; they come to rest one after another. */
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
