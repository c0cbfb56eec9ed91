// Builds the game and benchmarks it in Chromium, as slow as on a cheap phone: the first visit, a later one, and every
// tap on the most used screens. `npm run bench -- FOLDER…` measures earlier builds beside it. The lowest result of
// several runs counts, because a busy machine only adds to it. `ONLY=visit` runs only the tables of that name.
import { createReadStream, existsSync, readFileSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, resolve } from 'node:path';
import { Readable } from 'node:stream';
import { fileURLToPath } from 'node:url';
import { createGzip, gzipSync } from 'node:zlib';
import { chromium } from 'playwright-core';
import { build, createServer as createVite, runnerImport } from 'vite';
import { findChromium } from './chromium.mjs';
import { quietPage } from './quiet-page.mjs';
import { SLOWDOWN, tapTimes } from './task-time.mjs';

const DIST = fileURLToPath(new URL('../dist', import.meta.url));
const SAVE_KEY = 'kexuan_lanqiao_save_v5';
const PHONE = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, isMobile: true, hasTouch: true };
const RUNS = Number(process.env.RUNS) || 3;

const [shop, stock, manage, jade, auction] = ['shop', 'wh', 'manage', 'gamble', 'auction'].map(
  (screen) => `[data-screen=screen-${screen}]`,
);
const more = '[data-screen=__more]';
const offer = ['.key', '.unit', '.pad-top .btn', '#fbClose'];
const sort = '.tool[title^=排序]';

/** Sequences of taps: name, maximum length of any tap's longest task in ms, and the selectors to tap. */
const WALKS = [
  ['what is prepared ahead', 50, []],
  [
    'the counter and a bargain',
    100,
    [
      '.counter-actions .btn',
      ...offer,
      '.nego-moves .btn:last-child',
      '#fbClose',
      ...offer,
      '.pad-top .btn + .btn',
    ],
  ],
  [
    'the warehouse',
    100,
    [stock, '.wh-row .btn', shop, stock, sort, sort, '.tools .tool:last-child'].concat([
      '.tick-all-over',
      '.multi-select .tool',
      '#whFilterSheet .chip + .chip',
      '#whFilterSheet .panel-foot .btn',
    ]),
  ],
  ['the management screen', 100, [manage, '.drawer:nth-child(3)', shop, manage]],
  [
    'the live room',
    100,
    [manage, '.drawer:nth-child(6)', '.live-drawer .btn', '.live-ware', '.live-foot .primary'].concat([
      '.live-pitches .btn',
      '.live-pitches .btn + .btn',
    ]),
  ],
  ['the bazaar', 100, [more, '.more-item:not([id])', shop]],
  ['the jade street', 80, [jade, '.at2', '[data-mode=window]', '.grip']],
  ['the stone workshop', 80, [jade, '#dsEntry', '.on-sale + .on-sale', '.ds-hero']],
  [
    'the tombs',
    80,
    [manage, '.drawer:nth-child(8)', '.rg-choice', '.rg-main', '.rg-ways button', '.rg-main', '.rg-pocket'],
  ],
  ['the duel', 80, [more, '#moreDoubao', '.duel .primary', '.duel .primary']],
  ['the hall', 80, ['.hall-door', '.hall-case']],
  ['the restoration bench', 80, [more, '#moreRestore']],
  ['the auctions', 80, [auction]],
  [
    'the family album',
    80,
    ['.shop-news .btn', '.fam-index button + button', '.fam-index button:last-child', '.fam-index button'],
  ],
  [
    'the private sale',
    80,
    [auction, '.back-doors .btn', '.room-paper .primary', '.room-foot .primary', '#confirmYes'].concat([
      '.standing-bid',
      '.room-acts .btn',
      '.room-foot .primary',
    ]),
  ],
  [
    'the night auction',
    80,
    [auction, '.back-doors .btn + .btn', '.room-paper .primary', '.room-foot .primary'].concat([
      '.night-choice .primary',
      '.my-paddle',
    ]),
  ],
  ['closing a week', 250, ['#btnNextDay', '#closeYes']],
];

await build({ logLevel: 'warn' });
const builds = [DIST, ...process.argv.slice(2).map((folder) => resolve(folder))];
const browser = await chromium.launch({ executablePath: findChromium() });

