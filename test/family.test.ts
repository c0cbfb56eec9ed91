import { expect, it } from 'vitest';
import { runningShop } from './running-shop';

const openShop = runningShop();

it('a house, a courtship to the last stage, and a partner who minds the shop as she is told', async () => {
  const page = await openShop({ cash: 900_000, rep: 60, day: 40, bg: 'shijia' }, true);
  const album = page.locator('#wealthModal');
  const dialog = page.locator('#fbOverlay');
  const done = () => page.click('#fbClose');

  await page.click('.shop-news button');
  await album.getByText('🏠 房产').click();
  await album.locator('.fam-neg button').first().click();
  await done();
  await album.getByText('持有', { exact: true }).waitFor();

  await album.getByText('💞 情感').click();
  await album.getByText('喜欢女性').click();
  await album.locator('.fam-neg button').first().click();
  await done();
  let scenes = 0;
  while (await album.getByText('培养感情').count()) {
    await album.getByText('培养感情').click();
    scenes += await dialog.locator('.love-scene').count();
    await done();
  }
  expect(scenes).toBe(4);
  await album.getByText('设为店长').click();
  await dialog.getByText('现任店长').waitFor();
  await done();
  await album.getByText('现任店长 · 管理').waitFor();
  await album.locator('.panel-x').click();

  /** Closes the week, answers whatever it brings, and returns the manager's report. */
  const reportOf = async (): Promise<string> => {
    await page.click('#btnNextDay');
    await page.click('#closeYes');
    let report = '';
    for (let calm = 0; calm < 3; ) {
      await page.waitForTimeout(150);
      const open = page.locator('.veil.show').last();
      calm = (await open.count()) ? 0 : calm + 1;
      if (calm) continue;
      if ((await open.textContent())?.includes('看店日报')) report = (await open.textContent()) ?? '';
      await open.locator('button:not([disabled])').last().click();
    }
    return report;
  };
  expect(await reportOf()).toContain('砍价 30%稳健');
  expect(await reportOf()).toMatch(/小棠.*接待 \d+代劳 \d+/);
  await page.click('.shop-news button');
  await album.getByText('现任店长 · 管理').click();
  // In the full panel this button is where the last tap was, so it ignores taps at first.
  await dialog.getByText('状态', { exact: true }).waitFor();
  await page.waitForTimeout(500);
  await dialog.getByText('激进', { exact: true }).click();
  await done();
  await album.locator('.panel-x').click();
  expect(await reportOf()).toContain('砍价 30%激进');
});
