import { expect, it } from 'vitest';
import { thumbOf } from './thumb';

it.each([
  ['assets/art_ciqi.webp', 'assets/thumb/art_ciqi.webp'],
  ['assets/relic_Beijingren.PNG', 'assets/thumb/relic_Beijingren.webp'],
  ['assets/thumb/art_ciqi.webp', 'assets/thumb/art_ciqi.webp'],
  ['assets/art_.png', 'assets/art_.png'],
  ['assets/cust_black.webp', 'assets/thumb/cust_black.webp'],
  ['assets/bg_shop.png', 'assets/bg_shop.png'],
  ['', ''],
  [undefined, undefined],
])('the thumbnail of %s is %s', (path, thumb) => expect(thumbOf(path)).toBe(thumb));
