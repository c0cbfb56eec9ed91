// When the player's hands are busy, and when they rest.
import { attempt } from './attempt';
import { now } from './clock';

/** So long after a tap the next one of a busy hand would have come. */
const PAUSE = 300;
/** So long a step lets itself be put off by taps. */
const PATIENCE = 800;

let touchedAt = Number.NEGATIVE_INFINITY;

/** From now on it is known when the player taps or scrolls; `first` runs before each tap and each key does its work. */
export function trackInput(first: () => void): void {
  const touched = (event: Event) => {
    touchedAt = now();
    // The click of a finger ends a tap that began when it came down; only others count as clicks of their own.
    const ends = event.type === 'click' && (event as UIEvent).detail > 0;
    if (!ends) first();
  };
  for (const event of ['pointerdown', 'keydown', 'click']) window.addEventListener(event, touched, true);
  // A list may still glide when the finger has left it.
  const glides = () => {
    touchedAt = now();
  };
  window.addEventListener('scroll', glides, { capture: true, passive: true });
}

/**
 * Runs a step that holds the page up: after so many ms, or a little later while he taps or scrolls. Answers how to call
 * it off. What can wait as long as he likes has no end to its `patience`.
 */
export function whenInputPauses(
  step: () => void,
  ms: number,
  patience = PATIENCE,
  pause = PAUSE,
): () => void {
  const latest = now() + ms + patience;
  const look = () => {
    const wait = Math.min(touchedAt + pause, latest) - now();
    // Never longer, even when the device's clock was put back.
    if (wait > 0 && wait <= pause) timer = setTimeout(look, wait);
    else step();
  };
  let timer = setTimeout(look, ms);
  return () => clearTimeout(timer);
}

/** The same for a step so long that the next tap would feel it: he must have put the phone down, or read for a while. */
export const whenIdle = (step: () => void, ms: number): (() => void) =>
  whenInputPauses(step, ms, 30_000, 2500);

/** So many ms of preparation come in one piece, and on a slow phone one step more. */
const BATCH_BUDGET_MS = 1;

/**
 * Goes through the steps of what is only prepared, a few ms at a time: it rests for as long as the player taps or
 * scrolls, and goes on afterwards. A step that fails ends it.
 */
export function runInIdleBatches(steps: Iterator<unknown>, done: () => void = () => {}): void {
  const goOn = () => {
    const end = now() + BATCH_BUDGET_MS;
    let over: boolean | undefined = true;
    attempt('预备', () => {
      do over = steps.next().done;
      while (!over && now() < end);
    });
    if (over) done();
    else whenInputPauses(goOn, 0, Number.POSITIVE_INFINITY);
  };
  whenInputPauses(goOn, 0, Number.POSITIVE_INFINITY);
}

/** A page that nobody looks at draws no frames, its timers may stand still, and it may end any moment. */
const unseen = (): boolean => typeof document === 'undefined' || document.hidden;

/** Runs a step as soon as the player sees what the present one has changed. */
export function afterFrame(step: () => void): void {
  if (unseen()) Promise.resolve().then(step);
  else requestAnimationFrame(() => setTimeout(step));
}

/** Runs two steps of which each takes long: in between the page can answer a tap. */
export function oneByOne(first: () => void, second: () => void): void {
  first();
  if (unseen()) second();
  else setTimeout(second);
}
