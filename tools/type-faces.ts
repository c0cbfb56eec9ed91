import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import subsetFont from 'subset-font';
import type { Plugin } from 'vite';
import { ICONS } from '../src/page/icons.table.ts';
import { SIGNS } from '../src/page/signs.table.ts';
import { lettersOfFace } from './face-letters.ts';
import { outliner } from './outline.ts';
import { writeFace } from './type-face.ts';

const ROOT = fileURLToPath(new URL('..', import.meta.url));
const OUT = join(ROOT, '.cache/faces');

const FACES = [
  ['sign', 'Ma Shan Zheng', 400, 'ma-shan-zheng'],
  ['text', 'Noto Serif SC', 600, 'noto-serif-sc'],
  ['bold', 'Noto Serif SC', 900, 'noto-serif-sc'],
] as const;

const packaged = (source: string, file: string): Buffer =>
  readFileSync(join(ROOT, 'node_modules/@fontsource', source, file));

/** One of a package's files for a font. */
const readFontFile = (source: string, weight: number, part: string): Buffer =>
  packaged(source, `files/${source}-${part}-${weight}-normal.woff2`);

/** Files with the texts that a new player reads up to the first look at the counter. */
const START_TEXT_FILES = [
  'index.html',
  'src/game/CreateScreen.tsx',
  'src/game/policy-question.tsx',
  'src/game/frame',
  'src/appraisal/ApprCard.tsx',
  'src/appraisal/DimRing.tsx',
  'src/appraisal/TagPanel.tsx',
  'src/customers/arrive/starter.table.ts',
  'src/game/lifecycle.tsx',
  'src/page/sounds/buttons.tsx',
  'src/story/late/guide.tsx',
  'src/story/opening.ts',
];
/** The tutorial that follows; a few of its words are bold. */
const TUTORIAL_FILE = 'src/story/late/guide.table.tsx';
/** Other texts of the first weeks; none of them is bold. */
const FIRST_WEEKS_TEXT_FILES = [
  'src/economy/market-events.table.ts',
  'src/economy/rumors.table.ts',
  'src/economy/weather.table.ts',
  'src/people/origins.table.ts',
  'src/story/arcs.table.ts',
];

/** The tips, of which each of the first weeks brings one. */
const heard = (): string =>
  [...textsOf('src/customers/late/clues.table.ts').matchAll(/\btext: '([^']*)/g)]
    .map(([, tip]) => tip)
    .join('');

/** Minimum share of all texts for a character to count as frequent, or as occasional. */
const MIN_FREQUENT_SHARE = 0.0008;
const MIN_OCCASIONAL_SHARE = 0.00006;

/**
 * Characters drawn in the text font even within brush titles. The brush font centres punctuation, which readers expect
 * at the lower left; its 料 looks like 科, and its 4 like a 9.
 */
const BRUSH_FONT_EXCLUSIONS = '，。、；：料0123456789';

const NAME = 'virtual:type-faces';
/** Names the module's chunk: some web hosts leave out files whose names begin with "_", as `\0${NAME}` would. */
const LIST = 'type-faces';

/**
 * Subsets the game's fonts to the characters that it can show, and makes the icon font for the emoji. The files are in
 * .cache/faces/; each is rebuilt only when its characters have changed.
 *
 * Each font is split into five files, by the texts as they are: the few characters of the title page, inlined in the
 * style sheet so that the first paint is the final one; those that a new player meets first, and the most frequent; the
 * occasional ones; the rare ones; and the remaining common characters, for names that players type. What the package
 * keeps in separate files has files of its own. The browser fetches a file when it first shows one of its characters.
 * `virtual:type-faces` lists all files but the first, as family, weight, address and code points.
 */
