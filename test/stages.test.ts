import { expect, it } from 'vitest';
import { ITEM_DB_NONXS } from '../src/items/catalogue/catalogue';
import { makeItem, revealItem } from '../src/items/make';
import { runningShop } from './running-shop';

const openShop = runningShop();

const porcelain = ITEM_DB_NONXS.filter(({ cat }) => cat === '瓷器').slice(0, 3);
const appraised = porcelain.map((row) => revealItem(makeItem(row, { authentic: true })));

it('a piece is sold on the air while the player is elsewhere, and the next show ends with the game', async () => {
  const page = await openShop({ cash: 30_000, rep: 40, inv: appraised });
  await page.click('[data-screen=screen-manage]');
  await page.click('.drawer >> text=直播带货');
  await page.click('text=进入直播间（');
  await page.click('.live-ware >> nth=0');
  await page.click('text=开播卖货');
  await page.click('.live-pitches >> text=摊证据');
  await page.waitForSelector('.live-chat .bid');
  await page.click('[data-screen=screen-wh]');
  const stock = () => page.locator('#warehouseBody .casket').count();
  const before = await stock();
  await expect.poll(stock, { interval: 300 }).toBeLessThan(before);

  await page.click('[data-screen=screen-manage]');
  await page.click('text=进入直播间（');
  await page.click('.live-ended button');
  expect(await page.textContent('.live-bill')).toContain('净收入（本周打烊到账）');
  await page.click('text=下一件');
  await page.click('.live-ware >> nth=0');
  await page.click('text=开播卖货');
  await page.waitForSelector('.live-room');
  await page.click('#btnExit');
  await page.click('#confirmYes');
  await page.click('#btnContinue');
  await page.waitForTimeout(1200);
  expect(await page.locator('.live-pop.show').count()).toBe(0);
}, 90_000);

it('a piece goes onto the television show, and the month is used up', async () => {
  const unknown = porcelain.map((row) => makeItem(row, { authentic: true }));
  const page = await openShop({ cash: 3000, rep: 16, inv: unknown });
  await page.click('[data-screen=__more]');
  await page.click('.more-item >> text=鉴宝');
  expect(await page.textContent('.show-channel.on')).toContain('《华彩鉴真》');
  await page.click('text=带此物上台');
  await page.click('.show-ways .primary');
  expect(await page.textContent('.show-state')).toBe('距下次可上节目：4 周');
  expect(await page.locator('.show-piece button:enabled').count()).toBe(0);
});
