// Measures how long a tap blocks the main thread: script, style, layout and paint together, from a browser trace.

/** CPU throttling: how many times slower the cheap phone is than this machine. */
export const SLOWDOWN = 6;

const CATEGORIES = [
  'toplevel',
  'devtools.timeline',
  'disabled-by-default-devtools.timeline',
  'blink.user_timing',
];
const MARK = 'tap:';

/** Wait after each tap, and after the last one, in ms: the game may be saved two seconds after that. */
const PAUSE = 900;
const REST = 2300;
/** How long to measure without a tap, in ms: by then everything is preloaded and prerendered. */
const UNTOUCHED = 12_000;

/**
 * Taps these buttons one after another. Returns the longest task and the total of each tap, in ms on the cheap phone.
 * Counts CPU time, which a busy machine hardly changes. Without buttons it measures what the page does by itself.
 */
export async function tapTimes(browser, page, buttons) {
  await browser.startTracing(page, { categories: CATEGORIES });
  if (!buttons.length) {
    await page.evaluate((name) => performance.mark(name), `${MARK}nobody taps`);
    await page.waitForTimeout(UNTOUCHED);
  }
  for (const button of buttons) {
    const at = await wayTo(page, button);
    // An earlier build may not have it yet.
    if (!at) continue;
    await page.evaluate((name) => performance.mark(name), MARK + button);
    await page.touchscreen.tap(at.x, at.y);
    await page.waitForTimeout(button === buttons.at(-1) ? REST : PAUSE);
  }
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());
  return readTrace(traceEvents);
}

/** Returns where a button can be tapped. Closes what covers it first, as a player would. */
async function wayTo(page, button) {
  const there = await page.waitForSelector(button, { state: 'attached', timeout: 3000 }).catch(() => null);
  if (!there) return null;
  for (let tries = 0; tries < 20; tries++) {
    const at = await page.evaluate((name) => {
      const target = document.querySelector(name);
      target.scrollIntoView({ block: 'nearest' });
      const { left, top, width, height } = target.getBoundingClientRect();
      const [x, y] = [left + width / 2, top + height / 2];
      if (target.contains(document.elementFromPoint(x, y))) return { x, y };
      const over = [...document.querySelectorAll('.veil.show button')].pop();
      over?.click();
    }, button);
    await page.waitForTimeout(400);
    if (at) return at;
  }
  throw new Error(`${button} can't be tapped`);
}

function readTrace(events) {
  const marks = events.filter(({ name }) => String(name).startsWith(MARK)).sort((a, b) => a.ts - b.ts);
  const [{ pid, tid }] = marks;
  const tasks = events.filter((event) => event.name === 'RunTask' && event.pid === pid && event.tid === tid);
  return marks.map(({ name, ts }, i) => {
    const end = marks[i + 1]?.ts ?? Number.POSITIVE_INFINITY;
    const times = tasks.filter((task) => task.ts >= ts && task.ts < end).map(({ tdur = 0 }) => tdur);
    const slow = (microseconds) => Math.round((microseconds * SLOWDOWN) / 1000);
    return {
      tap: name.slice(MARK.length),
      longest: slow(Math.max(0, ...times)),
      all: slow(times.reduce((sum, time) => sum + time, 0)),
    };
  });
}