export function typeFaces(): Plugin {
  let made: Faces = { later: [], strays: [], unwritten: '' };
  let building = false;
  const addressOf = ({ file }: Later): string => {
    if (!building) return `/.cache/faces/${file}`;
    const sum = createHash('sha1')
      .update(readFileSync(join(OUT, file)))
      .digest('hex');
    return `built/${file.replace('.', `-${sum.slice(0, 8)}.`)}`;
  };
  return {
    name: 'type-faces',
    config: async (_, { command }) => {
      building = command === 'build';
      made = await makeFaces();
    },
    resolveId: (id) => (id === NAME ? LIST : undefined),
    load: (id) => (id === LIST ? listOf(made, addressOf) : undefined),
    // Removes U+FE0F, which keyboards put after an emoji: it makes Safari show a coloured one of its own.
    transform: (code) => (code.includes('\ufe0f') ? code.replace(/\ufe0f/g, '') : undefined),
    generateBundle() {
      for (const face of [...made.later, ...made.strays]) {
        const source = readFileSync(join(OUT, face.file));
        this.emitFile({ type: 'asset', fileName: addressOf(face), source });
      }
    },
  };
}

interface Later {
  family: string;
  weight: number;
  file: string;
  letters: string;
}

interface Faces {
  later: Later[];
  /** Files for the few characters that the packages keep separately. */
  strays: Later[];
  /** Characters that the game uses and the brush font lacks. */
  unwritten: string;
}

/** Source of `virtual:type-faces`. Fonts with the same characters share one list. */
function listOf({ later, strays, unwritten }: Faces, addressOf: (face: Later) => string): string {
  const lists = [...new Set([...later, ...strays].map(({ letters }) => codesOf(letters)))];
  const rows = (faces: Later[]) =>
    faces.map((face) => {
      const [family, address] = [face.family, addressOf(face)].map((text) => JSON.stringify(text));
      return `[${family}, ${face.weight}, ${address}, codes${lists.indexOf(codesOf(face.letters))}]`;
    });
  return [
    ...lists.map((codes, i) => `const codes${i} = ${JSON.stringify(encodeSteps(codes))};`),
    `export default [${rows(later).join()}];`,
    `export const strays = [${rows(strays).join()}];`,
    `export const unwritten = ${JSON.stringify(unwritten)};`,
  ].join('\n');
}

/** Code points of these characters as CSS ranges, but without the "U+" before each. */
function codesOf(letters: string): string {
  const runs: [first: number, last: number][] = [];
  for (const code of [...letters].map((letter) => letter.codePointAt(0) as number).sort((a, b) => a - b)) {
    const run = runs.at(-1);
    if (run && code <= run[1] + 1) run[1] = code;
    else runs.push([code, code]);
  }
  return runs.map((run) => [...new Set(run)].map((code) => code.toString(16)).join('-')).join();
}

/** The same code points, each as the difference to the one before: half the size to download. */
function encodeSteps(codes: string): string {
  let last = 0;
  return codes.replace(/\w+/g, (digits) => {
    const code = Number.parseInt(digits, 16);
    const step = code - last;
    last = code;
    return step.toString(16);
  });
}

