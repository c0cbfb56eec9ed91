// A browser page without Playwright, which asks for the call stack behind every file that a page requests: for that,
// the page has to parse its script once more, and starts a third later than any player's.
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/** Opens a page in its own browser, with this phone's viewport. `first` runs before any script of a visited page. */
export async function quietPage(browser, { viewport, deviceScaleFactor }, first) {
  const folder = mkdtempSync(join(tmpdir(), 'quiet-page-'));
  const options = ['--headless', '--no-sandbox', '--no-first-run', '--remote-debugging-pipe'];
  const running = spawn(browser, [...options, `--user-data-dir=${folder}`, 'about:blank'], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'],
  });
  const [, , , orders, answers] = running.stdio;
  const waiting = new Map();
  let rest = '';
  answers.setEncoding('utf8').on('data', (text) => {
    const messages = (rest + text).split('\0');
    rest = messages.pop();
    for (const { id, result, error } of messages.map((message) => JSON.parse(message))) {
      if (error) waiting.get(id)?.reject(new Error(error.message));
      else waiting.get(id)?.resolve(result);
      waiting.delete(id);
    }
  });
  let sessionId;
  let last = 0;
  const send = (method, params = {}) =>
    new Promise((resolve, reject) => {
      waiting.set(++last, { resolve, reject });
      orders.write(`${JSON.stringify({ id: last, method, params, sessionId })}\0`);
    });

  const { targetInfos } = await send('Target.getTargets');
  const { targetId } = targetInfos.find(({ type }) => type === 'page');
  ({ sessionId } = await send('Target.attachToTarget', { targetId, flatten: true }));
  await send('Emulation.setDeviceMetricsOverride', { ...viewport, deviceScaleFactor, mobile: true });
  await send('Page.enable');
  await send('Page.addScriptToEvaluateOnNewDocument', { source: `(${first})()` });

  const read = async (expression) =>
    (await send('Runtime.evaluate', { expression, returnByValue: true })).result.value;
  return {
    /** Throttles the CPU: how many times slower than this machine. */
    slowDown: (rate) => send('Emulation.setCPUThrottlingRate', { rate }),
    visit: (url) => send('Page.navigate', { url }),
    read,
    /** Waits until an expression has a value, and returns that. */
    async wait(expression) {
      for (let tries = 0; tries < 200; tries++) {
        const value = await read(expression).catch(() => undefined);
        if (value) return value;
        await new Promise((done) => setTimeout(done, 200));
      }
      throw new Error(`never came: ${expression}`);
    },
    async close() {
      const gone = new Promise((done) => running.once('exit', done));
      sessionId = undefined;
      send('Browser.close');
      await gone;
      rmSync(folder, { recursive: true, force: true, maxRetries: 20 });
    },
  };
}
