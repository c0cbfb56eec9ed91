// @vitest-environment happy-dom
import { expect, it } from 'vitest';
import { piece, play } from '../items/items.fixture';
import { privAuctionTidy } from './private-end';

it('a private auction that was left open ends with its week, and the player hears what was bid', () => {
  document.body.innerHTML = '<div id="fbOverlay"></div>';
  const told = () => document.getElementById('fbOverlay')?.textContent;
  const vase = piece({ name: '梅瓶' });
  const save = play({ day: 5, rep: 60, inv: [vase] });
  Object.assign(save.privAuction, {
    active: true,
    lastDay: 5,
    itemId: vase.id,
    lead: 'boss',
    bid: 3_360_000,
  });
  privAuctionTidy();
  expect([save.privAuction.active, told()]).toEqual([true, '']);
  save.day++;
  privAuctionTidy();
  privAuctionTidy();
  expect([save.privAuction.active, save.rep, save.inv]).toEqual([false, 59, [vase]]);
  expect(told()).toContain('「梅瓶」喊到 ¥336万，没等来你落槌');
});