async function makeFaces(): Promise<Faces> {
  mkdirSync(OUT, { recursive: true });
  const page = readFileSync(join(ROOT, 'index.html'), 'utf8');
  const signs = lettersOf([...page.matchAll(/class="sign">([^<]*)/g)].join(''));
  // Every font gets the space: a line takes its height from the font that has it.
  const title = { sign: ` ${signs}`, text: ASCII + lettersOf(page), bold: ' ' };
  const texts = textsOf('src');
  const han = lettersOf(texts).replace(/\P{Script=Han}/gu, '');
  const lessons = textsOf(TUTORIAL_FILE);
  const start = START_TEXT_FILES.map(textsOf).join('');
  const told = FIRST_WEEKS_TEXT_FILES.map(textsOf).join('');
  const often = commonest(texts, MIN_FREQUENT_SHARE);
  const usual = commonest(texts, MIN_OCCASIONAL_SHARE);
  const read = {
    sign: titlesOf(start + lessons + told),
    text: start + lessons + told + heard() + often,
    bold: start + boldOf(lessons) + often,
  };
  const common = commonLetters();
  const jobs = [once('icons', JSON.stringify([ICONS, SIGNS]), drawIcons)];
  const rules = [() => faceRule('Market Icons', 400, './icons.woff', SIGNS.map(([signs]) => signs).join(''))];
  const later: Later[] = [];
  const strays: Later[] = [];
  let unwritten = '';
  for (const [name, family, weight, source] of FACES) {
    const face = readFontFile(source, weight, 'chinese-simplified');
    // The browser would look for a character that a font declares and lacks in all of its files.
    const drawn = await drawnLetters(name, face);
    if (name === 'sign') for (const sign of BRUSH_FONT_EXCLUSIONS) drawn.delete(sign);
    const has = (letters: string) => [...letters].filter((letter) => drawn.has(letter)).join('');
    const all = has(lettersOf(texts));
    let missing = without(han, all + BRUSH_FONT_EXCLUSIONS);
    for (const [part, piece] of piecesWith(missing, source, weight)) {
      const file = `${name}-${part}`;
      const there = await drawnLetters(file, piece);
      const letters = [...missing].filter((letter) => there.has(letter)).join('');
      if (!letters) continue;
      jobs.push(once(file, letters, () => subsetFont(piece, letters, WOFF)));
      strays.push({ family, weight, file: `${file}.woff`, letters });
      missing = without(missing, letters);
    }
    if (name === 'sign') unwritten = missing;
    const first = has(ASCII + lettersOf(read[name]));
    const more = has(lettersOf(usual));
    const parts = {
      names: has(without(common, all)),
      rare: without(all, first + more),
      more: without(more, first),
      first,
      title: title[name],
    };
    // If two files declare a character, the browser takes the later one: so fonts can share their lists.
    const promises: Record<string, string> = { ...parts, rare: all, more };
    for (const [part, letters] of Object.entries(parts)) {
      const file = `${name}-${part}`;
      const options = { ...WOFF, keepFeatures: FEATURES };
      jobs.push(once(file, letters + FEATURES, () => subsetFont(face, letters, options)));
      if (part !== 'title')
        later.push({ family, weight, file: `${file}.woff`, letters: promises[part] ?? '' });
    }
    const data = () => readFileSync(join(OUT, `${name}-title.woff`)).toString('base64');
    rules.push(() => faceRule(family, weight, `data:font/woff;base64,${data()}`, title[name]));
  }
  await Promise.all(jobs);
  replaceFile('faces.css', rules.map((rule) => rule()).join('\n'));
  return { later, strays, unwritten };
}

/** Packages keep the rarest characters in small files of their own: returns those that declare any of `letters`. */
function piecesWith(letters: string, source: string, weight: number): [part: string, piece: Buffer][] {
  const promises: Record<string, string> = JSON.parse(packaged(source, 'unicode.json').toString());
  return Object.entries(promises).flatMap(([place, codes]) => {
    const ranges = codes.replace(/U\+/g, '').replace(/\w+/g, '\\u{$&}');
    const part = place.replace(/\W/g, '');
    return new RegExp(`[${ranges}]`, 'u').test(letters) ? [[part, readFontFile(source, weight, part)]] : [];
  });
}

// Larger than WOFF2, but a weak phone decompresses it many times faster, and does so while the player waits.
const WOFF = { targetFormat: 'woff' } as const;

/**
 * OpenType features to keep: the spacing of Chinese punctuation, and vertical text. The others would be a tenth of the
 * title page's fonts: they are for Latin words, and the game has hardly any.
 */
const FEATURES = ['chws', 'halt', 'vchw', 'vhal', 'vert'];

async function drawIcons(): Promise<Buffer> {
  const outline = await outliner();
  const glyphs = SIGNS.map(([characters, drawing]) => ({
    characters: [...characters].map((character) => character.codePointAt(0) as number),
    contours: outline(typeof drawing === 'string' ? ICONS[drawing] : drawing),
  }));
  return subsetFont(writeFace('Market Icons', glyphs), `${lettersOf(JSON.stringify(SIGNS))}\ufe0f`, WOFF);
}

