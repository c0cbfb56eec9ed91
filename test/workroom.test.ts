import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { condition, piece } from '../src/items/items.fixture';
import { applyDamage } from '../src/restorer/damage';
import { setLuck } from '../src/restorer/luck';
import { runningShop } from './running-shop';

const openShop = runningShop();

// Fixes the random damage, because it changes the odds.
setLuck(() => 0.5);

/** Two porcelain pieces that came to the counter broken. */
const STOCK = ['青花缠枝罐', '粉彩花鸟瓶'].map((name, i) => {
  const art = ['assets/art_ciqi_yuan_qinghua_guan.webp', 'assets/art_ciqi_fencai_ping.webp'][i];
  const type = { name, cat: '瓷器', minV: 1000, maxV: 90_000, era: ['清'], art };
  const item = piece({ id: `p${i}`, name, type, trueValue: 30_000, genuineValue: 30_000, buy: 9000 });
  Object.assign(item, { dims: condition('plain'), tags: [], valueSettled: true });
  applyDamage(item, 0.6);
  return item;
});
const TITLES = { fw_preserve: true, fw_clients: true };

/** Fixes the restorers' random numbers, from 0 (all goes well) to 1. */
const restorersDraw = (page: Page, luck: number) =>
  page.evaluate((share) => {
    crypto.getRandomValues = ((list: Uint32Array) => list.fill(share * 0xffffffff)) as never;
  }, luck);

async function toTheWorkroom(page: Page): Promise<void> {
  await page.tap('.tabs button[data-screen=__more]');
  await page.tap('#moreRestore');
  await page.waitForSelector('#fw261.show .fw-foot button');
}

/** Taps a button of the topmost layer, after a pause: quick taps are ignored. */
async function tap(page: Page, text: string): Promise<void> {
  await page.waitForTimeout(420);
  const drawer = (await page.locator('.fw-drawer').count()) ? '.fw-drawer' : '#fw261';
  await page.locator(`${drawer} button`, { hasText: text }).first().tap();
}
const text = async (page: Page, selector: string) => (await page.textContent(`#fw261 ${selector}`)) ?? '';

it('one piece is mended, one is spoilt, and a collector takes the good one', async () => {
  const page = await openShop({ cash: 60_000, rep: 45, inv: STOCK, ach: TITLES }, true);
  await toTheWorkroom(page);
  // A more thorough repair changes the odds and the price.
  expect(await text(page, '.fw-odds')).toBe('成功率96%');
  await tap(page, '取向');
  await tap(page, '彻底');
  expect(await text(page, '.fw-fine')).toContain('成功后另有 18% 过修风险');
  await tap(page, '取向');
  await tap(page, '标准');
  await tap(page, '工法');
  await tap(page, '补缺修口');
  await restorersDraw(page, 0.1);
  await tap(page, '送修');
  expect(await text(page, '.fw-what')).toContain('粉彩花鸟瓶');
  await restorersDraw(page, 0.99);
  await tap(page, '送修');
  expect(await text(page, '.fw-foot')).toBe('返回店铺 · 等待交还');
  await tap(page, '返回店铺');

  for (const week of [10, 11]) {
    await page.tap('#btnNextDay');
    await page.tap('#closeYes');
    await page.waitForSelector(`.hud >> text=第${week}周`);
    for (const over = page.locator('.veil.show button:visible'); await over.count(); )
      await over.last().tap();
  }
  await toTheWorkroom(page);
  await tap(page, '修复手记');
  await page.waitForSelector('.fw-snap canvas:not([hidden])');
  expect(await text(page, '.fw-book')).toContain('青花缠枝罐：修复完成，保留修补痕迹');
  expect(await text(page, '.fw-book')).toContain('粉彩花鸟瓶：干预未达预期，原貌略有受损');

  await tap(page, '藏家委托');
  await tap(page, '接取');
  expect(await text(page, '.fw-foot')).toContain('交付 · ¥');
  const before = await text(page, '.fw-purse b');
  await tap(page, '青花缠枝罐');
  await tap(page, '交付 · ');
  expect(await text(page, '.fw-foot')).toMatch(/^货款 ¥[\d,]+ 已收，保证金 ¥[\d,]+ 已退。$/);
  expect(await text(page, '.fw-purse b')).not.toBe(before);
  await page.waitForSelector('#fw261 .fw-foot >> text=接取');
  await tap(page, '返回店铺');
  expect(await page.isVisible('#fw261')).toBe(false);
}, 60_000);
