// Finds a Chromium for the browser tests: the one named in CHROMIUM, one on the PATH, one in the usual places, or
// Playwright's own, which is installed here when there is no other.
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';

const NAMES = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome.exe',
  'msedge.exe',
];
const USUAL = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
  'C:/Program Files (x86)/Microsoft/Edge/Application/msedge.exe',
];

/** The path of an installed Chromium, or undefined. */
export function findChromium() {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((dir) => NAMES.map((name) => join(dir, name)));
  return [process.env.CHROMIUM, ...onPath, ...USUAL, chromium.executablePath()].find(
    (path) => path && existsSync(path),
  );
}

if (process.argv[1] === fileURLToPath(import.meta.url) && !findChromium()) {
  console.log('No Chromium found: installing one for the browser tests.');
  const cli = fileURLToPath(new URL('../node_modules/playwright-core/cli.js', import.meta.url));
  const { status } = spawnSync(process.execPath, [cli, 'install', 'chromium'], { stdio: 'inherit' });
  if (status !== 0) {
    console.error(
      'That failed. Install Chromium or Chrome yourself, or name one: CHROMIUM=/path/to/chrome npm test',
    );
    process.exit(1);
  }
}
