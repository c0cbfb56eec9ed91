import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { SIGNS } from './signs.table';

it('every pictorial character of the texts has a drawing, so that it looks alike on every phone', () => {
  const drawn = SIGNS.map(([characters]) => characters).join('');
  const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!\.test)\.tsx?$/.test(file),
  );
  const missing = files.flatMap((file) =>
    (readFileSync(`src/${file}`, 'utf8').match(/\p{Extended_Pictographic}/gu) ?? [])
      .filter((character) => !drawn.includes(character))
      .map((character) => `${character} in ${file}: add it to a row of page/signs.table.ts`),
  );
  expect([...new Set(missing)]).toEqual([]);
});

it('draws no character twice', () => {
  const all = SIGNS.flatMap(([characters]) => [...characters]);
  expect(all.filter((character, i) => all.indexOf(character) !== i)).toEqual([]);
});
