import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, it } from 'vitest';
import { killBrowser, PHONE, press, serveGame, startBrowser, startBrowserOf } from './browser';
import { phoneApp } from './phone-app';

const MAIN = 'kexuan_lanqiao_save_v5';
const SLOT = 'kexuan_lanqiao_save_slot_v1_';
const BACKUP = 'kexuan_lanqiao_save_slot_backup_v1_';

let browser: Browser;
let server: Awaited<ReturnType<typeof serveGame>>;
let device: BrowserContext | undefined;
const errors: string[] = [];

beforeAll(async () => {
  [browser, server] = await Promise.all([startBrowser(), serveGame()]);
});
afterAll(async () => {
  await browser?.close();
  server?.stop();
});
afterEach(async () => {
  await device?.close();
  expect(errors.splice(0)).toEqual([]);
});

/** Opens the game on a new phone, in the app or in a browser. */
async function start({ inApp = false, consent = true } = {}): Promise<Page> {
  device = await browser.newContext({ viewport: PHONE });
  // Fonts and pictures don't matter here, and every start would load them again.
  await device.route(/\.(woff2?|jpg|webp|png|mp3)$/, (request) => request.abort());
  if (inApp) await device.addInitScript(`(${phoneApp})(window, localStorage)`);
  const page = await open();
  if (consent) await press(page, '#consentAgree');
  return page;
}

async function open(): Promise<Page> {
  const page = await (device as BrowserContext).newPage();
  page.on('pageerror', (error) => errors.push(error.message));
  await page.goto(server.address);
  await ready(page);
  return page;
}

const ready = (page: Page) => page.waitForFunction('window.__KX_READY__');

async function newGame(page: Page, name: string, origin = 'xiagang'): Promise<void> {
  await page.click('#btnStart');
  if (await page.isVisible('#confirmYes')) await page.click('#confirmYes');
  await page.fill('#startName', name);
  await page.click(`.bg-opt:has([value=${origin}])`);
  await page.click('#btnCreateStart');
  await press(page, '#storyClose');
  await press(page, '#guideModal .panel-x');
}

async function exit(page: Page): Promise<void> {
  await page.click('#btnExit');
  await press(page, '#confirmYes');
}

/** Enters the game of a slot, through its card. */
async function enter(page: Page, name: string): Promise<void> {
  await press(page, `.slot:has-text("${name}") .slot-main`);
  await page.waitForFunction('window.__KX_READY__ && document.querySelector("#app.started")');
}

/** Deletes a card's save. The confirmation is where the card's button was, and ignores a quick second tap. */
async function deleteCard(page: Page, card: string): Promise<void> {
  await press(page, `${card} >> text=删除`);
  // Earlier taps on the changed button are ignored.
  await page.waitForSelector('text=确认删除');
  await page.waitForTimeout(1200);
  await page.click('text=确认删除 >> nth=-1');
}

/** What the cards say, once they are there. */
const cards = async (page: Page) => {
  await page.waitForSelector('.slot');
  return page.$$eval('.slot', (list) => list.map((card) => card.querySelector('.grow')?.textContent));
};

/** Overwrites keys in localStorage behind the game's back, and reloads the page. */
async function tamper(page: Page, texts: Record<string, string>, begun = ready): Promise<void> {
  await page.evaluate((rows) => {
    // The page must not save over them while it unloads.
    Object.assign(window, { __kxSlotSwitching: true });
    for (const [key, text] of Object.entries(rows)) localStorage.setItem(key, text);
  }, texts);
  await page.reload();
  await begun(page);
}

it('asks for consent once, then begins a game that can be left and gone on with', async () => {
  const page = await start({ consent: false });
  await press(page, '#consentOverlay >> text=《隐私政策》');
  await press(page, '#policyOverlay >> text=关闭');
  await press(page, '#consentAgree');
  expect(await page.isVisible('#btnContinue')).toBe(false);

  await newGame(page, ' 陈三金 ');
  await exit(page);
  expect(await page.textContent('#contSummary')).toBe('第 1 周 · 现金 ¥1,500 · 声望 0 · 鉴定 Lv.1');

  await page.reload();
  await ready(page);
  expect(await page.isVisible('#consentOverlay')).toBe(false);
  await page.click('#btnContinue');
  expect((await cards(page)).slice(0, 2)).toEqual(['陈三金聚宝斋 · 第1周', '空档暂无进度']);
  await enter(page, '陈三金');
  expect(await page.isVisible('#shopBody')).toBe(true);
  await page.reload();
  await ready(page);
  expect(await page.isVisible('#btnStart')).toBe(true);
});

