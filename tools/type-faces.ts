import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { ICONS } from '../src/page/icons.table.ts';
import { SIGNS } from '../src/page/signs.table.ts';
import { outliner } from './outline.ts';
import { writeFace } from './type-face.ts';

const ROOT = fileURLToPath(new URL('..', import.meta.url));
const OUT = join(ROOT, '.cache/faces');

const PACKAGES = 'node_modules/@fontsource';
const FACES = [
  ['sign', 'Ma Shan Zheng', 400, 'ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal.woff2'],
  ['text', 'Noto Serif SC', 600, 'noto-serif-sc/files/noto-serif-sc-chinese-simplified-600-normal.woff2'],
  ['bold', 'Noto Serif SC', 900, 'noto-serif-sc/files/noto-serif-sc-chinese-simplified-900-normal.woff2'],
] as const;

/**
 * Cuts the type faces down to what the game can show, and makes the one of the pictorial characters.
 * They lie in .cache/faces/ with their style sheet; each is made again only when its letters changed.
 *
 * A face comes in three files: the few letters of the title page, which stand in the style sheet itself
 * so that the first picture is the final one; the common characters, for all texts and for names that
 * players type; and the rare ones in the game's texts.
 */
export function typeFaces(): Plugin {
  return { name: 'type-faces', config: makeFaces };
}

async function makeFaces(): Promise<void> {
  mkdirSync(OUT, { recursive: true });
  const common = commonLetters();
  const page = readFileSync(join(ROOT, 'index.html'), 'utf8');
  const signs = lettersOf([...page.matchAll(/class="sign">([^<]*)/g)].join(''));
  // The space belongs to each: a line takes its height from the face that has it.
  const title = { sign: ` ${signs}`, text: ASCII + lettersOf(page), bold: ' ' };
  const rare = lettersOf(sources().join('')).replace(new RegExp(`[${common}]`, 'g'), '');
  const jobs = [once('icons', JSON.stringify([ICONS, SIGNS]), drawIcons)];
  const rules = [() => faceRule('Market Icons', 400, './icons.woff', SIGNS.map(([signs]) => signs).join(''))];
  for (const [name, family, weight, file] of FACES) {
    for (const [part, letters] of Object.entries({ common: ASCII + common, rare, title: title[name] })) {
      const face = `${name}-${part}.woff`;
      const address = () =>
        part === 'title'
          ? `data:font/woff;base64,${readFileSync(join(OUT, face)).toString('base64')}`
          : `./${face}`;
      rules.push(() => faceRule(family, weight, address(), part === 'common' ? '' : letters));
      jobs.push(
        once(`${name}-${part}`, letters, () =>
          subsetFont(readFileSync(join(ROOT, PACKAGES, file)), letters, WOFF),
        ),
      );
    }
  }
  await Promise.all(jobs);
  replaceFile('faces.css', rules.map((rule) => rule()).join('\n'));
}

// Larger than WOFF 2, but a weak phone unpacks it many times faster, and does so while the player waits.
const WOFF = { targetFormat: 'woff' } as const;

async function drawIcons(): Promise<Buffer> {
  const outline = await outliner();
  const glyphs = SIGNS.map(([characters, drawing]) => ({
    characters: [...characters].map((character) => character.codePointAt(0) as number),
    contours: outline(typeof drawing === 'string' ? ICONS[drawing] : drawing),
  }));
  return subsetFont(writeFace('Market Icons', glyphs), `${lettersOf(JSON.stringify(SIGNS))}\ufe0f`, WOFF);
}

/** Later rules win where two have a letter; one without letters serves for all that are left. */
function faceRule(family: string, weight: number, address: string, letters: string): string {
  const codes = [...letters].map((letter) => `U+${letter.codePointAt(0)?.toString(16)}`);
  const range = codes.length ? `unicode-range:${codes.join()};` : '';
  return `@font-face{font-family:'${family}';font-weight:${weight};font-display:swap;${range}src:url(${address}) format('woff')}`;
}

/** Makes a face unless it was already made from the same source. */
async function once(name: string, source: string, make: () => Promise<Buffer>): Promise<void> {
  const mark = join(OUT, `${name}.made`);
  const sum = createHash('sha1').update(source).digest('hex');
  if (existsSync(join(OUT, `${name}.woff`)) && existsSync(mark) && readFileSync(mark, 'utf8') === sum) return;
  replaceFile(`${name}.woff`, await make());
  replaceFile(`${name}.made`, sum);
}

/** Writes a file in one step: another build may be reading it. */
function replaceFile(name: string, content: Buffer | string): void {
  const fresh = join(OUT, `${name}.${process.pid}`);
  writeFileSync(fresh, content);
  renameSync(fresh, join(OUT, name));
}

const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

/** The letters of a text that are not plain ASCII. */
const lettersOf = (text: string): string => [...new Set(text.match(/[^\0-\x7f]/gu))].sort().join('');

/** The text of every file that can hold something the player reads. */
const sources = (): string[] =>
  readdirSync(join(ROOT, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => readFileSync(join(ROOT, 'src', file), 'utf8'));

/** The 3755 common characters that GB 2312 puts first, and its signs. */
function commonLetters(): string {
  const codes: number[] = [];
  for (let row = 0xa1; row <= 0xd7; row++) {
    if (row === 0xa4) row = 0xb0;
    for (let cell = 0xa1; cell <= 0xfe; cell++) codes.push(row, cell);
  }
  return lettersOf(new TextDecoder('gb2312').decode(new Uint8Array(codes))).replace(/\ufffd/g, '');
}
