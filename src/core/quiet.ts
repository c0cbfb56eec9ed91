// Schedules work for the pauses in which the player neither taps nor scrolls.
import { attempt } from './attempt';
import { now } from './clock';

/** How long without input counts as a pause, in ms. */
const PAUSE = 300;
/** How long input may delay a callback by default, in ms. */
const PATIENCE = 800;

let touchedAt = Number.NEGATIVE_INFINITY;

/** Starts tracking taps, keys and scrolling. `first` runs before each tap or key is handled. */
export function trackInput(first: () => void): void {
  const touched = (event: Event) => {
    touchedAt = now();
    // A click that ends a tap is skipped: `first` already ran at the pointerdown. Other clicks have a `detail` of 0.
    const ends = event.type === 'click' && (event as UIEvent).detail > 0;
    if (!ends) first();
  };
  for (const event of ['pointerdown', 'keydown', 'click']) window.addEventListener(event, touched, true);
  // A list may go on scrolling after the finger has left it.
  const glides = () => {
    touchedAt = now();
  };
  window.addEventListener('scroll', glides, { capture: true, passive: true });
}

/**
 * Runs a callback that blocks the page: after `ms`, or if the player is tapping or scrolling then, at the next pause,
 * but at most `patience` ms later. Returns a function that cancels it.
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
    // A longer wait means that the device's clock was set back: don't wait.
    if (wait > 0 && wait <= pause) timer = setTimeout(look, wait);
    else step();
  };
  let timer = setTimeout(look, ms);
  return () => clearTimeout(timer);
}

/**
 * Like `whenInputPauses`, for a callback so long that it would delay the next tap: waits for 2.5 s without input, at
 * most 30 s.
 */
export const whenIdle = (step: () => void, ms: number): (() => void) =>
  whenInputPauses(step, ms, 30_000, 2500);

/** Time budget for a batch of preparation steps, in ms; only the last step may exceed it. */
const BATCH_BUDGET_MS = 1;

/**
 * Runs preparation steps in short batches, only while the player neither taps nor scrolls, then calls `done`. A step
 * that fails ends it.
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

/** Whether the page is hidden: it draws no frames, its timers may be suspended, and it may be closed any moment. */
const unseen = (): boolean => typeof document === 'undefined' || document.hidden;

/** Runs a callback as soon as the present changes are visible on the screen. */
export function afterFrame(step: () => void): void {
  if (unseen()) Promise.resolve().then(step);
  else requestAnimationFrame(() => setTimeout(step));
}

/** Runs two long callbacks as separate tasks, so that the page can handle a tap in between. */
export function oneByOne(first: () => void, second: () => void): void {
  first();
  if (unseen()) second();
  else setTimeout(second);
}
