/** So long after what stands under the finger has changed, a tap there can't be meant for it; and how far a finger strays. */
const SECOND_TAP_MS = 400;
const SAME_PLACE_PX = 24;
/** What comes up by itself catches the player with his mind on something else. */
const EARLY_TAP_MS = 700;

/** How long after a tap its place is watched: what the tap set off may change it by and by. */
const TAP_WATCH_MS = 3000;

/** These answer at any time: they are tapped again and again though their words change, or skip what is still moving. */
const ALWAYS_TAPPABLE = '[data-quick]';
/** In here nothing else answers: the page is still showing what has happened. */
const ANIMATING_AREA = '[data-moving]';

/** Notes when a page came up that nobody had called for: a finger was on its way to what it covers. */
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

/** Whether a tap follows another in its place before anything could be read there. */
const isDoubleTap = ({ x, y, at }: Touch, first?: Touch): boolean =>
  !!first && at - first.at < SECOND_TAP_MS && Math.hypot(x - first.x, y - first.y) < SAME_PLACE_PX;

interface Tap extends Touch {
  pressed: Meaning;
  /** What stands there by now, and since when it can be seen. */
  there: Meaning;
  since: number;
}

/**
 * A button that says something else is another button, even if the page uses the same element for it, and so is one that
 * says the same of another person or another week: what it is about stands in `data-about`.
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
 * Stops a tap that was meant for what stood there before: nobody closes the week and sends the new week's first
 * visitor away in one breath, or pays for a raise that came up under his finger. What counts is when the finger
 * came down, however long the page was busy meanwhile.
 */
export function stopSecondTaps(): void {
  let last: Tap | undefined;
  /** The last tap, where it fell on what had just come up: the second half of a double tap goes with it. */
  let tooEarly: Touch | undefined;
  let looking = false;

  /** Notes what the player sees in the last tap's place, once each frame in which the page has changed. */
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
    // What has changed since the last look isn't on the screen yet.
    return isSame(last.there, there) ? at < last.since + SECOND_TAP_MS : looking;
  };

  const onClick = (event: MouseEvent) => {
    const { target, detail, clientX: x, clientY: y, timeStamp: at } = event;
    // Without a count it was pressed by a key, or by the game itself.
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
