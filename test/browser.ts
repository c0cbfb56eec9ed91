import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { findChromium } from '../tools/chromium.mjs';

const DIST = fileURLToPath(new URL('../dist/', import.meta.url));
const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.mp3': 'audio/mpeg',
  '.woff2': 'font/woff2',
};

/** Viewport of most players' phones. */
export const PHONE = { width: 390, height: 844 };

/** file:// URL of the built page, as the app's web view opens it. */
export const FILE_ADDRESS = pathToFileURL(`${DIST}index.html`).href;

const SWITCHES = [
  '--disable-quic',
  '--disable-background-networking',
  '--disable-component-update',
  '--disable-sync',
];

/** Timeout for anything that a test waits for, in ms: enough for a busy machine. */
export const PATIENCE = 90_000;

/** Starts the Chromium of this machine. */
export async function startBrowser(switches: string[] = []): Promise<Browser> {
  const args = [...SWITCHES, ...switches];
  const browser = await chromium.launch({ executablePath: findChromium(), args, timeout: PATIENCE });
  return browser.on('context', (device) => device.setDefaultTimeout(PATIENCE));
}

/** Starts Chromium with the profile in this folder. */
export async function startBrowserOf(profile: string): Promise<BrowserContext> {
  const device = await chromium.launchPersistentContext(profile, {
    executablePath: findChromium(),
    args: SWITCHES,
    viewport: PHONE,
    timeout: PATIENCE,
  });
  device.setDefaultTimeout(PATIENCE);
  return device;
}

/** Crashes the whole browser: what it hasn't written to the disk is lost. */
export async function killBrowser(page: Page): Promise<void> {
  const device = page.context();
  const gone = new Promise((done) => device.on('close', done));
  const line = await device.newCDPSession(page);
  line.send('Browser.crash').catch(() => {});
  await gone;
}

/** Resizes the viewport, and waits until the stage fits it. */
export async function changeScreen(page: Page, size: typeof PHONE): Promise<void> {
  await page.setViewportSize(size);
  await page.waitForFunction((height) => {
    const stage = document.querySelector('#app')?.getBoundingClientRect();
    return stage && Math.abs(stage.height - height) < 1;
  }, size.height);
}

/** The save, as it is written when the player puts the phone away. */
export const savedGame = (page: Page) =>
  page.evaluate(() => {
    window.dispatchEvent(new Event('pagehide'));
    return JSON.parse(localStorage.getItem('kexuan_lanqiao_save_v5') ?? '{}');
  });

/** Clicks a button once it accepts taps: an overlay that opens by itself ignores them at first. */
export async function press(page: Page, button: string): Promise<void> {
  const there = await page.waitForSelector(button);
  await page.waitForFunction((element) => {
    const since = element.closest<HTMLElement>('[data-since]')?.dataset.since ?? 0;
    return performance.now() > Number(since) + 800;
  }, there);
  await page.click(button);
}

/** Serves the built game under this path; returns its address and a function that stops it. */
export async function serveGame(path = '/some/where/'): Promise<{ address: string; stop: () => void }> {
  const server = createServer((request, response) => {
    const url = decodeURIComponent(new URL(request.url ?? '/', 'http://x').pathname);
    const file = join(DIST, normalize(`/${url.slice(path.length) || 'index.html'}`));
    if (!url.startsWith(path) || !existsSync(file) || !statSync(file).isFile()) {
      response.writeHead(404).end();
      return;
    }
    response.writeHead(200, { 'content-type': TYPES[extname(file)] ?? 'application/octet-stream' });
    createReadStream(file).pipe(response);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const { port } = server.address() as AddressInfo;
  return { address: `http://127.0.0.1:${port}${path}`, stop: () => server.close() };
}
