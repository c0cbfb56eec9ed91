import { expect, it } from 'vitest';
import { FILE_ADDRESS } from './browser';
import { phoneApp } from './phone-app';
import { runningShop } from './running-shop';

const open = runningShop();

const VASE = {
  ...{ id: 'v', name: '郎窑红瓶', cat: '瓷器', authentic: true, known: true, era: '清', buy: 100 },
  ...{ trueValue: 9000, genuineValue: 9000, cond: 1, risky: false, traits: [], econV2: true },
  type: {
    ...{ name: '郎窑红瓶', cat: '瓷器', minV: 8000, maxV: 10_000, era: ['清'] },
    art: 'assets/art_ciqi_langyao_hongping.webp',
  },
};

it('without the phone app the sponsor button leads to the boards, and nothing offers a video', async () => {
  const page = await open({ cash: 50_000 });
  await page.click('#btnSponsor');
  await page.click('#sponsorRank');
  expect(await page.locator('#rankModal .rank-row').count()).toBe(10);
  expect(await page.locator('#sponsorConfirm, #kxTurnBtn').count()).toBe(0);
});

it('in the phone app a video brings a gift, and the share card is saved with its photograph', async () => {
  const page = await open({ cash: 50_000, inv: [VASE] });
  // The app opens the page from a file:// address, where the content of pictures can't be read.
  await page.addInitScript(`(${phoneApp})(window, sessionStorage); delete window.KxSaveStore`);
  await page.goto(FILE_ADDRESS);
  await page.waitForSelector('#app.started');
  await page.click('#btnSponsor');
  await page.click('#sponsorConfirm');
  await page.waitForSelector('.thanks');
  await page.click('#fbClose');
  await page.click('#tabs >> text=仓库');
  await page.click('#screen-wh .sheet:has-text("郎窑红瓶") >> text=掌眼');
  await page.click('#screen-wh >> text=图录');
  const card = page.locator('.share-sheet img');
  const look = await card.evaluate(async (image: HTMLImageElement) => {
    await image.decode();
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: 1, height: 1 });
    const pen = canvas.getContext('2d');
    // The middle of the vase.
    pen?.drawImage(image, 750, 1000, 1, 1, 0, 0, 1, 1);
    const [red = 0, green = 0] = pen?.getImageData(0, 0, 1, 1).data ?? [];
    return [image.naturalWidth, image.naturalHeight, red > 2 * green];
  });
  expect(look).toEqual([1500, 2240, true]);
  await page.click('text=保存图片');
  const calls = await page.evaluate(() => (window as unknown as { phone: { calls: string[] } }).phone.calls);
  expect(calls.at(-1)).toMatch(/^saveImageBase64 \S+\.png$/);
});
