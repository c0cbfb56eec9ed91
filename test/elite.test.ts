import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { comeBack, runningShop } from './running-shop';

const open = runningShop();

const template = { name: '青花缠枝碗', cat: '瓷器', minV: 1000, maxV: 9000, era: ['清'] };
const bowl = {
  id: 'bowl',
  name: template.name,
  cat: template.cat,
  type: template,
  authentic: true,
  known: true,
  trueValue: 3_000_000,
  genuineValue: 3_000_000,
  era: '清',
  buy: 1000,
  econV2: true,
  cond: 1,
  risky: false,
  traits: [],
};

/** Only the auction room: a customer on the screen beneath may say the same words. */
const inRoom = (page: Page) => page.locator('#consignOverlay');

async function toAuctionHouse(page: Page): Promise<void> {
  await page.locator('.tabs').getByText('拍卖').tap();
}

it('a piece goes under the lamp and is paid; the table waits while the app is closed', async () => {
  const page = await open({ cash: 1_000_000, rep: 60, inv: [bowl] }, true);
  await toAuctionHouse(page);
  await page.locator('.back-doors .btn').first().tap();
  await inRoom(page).getByText('明白了').tap();
  await inRoom(page).getByText('入场').tap();
  await page.locator('#confirmYes').tap();
  // The first tap shows the last bid.
  const bid = page.locator('.standing-bid strong');
  await page.locator('.standing-bid').tap();
  const stood = await bid.textContent();
  await comeBack(page);
  await toAuctionHouse(page);
  await page.locator('.back-doors .btn').first().tap();
  expect(await bid.textContent()).toBe(stood);
  await page.locator('.room-foot .btn').tap();
  expect(await page.locator('.room-sum').textContent()).toContain('净赚');
  // The second of two quick taps would be ignored.
  await page.waitForTimeout(400);
  await inRoom(page).getByText('收钱').tap();
  await page.locator('.back-doors .btn').first().tap();
  expect(await page.locator('#fbOverlay').textContent()).toContain('下周再来');
});

it('an evening at the night auction goes on after a reload where it stood', async () => {
  const page = await open(
    { cash: 90_000_000, rep: 60, shopLv: 6, wealth: { loveF: [], loveM: [], cars: ['c8'], loveAff: {} } },
    true,
  );
  await toAuctionHouse(page);
  await page.locator('.back-doors .btn').last().tap();
  await inRoom(page).getByText('明白了').tap();
  await inRoom(page).getByText('礼帽司机').tap();
  await inRoom(page).getByText('出发').tap();
  await inRoom(page).getByText('进门').tap();
  const name = await page.locator('.night-what h2').textContent();
  await page.locator('.my-paddle').tap();
  await page.waitForTimeout(700);
  const price = page.locator('.night-cells');
  const stood = await price.getAttribute('aria-label');
  await comeBack(page);
  await toAuctionHouse(page);
  await page.locator('.back-doors .btn').last().tap();
  expect([
    await page.locator('.night-what h2').textContent(),
    await price.getAttribute('aria-label'),
  ]).toEqual([name, stood]);
  while (await page.locator('.my-paddle').count()) {
    await page.locator('.my-paddle').tap();
    await page.waitForTimeout(600);
  }
  await inRoom(page).getByText('回家').tap();
  expect(await page.locator('.room-paper').textContent()).toContain('带回一件');
});
