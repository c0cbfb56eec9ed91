import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { BACKGROUNDS } from '../src/people/origins.table';
import { FILE_ADDRESS, PHONE, press, serveGame, startBrowser } from './browser';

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
    await page.waitForFunction('window.__KX_READY__');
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
  await expect.poll(() => fetched.some((file) => /more|names/.test(file))).toBe(true);
  await page.close();
});

it('asks again for what a bad net has lost, and keeps the names that were typed meanwhile', async () => {
  const server = await serveGame();
  const page = await browser.newPage({ viewport: PHONE });
  let online = false;
  const main = /main-[^/]*js$/;
  await page.route(main, (route) => (online ? route.continue() : route.abort()));
  await page.goto(server.address);
  await press(page, '#consentAgree');
  await page.click('#btnStart');
  await page.fill('#startName', '陈三金');
  await page.reload();
  await page.click('#btnStart');
  await page.click('#btnCreateStart');
  online = true;
  await page.waitForSelector('#app.started');
  expect(await page.evaluate('localStorage.kexuan_lanqiao_save_v5')).toContain('陈三金');
  await page.close();
  server.stop();
});

it('asks again for its first style sheet, without which nothing has its place', async () => {
  const server = await serveGame();
  const page = await browser.newPage({ viewport: PHONE });
  await page.route(/index-[^/]*css$/, (route) => route.abort(), { times: 1 });
  await page.goto(server.address);
  await page.waitForFunction(() => getComputedStyle(document.body).margin === '0px');
  await page.close();
  server.stop();
});

it('takes a newcomer’s taps before the rest of the game is there, and then does what he asked for', async () => {
  const server = await serveGame();
  const page = await browser.newPage({ viewport: PHONE });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  let arrive = () => {};
  const arrived = new Promise<void>((done) => {
    arrive = done;
  });
  await page.route('**/main-*.js', (route) => arrived.then(() => route.continue()));
  await page.goto(server.address, { waitUntil: 'commit' });
  await press(page, '#consentAgree');
  await page.click('#btnStart');
  await page.click('#btnBackTitle');
  await page.click('#btnStart');
  await page.fill('#startName', '陈三金');
  await page.click('.bg-opt:last-child');
  const origin = await page.textContent('.bg-opt.sel strong');
  await page.click('#btnCreateStart');
  expect(await page.evaluate('window.__KX_READY__')).toBe(false);
  arrive();
  await page.waitForSelector('#app.started');
  const save = await page
    .waitForFunction('localStorage.kexuan_lanqiao_save_v5')
    .then((text) => text.jsonValue());
  const { player, bg } = JSON.parse(String(save));
  expect([player, origin]).toEqual(['陈三金', expect.stringContaining(BACKGROUNDS[bg]?.name ?? '?')]);
  expect(errors).toEqual([]);
  await page.close();
  server.stop();
});
