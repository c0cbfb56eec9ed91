import { type ChildProcess, spawn } from 'node:child_process';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliDecompressSync } from 'node:zlib';
import { expect, it } from 'vitest';
import { FILE_ADDRESS } from './browser';

/** Unpacks the Chromium 64 that the package `chrome-aws-lambda` contains. */
function oldChromium(): string {
  const program = '.cache/chromium-64/chromium';
  if (!existsSync(program)) {
    mkdirSync('.cache/chromium-64', { recursive: true });
    const packed = readFileSync('node_modules/chrome-aws-lambda/bin/chromium.br');
    writeFileSync(program, brotliDecompressSync(packed), { mode: 0o755 });
  }
  return program;
}

/**
 * Plays the game in the page, and returns the screens passed. Taps a button only if it is the topmost element at its
 * centre. This browser reports positions within a zoomed panel before zooming. (No comments inside: the function is
 * sent to the page in one line.)
 */
async function play(): Promise<string> {
  const wait = (ms: number) => new Promise((done) => setTimeout(done, ms));
  const seen: string[] = [];
  const come = async (element: string) => {
    for (let tries = 0; !document.querySelector(element) && tries < 300; tries++) await wait(100);
  };
  const tap = async (button: string, next: string) => {
    await come(button);
    const there = document.querySelector(button) as HTMLElement;
    const lies = () => {
      const { left, top, width, height } = there.getBoundingClientRect();
      let zoom = 1;
      for (let part: Element | null = there; part; part = part.parentElement) {
        zoom *= Number(getComputedStyle(part).getPropertyValue('zoom')) || 1;
      }
      return there.contains(document.elementFromPoint((left + width / 2) * zoom, (top + height / 2) * zoom));
    };
    for (let tries = 0; !lies() && tries < 300; tries++) await wait(100);
    if (!lies()) throw Error(`${button} is covered`);
    there.click();
    await wait(300);
    await come(`#screen-${next}.active`);
    const screen = document.querySelector('.screen.active');
    seen.push(screen ? screen.id : 'none');
  };
  await tap('#consentAgree', 'title');
  await tap('#btnStart', 'create');
  await tap('#btnCreateStart', 'shop');
  await tap('#storyClose', 'shop');
  await tap('#guideModal button[class*=panel-x]', 'shop');
  await tap('[data-screen=screen-wh]', 'wh');
  await tap('[data-screen=screen-gamble]', 'gamble');
  await tap('.pick', 'gamble');
  await tap('[data-screen=screen-shop]', 'shop');
  return seen.join(' ');
}

/** Runs a function in the page, which returns its result through the console. */
function run(
  browser: ChildProcess,
  script: () => Promise<string>,
): Promise<{ answer: string; errors: string[] }> {
  const errors: string[] = [];
  const say = "function (answer) { console.log('ANSWER ' + answer + '.') }";
  const line = `(${script})().then(${say}, ${say})`.replace(/\n/g, ' ');
  let output = '';
  let asked = false;
  return new Promise((resolve) => {
    browser.stderr?.on('data', (text) => {
      output += text;
      if (!asked && output.includes('Type a Javascript expression')) {
        asked = true;
        browser.stdin?.write(`${line}\n`);
        // The page only runs on between two inputs.
        setInterval(() => browser.stdin?.write('0\n'), 100).unref();
      }
      const answer = /ANSWER (.*?)\./.exec(output)?.[1];
      if (answer === undefined) return;
      errors.push(...(output.match(/Uncaught.*/g) ?? []));
      resolve({ answer, errors });
    });
  });
}

it.runIf(process.platform === 'linux' && process.arch === 'x64')(
  'the oldest web view starts the game from a file, begins a new one and switches screens',
  async () => {
    const profile = mkdtempSync(join(tmpdir(), 'old-webview-'));
    const browser = spawn(oldChromium(), [
      ...['--headless', '--no-sandbox', '--single-process', '--no-zygote', '--disable-gpu', '--repl'],
      ...['--window-size=390,844', `--user-data-dir=${profile}`, FILE_ADDRESS],
    ]);
    browser.stdin.on('error', () => {});
    try {
      const { answer, errors } = await run(browser, play);
      expect(answer).toBe(
        'screen-title screen-create screen-shop screen-shop screen-shop screen-wh screen-gamble screen-gamble screen-shop',
      );
      expect(errors).toEqual([]);
    } finally {
      browser.kill('SIGKILL');
      rmSync(profile, { recursive: true, force: true });
    }
  },
);
