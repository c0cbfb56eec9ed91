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

it('fetches few letters at first, and those of a typed name when it is there', async () => {
  const page = await browser.newPage({ viewport: PHONE });
  const fetched: string[] = [];
  page.on('request', (request) => fetched.push(/(\w+-\w+)-\w+\.woff$/.exec(request.url())?.[1] ?? ''));
  await page.addInitScript(() => localStorage.setItem('kx_privacy_consent', 'granted'));
  await page.goto(FILE_ADDRESS);
  await page.click('#btnStart');
  await expect.poll(() => fetched).toContain('text-first');
  await page.waitForTimeout(500);
  expect(fetched.filter((file) => /more|names/.test(file))).toEqual([]);
  await page.fill('#startName', '乓');
  await expect.poll(() => fetched.some((file) => /more|names/.test(file)), { timeout: 10_000 }).toBe(true);
  await page.close();
});
