// Plays the game in WebKit, the engine of every browser on an iPhone, by plain WebDriver calls. Linux packages it with
// its driver; it needs a display, and gets a virtual one.
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { delimiter, join } from 'node:path';
import type { Readable } from 'node:stream';
import { PATIENCE } from './browser';

const DRIVER = 'WebKitWebDriver';
const SCREEN = 'Xvfb';
const onPath = (program: string): boolean =>
  (process.env.PATH ?? '').split(delimiter).some((folder) => existsSync(join(folder, program)));

/** Whether this machine has WebKit with all that it needs here. */
export const hasWebKit = (): boolean => onPath(DRIVER) && onPath(SCREEN);

export type WebKitPage = Awaited<ReturnType<typeof startWebKit>>;

/** Starts a new WebKit. */
export async function startWebKit() {
  const running: ChildProcess[] = [];
  const close = (): void => {
    for (const child of running.reverse()) child.kill();
  };

  const screen = spawn(SCREEN, ['-displayfd', '3', '-screen', '0', '1280x1280x24', '-nolisten', 'tcp'], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
  });
  running.push(screen);
  const [display] = await once(screen.stdio[3] as Readable, 'data');
  const port = await freePort();
  const env = { ...process.env, DISPLAY: `:${String(display).trim()}` };
  running.push(spawn(DRIVER, [`--port=${port}`], { env, stdio: 'ignore' }));

  let session = `http://127.0.0.1:${port}/session`;
  const call = async <Value>(path: string, body: object): Promise<Value> => {
    const answer = await fetch(session + path, { method: 'POST', body: JSON.stringify(body) });
    const { value } = (await answer.json()) as { value: Value & Record<'error' | 'message', string> };
    if (!answer.ok) throw new Error(`${path}: ${value.error} ${value.message}`);
    return value;
  };
  const started = () => call<{ sessionId: string }>('', { capabilities: {} });
  session += `/${(await patiently(started)).sessionId}`;
  await call('/window/rect', { x: 0, y: 0, width: 1280, height: 1280 });

  /** Runs a function in the page and returns its result. */
  const read = <Args extends unknown[], Value>(script: (...args: Args) => Value, ...args: Args) =>
    call<Awaited<Value>>('/execute/sync', { script: `return (${script})(...arguments)`, args });

  return {
    close,
    read,
    /** Opens an address on a phone of this size: in a frame, because the browser's window can't be so narrow. */
    async visit(address: string, { width, height }: { width: number; height: number }): Promise<void> {
      await call('/frame', { id: null });
      await call('/url', { url: new URL('no-such-page', address).href });
      await read(
        (src, style) => {
          document.body.innerHTML = `<iframe src="${src}" style="${style}"></iframe>`;
        },
        address,
        `position: fixed; left: 0; top: 0; border: 0; width: ${width}px; height: ${height}px`,
      );
      await call('/frame', { id: 0 });
    },
    /** Taps the first matching button with this text, once it can be tapped. */
    tap: (selector: string, text = ''): Promise<void> =>
      patiently(async () => {
        const [x, y] = await read(reachable, selector, text);
        const at = (type: string, more = {}) => ({ type, button: 0, ...more });
        const actions = [at('pointerMove', { x, y, duration: 0 }), at('pointerDown'), at('pointerUp')];
        await call('/actions', { actions: [{ type: 'pointer', id: 'finger', actions }] });
      }),
  };
}

/**
 * Returns where a button can be tapped; all of it has to be on the screen. Runs in the page, because the driver gets
 * positions in zoomed panels wrong.
 */
function reachable(selector: string, text: string): [x: number, y: number] {
  const element = [...document.querySelectorAll(selector)].find((one) => one.textContent?.includes(text));
  if (!element) throw new Error(`no ${selector} ${text}`);
  // An overlay that opens by itself ignores taps at first.
  const since = Number(element.closest<HTMLElement>('[data-since]')?.dataset.since ?? 0);
  if (performance.now() < since + 800) throw new Error(`${selector} has only just come up`);
  const { left, top, width, height } = element.getBoundingClientRect();
  let zoom = 1;
  for (let around: Element | null = element; around; around = around.parentElement) {
    zoom *= Number(getComputedStyle(around).zoom);
  }
  const [x, y] = [(left + width / 2) * zoom, (top + height / 2) * zoom];
  const whole = top >= 0 && (top + height) * zoom <= innerHeight;
  if (!whole || !element.contains(document.elementFromPoint(x, y)))
    throw new Error(`out of reach: ${selector} ${text}`);
  return [Math.round(x), Math.round(y)];
}

async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  return port;
}

/** Retries a step until it succeeds. */
async function patiently<Value>(step: () => Promise<Value>): Promise<Value> {
  const latest = Date.now() + PATIENCE;
  for (;;) {
    try {
      return await step();
    } catch (error) {
      if (Date.now() > latest) throw error;
      await new Promise((done) => setTimeout(done, 200));
    }
  }
}
