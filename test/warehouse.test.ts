import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { ITEM_DB_NONXS } from '../src/items/catalogue/catalogue';
import { makeItem, revealItem } from '../src/items/make';
import { PHONE, press } from './browser';
import { runningShop } from './running-shop';

const openShop = runningShop();

/** This many appraised items, one of each name, a third of them fakes. */
const stock = (count: number) =>
  ITEM_DB_NONXS.slice(0, count).map((row, n) =>
    revealItem(makeItem(row, { authentic: n % 3 > 0, buy: 100 + n })),
  );

/** Opens a game with these things in its warehouse. */
async function enter(inv: object[], touch = false): Promise<Page> {
  const page = await openShop({ cash: 500, decor: { storage: 17 }, inv }, touch);
  // An achievement for the value of the stock or of a sale may pop up at any moment.
  await page.addLocatorHandler(page.locator('#achPop .btn'), (button) => button.click());
  await page.click('[data-screen=screen-wh]');
  return page;
}

/** Number of rows in the list, once it has stopped growing. */
async function rows(page: Page): Promise<number> {
  let before = -1;
  let count = 0;
  while (count !== before) {
    await page.waitForTimeout(200);
    before = count;
    count = await page.locator('.wh-row').count();
  }
  return count;
}
const summary = (page: Page) => page.locator('.wh-sum').first().textContent();

it('finds a few among sixty things and sells them in one go', async () => {
  const inv = stock(60);
  const page = await enter(inv);
  expect([await rows(page), await summary(page)]).toEqual([
    25,
    '仓库共 60 件 / 上限 500　前 5 件免仓储，眼下每周 ¥82,500',
  ]);
  await page.click('text=▾ 展开剩余 35 件（已显示 25/60）');
  await page.click('text=▾ 展开剩余 10 件（已显示 50/60）');
  expect(await rows(page)).toBe(60);

  const genuine = inv.filter(({ cat, authentic }) => cat === '瓷器' && authentic).length;
  await page.click('text=多选');
  await page.locator('.wh-row > .card button').last().click();
  await page.click('.multi-select >> text=筛选');
  await page.click('#whFilterSheet >> text=瓷器');
  await page.click('#whFilterSheet >> text=已确真');
  expect(await page.textContent('#whFilterSheet .hits')).toBe(`命中 ${genuine} / 共 60 件　·　瓷器 · 已确真`);
  await page.mouse.click(PHONE.width / 2, 5);
  expect(await summary(page)).toContain('已选 1 件　（1 件不在当前筛选内）');
  await page.click('text=全选筛选结果');
  await page.click('.multi-select >> text=出货');
  await page.click('#confirmYes');
  expect(await page.textContent('#toast')).toContain(`成交 ${genuine} 件`);
  expect(await page.textContent('#warehouseBody')).toContain(
    '没有符合当前筛选的藏品（当前条件：瓷器 · 已确真）',
  );
  await page.click('.empty-note >> text=清除筛选');
  expect(await summary(page)).toContain(`仓库共 ${60 - genuine} 件 / 上限 500`);
  await page.reload();
  await page.click('#btnContinue');
  expect(await page.textContent('.slot')).toContain('陈三金');
});

it('what was sold stays sold when the page crashes', async () => {
  const page = await enter(stock(2));
  const address = page.url();
  await page.locator('.wh-row >> text=出货').first().click();
  await expect.poll(() => page.locator('.wh-row').count()).toBe(1);
  // localStorage is written much later; the write to IndexedDB is already under way.
  await page.waitForTimeout(1000);
  const again = await page.context().newPage();
  page.goto('chrome://crash').catch(() => {});
  await page.waitForEvent('crash');
  await again.goto(address);
  await again.click('#btnContinue');
  await press(again, '.slot-main');
  await again.waitForSelector('#app.started');
  await again.click('[data-screen=screen-wh]');
  expect(await rows(again)).toBe(1);
});

it('locks under a held finger, sells nothing by it, and sells at a tap once unlocked', async () => {
  const page = await enter(stock(2).slice(1), true);
  const finger = await page.context().newCDPSession(page);
  const button = await page.locator('.wh-row >> text=出货').boundingBox();
  const at = { x: (button?.x ?? 0) + 20, y: (button?.y ?? 0) + 20 };
  const hold = async () => {
    await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [at] });
    await page.waitForTimeout(650);
    await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  };
  await hold();
  expect(await page.textContent('.wh-row')).toContain('🔒 已锁定 · 长按可解锁');
  await page.waitForTimeout(500);
  await page.tap('.wh-row >> text=出货');
  expect([await page.textContent('#toast'), await rows(page)]).toEqual([
    '🔒 该藏品已锁定，长按解锁后才能出售',
    1,
  ]);
  await hold();
  expect([await page.locator('.lock-line').count(), await rows(page)]).toEqual([0, 1]);
  await page.waitForTimeout(500);
  await page.tap('.wh-row >> text=出货');
  expect(await page.textContent('#fbTitle')).toBe('出货结果');
  await page.tap('#fbClose');
  expect(await page.textContent('#warehouseBody')).toContain('仓库暂无藏品，去街上收货吧。');
});

it('a mouse that pulls at a picture drags nothing out of the page', async () => {
  const page = await enter(stock(1));
  await page.evaluate(() => addEventListener('dragstart', () => document.body.classList.add('dragged')));
  const picture = await page.locator('.wh-row .casket').boundingBox();
  const at = { x: (picture?.x ?? 0) + 30, y: (picture?.y ?? 0) + 40 };
  await page.mouse.move(at.x, at.y);
  await page.mouse.down();
  await page.mouse.move(at.x + 60, at.y, { steps: 20 });
  expect(await page.locator('.dragged').count()).toBe(0);
});

it('can be used with the keyboard alone', async () => {
  const page = await enter(stock(3));
  await page.focus('.tool:has-text("多选")');
  await page.keyboard.press('Enter');
  await page.focus('.multi-select .tool:has-text("完成")');
  for (const key of ['Tab', 'Space', 'Tab', 'Space']) await page.keyboard.press(key);
  expect(await summary(page)).toContain('已选 2 件');
  await page.focus('.multi-select .tool:has-text("销毁")');
  await page.keyboard.press('Enter');
  expect(await page.textContent('#confirmMsg')).toContain('勾选的 2 件物品');
  await page.focus('#confirmYes');
  await page.keyboard.press('Enter');
  expect(await rows(page)).toBe(1);
});