it('offers the game again where the browser takes such questions off the page', async () => {
  const page = await start({ consent: false });
  await device?.addInitScript(() => {
    const rule = document.createElement('style');
    rule.textContent = '#consentOverlay { display: none !important }';
    addEventListener('load', () => document.head.append(rule));
  });
  await page.reload();
  await newGame(page, '甲');
  await page.reload();
  await page.waitForSelector('#btnContinue');
});

it('says goodbye to whoever declines, and lets him in the next time', async () => {
  const page = await start({ consent: false });
  await press(page, '#consentDecline');
  expect(await page.textContent('body')).toBe('您已拒绝隐私政策感谢您的使用，下次再见');
  await page.reload();
  await ready(page);
  await page.click('#btnStart');
  expect(await page.isVisible('#screen-create')).toBe(true);
});

it('keeps games side by side: begin, change, restore, delete', async () => {
  const page = await start();
  await newGame(page, '甲<b>');
  await exit(page);
  await newGame(page, '乙', 'daoye');
  await page.click('#btnLoad');
  expect((await cards(page)).slice(0, 3)).toEqual([
    '甲<b>聚宝斋 · 第1周',
    '乙聚宝斋 · 第1周',
    '空档暂无进度',
  ]);
  await enter(page, '甲');
  expect(await page.textContent('#hudWorth')).toContain('1,500');

  // The backup has an older week; restoring it doesn't lose the newer one.
  const save = JSON.parse((await page.evaluate((key) => localStorage.getItem(key), MAIN)) ?? '');
  const [old, newest] = [5, 9].map((day) => JSON.stringify({ ...save, day })) as [string, string];
  await tamper(page, { [MAIN]: newest, [`${SLOT}1`]: newest, [`${BACKUP}1`]: old });
  for (const day of [5, 9]) {
    await page.click('#btnContinue');
    await press(page, '.slot:has-text("甲") >> text=恢复备份');
    await expect.poll(async () => (await cards(page))[0]).toBe(`甲<b>聚宝斋 · 第${day}周`);
    await page.click('#kxSlotDialog .panel-x');
  }

  await page.click('#btnContinue');
  for (const name of ['甲', '乙']) {
    await deleteCard(page, `.slot:has-text("${name}")`);
  }
  expect(await page.textContent('#toast')).toContain('暂无可继续的存档');
  await page.reload();
  await ready(page);
  expect(await page.isVisible('#btnContinue')).toBe(false);
});

it('brings the newest readable state back, whichever key is damaged', async () => {
  const page = await start();
  await newGame(page, '甲');
  await exit(page);
  await newGame(page, '乙', 'daoye');
  const whole = await page.evaluate(() => ({ ...localStorage }) as Record<string, string>);
  for (const [key, text] of Object.entries(whole)) {
    const damaged = { ...whole, [key]: text.slice(0, text.length / 2) };
    await tamper(page, damaged);
    if (await page.isVisible('#consentAgree')) await press(page, '#consentAgree');
    await page.click('#btnContinue');
    expect((await cards(page)).slice(0, 2), key).toEqual(['甲聚宝斋 · 第1周', '乙聚宝斋 · 第1周']);
  }

  // Without IndexedDB, the slot's copy is used.
  await device?.addInitScript(() => Object.defineProperty(window, 'indexedDB', { value: undefined }));
  await tamper(page, { ...whole, [MAIN]: '{"player"' });
  expect(await page.textContent('#fbBody')).toContain('第 1 周');
});

it('names the newest week in a window that was left open while another one played', async () => {
  const old = await start();
  await newGame(old, '甲');
  const page = await open();
  await page.click('#btnContinue');
  await press(page, '.slot-main');
  await page.click('#btnNextDay');
  await press(page, '#closeYes');
  await expect.poll(() => page.textContent('#hud')).toContain('第2周');
  // Gives the save time to reach IndexedDB.
  await page.waitForTimeout(1000);
  await old.click('#btnLoad');
  expect((await cards(old))[0]).toBe('甲聚宝斋 · 第2周');
  expect([await old.isVisible('#screen-title'), await old.isVisible('#app.started')]).toEqual([true, false]);
});

