import { readdirSync, readFileSync } from 'node:fs';
import { posix } from 'node:path';
import { expect, it } from 'vitest';

/** The folders from top to bottom: each may import only from those after it. Types may come from anywhere. */
const HOUSE = `
  game
  week
  jade elite duel workshop tomb
  services restorer commissions channels family warehouse customers events story economy appraisal museum
  items
  people shop money
  page
  record
  head
  host core
`
  .trim()
  .split(/\s+/);

const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .map((file) => file.replace(/\\/g, '/'))
  .filter((file) => /^\w+\/.*(?<!\.(?:test|fixture|d))\.tsx?$/.test(file));

const IMPORT = /^(?:import|export) (?!type )(?:[^'";]*? from )?'(\.[^']+)'/gm;

const roomOf = (file: string): string => file.split('/')[0] as string;

const imports = files.flatMap((file) =>
  [...readFileSync(`src/${file}`, 'utf8').matchAll(IMPORT)].map(([, path]) => ({
    file,
    target: posix.join(posix.dirname(file), path as string),
  })),
);

it('every folder has its floor and imports only what stands below it', () => {
  const rooms = new Set(files.map(roomOf));
  expect([...rooms].filter((room) => !HOUSE.includes(room))).toEqual([]);
  const upwards = imports.filter(
    ({ file, target }) =>
      roomOf(file) !== roomOf(target) && HOUSE.indexOf(roomOf(file)) > HOUSE.indexOf(roomOf(target)),
  );
  expect(upwards.map(({ file, target }) => `${file} imports ${target}`)).toEqual([]);
});

it('no two modules of a folder differ only in capitals: to many disks they are one', () => {
  const names = files.map((file) => file.replace(/\.tsx?$/, '').toLowerCase());
  expect(files.filter((_, i) => names.indexOf(names[i] as string) !== i)).toEqual([]);
});

it('what lies in a late folder is loaded when it is needed, never with the page', () => {
  const early = imports.filter(({ file, target }) => target.includes('/late/') && !file.includes('/late/'));
  expect(early.map(({ file, target }) => `${file} imports ${target}`)).toEqual([]);
});

/** Class selectors that stand alone, and so apply to the whole page, with the rooms that style them. */
const dressed = new Map<string, Set<string>>();
/** Those in a lazy-loaded (`late/`) style sheet, with their room. */
const dressedLate = new Map<string, string>();
for (const entry of readdirSync('src', { recursive: true, encoding: 'utf8' })) {
  const sheet = entry.replace(/\\/g, '/');
  if (!sheet.endsWith('.css')) continue;
  const css = readFileSync(`src/${sheet}`, 'utf8').replace(/\/\*[\s\S]*?\*\//g, '');
  for (const [, selectors] of css.matchAll(/([^{}]+)\{/g)) {
    for (const selector of (selectors as string).split(',')) {
      const bare = /^\.([\w-]+)$/.exec(selector.trim())?.[1];
      if (!bare) continue;
      dressed.set(bare, (dressed.get(bare) ?? new Set()).add(roomOf(sheet)));
      if (sheet.includes('/late/')) dressedLate.set(bare, roomOf(sheet));
    }
  }
}

it('no two rooms dress the same class: there is one style sheet for all', () => {
  // Every room may add rules to the classes of `page/`.
  const rooms = [...dressed].map(([bare, by]) => [bare, [...by].filter((room) => room !== 'page')] as const);
  expect(rooms.filter(([, by]) => by.length > 1)).toEqual([]);
});

it('what a late part dresses is worn nowhere else', () => {
  const strangers = files
    .filter((file) => file.endsWith('.tsx') && roomOf(file) !== 'page')
    .flatMap((file) => {
      const code = readFileSync(`src/${file}`, 'utf8');
      const worn = [...code.matchAll(/\bclass=(?:"([^"]*)"|\{([^\n]*))/g)].flatMap(
        ([, plain, worked = '']) =>
          plain === undefined
            ? [...worked.matchAll(/'([^']*)'|`([^`]*)`/g)].map(([, text, pattern = '']) => text ?? pattern)
            : [plain],
      );
      const classes = new Set(worn.join(' ').split(/\s+/));
      return [...classes]
        .filter((name) => dressedLate.has(name) && !dressed.get(name)?.has('page'))
        .filter((name) => dressedLate.get(name) !== roomOf(file))
        .map((name) => `${file} wears .${name} of ${dressedLate.get(name)}`);
    });
  expect(strangers).toEqual([]);
});
