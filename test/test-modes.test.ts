import { expect, it } from 'vitest';
import { savedGame } from './browser';
import { runningShop } from './running-shop';

const open = runningShop();

it('the page’s address opens the classic compass, or the first quest; the compass comes first', async () => {
  const page = await open({ bg: 'shijia', cash: 100, rep: 5 });
  const game = page.url();
  const stored = () => savedGame(page);

  await page.goto(`${game}?questTest=1`);
  await expect.poll(async () => (await stored()).story.due).toEqual({ sj1: 12 });
  expect((await stored()).cash).toBe(99_999_999);

  await page.goto(`${game}?questTest&tombTest`);
  await page.click('.tc-tomb >> text=野狐岭古冢');
  // The spin may bring an encounter that needs an answer.
  await page.addLocatorHandler(page.locator('.tc-story button').first(), (button) => button.click(), {
    // The next question appears in the same place.
    noWaitAfter: true,
  });
  await page.click('#tombOverlay >> text=/^起盘$/');
  await page.waitForSelector('#tombOverlay >> text=/第 1 \\/ 10 转/');
  await page.click('#tombOverlay .panel-x');
  await expect.poll(async () => (await stored()).tomb.slot.todaySpins).toBe(1);
  const { cash, rep } = await stored();
  // The spin and the encounters changed both a little.
  expect([Math.round(cash / 1e7), Math.round(rep / 10)]).toEqual([50, 12]);
});
