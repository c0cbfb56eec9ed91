import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { ITEM_DB_NONXS } from '../src/items/catalogue/catalogue';
import { atAuction } from '../src/items/items.fixture';
import { makeItem, perfectDims, revealItem } from '../src/items/make';
import { comeBack, fixLuck, runningShop } from './running-shop';

const openShop = runningShop();

const pieces = (count: number) =>
  ITEM_DB_NONXS.slice(0, count).map((row) =>
    revealItem(perfectDims(makeItem(row, { authentic: true, buy: 100 }))),
  );

async function enter(save: object): Promise<Page> {
  const page = await openShop(save);
  await page.addLocatorHandler(page.locator('#achPop .btn'), (button) => button.click());
  return page;
}

it('hands a piece to the auction house, and is told when the gavel fell on another', async () => {
  const [mine, sold] = pieces(2);
  const consign = sold && [atAuction(sold, { daysLeft: 1 })];
  const past = { name: '青花缠枝碗', cat: '瓷器', hammer: 6000, commission: 1000, net: 4000 };
  const auctionLog = [{ ...past, day: 8, venue: '精品场' }];
  const page = await enter({ cash: 9000, rep: 30, inv: [mine], consign, auctionLog });
  await page.click('[data-screen=screen-wh]');
  await page.click('.wh-row >> text=拍卖');
  const promised = () => page.textContent('.order-net .after b');
  const fine = await promised();
  await page.click('.venue.night');
  expect(await promised()).not.toBe(fine);
  await page.fill('#csReserve', '12a5');
  expect(await page.textContent('.price-ruler .ruler-foot')).toBe('保留价 ¥125');
  await page.click('.order-foot .primary');
  await page.click('#fbClose');
  await page.click('[data-screen=screen-auction]');
  expect(await page.textContent('#auctionBody')).toContain('夜场　·　保留价 ¥125');
  await page.click('text=拍卖年鉴（1）');
  expect(await page.textContent('.best-sale')).toContain('¥6,000精品场 · 第8周 · 净得 +¥4,000');
  await page.click('#yearbookClose');
  await comeBack(page);
  await page.click('#btnNextDay');
  await page.click('#closeYes');
  await page.waitForSelector('.hammer-price');
  expect(await page.textContent('#fbOverlay')).toContain(`「${sold?.name}」`);
});

it('finds the same goods in the alley after a restart, buys one and fences it', async () => {
  const page = await enter({ cash: 9_000_000 });
  const toMarket = async () => {
    await page.click('[data-screen=__more]');
    await page.click('.more-item >> text=市集');
  };
  await toMarket();
  await page.click('.dark-stall');
  const goods = async () => {
    await page.waitForSelector('.ware h3');
    return page.locator('.ware h3').allTextContents();
  };
  const there = await goods();
  expect(there.length).toBe(6);
  await comeBack(page);
  await toMarket();
  expect(await goods()).toEqual(there);
  await page.click('.ware .btn.primary');
  await page.waitForFunction(() => document.querySelectorAll('.ware h3').length === 5);
  expect(await page.textContent('.stall-line')).toContain('本周还可购买 2 / 3 件');
  await page.click('[data-screen=screen-wh]');
  expect(await page.locator('.wh-row .btn').allTextContents()).toEqual(['掌眼', '销赃']);
  await fixLuck(page, 0.99);
  await page.click('.wh-row .btn >> text=销赃');
  expect(await page.textContent('#fbOverlay')).toContain('销赃脱手');
});
