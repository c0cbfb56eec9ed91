import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { FILE_ADDRESS, PHONE, serveGame, startBrowser } from './browser';

let browser: Browser;
beforeAll(async () => {
  browser = await startBrowser();
});
afterAll(() => browser?.close());

it('opens from a web server under any path and from a file, without an error', async () => {
  const server = await serveGame();
  for (const address of [server.address, FILE_ADDRESS]) {
    const page = await browser.newPage({ viewport: PHONE });
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(error.message));
    await page.goto(address);
    expect(await page.title()).toContain('琅嬛浮世');
    expect(errors).toEqual([]);
    await page.close();
  }
  server.stop();
});