await table('a first visit', (folder) => visiting(folder), { content: 500, answer: 750, KB: 1500 });
await table('a first visit without a tap', (folder) => resting(folder), { quiet: 900 });
await table('a later visit', (folder) => visiting(folder, true), { content: 500, answer: 750 });
for (const [items, save] of Object.entries(await saves())) {
  for (const [name, goal, taps] of WALKS) {
    await table(`${name}, ${items} items`, (folder) => walking(folder, save, taps), goal);
  }
}
await browser.close();
console.log(`${await doorway()} ms  a hundred sellers walking in, on this machine (at most 300)`);
console.log(`${firstLoad()} KB  page, script and style sheet, gzipped (at most 300)`);

/** Measures every build in turn, several times, and prints the lowest figures; one that misses its goal is marked. */
async function table(what, measure, goals) {
  if (!what.includes(process.env.ONLY ?? '')) return;
  const lowest = builds.map(() => ({}));
  for (let run = 0; run < RUNS; run++) {
    for (const [i, folder] of builds.entries()) {
      for (const [name, figure] of Object.entries(await measure(folder))) {
        lowest[i][name] = Math.min(lowest[i][name] ?? Number.POSITIVE_INFINITY, figure);
      }
    }
  }
  console.log(`\n${what}${typeof goals === 'number' ? `: ms of the longest task, at most ${goals}` : ''}`);
  for (const name of Object.keys(lowest[0])) {
    const goal = typeof goals === 'number' ? goals : goals[name];
    const figures = lowest.map((build) => `${build[name]}${build[name] > goal ? ' !' : '  '}`.padStart(8));
    console.log(`${figures.join('')}  ${name}${typeof goals === 'number' ? '' : ` (at most ${goal})`}`);
  }
}

/** Measures a sequence of taps. A tap that occurs twice is reported twice: the first time is often the slowest. */
async function walking(folder, save, taps) {
  const phone = await browser.newContext(PHONE);
  await phone.addInitScript(
    ([key, text]) => {
      let seed = 1990;
      Math.random = () => {
        seed = (seed * 48_271) % 2_147_483_647;
        return seed / 2_147_483_647;
      };
      Object.assign(localStorage, { kx_privacy_consent: 'granted', [key]: text });
      sessionStorage.setItem('kexuan_lanqiao_pending_continue_v1', '1');
    },
    [SAVE_KEY, save],
  );
  const { address, stop } = await serve(folder);
  const page = await phone.newPage();
  await page.goto(address);
  await page.waitForSelector('#app.started');
  if (taps.length) await page.waitForTimeout(3000);
  const times = await tapTimes(browser, page, taps);
  await phone.close();
  stop();
  return Object.fromEntries(times.map(({ tap, longest }, i) => [`${i + 1}. ${tap}`, longest]));
}

/** Measures the ms until the page is visible and answers a tap on "开始游戏", and what a new player downloads. */
async function visiting(folder, again = false) {
  const page = await quietPage(findChromium(), PHONE, () => {
    if (location.protocol !== 'http:') return;
    localStorage.setItem('kx_privacy_consent', 'granted');
    const tap = () => {
      document.getElementById('btnStart')?.click();
      if (document.querySelector('#screen-create.active')) window.answered = performance.now();
      else requestAnimationFrame(tap);
    };
    requestAnimationFrame(tap);
  });
  const { address, stop, sent } = await serve(folder);
  const visit = async () => {
    await page.slowDown(SLOWDOWN);
    await page.visit(address);
    const answer = await page.wait('window.answered');
    const content = await page.wait(`performance.getEntriesByName('first-contentful-paint')[0]?.startTime`);
    await page.slowDown(1);
    return { content: Math.round(content), answer: Math.round(answer) };
  };
  const figures = await visit();
  if (again) {
    await page.visit('about:blank');
    Object.assign(figures, await visit());
  } else {
    await new Promise((done) => setTimeout(done, 1000));
    await page.read(`document.getElementById('btnCreateStart').click()`);
    await page.wait(`!!document.querySelector('#app.started')`);
    figures.KB = Math.round(sent() / 1024);
  }
  await page.close();
  stop();
  return figures;
}

/** Measures the ms until the last long task has ended. */
async function resting(folder) {
  const page = await quietPage(findChromium(), PHONE, () => {
    if (location.protocol !== 'http:') return;
    localStorage.setItem('kx_privacy_consent', 'granted');
    window.quiet = 0;
    new PerformanceObserver((tasks) => {
      for (const { startTime, duration } of tasks.getEntries()) window.quiet = startTime + duration;
    }).observe({ entryTypes: ['longtask'] });
  });
  const { address, stop } = await serve(folder);
  await page.slowDown(SLOWDOWN);
  await page.visit(address);
  await new Promise((done) => setTimeout(done, 5000));
  const quiet = Math.round(await page.read('window.quiet'));
  await page.close();
  stop();
  return { quiet };
}