it('without a net, too, a window goes on with what another one has played since', async () => {
  const old = await start();
  await newGame(old, '甲');
  const page = await open();
  await page.click('#btnContinue');
  await press(page, '.slot-main');
  await page.click('#btnNextDay');
  await press(page, '#closeYes');
  await expect.poll(() => page.textContent('#hud')).toContain('第2周');
  await device?.setOffline(true);
  // The player puts the phone away, and comes back.
  await old.evaluate(() => window.dispatchEvent(new Event('pagehide')));
  await press(old, '#confirmYes');
  await expect.poll(() => old.textContent('#hud')).toContain('第2周');
});

it('on a slow phone restores a backup once, and leaves the creation page to whoever went there meanwhile', async () => {
  const page = await start();
  await newGame(page, '甲');
  await exit(page);
  const save = JSON.parse((await page.evaluate((key) => localStorage.getItem(key), MAIN)) ?? '');
  await device?.addInitScript(() => {
    const { prototype } = Worker;
    const answer = Object.getOwnPropertyDescriptor(prototype, 'onmessage');
    Object.defineProperty(prototype, 'onmessage', {
      set(hear) {
        answer?.set?.call(this, (event: unknown) => setTimeout(hear, 1500, event));
      },
    });
  });
  await tamper(page, { [`${BACKUP}1`]: JSON.stringify({ ...save, day: 5 }) });
  await page.click('#btnContinue');
  await press(page, 'text=恢复备份');
  expect(await page.isDisabled('button:has-text("恢复备份")')).toBe(true);
  await expect.poll(async () => (await cards(page))[0], { timeout: 9000 }).toBe('甲聚宝斋 · 第5周');

  // A tap beside the dialog does nothing.
  await page.mouse.click(9, 9);
  expect(await page.isVisible('#kxSlotDialog')).toBe(true);
  await page.keyboard.press('Escape');
  await page.click('#btnContinue');
  await page.click('#btnStart');
  await page.waitForTimeout(2500);
  expect([await page.isVisible('#screen-create'), await page.isVisible('#kxSlotDialog')]).toEqual([
    true,
    false,
  ]);
});

it('goes on where it stood when the browser’s store is full', async () => {
  const page = await start();
  await newGame(page, '甲');
  await exit(page);
  await page.evaluate(() => {
    let filler = '';
    for (let more = 1 << 22; more > 16; ) {
      try {
        localStorage.setItem('filler', filler + 'x'.repeat(more));
        filler += 'x'.repeat(more);
      } catch {
        more /= 2;
      }
    }
  });
  await page.click('#btnContinue');
  await press(page, '.slot-main');
  await page.click('#btnNextDay');
  await press(page, '#closeYes');
  await page.waitForFunction(
    () =>
      new Promise((done) => {
        const opening = indexedDB.open('kexuan_lanqiao');
        opening.onsuccess = () => {
          const reading = opening.result.transaction('games').objectStore('games').get(1);
          reading.onsuccess = () => done(/"day":2,/.test(reading.result?.text));
          opening.result.close();
        };
      }),
  );
  expect(await page.evaluate((key) => localStorage.getItem(key), MAIN)).not.toContain('"day":2,');
  await page.close();
  const again = await open();
  await expect.poll(() => again.textContent('#contSummary')).toContain('第 2 周');
  await again.click('#btnContinue');
  await enter(again, '第2周');
});

it('a deleted game stays deleted when the browser is killed right after', async () => {
  const profile = mkdtempSync(join(tmpdir(), 'saves-'));
  const launch = async () => {
    device = await startBrowserOf(profile);
    return open();
  };
  try {
    let page = await launch();
    await press(page, '#consentAgree');
    await newGame(page, '甲');
    await exit(page);
    await device?.close();
    page = await launch();
    await page.click('#btnContinue');
    await deleteCard(page, '.slot:has-text("甲")');
    await page.waitForFunction('document.getElementById("toast").textContent');
    await killBrowser(page);
    page = await launch();
    await expect.poll(() => page.isVisible('#btnContinue')).toBe(false);
    await device?.close();
  } finally {
    rmSync(profile, { recursive: true, force: true, maxRetries: 9, retryDelay: 200 });
  }
});

