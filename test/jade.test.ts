import { expect, it } from 'vitest';
import { savedGame } from './browser';
import { comeBack, runningShop } from './running-shop';

/** Renders WebGL in software instead of on a GPU. */
const openShop = runningShop(['--enable-unsafe-swiftshader']);
const openBlindShop = runningShop(['--disable-3d-apis']);

const stone = {
  id: 'st199304b2',
  cost: 2680,
  cut: false,
  origin: 'modemo',
  originName: '莫湾基',
  ...{ tKind: 3, tColor: 1, tBase: 0, tCrack: 0, cSong: 2, cSand: 1, cMist: 2, cMoss: 0 },
  ...{ sz: 1.3, shape: 0, skin: 1, seen: {}, skinScratches: [] },
};

it('a stone is bought, lit, wiped and opened, lies there as it was left, and is cut', async () => {
  const page = await openShop({ day: 21, cash: 50_000, rep: 26 }, true);
  await page.addLocatorHandler(page.locator('#achPop .btn'), (button) => button.click());
  await page.tap('[data-screen=screen-gamble]');
  await page.waitForFunction(() => document.querySelectorAll('.stone-place .there').length === 3);
  // A tap on a price tag must select that stone, however near the next one is.
  const astray = await page.$$eval('.tag', (tags) =>
    tags.filter((tag) => {
      const { left, top, width, height } = tag.getBoundingClientRect();
      return [0.15, 0.5, 0.95].some(
        (part) => !tag.contains(document.elementFromPoint(left + width * part, top + height / 2)),
      );
    }),
  );
  expect(astray).toEqual([]);
  await page.tap('.at2');
  await page.waitForSelector('.hint');

  for (const [tool, done] of Object.entries({ light: '已打灯', wipe: '已擦皮', window: '已开窗' })) {
    await page.tap(`[data-mode=${tool}]`);
    await page.tap('.grip');
    await page.waitForSelector(`[data-mode=${tool}]:has-text('${done}')`);
  }
  const reads = await page.textContent('.reads');
  const price = await page.textContent('.peer');
  expect(reads).toMatch(/^打灯.*水头.*擦皮.*癣开窗见.*色$/);
  await comeBack(page);
  await page.tap('[data-screen=screen-gamble]');
  expect([await page.textContent('.reads'), await page.textContent('.peer')]).toEqual([reads, price]);

  const before = await savedGame(page);
  expect(before.stones[0]?.skinScratches?.length).toBeGreaterThan(0);
  await page.tap('.kit .primary');
  await page.waitForSelector('#fbOverlay.show .open-stone canvas');
  const after = await savedGame(page);
  expect([after.stones, after.stats.cut]).toEqual([[], 1]);
  expect(after.cash).toBeGreaterThan(before.cash);
  await page.click('#fbClose');
  await page.waitForFunction(() => document.querySelectorAll('.stall .there').length === 3);
});

it('no stone is lost over thirty redraws, nor when the chip forgets them', async () => {
  const page = await openShop({ cash: 50_000, rerollAdBonus: { week: 9, n: 40 } });
  await page.click('[data-screen=screen-gamble]');
  const there = () => page.waitForFunction(() => document.querySelectorAll('.stall .there').length === 3);
  for (let n = 0; n < 30; n++) await page.click('.stall-foot .btn');
  await there();
  await page.evaluate(async () => {
    const canvas = document.querySelector('.stall canvas') as HTMLCanvasElement;
    const chip = canvas.getContext('webgl')?.getExtension('WEBGL_lose_context');
    canvas.classList.remove('there');
    chip?.loseContext();
    await new Promise((done) => setTimeout(done, 200));
    chip?.restoreContext();
  });
  await there();
});

it('without a graphics chip everything but the picture works', async () => {
  const page = await openBlindShop({ day: 21, cash: 50_000, stones: [stone] });
  await page.addLocatorHandler(page.locator('#achPop .btn'), (button) => button.click());
  await page.click('[data-screen=screen-gamble]');
  await page.click('[data-mode=window]');
  await page.click('.grip');
  await page.waitForSelector('.clue-tag');
  await page.click('.kit .primary');
  await page.waitForSelector('#fbOverlay.show .split-half');
  expect(await page.textContent('#fbBody h3')).toMatch(/^冰种/);
});
