// Builds the game and measures it in Chromium: start, saving, redrawing. A busy machine spoils the figures.
import { readFileSync } from 'node:fs';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { build, createServer, runnerImport } from 'vite';
import { findChromium } from './chromium.mjs';

const DIST = fileURLToPath(new URL('../dist/', import.meta.url));
const GAME = pathToFileURL(`${DIST}index.html`).href;
const SAVE_KEY = 'kexuan_lanqiao_save_v5';
const RUNS = 7;

await build({ logLevel: 'warn' });
const browser = await chromium.launch({ executablePath: findChromium() });
await report('from opening the page to an answered tap, CPU slowed six times', 1000, starting);
await report('storing a record of 1 MB', 30, storing);
await report('the longest frame while an item is locked, CPU slowed six times', 50, locking);
await report('closing a week with 500 items', 40, settling);
const walkIns = await doorway();
await report('a hundred sellers walking in, 500 items in stock', 300, walkIns);
const bargain = await customer();
await report('the longest script of a bargain, taken six times, 100 items in stock', 50, haggling);
const dealersGame = await furnish();
await report('opening the warehouse, 500 items in it and 100 on display', 16, opening);
await report('changing its filter', 8, filtering);
await report('opening the management screen with the drawer that asks for net worth', 12, managing);
await report('going to the bazaar for the first time in a week', 50, goingToMarket);
await report('selling all 500 at once', 150, selling);
await browser.close();
console.log(
  `${Math.round(firstLoad())} KB  first load, gzipped, without pictures, music and type faces (at most 250)`,
);

/** Prints the middle one of several runs, each on a new phone. */
async function report(what, goal, measure) {
  const times = [];
  for (let run = 0; run < RUNS; run++) {
    const phone = await browser.newContext({ viewport: { width: 390, height: 844 } });
    times.push(await measure(phone));
    await phone.close();
  }
  const middle = Math.round(times.sort((a, b) => a - b)[RUNS >> 1]);
  console.log(`${String(middle).padStart(5)} ms  ${what} (at most ${goal})`);
}

/** Opens the game from disk, on a device so many times slower, with this in its stores. */
async function open(phone, slowdown, local = {}, session = {}) {
  await phone.addInitScript(
    ([lasting, passing]) => {
      Object.assign(localStorage, { kx_privacy_consent: 'granted' }, lasting);
      Object.assign(sessionStorage, passing);
    },
    [local, session],
  );
  const page = await phone.newPage();
  const devtools = await phone.newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await page.goto(GAME);
  return page;
}

/** Opens a late game. So many items make the record 1 MB large. */
async function play(phone, slowdown, save = lateGame(1120)) {
  const pending = { kexuan_lanqiao_pending_continue_v1: '1' };
  const page = await open(phone, slowdown, { [SAVE_KEY]: save }, pending);
  await page.waitForSelector('#app.started');
  return page;
}

async function starting(phone) {
  await phone.addInitScript(() => {
    const tap = () => {
      document.getElementById('btnStart')?.click();
      if (document.querySelector('#screen-create.active')) window.answered = performance.now();
      else requestAnimationFrame(tap);
    };
    requestAnimationFrame(tap);
  });
  const page = await open(phone, 6);
  await page.waitForFunction('window.answered');
  return page.evaluate('window.answered');
}

async function storing(phone) {
  const page = await play(phone, 1);
  const spent = await scriptTime(page);
  await page.waitForTimeout(500);
  // What is stored already isn't written again.
  await page.evaluate((key) => localStorage.setItem(key, `${localStorage.getItem(key)} `), SAVE_KEY);
  const before = await spent();
  // Leaving the page for a moment saves the game.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  return (await spent()) - before;
}

async function locking(phone) {
  const page = await play(phone, 6);
  await page.click('[data-screen=screen-wh]');
  const row = await page.locator('.wh-row').first().boundingBox();
  await page.waitForTimeout(1000);
  await page.evaluate(() => {
    window.longest = 0;
    let last = performance.now();
    const frame = (now) => {
      window.longest = Math.max(window.longest, now - last);
      last = now;
      requestAnimationFrame(frame);
    };
    requestAnimationFrame(frame);
  });
  await page.mouse.move(row.x + row.width / 2, row.y + 20);
  await page.mouse.down();
  await page.waitForTimeout(700);
  await page.mouse.up();
  return page.evaluate('window.longest');
}

async function settling(phone) {
  const page = await play(phone, 1, lateGame(500));
  await page.click('#btnNextDay');
  return page.evaluate(() => {
    const from = performance.now();
    document.getElementById('closeYes').click();
    return performance.now() - from;
  });
}

function opening(phone) {
  return lastOf(phone, '[data-screen=screen-wh]');
}

function managing(phone) {
  const [shop, manage] = ['[data-screen=screen-shop]', '[data-screen=screen-manage]'];
  return lastOf(phone, manage, '.drawer:nth-child(3)', shop, manage);
}

function filtering(phone) {
  const chip = '#whFilterSheet .chip:nth-child';
  return inMultiSelect(phone, '.multi-select .tool', `${chip}(2)`, `${chip}(3)`);
}

function selling(phone) {
  const [all, sell] = ['.multi-select .tool:nth-child(2)', '.multi-select .tools:last-child .tool'];
  return inMultiSelect(phone, all, sell, '#confirmYes');
}

