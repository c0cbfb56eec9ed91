import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { seller } from '../src/customers/seller.fixture';
import { piece } from '../src/items/items.fixture';
import { ACH } from '../src/museum/achievements.table';
import { serveGame } from './browser';
import { hasWebKit, startWebKit, type WebKitPage } from './webkit';

/** Viewport of an iPhone 844 points high, between the browser's bars. */
const SEEN = { width: 390, height: 664 };

/** All achievements are earned already, so that no celebration covers what is tapped. */
const EARNED = Object.fromEntries(ACH.map(({ id }) => [id, true]));

if (!hasWebKit()) {
  console.log('Not played in Safari’s engine: that takes webkit2gtk-driver and xvfb.');
}

// On a busy machine WebKit sometimes loses its window, so each test is retried in a new one.
describe.runIf(hasWebKit())('an iPhone', { retry: 2 }, () => {
  let page: WebKitPage;
  let server: Awaited<ReturnType<typeof serveGame>>;
  beforeEach(async () => {
    [page, server] = await Promise.all([startWebKit(), serveGame()]);
  });
  afterEach(() => {
    page?.close();
    server?.stop();
  });

  it('tells a newcomer the story, and every button of it is in reach', async () => {
    await page.visit(server.address, SEEN);
    for (const button of ['#consentAgree', '#btnStart', '#btnCreateStart', '#storyClose']) {
      await page.tap(button);
    }
    await page.tap('#guideModal .panel-x');
  });

  it('walks through the hall, paints the share card and haggles', async () => {
    const selfVerdict = { guessReal: true, authTxt: '看着像真东西', estLow: 9000, estHigh: 12_000, rel: 0.8 };
    const customer = seller('生手客', { ask: 5000, psych: 3000, item: piece(), selfVerdict } as object);
    const shop = { player: '陈三金', day: 9, cash: 50_000, shopLv: 5, ach: EARNED, inv: [piece(), piece()] };
    // On a page without the game, which would overwrite the save while it unloads.
    await page.visit(`${server.address}privacy.html`, SEEN);
    await page.read(
      (save) => {
        Object.assign(localStorage, { kx_privacy_consent: 'granted', kexuan_lanqiao_save_v5: save });
        sessionStorage.setItem('kexuan_lanqiao_pending_continue_v1', '1');
      },
      JSON.stringify({ ...shop, customer }),
    );
    await page.visit(server.address, SEEN);

    await page.tap('.hall-badge');
    await page.tap('.hall-seat .hall-case');
    await page.tap('.deploy-row');
    await page.tap('.hall-foot button');
    expect(await page.read(() => document.querySelector('#toast')?.textContent)).not.toContain('出错');

    await page.tap('.tab-btn', '仓库');
    await page.tap('#screen-wh .btn', '掌眼');
    await page.tap('#screen-wh button', '图录');
    await expect.poll(() => page.read(bowlOnCard)).toBe(true);
    await page.tap('.share-does .btn', '关闭');

    await page.tap('.tab-btn', '店铺');
    await page.tap('.counter-actions .btn', '议价');
    await page.tap('#negoModal .panel-x');
    await page.tap('.counter-actions .btn', '议价');
    await page.tap('.key', '5');
    await page.tap('.key', '千');
    await page.tap('.pad-top .btn', '报价');
    await page.tap('#fbClose', '收下了');
  });
});

/** Whether the card shows more than paper where the bowl stands; runs in the page. */
function bowlOnCard(): boolean {
  const card = document.querySelector<HTMLImageElement>('.share-sheet img');
  const pen = document.createElement('canvas').getContext('2d');
  if (!card?.naturalWidth || !pen) return false;
  pen.drawImage(card, 750, 900, 1, 1, 0, 0, 1, 1);
  const [red = 0, , blue = 0] = pen.getImageData(0, 0, 1, 1).data;
  return red + blue < 400;
}
