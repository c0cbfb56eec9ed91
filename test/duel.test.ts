import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { condition, piece } from '../src/items/items.fixture';
import { savedGame } from './browser';
import { comeBack, runningShop } from './running-shop';

const openShop = runningShop();

const CATS = ['瓷器', '玉器', '字画', '青铜', '家具', '杂项', '文房'];

/** A player who is admitted to the duel, with seven good items. */
const COLLECTOR = {
  cash: 90_000_000_000,
  rep: 80,
  doubao: { seenTut: true, lastDay: -1, played: 0, wins: 0, profit: 0, best: 0, last: null, run: null },
  inv: CATS.map((cat, i) =>
    piece({ id: `p${i}`, name: `藏品${i}`, cat, trueValue: 1e9, dims: condition('best'), tags: [] }),
  ),
};

const tap = (page: Page, text: string) => page.locator('#dbOverlay button', { hasText: text }).last().click();

async function toTheTables(page: Page): Promise<void> {
  await page.locator('.tabs button', { hasText: '更多' }).click();
  await page.click('#moreDoubao');
  await page.waitForSelector('#dbOverlay.show .duel');
}

/** Plays on by calling, until the match is settled. */
async function playOut(page: Page): Promise<void> {
  for (let taps = 0; taps < 90; taps++) {
    await page.waitForSelector('#dbOverlay:not([data-moving])');
    const at = await page.getAttribute('.duel', 'class');
    if (at?.includes('at-final')) return;
    if (at?.includes('at-choose')) {
      await page.locator('.duel .d-card:not([disabled])').first().click();
      await tap(page, '封匣出宝');
    } else if (at?.includes('at-stake')) await tap(page, '就此收手');
    else await page.locator('.duel .d-rail .btn.primary').last().click();
  }
  throw new Error('The match does not end');
}

it('a match for practice is played to its end, and nothing is lost by it', async () => {
  const page = await openShop(COLLECTOR);
  await toTheTables(page);
  await tap(page, '无损练习');
  await playOut(page);
  expect(await page.textContent('.duel .d-end')).toBe('练习结束 · 现金与原物未变');
  const { cash, inv } = await savedGame(page);
  expect([cash, inv.length]).toEqual([COLLECTOR.cash, 7]);
});

it('a web view that lays pictures out flat gets them put right, and a line that says so', async () => {
  const page = await openShop(COLLECTOR);
  await page.addStyleTag({ content: '#dbOverlay .d-card img { height: 0 }' });
  await toTheTables(page);
  await tap(page, '备宝赴局');
  await page.waitForSelector('.db-note');
  expect(await page.textContent('.db-note')).toMatch(
    /^图片兼容模式 · 异常 (\d)\/\1 · 框 72x62 · 图 72x62 · 解码 \d+$/,
  );
});

it('an open match outlives the phone, keeps the week open and sends every piece somewhere', async () => {
  const page = await openShop(COLLECTOR);
  await toTheTables(page);
  await tap(page, '备宝赴局');
  await tap(page, '配匣');
  await tap(page, '随行班底');
  await tap(page, '封匣入席');
  await page.waitForSelector('.at-choose');
  expect((await savedGame(page)).inv).toHaveLength(1);

  await comeBack(page);
  await page.click('#btnNextDay');
  await page.waitForSelector('#dbOverlay.show .at-choose');
  expect(await page.textContent('.duel .d-notice')).toContain('再打烊进入下周');
  await playOut(page);
  const { inv, doubao } = await savedGame(page);
  const kept = Object.values(doubao.held as Record<string, unknown[]>).flat();
  expect([inv.length + kept.length, doubao.run, doubao.played]).toEqual([7, null, 1]);
  await tap(page, '回大厅');
  await page.click('.duel header button[title="暂离斗宝"]');
  await page.waitForSelector('#dbOverlay:not(.show)', { state: 'attached' });
});
