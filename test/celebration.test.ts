import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { piece } from '../src/items/items.fixture';
import { ACH } from '../src/museum/achievements.table';
import { UNIQUE_TREASURE_DEFS } from '../src/museum/treasures.table';
import { runningShop } from './running-shop';

const open = runningShop();

/** Whatever he does next earns him "初出茅庐". */
const ABOUT_TO_EARN = {
  stats: { deals: 1 },
  ach: Object.fromEntries(ACH.map(({ id }) => [id, id !== 'chuming'])),
};

/** The title is celebrated, but only after the player has closed what he did for it. */
async function comesAfter(page: Page, close: () => Promise<void>): Promise<void> {
  await page.waitForTimeout(1000);
  expect(await page.locator('#achPop.show').count()).toBe(0);
  await close();
  await page.waitForSelector('#achPop.show');
}

it('a redeemed treasure’s certificate is read before anything is celebrated', async () => {
  const page = await open(ABOUT_TO_EARN);
  await page.click('[data-screen=__more]');
  await page.click('.more-item >> text=账本');
  await page.click('text=🎟 兑换码');
  await page.fill('#redeemInput', Object.values(UNIQUE_TREASURE_DEFS)[0]?.codes[0] ?? '');
  await page.click('#confirmYes');
  await page.waitForSelector('#fbOverlay.show >> text=绝世孤品');
  await comesAfter(page, () => page.click('#fbClose'));
});

it('so is what a private sale has brought', async () => {
  const bowl = piece({ trueValue: 3_000_000 });
  const page = await open({ cash: 1_000_000, rep: 60, inv: [bowl], ...ABOUT_TO_EARN });
  await page.click('.tabs >> text=拍卖');
  await page.click('.back-doors .btn >> nth=0');
  for (const text of ['明白了', '入场']) await page.click(`#consignOverlay >> text=${text}`);
  await page.click('#confirmYes');
  await page.click('.standing-bid');
  await page.click('.room-foot .btn');
  await page.waitForSelector('.room-sum');
  await comesAfter(page, () => page.click('#consignOverlay >> text=收钱'));
});
