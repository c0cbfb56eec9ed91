import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { expect, it } from 'vitest';
import { DIM_BEST_IMG, DIM_TOOL_IMG } from './appraisal/tools';
import { outlinePath } from './items/catalogue/picture';
import { lightImageProps, thumbOf } from './page/thumb';
import { SHOP_FACE_PLAQUES } from './shop/shop-faces.table';

const PICTURE = /assets\/[^'"`()\s]+\.(?:png|jpe?g|webp)/g;

/** A table for old saves, which may name pictures that no longer exist. */
const NAMES_ONLY = 'items/catalogue/art-files.table.ts';

const tables = Object.entries(import.meta.glob<object>('./**/*.table.{ts,tsx}', { eager: true }))
  .filter(([file]) => !file.endsWith(NAMES_ONLY))
  .map(([, table]) => ({ ...table }));

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .map((file) => file.replace(/\\/g, '/'))
  .filter((file) => /(?<!\.(?:test|fixture|d))\.(?:tsx?|css)$/.test(file) && file !== NAMES_ONLY);

/** Every picture path in a table, however deeply nested. */
function pathsIn(value: unknown, seen = new Set<unknown>()): string[] {
  if (typeof value === 'string') return value.match(PICTURE) ?? [];
  if (typeof value !== 'object' || value === null || seen.has(value)) return [];
  seen.add(value);
  return Object.entries(value).flatMap(([key, inner]) => [...pathsIn(key), ...pathsIn(inner, seen)]);
}

/** Every picture that the game may load. */
function named(): string[] {
  const written = sources.flatMap((file) => readFileSync(`src/${file}`, 'utf8').match(PICTURE) ?? []);
  const fronts = SHOP_FACE_PLAQUES.map((_, level) => `assets/shop_lv${level + 1}.webp`);
  const all = [
    ...written.filter((path) => !path.includes('$')),
    ...pathsIn([...tables, DIM_TOOL_IMG, DIM_BEST_IMG, fronts]),
  ];
  return [...new Set(all.flatMap((path) => [path, thumbOf(path), lightImageProps(path).src]))].sort();
}

/** Pictures of items that can be in the warehouse. */
const PIECE = /\/(?:(?:art|relic|db_heir|gp|tomb_item)_|gallery\/)/;

it('every piece that can come under the hammer has its shape', () => {
  const jades = readdirSync('public/dianshi/gallery').map((file) => `dianshi/gallery/${file}`);
  const pieces = [...named().filter((path) => !path.includes('/thumb/')), ...jades].filter((path) =>
    PIECE.test(path),
  );
  expect(pieces.length).toBeGreaterThan(700);
  expect(pieces.filter((path) => !existsSync(`public/${outlinePath(path)}`))).toEqual([]);
});

const bytes = (path: string) => statSync(`public/${path}`).size;

it('every picture that a table or a screen names is there, and light enough for a phone', () => {
  const paths = named();
  expect(paths.length).toBeGreaterThan(600);
  expect(paths.filter((path) => !existsSync(`public/${path}`))).toEqual([]);
  const heavy = paths.filter((path) => {
    if (path.includes('/thumb/')) return bytes(path) > 14_000;
    return /\/(?:art|contact|cust|rw_npc|sp|stone|tool)_/.test(path) && bytes(path) > 60_000;
  });
  expect(heavy).toEqual([]);
  expect(paths.reduce((sum, path) => sum + bytes(path), 0)).toBeLessThan(30_000_000);
});
