import type { Browser, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { PHONE, press, savedGame, serveGame, startBrowser } from './browser';
import { comeBack } from './running-shop';

let browser: Browser;
let server: Awaited<ReturnType<typeof serveGame>>;
beforeAll(async () => {
  [browser, server] = await Promise.all([startBrowser(), serveGame()]);
});
afterAll(async () => {
  await browser?.close();
  server?.stop();
});

const lesson = (page: Page, count: string) =>
  page.waitForFunction((text) => document.querySelector('#guideCnt')?.textContent === text, count);

it('tells a new game its story, then teaches the trade with a primer to leaf through', async () => {
  const page = await browser.newPage({ viewport: PHONE });
  // Fonts and pictures don't matter here, and loading them takes longer than the rest.
  await page.route(/\.(woff2?|jpg|webp|png|mp3)$/, (request) => request.abort());
  await page.goto(server.address);
  await press(page, '#consentAgree');
  await page.click('#btnStart');
  await page.click('.bg-opt:has([value=real])');
  await page.click('#btnCreateStart');
  // The phone rings while the player reads: the chapter waits, and the tutorial after it.
  await page.waitForSelector('#storyOverlay.show');
  await comeBack(page);
  expect(await page.textContent('#storyTitle')).toBe('第一章 · 一千块的铺子');
  expect(await page.locator('#storyBody p').count()).toBe(4);
  await press(page, '#storyClose');
  await expect.poll(async () => (await savedGame(page)).story.introShown).toBe(true);

  await lesson(page, '1 / 9');
  expect(await page.isDisabled('#guidePrev')).toBe(true);
  expect(await page.isVisible('#guideHint')).toBe(true);
  expect(await page.textContent('#gcRepRed')).toContain('身价过 ¥300,000 后');
  await press(page, '#guideNext');
  await press(page, '#guideNext');
  await lesson(page, '3 / 9');
  await page.waitForFunction(() => {
    const track = document.querySelector('#guideTrack');
    return track && track.scrollLeft >= track.clientWidth * 2 - 1;
  });
  await page.hover('#guideTrack');
  await page.mouse.wheel(PHONE.width, 0);
  await lesson(page, '4 / 9');
  for (let i = 4; i < 9; i++) await press(page, '#guideNext');
  await lesson(page, '9 / 9');
  expect(await page.isDisabled('#guideNext')).toBe(true);
  await press(page, '#guideDone');
  expect(await page.isVisible('#guideModal')).toBe(false);

  await page.click('[data-screen=__more]');
  await page.click('#moreGuide');
  await lesson(page, '1 / 9');
  await page.mouse.click(PHONE.width / 2, 5);
  expect(await page.isVisible('#guideModal')).toBe(false);
  await page.close();
});

it('a part of the game that can’t be fetched is told of, and the next tap tries again', async () => {
  const page = await browser.newPage({ viewport: PHONE });
  const late = /built\/(texts|guide)-/;
  await page.route(late, (request) => request.abort());
  const told = () => page.waitForSelector('#toast.show >> text=没能打开');
  await page.goto(server.address);
  await press(page, '#consentAgree');
  await page.click('#btnStart');
  await page.click('#btnCreateStart');
  await told();
  await page.unroute(late);
  await page.click('#btnCreateStart');
  await page.waitForSelector('#storyOverlay.show');

  await page.route(late, (request) => request.abort());
  await press(page, '#storyClose');
  await told();
  await page.unroute(late);
  await page.click('[data-screen=__more]');
  await page.click('#moreGuide');
  await lesson(page, '1 / 9');
  await page.close();
});

it('no week of a shop in danger ends before its ways out can be shown', async () => {
  const page = await browser.newPage({ viewport: PHONE });
  await page.addInitScript(() => {
    const text = '{"player":"陈三金","day":30,"cash":-900,"critical":true,"grace":3}';
    Object.assign(localStorage, { kx_privacy_consent: 'granted', kexuan_lanqiao_save_v5: text });
    sessionStorage.setItem('kexuan_lanqiao_pending_continue_v1', '1');
  });
  const street = /street-part/;
  await page.route(street, (request) => request.abort());
  await page.goto(server.address);
  await page.waitForSelector('#app.started');
  await page.click('#btnNextDay');
  await page.waitForSelector('#toast.show >> text=没能打开');
  await page.unroute(street);
  await page.click('#btnNextDay');
  await press(page, '#closeOverlay.show >> text=确认打烊');
  await page.waitForSelector('#rescueOverlay.show');
  await page.close();
});

it('a room that is still on its way when the player leaves the game doesn’t open over the title page', async () => {
  const page = await browser.newPage({ viewport: PHONE });
  let arrive = () => {};
  const arrived = new Promise<void>((done) => {
    arrive = done;
  });
  await page.route(/services-part.*js$/, (request) => arrived.then(() => request.continue()));
  await page.goto(server.address);
  await press(page, '#consentAgree');
  await page.click('#btnStart');
  await page.click('#btnCreateStart');
  await press(page, '#storyClose');
  await press(page, '#guideModal .panel-x');

  await page.click('#btnSponsor');
  await page.waitForSelector('#toast.show >> text=正在取来');
  await page.click('#btnExit');
  await page.click('#confirmYes');
  const there = page.waitForResponse(/services-part.*js$/);
  arrive();
  await (await there).finished();
  await page.waitForTimeout(500);
  expect(await page.locator('#sponsorOverlay.show').count()).toBe(0);
  await page.click('#btnContinue');
  await page.waitForSelector('#kxSlotDialog.show');
  await page.close();
});
