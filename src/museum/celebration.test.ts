// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { play } from '../items/items.fixture';
import { closeAchPop, dropCelebrations, gotoTianjiRedeem, queueUnlock } from './celebration';

vi.useFakeTimers();
document.body.innerHTML =
  '<div id="screen-shop" class="screen active"></div><div id="achPop"></div><div id="confirmOverlay"></div>';
/** What was done is on show before it is celebrated. */
const seen = () => vi.advanceTimersByTime(250);
const shown = () =>
  document.querySelector('#achPop.show') ? document.querySelector('#achPop h2')?.textContent : null;

it('celebrates one thing after another, each until it is closed or its time is up', () => {
  for (const name of ['满堂彩', '一锤定音', '富可敌国']) queueUnlock({ type: 'ach', name, desc: '' });
  expect(shown()).toBeNull();
  seen();
  expect(shown()).toBe('满堂彩');
  closeAchPop();
  vi.advanceTimersByTime(219);
  expect(shown()).toBeNull();
  vi.advanceTimersByTime(1);
  expect(shown()).toBe('一锤定音');
  vi.advanceTimersByTime(8500);
  expect(shown()).toBeNull();
  vi.advanceTimersByTime(220);
  expect(shown()).toBe('富可敌国');
  queueUnlock({ type: 'goal', name: '开张大店', desc: '' });
  dropCelebrations();
  vi.advanceTimersByTime(9000);
  expect(shown()).toBeNull();
});

it('waits until the player has done with the guest whose piece he looked at', () => {
  const save = play({ customer: { selfVerdict: {} } as never });
  queueUnlock({ type: 'ach', name: '十全掌眼', desc: '' });
  vi.advanceTimersByTime(5000);
  expect(shown()).toBeNull();
  save.customer = null;
  seen();
  expect(shown()).toBe('十全掌眼');
  dropCelebrations();
});

it("takes an omen's code along to the redeem dialog", async () => {
  queueUnlock({ type: 'ach', name: '天机', desc: '', code: 'K7WQ9ZP2MXA4' });
  seen();
  gotoTianjiRedeem();
  expect(shown()).toBeNull();
  await vi.advanceTimersByTimeAsync(100);
  expect(document.querySelector<HTMLInputElement>('#redeemInput')?.value).toBe('K7WQ9ZP2MXA4');
});
