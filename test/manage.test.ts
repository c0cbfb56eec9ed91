import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { changeScreen, PHONE } from './browser';
import { comeBack, runningShop } from './running-shop';

const openShop = runningShop();

/** Opens the management screen of a shop with this much money. */
async function enter(cash: number): Promise<Page> {
  const page = await openShop({ cash, rep: 20, inv: [] }, true);
  await page.click('[data-screen=screen-manage]');
  return page;
}

it('a house, a fitting and a lesson are bought by touch, and a reload finds the drawer open', async () => {
  const page = await enter(14_000);
  await page.tap('.drawer >> text=货架');
  await page.tap('button >> text=扩店');
  expect(await page.textContent('#fbTitle')).toBe('铺面 · 开张大吉');
  await page.tap('#fbClose');
  await page.tap('.fittings >> text=陈列展柜');
  await page.tap('#fbClose');
  // The displayed sum counts down to what is left.
  await page.waitForSelector('#hudWorth:has-text("¥3,000")');
  await comeBack(page);
  await page.click('[data-screen=screen-manage]');
  expect(await page.textContent('.zone-label')).toBe('货架 · 铺面装修');
  expect(await page.textContent('.fittings')).toContain('✔ 陈列展柜');
  await page.tap('text=返回 ▴');
  await page.tap('.drawer >> text=后堂');
  await page.tap('text=拜师学艺');
  expect(await page.textContent('#fbBody')).toContain('眼力更进一层');
});

it('the drawers open and shut from the keyboard', async () => {
  const page = await enter(9000);
  await page.focus('.drawer:nth-child(3)');
  await page.keyboard.press('Enter');
  await page.focus('.zone-label');
  await page.waitForSelector('.zone >> text=雅集');
  // Tab stops: back, advertising, the guild, a party.
  for (let n = 0; n < 4; n++) await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  expect(await page.textContent('#fbTitle')).toBe('🍵 雅集小聚');
  await page.keyboard.press('Enter');
  await page.focus('.zone-label');
  await page.keyboard.press('Space');
  expect(await page.locator('.drawer').count()).toBeGreaterThan(4);
});

it('a phone held sideways shows the whole shop', async () => {
  const page = await enter(9000);
  await changeScreen(page, { width: PHONE.height, height: PHONE.width });
  const [head, tabs] = await Promise.all(['#hud', '#tabs'].map((part) => page.locator(part).boundingBox()));
  expect(head?.y).toBeCloseTo(0, 0);
  expect((tabs?.y ?? 0) + (tabs?.height ?? 0)).toBeCloseTo(PHONE.width, 0);
  await page.tap('.drawer >> text=账房');
  expect(await page.textContent('.loan-desk')).toContain('可借上限 ¥15,000（还能借 ¥15,000）');
});

it('a swipe to the side stays in the game', async () => {
  const page = await enter(9000);
  // Adds a page to the history, to which a swipe could go back.
  await page.evaluate(() => sessionStorage.setItem('kexuan_lanqiao_pending_continue_v1', '1'));
  await page.goto(`${page.url()}?again`);
  await page.waitForSelector('#app.started');
  const address = page.url();
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...at: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: at });
  for (const way of [1, -1]) {
    await touch('touchStart', { x: 195 - 140 * way, y: 400 });
    for (let step = 1; step <= 12; step++) {
      await page.waitForTimeout(16);
      await touch('touchMove', { x: 195 + way * (25 * step - 140), y: 400 });
    }
    await touch('touchEnd');
    await page.waitForTimeout(500);
    expect(page.url()).toBe(address);
  }
});
