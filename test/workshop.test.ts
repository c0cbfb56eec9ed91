import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { condition, piece } from '../src/items/items.fixture';
import type { GameState } from '../src/record/state';
import type { WorkshopState } from '../src/workshop/fields';
import { savedGame } from './browser';
import { comeBack, runningShop } from './running-shop';

const openShop = runningShop();

/** Taps a button after a pause: quick taps are ignored. */
async function tap(page: Page, text: string): Promise<void> {
  await page.waitForTimeout(400);
  await page.locator('#dsOverlay button', { hasText: text }).last().tap();
}

const saved = async (page: Page) => {
  const save: GameState = await savedGame(page);
  return { save, workshop: save.dsGoldV2 as unknown as WorkshopState };
};

/** Fixes what the workshop draws: a high number opens a stone, a low one splits it, and its jade is clear and clean. */
const luck = (page: Page, first: number) =>
  page.evaluate((draw) => {
    let next = draw;
    crypto.getRandomValues = (words) => {
      (words as unknown as Uint32Array)[0] = next * 2 ** 32;
      next = 0.1;
      return words;
    };
  }, first);

it('a stone is bought, nourished, fed, cut and carved by touch; its piece is on show, and the next stone splits', async () => {
  const vase = piece({ id: 'vase', name: '青花瓶', trueValue: 80_000, dims: condition('best'), tags: [] });
  const page = await openShop({ cash: 900_000, rep: 30, shopLv: 3, day: 21, inv: [vase] }, true);
  await page.addLocatorHandler(page.locator('#achPop .btn'), (button) => button.tap());
  await page.tap('[data-screen=screen-gamble]');
  await page.tap('#dsEntry');
  await tap(page, '购入蒙头料');
  await tap(page, '命名');
  // The field has the focus, with the old name selected.
  await page.waitForFunction(() => document.activeElement?.id === 'dsName');
  await page.keyboard.type('雪里青');
  await tap(page, '落款');
  expect(await page.textContent('#dsOverlay h2')).toBe('雪里青命名');

  const button = await page.locator('.ds-nourish').first().boundingBox();
  const finger = await page.context().newCDPSession(page);
  const at = { x: (button?.x ?? 0) + 20, y: (button?.y ?? 0) + 20 };
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at] });
  await page.waitForFunction(() => Number(document.querySelector('.ds-nourish b')?.textContent) >= 1.5);
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });

  await page.locator('#dsOverlay .line button', { hasText: /^引韵/ }).tap();
  await tap(page, '确认引韵');
  expect(await page.textContent('.status')).toMatch(/^灵韵已入石/);

  await luck(page, 0.9);
  await tap(page, '一刀切');
  await tap(page, '确认下刀');
  await page.waitForSelector('.said .talk');
  await tap(page, '知道了');
  await page.locator('.forms button', { hasText: '平安扣' }).tap();
  await page.fill('#dsJewelName', '春水<b>生');
  await tap(page, '制作平安扣');
  await tap(page, '确认成器');
  await page.waitForSelector('.certificate');
  await tap(page, '知道了');
  expect(await page.textContent('.certificate h2')).toBe('春水<b>生');

  const { save, workshop } = await saved(page);
  expect(save.gallery.items.map(({ name }) => name)).toEqual(['春水<b>生']);
  expect(save.inv.map(({ name }) => name)).toEqual(['青花瓶【灵韵已散】']);
  expect(workshop.stones.map(({ status }) => status)).toEqual(['crafted']);
  await tap(page, '查看藏馆');
  await page.waitForSelector('#hallOverlay.show');

  await comeBack(page);
  await page.tap('[data-screen=screen-gamble]');
  await page.tap('#dsEntry');
  await tap(page, '购入蒙头料');
  await luck(page, 0.1);
  await tap(page, '一刀切');
  await tap(page, '确认下刀');
  await page.waitForSelector('.said');
  expect(await page.textContent('.said h2')).toBe('围观见闻 · 一刀垮了');
  expect((await saved(page)).workshop.stones.map(({ status }) => status)).toEqual(['crafted', 'failed']);
});