/** Serves a build as a web host does, and counts the bytes sent. */
async function serve(folder) {
  const types = {
    '.html': 'text/html',
    '.js': 'text/javascript',
    '.css': 'text/css',
    '.svg': 'image/svg+xml',
  };
  let bytes = 0;
  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url ?? '/', 'http://x');
    const file = join(folder, pathname === '/' ? 'index.html' : decodeURIComponent(pathname));
    if (!existsSync(file) || !statSync(file).isFile()) {
      response.writeHead(404).end();
      return;
    }
    const type = types[extname(file)];
    const packed = type ? { 'content-encoding': 'gzip', 'content-type': `${type}; charset=utf-8` } : {};
    response.writeHead(200, { 'cache-control': 'max-age=3600', ...packed });
    const content = Readable.from(type ? createReadStream(file) : slowly(createReadStream(file)));
    const line = type ? content.pipe(createGzip()) : content;
    line.on('data', (part) => {
      bytes += part.length;
    });
    line.pipe(response);
  });
  await new Promise((done) => server.listen(0, '127.0.0.1', done));
  return {
    address: `http://127.0.0.1:${server.address().port}/`,
    stop: () => {
      server.closeAllConnections();
      server.close();
    },
    sent: () => bytes,
  };
}

/** Sends pictures and music slowly, in small parts: even the best connection doesn't deliver a whole song at once. */
async function* slowly(content) {
  for await (const part of content) {
    yield part;
    await new Promise((done) => setTimeout(done, 5));
  }
}

/** Two saves with real items of every kind, and a seller at the counter whose item the player has appraised. */
async function saves() {
  const { module: items } = await runnerImport('./src/items/make.ts');
  const { module: catalogue } = await runnerImport('./src/items/catalogue/catalogue.ts');
  const { module: people } = await runnerImport('./src/customers/seller.fixture.ts');
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 9000, estHigh: 12_000, rel: 0.8 };
  const customer = people.seller('生手客', { ask: 8000, psych: 4000, selfVerdict });
  const game = (count, displayed) => {
    const inv = Array.from({ length: count }, (_, n) => {
      const row = catalogue.ITEM_DB_NONXS[n % catalogue.ITEM_DB_NONXS.length];
      return items.revealItem(items.makeItem(row, { authentic: n < displayed || n % 4 > 0, buy: 1000 }));
    });
    const gallery = { items: inv.splice(0, displayed), throneId: null };
    const shop = { shopLv: 9, decor: { storage: 17 }, inv, gallery, customer };
    const wealth = { loveF: [], loveM: [], cars: ['c8'], loveAff: {} };
    // Rich enough to enter every room, and without the tutorial of the tombs.
    const tomb = { slot: { version: 4, rgGuideClues1: true } };
    return JSON.stringify({
      player: '陈三金',
      day: 200,
      cash: 30_000_000_000,
      rep: 60,
      tomb,
      wealth,
      ...shop,
    });
  };
  return { 500: game(590, 100), 5: game(5, 0) };
}

/** Measures how long it takes to create sellers, outside the page, so that nothing is drawn or saved meanwhile. */
async function doorway() {
  const vite = await createVite({
    configFile: false,
    appType: 'custom',
    logLevel: 'error',
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  const { setState } = await vite.ssrLoadModule('/src/record/state.ts');
  const { freshRecord } = await vite.ssrLoadModule('/src/game/fresh.ts');
  const { customerBuildV183 } = await vite.ssrLoadModule('/src/customers/arrive/walk-in.ts');
  const { loadTexts } = await vite.ssrLoadModule('/src/customers/texts.ts');
  await loadTexts();
  const save = JSON.parse((await saves())[500]);
  setState({ ...freshRecord(save), ...save });
  const times = Array.from({ length: RUNS }, () => {
    const from = performance.now();
    for (let n = 0; n < 100; n++) customerBuildV183();
    return performance.now() - from;
  });
  await vite.close();
  return Math.round(Math.min(...times));
}

/** Gzipped size in KB of the page with the script and the style sheet that it links; lazy-loaded files don't count. */
function firstLoad() {
  const page = readFileSync(join(DIST, 'index.html'), 'utf8');
  const named = [...page.matchAll(/"\.\/(built\/[^"]+\.(?:js|css))"/g)].map(([, file]) => file);
  const sizes = ['index.html', ...named].map((file) => gzipSync(readFileSync(join(DIST, file))).length);
  return Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1024);
}