function inMultiSelect(phone, ...buttons) {
  return lastOf(phone, '[data-screen=screen-wh]', '.tool:last-child', ...buttons);
}

function goingToMarket(phone) {
  return lastOf(phone, '[data-screen=__more]', '.more-item:not([id])');
}

/** Clicks these in a great dealer's game; the answer is how long the last one's scripts kept the processor. */
async function lastOf(phone, ...buttons) {
  return (await scriptsOf(phone, dealersGame, buttons)).pop();
}

/** Clicks these in a game; the answer is how long the scripts of each kept the processor. */
async function scriptsOf(phone, save, buttons) {
  const page = await play(phone, 1, save);
  const spent = await scriptTime(page);
  const times = [];
  for (const button of buttons) {
    // What the last click set in motion is not this one's.
    await page.waitForTimeout(500);
    const before = await spent();
    await page.evaluate((selector) => document.querySelector(selector).click(), button);
    times.push((await spent()) - before);
  }
  return times;
}

/** A way to ask how long the page has worked so far, but for styles and layout; a busy machine changes it little. */
async function scriptTime(page) {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    const spent = (what) => metrics.find(({ name }) => name === `${what}Duration`).value * 1000;
    // What follows a tap as soon as it is done is drawn outside of what the browser calls a script.
    return spent('Task') - spent('Layout') - spent('RecalcStyle');
  };
}

async function haggling(phone) {
  const [open, digit, thousand, goodwill] = [
    '.counter-actions .btn',
    '.key',
    '.unit',
    '.nego-moves .btn + .btn + .btn',
  ];
  const [bid, accept, close] = ['.pad-top .btn', '.pad-top .btn + .btn', '#fbClose'];
  const taps = [
    open,
    digit,
    thousand,
    bid,
    close,
    goodwill,
    close,
    digit,
    thousand,
    bid,
    close,
    accept,
    close,
  ];
  return 6 * Math.max(...(await scriptsOf(phone, bargain, taps)));
}

/** A game in which somebody offers a piece that the player has judged. */
async function customer() {
  const { module } = await runnerImport('./src/customers/seller.fixture.ts');
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 9000, estHigh: 12_000, rel: 0.8 };
  const customer = module.seller('生手客', { ask: 8000, psych: 4000, selfVerdict });
  return JSON.stringify({ ...JSON.parse(lateGame(100)), decor: { storage: 17 }, customer });
}

/** Has sellers built outside the page, where nothing is drawn or saved meanwhile. */
async function doorway() {
  const vite = await createServer({
    configFile: false,
    appType: 'custom',
    logLevel: 'error',
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  const { setState } = await vite.ssrLoadModule('/src/record/state.ts');
  const { freshRecord } = await vite.ssrLoadModule('/src/game/fresh.ts');
  const { customerBuildV183 } = await vite.ssrLoadModule('/src/customers/walk-in.ts');
  const { loadTexts } = await vite.ssrLoadModule('/src/customers/texts.ts');
  await loadTexts();
  await vite.close();
  const save = JSON.parse(lateGame(500));
  setState({ ...freshRecord(save), ...save });
  return () => {
    const from = performance.now();
    for (let n = 0; n < 100; n++) customerBuildV183();
    return performance.now() - from;
  };
}

/** A game with real things of every kind. */
async function furnish() {
  const { module: items } = await runnerImport('./src/items/make.ts');
  const { module: catalogue } = await runnerImport('./src/items/catalogue.ts');
  const inv = Array.from({ length: 600 }, (_, n) => {
    const row = catalogue.ITEM_DB_NONXS[n % catalogue.ITEM_DB_NONXS.length];
    return items.revealItem(items.makeItem(row, { authentic: n < 100 || n % 4 > 0, buy: 1000 }));
  });
  const gallery = { items: inv.splice(0, 100), throneId: null };
  return JSON.stringify({ player: '陈三金', day: 200, cash: 900_000, rep: 60, shopLv: 9, inv, gallery });
}

/** The page with the script and the style sheet that it names; what comes later doesn't count. */
function firstLoad() {
  const page = readFileSync(`${DIST}index.html`, 'utf8');
  const named = [...page.matchAll(/"\.\/(built\/[^"]+\.(?:js|css))"/g)].map(([, file]) => file);
  const sizes = ['index.html', ...named].map(
    // The title page's own letters stand in the style sheet.
    (file) => gzipSync(readFileSync(DIST + file, 'utf8').replace(/data:font[^)]*/g, '')).length,
  );
  return sizes.reduce((sum, size) => sum + size, 0) / 1024;
}

function lateGame(items) {
  const reading = { trueState: 'a', playerState: null, seen: false };
  const dims = Object.fromEntries(['包浆', '款识', '料质', '做工'].map((dim) => [dim, reading]));
  const type = { name: '青花缠枝碗', cat: '瓷器', minV: 1828, maxV: 27_425, era: ['清末'] };
  const item = { ...type, type, dims, authentic: true, known: true, trueValue: 9000, genuineValue: 9000 };
  const save = { player: '陈三金', day: 200, cash: 900_000, rep: 60, inv: [] };
  // A load completes the items: each takes up some 900 characters then.
  for (let n = 0; n < items; n++) save.inv.push({ ...item, id: `it-${n}` });
  return JSON.stringify(save);
}
