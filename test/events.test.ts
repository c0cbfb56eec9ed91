import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { piece } from '../src/items/items.fixture';
import { savedGame } from './browser';
import { comeBack, runningShop } from './running-shop';

const openShop = runningShop();

/** No new event comes in the next week, so that the pending one is shown. */
const quiet = { cash: 9000, lastRandomEventDay: 9, lastRichEventDay: 9, metSpecial: { sp_starter: true } };

const heading = (page: Page) => page.textContent('#eventOverlay h2');

/** Waits for the events of established shops. They are preloaded while the player is idle, this chunk last. */
const streetIsThere = (page: Page) =>
  page.waitForFunction(() =>
    performance.getEntriesByType('resource').some(({ name }) => name.includes('spending')),
  );

/** Closes the week and every result that it brings. */
async function closeWeek(page: Page): Promise<void> {
  await page.tap('#btnNextDay');
  await page.tap('#closeYes');
  await page.waitForTimeout(200);
  while (await page.isVisible('.show #fbClose')) {
    await page.tap('#fbClose');
    await page.waitForTimeout(100);
  }
}

/** Taps the button with this text; returns the result, and what the journal says. */
async function answer(page: Page, text: string): Promise<string> {
  await page.tap(`#eventOverlay button >> text=${text}`);
  const told = (await page.textContent('#fbBody')) ?? '';
  await page.tap('#fbClose');
  const { log } = await savedGame(page);
  return `${told}\n${log[log.length - 1].tag}`;
}

it('an incident waits over a reload, is answered by touch and stands in the journal', async () => {
  const page = await openShop({ ...quiet, pendingEvent: { title: '邻铺失火' } }, true);
  expect(await heading(page)).toBe('📯 邻铺失火');
  await comeBack(page);
  expect(await heading(page)).toBe('📯 邻铺失火');
  expect(await answer(page, '先帮邻居救火')).toMatch(/声望\+2[\s\S]*突发$/);
  expect(await page.isVisible('#eventOverlay')).toBe(false);
});

it('a guest’s story shows the piece he left; a street matter and a misfortune follow in their turn', async () => {
  const bowl = piece({ id: 'bowl' });
  const works = {
    id: 'tr01',
    icon: '🚧',
    title: '门前修路',
    desc: '挖开了。',
    choices: [{ label: '搭块板子', loss: 2, result: '板子搭好了。' }],
  };
  const save = {
    ...quiet,
    realWorld: true,
    inv: [bowl],
    pendingSpecialEvent: { spId: 'sp01', itemId: 'bowl', itemName: bowl.name },
    pendingTrafficEvent: works,
    pendingTrafficKind: 'drain',
    pendingRichEvent: { title: '房东涨租' },
  };
  const page = await openShop(save, true);
  await streetIsThere(page);
  await closeWeek(page);
  expect(await heading(page)).toBe('🎴 慕容雪 · 奇遇');
  expect(await page.isVisible('#eventOverlay .casket img')).toBe(true);
  expect(await answer(page, '婉拒')).toMatch(/奇遇$/);
  expect(await heading(page)).toBe('🚧 门前修路');
  expect(await answer(page, '搭块板子')).toMatch(/客流上限 −[123][\s\S]*街市$/);
  expect(await heading(page)).toBe('房东涨租');
  expect(await answer(page, '先签半年')).toMatch(/土豪$/);
  expect(await page.isVisible('#eventOverlay')).toBe(false);
});

it('a scam goes on after a reload at the step where it stood', async () => {
  const pendingScam = { ev: { title: '海外回流国宝·爱国局' }, round: 0, correct: 0, sceneIdx: 0 };
  const page = await openShop({ ...quiet, cash: 900_000, pendingScam }, true);
  await streetIsThere(page);
  await closeWeek(page);
  expect(await page.textContent('.scam-desk header')).toBe('🕰 海外回流国宝·爱国局第 1 / 3 关');
  await page.tap('#eventOverlay button >> nth=0');
  expect(await page.textContent('.scam-step')).toBe('第 2 / 3 关');
  await page.evaluate(() => window.dispatchEvent(new Event('pagehide')));
  await comeBack(page);
  expect(await page.isVisible('#eventOverlay')).toBe(false);
  await streetIsThere(page);
  await closeWeek(page);
  expect(await page.textContent('.scam-step')).toBe('第 2 / 3 关');
  await page.tap('#eventOverlay button >> nth=0');
  expect(await answer(page, '请派出所的人从后门进来')).toMatch(/净赚 ¥500,000[\s\S]*商海$/);
});
