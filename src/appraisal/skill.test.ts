import { expect, it } from 'vitest';
import type { Item } from '../items/item';
import { piece, play } from '../items/items.fixture';
import { customerSelfRelV183 } from './skill';

it('a scholar of paintings and porcelain judges these as if one level higher', () => {
  const trust = (item: Partial<Item>, level: number) =>
    customerSelfRelV183({ dims: {}, item: piece(item) }, level);
  play({ bg: 'wenbo' });
  expect(trust({ cat: '字画' }, 3)).toBe(trust({ cat: '玉器' }, 4));
  expect(trust({ cat: '瓷器' }, 10)).toBe(trust({ cat: '玉器' }, 10));
  play({ bg: 'vet' });
  expect(trust({ cat: '瓷器' }, 3)).toBe(trust({ cat: '玉器' }, 3));
});