it.each([
  ['in a browser', false],
  ['in an app that gets files now, and is closed before the game runs', true],
])('brings back what a killed browser had not written to the disk yet, %s', async (_, inApp) => {
  const page = await start();
  await newGame(page, '甲');
  await exit(page);
  const written = await page.evaluate(() => ({ ...localStorage }) as Record<string, string>);
  await newGame(page, '乙', 'daoye');
  await exit(page);
  await page.evaluate(() => localStorage.clear());
  if (inApp) {
    await device?.addInitScript(`(${phoneApp})(window, localStorage)`);
    await page.route('**/built/*.js', (request) => request.abort());
    await tamper(page, written, () => page.waitForFunction('window.KxStoreStat?.ready'));
    await page.unroute('**/built/*.js');
    await page.reload();
    await ready(page);
  } else await tamper(page, written);
  await page.click('#btnContinue');
  expect((await cards(page)).slice(0, 2)).toEqual(['甲聚宝斋 · 第1周', '乙聚宝斋 · 第1周']);
  await enter(page, '乙');
});

it('in the app, saves into its files and says so when they can not be read', async () => {
  const page = await start({ inApp: true });
  await newGame(page, '甲');
  await exit(page);
  await page.close();
  const again = await open();
  expect(await again.textContent('#contSummary')).toContain('第 1 周');
  expect(await again.evaluate((key) => localStorage.getItem(key), MAIN)).toContain('甲');
  await again.evaluate('phone.breakLater("loadAll")');
  await again.close();

  const sealed = await open();
  expect(await sealed.textContent('#confirmMsg')).toContain('不会存档');
  await press(sealed, '#confirmNo');
  await press(sealed, '#consentAgree');
  await newGame(sealed, '乙');
  await exit(sealed);
  await sealed.evaluate('phone.breakLater()');
  await sealed.close();
  const restarted = await open();
  expect(await restarted.evaluate((key) => localStorage.getItem(key), MAIN)).toContain('甲');
});

it('in the app, puts a game into the cloud, takes it back into its slot and deletes it', async () => {
  const page = await start({ inApp: true });
  await newGame(page, '甲');
  const told = (text: string) =>
    page.waitForFunction((part) => document.getElementById('toast')?.textContent?.includes(part), text);
  await press(page, '#btnLoad');
  await press(page, 'text=上传到云端');
  await told('存档已上传到云端');
  const card = '.slot:has-text("甲·第1周·现金¥1,500") .slot-main';
  await press(page, 'text=从云端下载');
  await page.evaluate('phone.silent = ["download"]');
  await press(page, card);
  await press(page, '#kxSlotDialog .panel-x');
  await press(page, '#btnLoad');
  await page.evaluate('TapTap.onCloudResult("download", true, "", "slot_1", "…")');
  await told('没有覆盖');
  await page.evaluate('phone.silent = []');
  await press(page, '#btnLoad');
  await press(page, 'text=从云端下载');
  await press(page, card);
  await told('已下载到档位 1');
  await press(page, 'text=立即进入');
  await page.waitForFunction('window.__KX_READY__ && document.querySelector("#app.started")');
  await press(page, '#btnLoad');
  await press(page, 'text=从云端下载');
  await deleteCard(page, '.slot');
  await told('云端暂无存档');
});

it('offers nothing to tap on the title page while a chosen game is on its way', async () => {
  const page = await start();
  await newGame(page, '甲');
  let arrive = () => {};
  const arrival = new Promise<void>((done) => {
    arrive = done;
  });
  await device?.route(/texts.*js$/, (request) => arrival.then(() => request.continue()));
  await page.evaluate(() => sessionStorage.setItem('kexuan_lanqiao_pending_continue_v1', '1'));
  await page.reload({ waitUntil: 'commit' });
  await ready(page);
  expect([await page.isVisible('#app.started'), await page.isVisible('#btnStart')]).toEqual([false, false]);
  arrive();
  await page.waitForSelector('#app.started');
  await exit(page);
  expect(await page.isVisible('#btnStart')).toBe(true);
});

it('plays from memory where the browser stores nothing, and says so', async () => {
  device = await browser.newContext({ viewport: PHONE });
  await device.addInitScript(() => {
    for (const store of ['localStorage', 'sessionStorage']) {
      Object.defineProperty(window, store, {
        get() {
          throw new DOMException('denied', 'SecurityError');
        },
      });
    }
  });
  const page = await open();
  await press(page, '#consentAgree');
  expect(await page.textContent('#fbBody')).toContain('关掉页面');
  await page.click('#fbClose');
  for (const name of ['甲', '乙']) {
    await newGame(page, name);
    await exit(page);
  }
  await page.click('#btnContinue');
  await press(page, '.slot:has-text("甲") .slot-main');
  await page.waitForSelector('#app.started');
  await page.click('#btnLoad');
  expect((await cards(page)).slice(0, 2)).toEqual(['甲聚宝斋 · 第1周', '乙聚宝斋 · 第1周']);
});
