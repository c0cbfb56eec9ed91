import { expect, it } from 'vitest';
import { ITEM_DB_NONXS } from '../src/items/catalogue/catalogue';
import { makeItem, revealItem } from '../src/items/make';
import { runningShop } from './running-shop';

const openShop = runningShop();

const porcelain = ITEM_DB_NONXS.filter(({ cat }) => cat === '瓷器')
  .slice(0, 5)
  .map((row) => revealItem(makeItem(row, { authentic: true })));

it('four pieces of porcelain complete a set, one takes the seat of honour, and three go on tour', async () => {
  const page = await openShop({ cash: 30_000, rep: 20, shopLv: 5, decor: { storage: 3 }, inv: porcelain });
  await page.click('[data-screen=screen-wh]');
  await page.click('text=多选');
  await page.click('.multi-select >> text=全选');
  await page.click('.multi-select >> text=入藏');
  await page.waitForSelector('#achPop.show');
  const news: (string | null)[] = [];
  while (await page.locator('#achPop h2 >> visible=true').count()) {
    news.push(await page.textContent('#achPop h2'));
    await page.click('text=收下荣耀');
    await page.waitForTimeout(300);
  }
  expect(news).toContain('套系集齐 · 窑火传薪');

  await page.click('[data-screen=screen-shop]');
  await page.click('.hall-badge');
  await page.click('.hall-seat .hall-case');
  await page.click('.deploy-row >> nth=0');
  await page.waitForSelector('.hall-seat .hall-case:not(.free)');
  expect(await page.textContent('.hall-head dl')).toContain('/18');
  // Takes all items off display except the one on the seat.
  while (await page.locator('.hall-rank .hall-case:not(.free)').count()) {
    await page.locator('.hall-rank .hall-case:not(.free)').first().click();
  }
  expect(await page.textContent('.hall-head dd')).toBe('1/18');
  await page.click('.hall-foot >> text=返回店面');

  await page.click('[data-screen=screen-manage]');
  await page.click('.drawer >> text=展会 · 巡展策展');
  await page.click('.tour-permit >> text=全国巡展');
  for (let n = 0; n < 3; n++) {
    await page.click('text=添加真品 >> nth=0');
    await page.click('#tourPickerOverlay >> button:text("选定") >> nth=0');
  }
  await page.click('.tour-route >> text=江南水乡线');
  await page.click('.tour-launch >> text=签发巡展');
  await page.click('#fbClose');
  expect(await page.textContent('.tour-plan')).toMatch(/江南水乡线.*1\/3.*3 件焦点藏品/);
});
