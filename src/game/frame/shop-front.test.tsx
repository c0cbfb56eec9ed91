// @vitest-environment happy-dom
import { afterAll, expect, it, vi } from 'vitest';
import { play } from '../../items/items.fixture';
import { draw } from '../../page/draw';
import { registerFeature } from './registry';
import { ShopFront } from './ShopFront';

document.body.innerHTML = '<div id="front"></div>';
const find = (selector: string) => document.querySelector<HTMLElement>(`#front ${selector}`);
const hall = vi.fn();
registerFeature('sfHall', hall);
afterAll(() => draw('front', null));

it.each([
  ['阁', 5, '13px'],
  ['聚宝斋', 2, '9.7px'],
  ['古今中外奇珍异宝大总汇', 9, '7px'],
  ['𠮷𠮷𠮷', 2, '9.7px'],
])('letters 「%s」 on the board of level %d in %s', (shop, shopLv, size) => {
  play({ shop, shopLv });
  draw('front', <ShopFront />);
  expect([find('.shop-name')?.textContent, find('.shop-name')?.style.fontSize]).toEqual([shop, size]);
});

it('has a hall behind its door from the second level on, and says so on the badge', () => {
  play({ shopLv: 1 });
  draw('front', <ShopFront />);
  expect(find('.hall-badge')).toBeNull();
  find('.hall-door')?.click();
  play({ shopLv: 2, decor: { sign: 1 } });
  draw('front', <ShopFront />);
  find('.hall-badge')?.click();
  expect(hall).toHaveBeenCalledTimes(2);
  expect(find('.shop-name')?.className).toContain('gilt');
  expect([find('#sfSituationTxt')?.textContent, find('#sfGossipTxt')?.textContent]).toEqual(['—', '—']);
});
