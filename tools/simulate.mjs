// Simulates many shops in both economies, run by a bold and a careful player, and prints how they fare:
// npm run simulate -- [shops] [weeks] [origins]
// With COUNTER=1 both sell only over their own counter.
import { fork } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { Window } from 'happy-dom';
import { build, runnerImport } from 'vite';
import { ECONOMIES, report } from './simulated-report.mjs';

const SELF = fileURLToPath(import.meta.url);
/** Number of sellers per shop on whom a skilled appraiser with all tools is tested. */
const SELLERS = 20;
const [shops = 200, weeks = 60] = process.argv.slice(2, 4).map(Number);
const chosen = process.argv.slice(4);
const origins = chosen.length ? chosen : Object.keys(ECONOMIES);

if (process.send) process.once('message', playShops);
else {
  const folder = mkdtempSync(join(tmpdir(), 'shops-'));
  try {
    const player = await buildPlayer(folder);
    for (const origin of origins) {
      const onlyCounter = !!process.env.COUNTER;
      const bold = await playAll(player, origin, { onlyCounter });
      const careful = await playAll(player, origin, { onlyCounter, careful: true });
      report(origin, weeks, { 'the bold player': bold, 'the careful player': careful });
    }
  } finally {
    rmSync(folder, { recursive: true });
  }
}

/** Bundles the simulated player and the game into one file; returns its URL. */
async function buildPlayer(outDir) {
  const { module } = await runnerImport('./tools/picture-list.ts');
  await build({
    configFile: false,
    publicDir: false,
    logLevel: 'error',
    plugins: [module.pictureList()],
    ssr: { noExternal: true },
    build: {
      ssr: './tools/simulated-player.ts',
      outDir,
      rollupOptions: { output: { entryFileNames: 'player.mjs' } },
    },
  });
  return pathToFileURL(join(outDir, 'player.mjs')).href;
}

/** Spreads the shops over one process per CPU core. */
async function playAll(player, origin, manner) {
  const hands = Math.min(shops, availableParallelism());
  const shares = Array.from({ length: hands }, (_, hand) => {
    const seeds = Array.from({ length: shops }, (_, n) => n + 1).filter((seed) => seed % hands === hand);
    return new Promise((resolve, reject) => {
      const worker = fork(SELF, process.argv.slice(2));
      worker.once('message', resolve);
      worker.once('exit', () => reject(new Error('a worker gave up')));
      worker.send({ player, origin, manner, seeds });
    });
  });
  return (await Promise.all(shares)).flat();
}

async function playShops({ player, origin, manner, seeds }) {
  // An empty page: drawing finds no elements, and costs next to nothing.
  const window = new Window();
  const { document, HTMLElement, Element } = window;
  Object.assign(globalThis, { window, document, HTMLElement, Element });
  globalThis.requestAnimationFrame = () => 0;
  // Every question is answered with yes: the bail is paid.
  window.confirm = () => true;
  const { playShop, measureAppraisals, habits } = await import(player);
  Object.assign(habits, manner);
  const played = seeds.map((seed) => {
    const errors = [];
    console.error = (...what) => errors.push(what.map((one) => one?.stack ?? one).join(' '));
    try {
      const past = playShop(origin, seed, weeks);
      // Appraisals don't depend on who buys, so one player is enough.
      const eye = habits.careful ? undefined : measureAppraisals(origin, seed, SELLERS);
      return { seed, errors, past, eye };
    } catch (error) {
      return { seed, errors: [...errors, error.stack], past: [] };
    }
  });
  process.send(played, () => process.exit());
}
