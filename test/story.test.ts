import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { comeBack, runningShop } from './running-shop';

const open = runningShop();

const quiet = async (page: Page) => {
  // Achievements earned on the way would cover the buttons.
  await page.addStyleTag({ content: '#achPop { display: none !important }' });
};
const closeWeek = async (page: Page) => {
  await page.click('#btnNextDay');
  await page.click('#closeYes');
};

it('an arrest, a term and the release play through, also across a reload, and the weeks go on', async () => {
  const page = await open({ day: 20, cash: 8000, rep: 30, caught: 3 });
  await quiet(page);
  await closeWeek(page);
  expect(await page.textContent('#confirmYes')).toBe('保释金不足');
  await page.click('#confirmNo');
  expect(await page.textContent('#jailOverlay')).toContain('还剩 4 周刑期');
  await page.click('#jailNext');
  await comeBack(page);
  await quiet(page);
  for (let week = 0; week < 3; week++) await page.click('#jailNext');
  await page.waitForSelector('#jailOverlay', { state: 'hidden' });
  expect(await page.textContent('#toast')).toContain('刑满释放');
  expect(await page.textContent('#hudDay')).toBe('第25周');
  await closeWeek(page);
  await page.waitForFunction(() => document.querySelector('#hudDay')?.textContent === '第26周');
});

it('a matter of the family is settled from the album and can be read again', async () => {
  const page = await open({
    bg: 'huolang',
    day: 12,
    cash: 5000,
    rep: 9,
    story: { avail: { hl1: true }, due: { hl1: 20 }, introShown: true, cashPeak: 5000 },
  });
  await quiet(page);
  expect(await page.textContent('#hudTask')).toContain('给娘抓足药 还差 ¥0 · 剩 8周');
  expect(await page.textContent('#questBadge')).toBe(' (1)');
  await page.click('#btnQuests');
  await page.click('text=提交任务');
  expect(await page.textContent('#fbBody')).toContain('「给娘抓足药」了结。');
  await page.click('#fbClose');
  await page.click('text=回看这段剧情');
  await page.click('#storyClose');
  await page.click('#questClose');
  expect(await page.textContent('#questBadge')).toBe('');
});
