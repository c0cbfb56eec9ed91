/** Taps this soon (ms) after a change under the finger aren't meant for it. `SAME_PLACE_PX`: how far fingers stray. */
const SECOND_TAP_MS = 400;
const SAME_PLACE_PX = 24;
/** Taps this soon (ms) after a page opened by itself aren't meant for it: the player was busy with something else. */
const EARLY_TAP_MS = 700;

/** How long the place of a tap is watched for changes, in ms: its effects may come step by step. */
const TAP_WATCH_MS = 3000;

/** Always respond: buttons tapped repeatedly while their text changes, and those that skip an animation. */
const ALWAYS_TAPPABLE = '[data-quick]';
/** Within these nothing else responds: the page is still animating what has happened. */
const ANIMATING_AREA = '[data-moving]';

/** Records when a page opened by itself: a tap already under way was meant for what it covers. */
export function ignoreEarlyTaps(page: HTMLElement | null): void {
  if (page) page.dataset.since = String(performance.now());
}

const isEarlyTap = (target: Element, at: number): boolean =>
  at < Number(target.closest<HTMLElement>('[data-since]')?.dataset.since) + EARLY_TAP_MS;

/** Where and when a finger came down. */
interface Touch {
  x: number;
  y: number;
  at: number;
}

/** Whether a tap follows another one in the same place too soon for the player to have read anything there. */
const isDoubleTap = ({ x, y, at }: Touch, first?: Touch): boolean =>
  !!first && at - first.at < SECOND_TAP_MS && Math.hypot(x - first.x, y - first.y) < SAME_PLACE_PX;

interface Tap extends Touch {
  pressed: Meaning;
  /** What is in that place by now, and since when it has been visible. */
  there: Meaning;
  since: number;
}

/**
 * Identifies a button by its text as well as its element, because the page reuses elements. `data-about` tells apart
 * buttons with the same text for different people or weeks.
 */
interface Meaning {
  element: Element | null;
  text: string;
}

function meaningOf(element: Element | null): Meaning {
  const button = element?.closest('button, label') ?? null;
  const about = element?.closest<HTMLElement>('[data-about]')?.dataset.about;
  return { element: button ?? element, text: `${button?.textContent ?? ''}|${about ?? ''}` };
}

const isSame = (one: Meaning, other: Meaning): boolean =>
  one.text === other.text && (one.element === other.element || !!one.element?.contains(other.element));

/**
 * Blocks a tap that was meant for the button there before: a double tap that closes the week must not also send away
 * the new week's first visitor, or pay for a raise that appeared under the finger. What counts is when the finger came
 * down, however long the main thread was busy since.
 */
export function stopSecondTaps(): void {
  let last: Tap | undefined;
  /** The last tap, if blocked because its page had just opened: the second half of a double tap is blocked, too. */
  let tooEarly: Touch | undefined;
  let looking = false;

  /** Records what is visible in the last tap's place, once per frame in which the page has changed. */
  const look = () => {
    if (looking) return;
    looking = true;
    requestAnimationFrame(() =>
      setTimeout(() => {
        looking = false;
        if (!last) return;
        const there = meaningOf(document.elementFromPoint(last.x, last.y));
        const first = last.since === Number.POSITIVE_INFINITY;
        if (first || !isSame(last.there, there)) last.since = performance.now();
        last.there = there;
      }),
    );
  };
  const changes = new MutationObserver(look);
  let unwatch: ReturnType<typeof setTimeout> | undefined;
  const watch = () => {
    clearTimeout(unwatch);
    const { body } = document;
    changes.observe(body, {
      subtree: true,
      childList: true,
      characterData: true,
      attributeFilter: ['class'],
    });
    unwatch = setTimeout(() => {
      changes.disconnect();
      last = undefined;
    }, TAP_WATCH_MS);
    look();
  };

  const wasMeantForAnother = ({ clientX: x, clientY: y, timeStamp: at }: MouseEvent): boolean => {
    if (!last || Math.hypot(x - last.x, y - last.y) >= SAME_PLACE_PX) return false;
    const there = meaningOf(document.elementFromPoint(last.x, last.y));
    if (isSame(last.pressed, there)) return false;
    if (at - last.at < SECOND_TAP_MS) return true;
    // What has changed since the last look isn't painted yet.
    return isSame(last.there, there) ? at < last.since + SECOND_TAP_MS : looking;
  };

  const onClick = (event: MouseEvent) => {
    const { target, detail, clientX: x, clientY: y, timeStamp: at } = event;
    // `detail` is 0 for a click by keyboard or from code.
    if (!detail || !(target instanceof Element)) return;
    const touch = { x, y, at };
    const early = isEarlyTap(target, at);
    const stray =
      early || isDoubleTap(touch, tooEarly) || target.closest(ANIMATING_AREA) || wasMeantForAnother(event);
    const dropped = stray && !target.closest(ALWAYS_TAPPABLE);
    tooEarly = dropped && early ? touch : undefined;
    if (dropped) {
      event.preventDefault();
      event.stopImmediatePropagation();
      return;
    }
    const pressed = meaningOf(target);
    last = { ...touch, pressed, there: pressed, since: Number.POSITIVE_INFINITY };
    watch();
  };
  window.addEventListener('click', onClick, true);
}
