// @vitest-environment happy-dom
import { afterEach, expect, it } from 'vitest';
import { piece, play } from '../items/items.fixture';
import { LIVE } from '../items/live';
import { toggleLockItem } from './lock';
import { lockWhSel } from './wh-select';
import { whView } from './wh-view';

const told = () => document.getElementById('toast')?.textContent;

afterEach(() => {
  LIVE.session = null;
});

it.each(['live show', 'private auction'])('what bids are coming in for can’t be locked: %s', (hall) => {
  document.body.innerHTML = '<div id="toast"></div>';
  const [vase, bowl] = [piece({ name: '梅瓶' }), piece()];
  const save = play({ inv: [vase, bowl] });
  if (hall === 'live show') LIVE.session = { item: vase, phase: 'bidding' };
  else Object.assign(save.privAuction, { active: true, itemId: vase.id });

  toggleLockItem(vase.id);
  expect([!!vase.locked, told()]).toEqual([false, '「梅瓶」正在竞价，落槌前锁不了']);

  whView.whMultiSel = new Set([vase.id, bowl.id]);
  lockWhSel(true);
  expect([!!vase.locked, bowl.locked]).toEqual([false, true]);
  expect(told()).toBe('已锁定 1 件，1 件正在竞价，落槌前锁不了');

  // When the bidding is over, the item can be locked again.
  if (hall === 'live show') LIVE.session = { item: vase, phase: 'ended' };
  else save.privAuction.active = false;
  toggleLockItem(vase.id);
  expect(vase.locked).toBe(true);
});
