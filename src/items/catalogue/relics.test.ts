import { afterEach, describe, expect, it } from 'vitest';
import { isRelicDeep, relicArtByName, relicCatByName } from './relics';
import { relicTables } from './relics.table';

describe('a one-of-a-kind relic', () => {
  it.each([
    [{ type: { xs: true } }, true],
    [{ cat: '稀世珍宝' }, true],
    [{ tags: ['稀世珍宝'] }, true],
    [{ id: 'relic-7' }, true],
    [{ type: { art: 'assets/art_relic_jinshou.webp' } }, true],
    [{ name: '春秋青铜剑', id: 'it-1', tags: [], type: { art: 'assets/art_x.webp' } }, false],
    ['relic-7', false],
    [null, false],
  ])('%j: %s', (thing, relic) => expect(isRelicDeep(thing)).toBe(relic));
});

describe('a relic known by name', () => {
  afterEach(() => {
    relicTables.treasures = {};
  });

  it('is looked up in the tables, the catalogue and what older saves called it', () => {
    relicTables.treasures = { t: { name: '和氏璧', cat: '绝世孤品', catReal: '杂项', img: 'assets/t.webp' } };
    expect(['和氏璧', '米芾紫金砚', '马王堆青铜神树', '夜明珠', '一只碗', ''].map(relicCatByName)).toEqual([
      '杂项',
      '文房',
      '青铜',
      '玉器',
      '',
      '',
    ]);
    expect([relicArtByName('和氏璧'), relicArtByName('夜明珠')]).toEqual(['assets/t.webp', '']);
  });
});
