// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { hideOverlay, showOverlay } from '../page/overlay';
import { closeAchPop, dropCelebrations, gotoTianjiRedeem, queueUnlock } from './celebration';

vi.useFakeTimers();
document.body.innerHTML =
  '<div id="fbOverlay"></div><div id="achPop"></div><div id="confirmOverlay"><input></div>';
/** Celebrations appear a moment after the action's own result. */
const seen = () => vi.advanceTimersByTime(50);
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
  showOverlay('fbOverlay');
  vi.advanceTimersByTime(8500);
  expect(shown()).toBeNull();
  // A tap meant for the celebration must not hit what was beneath it.
  expect(document.getElementById('fbOverlay')?.dataset.since).toBe(String(performance.now()));
  hideOverlay('fbOverlay');
  vi.advanceTimersByTime(220);
  expect(shown()).toBe('富可敌国');
  queueUnlock({ type: 'goal', name: '开张大店', desc: '' });
  dropCelebrations();
  vi.advanceTimersByTime(9000);
  expect(shown()).toBeNull();
});

it('comes up over a result and beneath a question, from which it takes no keyboard', () => {
  const field = document.querySelector('input');
  showOverlay('fbOverlay');
  showOverlay('confirmOverlay');
  seen();
  field?.focus();
  queueUnlock({ type: 'ach', name: '十全掌眼', desc: '' });
  seen();
  expect([shown(), document.activeElement]).toEqual(['十全掌眼', field]);
  hideOverlay('confirmOverlay');
  seen();
  // Browsers only focus elements with a tabindex.
  expect(document.activeElement?.matches('#achPop[tabindex]')).toBe(true);
  hideOverlay('fbOverlay');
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
