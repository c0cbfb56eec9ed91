import type { Browser, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect } from 'vitest';
import { ACH } from '../src/museum/achievements.table';
import { PHONE, serveGame, startBrowser } from './browser';

/** All achievements are earned already, so that no celebration covers what a test looks at. */
const EARNED = Object.fromEntries(ACH.map(({ id }) => [id, true]));

/**
 * Starts a browser and a server for a test file; returns a function that opens the game with a save. `switches` are
 * further switches of the browser. To the page all taps are far apart, like those of a player who reads first. Random
 * numbers are the same in every run, and an error in the page fails the test.
 */
export function runningShop(switches: string[] = []): (save: object, touch?: boolean) => Promise<Page> {
  let browser: Browser;
  let server: Awaited<ReturnType<typeof serveGame>>;
  const errors: string[] = [];

  beforeAll(async () => {
    [browser, server] = await Promise.all([startBrowser(switches), serveGame()]);
  });
  afterAll(async () => {
    await browser?.close();
    server?.stop();
  });
  afterEach(() => expect(errors.splice(0)).toEqual([]));

  return async (save, touch = false) => {
    const phone = await browser.newContext({ viewport: PHONE, hasTouch: touch });
    await phone.addInitScript(() => {
      Object.defineProperty(Event.prototype, 'timeStamp', { get: () => performance.now() * 100 });
    });
    await phone.addInitScript(
      (text) => {
        let seed = 1990;
        Math.random = () => {
          seed = (seed * 48_271) % 2_147_483_647;
          return window.nextDraws ?? seed / 2_147_483_647;
        };
        if (localStorage.length) return;
        Object.assign(localStorage, { kx_privacy_consent: 'granted', kexuan_lanqiao_save_v5: text });
        sessionStorage.setItem('kexuan_lanqiao_pending_continue_v1', '1');
      },
      JSON.stringify({ player: '陈三金', day: 9, ach: EARNED, ...save }),
    );
    const page = await phone.newPage();
    page.on('pageerror', (error) => errors.push(error.message));
    await page.goto(server.address);
    await page.waitForSelector('#app.started');
    return page;
  };
}

declare global {
  interface Window {
    nextDraws?: number;
  }
}

/** Makes every further random number this one, from 0 to 1. */
export const fixLuck = (page: Page, draw: number): Promise<void> =>
  page.evaluate((next) => {
    window.nextDraws = next;
  }, draw);

/** Reloads the page as the phone does when the player comes back, and goes on playing. */
export async function comeBack(page: Page): Promise<void> {
  await page.evaluate(() => sessionStorage.setItem('kexuan_lanqiao_pending_continue_v1', '1'));
  await page.reload();
  await page.waitForSelector('#app.started');
}