/** The characters that a font has glyphs for, cached in a file. */
async function drawnLetters(name: string, face: Buffer): Promise<Set<string>> {
  const list = join(OUT, `${name}-${createHash('sha1').update(face).digest('hex').slice(0, 8)}.letters`);
  if (!existsSync(list)) {
    const whole = await subsetFont(face, undefined, { targetFormat: 'truetype', keepAllGlyphs: true });
    replaceFile(basename(list), [...lettersOfFace(whole)].join(''));
  }
  return new Set(readFileSync(list, 'utf8'));
}

/** The @font-face rule of a font with these characters. */
function faceRule(family: string, weight: number, address: string, letters: string): string {
  const codes = codesOf(letters).replace(/^|,/g, '$&U+');
  return `@font-face{font-family:'${family}';font-weight:${weight};font-display:swap;unicode-range:${codes};src:url(${address}) format('woff')}`;
}

/** Builds a font, unless it was already built from the same source. */
async function once(name: string, source: string, make: () => Promise<Buffer>): Promise<void> {
  const mark = join(OUT, `${name}.made`);
  const sum = createHash('sha1').update(source).digest('hex');
  if (existsSync(join(OUT, `${name}.woff`)) && existsSync(mark) && readFileSync(mark, 'utf8') === sum) return;
  replaceFile(`${name}.woff`, await make());
  replaceFile(`${name}.made`, sum);
}

/** Writes a file atomically, because another build may be reading it. */
function replaceFile(name: string, content: Buffer | string): void {
  const fresh = join(OUT, `${name}.${process.pid}`);
  writeFileSync(fresh, content);
  renameSync(fresh, join(OUT, name));
}

const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('');

/** The characters of a text that aren't ASCII. */
const lettersOf = (text: string): string => [...new Set(text.match(/[^\0-\x7f]/gu))].sort().join('');

/** `letters` without those in `others`. */
const without = (letters: string, others: string): string => {
  const there = new Set(others);
  return [...letters].filter((letter) => !there.has(letter)).join('');
};

/** The text of a file, or of every file below a folder that can hold something the player reads. */
function textsOf(path: string): string {
  const at = join(ROOT, path);
  if (!statSync(at).isDirectory()) return readFileSync(at, 'utf8');
  return readdirSync(at, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .map((file) => readFileSync(join(at, file), 'utf8'))
    .join('');
}

/** Titles, names and signs in a source text: only these are set in the brush font. The `lines` of a paper aren't. */
const titlesOf = (text: string): string =>
  [
    ...text
      .replace(/lines: \[[^\]]*\]/g, '')
      .matchAll(
        /(?:title|name|tag)[:=] ?['"]([^'"]+)|class="sign">([^<]*)|<h\d[^>]*>([^<{]*)|'([^'\n]{1,10})'/g,
      ),
  ]
    .flatMap((found) => found.slice(1))
    .join('');

/** Bold parts of a source text: headings, and words in tags of their own. */
const boldOf = (text: string): string =>
  [...text.matchAll(/(?:title|key): '([^']+)|<[\w]+[^>/]*>([^<{]+)/g)]
    .flatMap((found) => found.slice(1))
    .join('');

/** The non-ASCII characters that each make up more than this share of all in the texts. */
function commonest(texts: string, share: number): string {
  const counts = new Map<string, number>();
  const all = texts.match(/[^\0-\x7f]/gu) ?? [];
  for (const letter of all) counts.set(letter, (counts.get(letter) ?? 0) + 1);
  return [...counts].flatMap(([letter, count]) => (count > all.length * share ? letter : [])).join('');
}

/** The 3755 common characters of GB 2312 (its first level), and its symbols. */
function commonLetters(): string {
  const codes: number[] = [];
  for (let row = 0xa1; row <= 0xd7; row++) {
    if (row === 0xa4) row = 0xb0;
    for (let cell = 0xa1; cell <= 0xfe; cell++) codes.push(row, cell);
  }
  return lettersOf(new TextDecoder('gb2312').decode(new Uint8Array(codes))).replace(/\ufffd/g, '');
}
