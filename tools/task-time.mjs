// How long the page keeps the phone busy after a tap: script, style, layout and paint together, as the browser
// itself counts them.

/** The phone of the measurements is so many times slower than this machine. */
export const SLOWDOWN = 6;

const CATEGORIES = [
  'toplevel',
  'devtools.timeline',
  'disabled-by-default-devtools.timeline',
  'blink.user_timing',
];
const MARK = 'tap:';

/** How long after a tap its work is waited for: a save may follow it two seconds later. */
const QUIET = 2300;

/**
 * Taps these with a finger, one after another. The answer tells of each how long its longest task took and all of
 * them together, in ms of the slow phone. Counted is the processor's time, which a busy machine changes little.
 */
export async function tapTimes(browser, page, selectors) {
  await browser.startTracing(page, { categories: CATEGORIES });
  for (const selector of selectors) {
    await page.waitForSelector(selector, { timeout: 10_000 });
    const [x, y] = await page.evaluate(
      ([name, mark]) => {
        const target = document.querySelector(name);
        target.scrollIntoView({ block: 'nearest' });
        const { left, top, width, height } = target.getBoundingClientRect();
        return new Promise((done) => {
          requestAnimationFrame(() =>
            setTimeout(() => {
              performance.mark(mark + name);
              done([left + width / 2, top + height / 2]);
            }, 50),
          );
        });
      },
      [selector, MARK],
    );
    await page.touchscreen.tap(x, y);
    await page.waitForTimeout(QUIET);
  }
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString());
  return readTrace(traceEvents);
}

function readTrace(events) {
  const marks = events.filter(({ name }) => String(name).startsWith(MARK)).sort((a, b) => a.ts - b.ts);
  const [{ pid, tid }] = marks;
  const tasks = events.filter((event) => event.name === 'RunTask' && event.pid === pid && event.tid === tid);
  return marks.map(({ name, ts }, i) => {
    const end = marks[i + 1]?.ts ?? Number.POSITIVE_INFINITY;
    const times = tasks.filter((task) => task.ts >= ts && task.ts < end).map(({ tdur = 0 }) => tdur);
    const slow = (microseconds) => (microseconds * SLOWDOWN) / 1000;
    return {
      tap: name.slice(MARK.length),
      longest: slow(Math.max(0, ...times)),
      all: slow(times.reduce((sum, time) => sum + time, 0)),
    };
  });
}
