import { expect, it } from 'vitest';
import type { Item } from '../items/item';
import { condition, play } from '../items/items.fixture';
import { makeItem, perfectDims, revealItem } from '../items/make';
import { captionOf, readingsOf, tierOf, worthOf } from './late/card-text';

const BOWL = { name: '青花碗', cat: '瓷器', minV: 900, maxV: 900, era: ['清'] };
const bowl = (authentic: boolean, changes: Partial<Item> = {}): Item =>
  Object.assign(makeItem(BOWL, { authentic }), changes);

it('tells how rare a piece is, and of one that is not appraised nothing', () => {
  play({ day: 12 });
  const plain = () => bowl(true, { dims: condition('plain') });
  const cases: [Item, string][] = [
    [perfectDims(bowl(true)), '未鉴定'],
    [revealItem(perfectDims(bowl(true))), '八维全绿'],
    [revealItem(plain()), '真品'],
    [revealItem(bowl(false)), '仿品'],
    [revealItem(bowl(false, { relic: true })), '仿品'],
    [revealItem(bowl(true, { relic: true })), '稀世珍宝'],
    [revealItem(bowl(true, { relic: true, tombGrade: '绝世孤品' })), '绝世孤品'],
  ];
  expect(cases.map(([item]) => tierOf(item))).toEqual(cases.map(([, tier]) => tier));
  expect(captionOf(revealItem(plain()))).toBe('收得真品「青花碗」（清·瓷器），第12周于聚宝斋。');
});

it('shows what the player has read, not what is true', () => {
  play();
  const item = bowl(true, { dims: condition('best') });
  Object.assign(item.dims?.包浆 ?? {}, { seen: true, playerState: 'bao_bare' });
  expect(readingsOf(item).map(({ text }) => text)).toEqual(['贼光无浆', ...Array(7).fill('未看')]);
  expect(worthOf(item)).toBe('未鉴定');
  expect(worthOf(revealItem(item))).toMatch(/^估值 ¥/);
});
