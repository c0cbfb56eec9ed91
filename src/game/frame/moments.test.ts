// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { seller } from '../../customers/seller.fixture';
import { play } from '../../items/items.fixture';
import { renderShop } from './ShopScreen';

beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="app"><div id="shopBody"></div></div><div class="veil"></div>';
});
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
});

const moment = () => document.getElementById('app')?.className;

it('the last guest’s leaving and a new week are seen to begin, once nothing lies over them', () => {
  const save = play({ day: 4, customer: seller('生手客') });
  renderShop();
  expect(moment()).toBe('');

  const veil = document.querySelector('.veil');
  veil?.classList.add('show');
  save.customer = null;
  renderShop();
  vi.advanceTimersByTime(5000);
  expect(moment()).toBe('last-guest-gone held');
  veil?.classList.remove('show');
  vi.advanceTimersByTime(200);
  expect(moment()).toBe('last-guest-gone');
  vi.advanceTimersByTime(2000);
  expect(moment()).toBe('');

  Object.assign(save, { day: 5, customer: seller('生手客') });
  renderShop();
  expect(moment()).toBe('week-begins');
  vi.runAllTimers();
  // Loading another game is no new week.
  play({ day: 30, customer: null });
  renderShop();
  expect(moment()).toBe('');
});
