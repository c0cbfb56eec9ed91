import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { RINGS } from '../src/tomb/late/rings/rings.table';
import { savedGame } from './browser';
import { comeBack, runningShop } from './running-shop';

const openShop = runningShop();

/** A player who can enter the tombs, and has read their guide. */
const RAIDER = { rep: 60, cash: 20_000_000, tomb: { slot: { version: 4, rgGuideClues1: true } } };

const run = async (page: Page) => (await savedGame(page)).tomb.slot.rg;

const tap = (page: Page, text: string) => page.locator('#rgOverlay button', { hasText: text }).last().click();

async function goDown(page: Page): Promise<void> {
  await page.locator('.tabs button', { hasText: '经营' }).click();
  await page.locator('.drawer', { hasText: '组队探墓' }).click();
  await page.waitForSelector('#rgOverlay.show .rg-shell');
}

/** Takes the next step of an expedition, whatever it is. */
async function step(page: Page): Promise<void> {
  const view = await page.getAttribute('.rg-shell', 'data-view');
  const sheet = page.locator('#rgSheet .btn.primary');
  if (await sheet.count()) await sheet.click();
  else if (view === 'route') {
    await page.locator('.rg-ways button').first().click();
    await page.waitForSelector('.rg-shell[data-view=table]');
  } else if (view === 'pick' || view === 'enc') await page.locator('.rg-choice:not(.dim)').first().click();
  else await page.locator('.rg-main:not([disabled])').click();
}

/** Plays on until the expedition's state matches `there`. */
async function until(page: Page, there: (state: Awaited<ReturnType<typeof run>>) => boolean): Promise<void> {
  for (let steps = 0; steps < 120; steps++) {
    if (there(await run(page))) return;
    await step(page);
  }
  throw new Error('The expedition does not end');
}

it.each([{ realWorld: false }, { realWorld: true }])(
  'an expedition leaves with its finds, and they lie in the stock: %o',
  async (economy) => {
    let page = await openShop({ ...RAIDER, ...economy }, true);
    await goDown(page);
    await tap(page, '备妥，入墓');
    await until(page, ({ phase }) => phase === 'table');
    await tap(page, '起盘');
    // A reload while the compass spins: its signs are kept, and nothing is paid twice.
    await comeBack(page);
    const save = await savedGame(page);
    await goDown(page);
    await page.waitForSelector('#rgStartCenter:has-text("定卦")');
    expect((await savedGame(page)).cash).toBe(save.cash);
    // Three good signs: something is found at once.
    save.tomb.slot.rg.last = RINGS.map(({ items }) => items[0]);
    page = await openShop(save, true);
    await goDown(page);
    await until(page, ({ phase, bag }) => phase === 'route' && bag.length > 0);
    const { bag } = await run(page);
    await tap(page, '出墓');
    await page.click('#confirmYes');
    await tap(page, '送入仓库');
    await page.waitForSelector('#rgOverlay:not(.show)', { state: 'attached' });
    const { inv, tomb } = await savedGame(page);
    expect(inv.map(({ name }: { name: string }) => name)).toEqual(
      bag.map(({ name }: { name: string }) => name),
    );
    expect(tomb.slot.rg).toBeNull();
  },
);

it('a lamp that goes out costs what lay in no box, and says why', async () => {
  const page = await openShop(RAIDER, true);
  await goDown(page);
  await tap(page, '备妥，入墓');
  await until(page, ({ phase }) => phase === 'table');
  const save = await savedGame(page);
  // The last lamp oil went into one more spin, and every sign is bad.
  const bag = ['青花碗', '铜镜', '木雕'].map((name) => ({
    name,
    detail: name,
    grade: '普通疑物',
    unknown: true,
  }));
  const last = RINGS.map(({ items }) => items[7]);
  Object.assign(save.tomb.slot.rg, { lamp: 7, phase: 'ready', last, bag });
  const late = await openShop(save, true);
  await goDown(late);
  await until(late, ({ over }) => over);
  const { bag: kept, lost } = await run(late);
  expect([kept.map(({ name }: { name: string }) => name), lost]).toEqual([['青花碗'], 2]);
  expect(await late.textContent('.rg-end')).toMatch(
    /灯火耗尽。.*遗落 2 件。第 1 室「寻常室」转出 凶 · 凶 · 凶/,
  );
});

it('sixty clues bring a relic of the player’s choice into his stock', async () => {
  const clues = { version: 1, byTomb: { fox: 75 }, legacy: 0, legacyOld: 0, assigned: null };
  const slot = { ...RAIDER.tomb.slot, clues };
  // With clues a player is let in, however little cash there is.
  const page = await openShop({ cash: 100, tomb: { slot } });
  await goDown(page);
  await tap(page, '寻龙图');
  await tap(page, '曾侯乙编钟');
  await tap(page, '解开镇藏');
  await tap(page, '收好墓图');
  expect(await page.textContent('.rg-atlas-head p b')).toBe('15 / 60');
  expect(await page.locator('.rg-relics [disabled]').allTextContents()).toEqual(['曾侯乙编钟已收集']);
  expect((await savedGame(page)).inv.map(({ name }: { name: string }) => name)).toEqual(['曾侯乙编钟']);
});
