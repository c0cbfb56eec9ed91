import { expect, it } from 'vitest';
import { ALL_CATS } from '../items/catalogue/categories.table';
import { isRareItem, isUniqueTreasure } from '../items/catalogue/exclusive';
import { isRelicDeep } from '../items/catalogue/relics';
import { allGreen } from '../items/condition';
import { piece, play } from '../items/items.fixture';
import { TIANJI } from './omens.table';
import { redeem, uniqueCodeOf } from './treasures';
import { UNIQUE_TREASURE_LIST } from './treasures.table';

it('each omen announces a treasure with a code of its own in either economy, one for each category but stamps', () => {
  expect(TIANJI.map(({ name }) => name)).toEqual(UNIQUE_TREASURE_LIST.map(({ name }) => name));
  const codes = [false, true].flatMap((realWorld) => {
    play({ realWorld });
    return TIANJI.map(({ name }) => uniqueCodeOf(name));
  });
  expect(codes.filter((code) => !/^[2-9A-HJ-NP-Z]{12}$/.test(code))).toEqual([]);
  expect(new Set(codes).size).toBe(codes.length);
  expect(UNIQUE_TREASURE_LIST.map(({ cat }) => cat).sort()).toEqual(
    ALL_CATS.filter((cat) => cat !== '邮票').sort(),
  );
  expect(uniqueCodeOf('青花碗')).toBe('');
});

it('a code is read as people type it, brings its treasure once, and says why when it brings none', () => {
  const save = play({ inv: Array.from({ length: 16 }, () => piece()), day: 3 });
  const refusal = (raw: string) => (redeem(raw) as { refusal?: string }).refusal;
  expect(refusal('LR83-SXEY')).toBe('兑换码应为 12 位');
  expect(refusal('J2VPF5577Y4U')).toBe('兑换码无效');
  expect(refusal('constructors')).toBe('兑换码无效');
  expect(refusal('LR83SXEY3U3N')).toBe('仓库满了，先腾出一格再来，兑换码仍然有效');
  save.inv = [];
  expect(refusal(' lr83-sxey　3u3n ')).toBeUndefined();
  const [pin] = save.inv;
  expect(pin).toMatchObject({
    name: '青丘九尾狐玉簪',
    cat: '首饰',
    era: '上古',
    source: '兑换码',
    unique: true,
    redeemed: true,
    known: true,
    authentic: true,
    trueValue: 15_984_000_000,
    genuineValue: 15_984_000_000,
    tags: ['绝世孤品', '兑换所得'],
  });
  expect([isUniqueTreasure(pin), isRareItem(pin), isRelicDeep(pin), allGreen(pin)]).toEqual([
    true,
    true,
    true,
    true,
  ]);
  expect([save.ownedPerfect[pin?.name ?? ''], save.tianji.got]).toEqual([true, {}]);
  expect(refusal('LR83SXEY3U3N')).toBe('此码已兑换过「青丘九尾狐玉簪」');
});
