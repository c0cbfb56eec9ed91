import { vibe } from '../../page/sounds/feel';
import type { RogueRun, Three } from '../fields';
import { drawAncient, wheel } from './bronze';
import { wheelTargets } from './signs';
import { tombSfx } from './sound';

const TURN = Math.PI * 2;

/** When each ring is let go, and how long it turns. */
const LET_GO = 180;
const TURNS = [1100, 1200, 1300] as const;
/** For who wants things calm. */
const CALM = 150;

let frame = 0;

/** Lets go of a compass that still turns. */
export function stopTurning(): void {
  cancelAnimationFrame(frame);
  frame = 0;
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
  replay(plate?.closest('.rg-shell'), 'rg-dip');
}

/** Turns the three rings to the signs that were drawn; they come to rest one after another. */
export function rgAnimate(run: RogueRun, done: () => void): void {
  stopTurning();
  if (!wheel()) {
    done();
    return;
  }
  tombSfx('spin');
  const from = run.rot;
  const to = wheelTargets(run);
  const ways = to.map((angle, i) => ((((angle - (from[i] ?? 0)) % TURN) + TURN) % TURN) + (3 + i) * TURN);
  const still = calm();
  const began = performance.now();
  const locked = [false, false, false];
  let before = began;
  let last: readonly number[] = from;
  for (const collar of wheel()?.parentElement?.getElementsByTagName('u') ?? []) collar.className = '';

  const step = (now: number) => {
    const angles = ways.map((way, i) => {
      const share = still ? (now - began) / CALM : (now - began - LET_GO * i) / (TURNS[i] ?? 1);
      const q = Math.max(0, Math.min(1, share));
      if (q === 1 && !locked[i]) {
        locked[i] = true;
        lock(i);
      }
      return (from[i] ?? 0) + way * (1 - (1 - q) ** 4);
    }) as Three<number>;
    const passed = Math.max(1, now - before);
    const canvas = wheel();
    if (canvas) {
      drawAncient(
        canvas,
        run,
        angles,
        angles.map((angle, i) => (angle - (last[i] ?? 0)) / passed),
      );
    }
    before = now;
    last = angles;
    if (!locked.every(Boolean)) {
      frame = requestAnimationFrame(step);
      return;
    }
    frame = 0;
    run.rot = to;
    done();
  };
  frame = requestAnimationFrame(step);
}
