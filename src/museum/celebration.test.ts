// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { redeemDialog } from '../elite/redeem';
import { isShown } from '../shell/overlay';
import { copyTianjiCode, dropCelebrations, gotoTianjiRedeem, queueUnlock } from './celebration';

const OMEN = { type: 'ach', name: '青丘九尾狐玉簪', desc: '', rare: 'legend', code: 'QQ7XK2M9PWRT' } as const;

/** The clipboard of a phone: takes a text now, answers when the test lets it. */
const phone = { text: '', answer: (_: boolean) => {} };

beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="achPop"></div><div id="toast"></div>';
  document.execCommand = () => false;
  vi.stubGlobal('navigator', {
    clipboard: {
      writeText: (text: string) => {
        phone.text = text;
        return new Promise<void>((yes, no) => {
          phone.answer = (ok) => (ok ? yes() : no());
        });
      },
    },
  });
});
afterEach(() => {
  dropCelebrations();
  redeemDialog.open = undefined;
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const notice = () => document.getElementById('toast')?.textContent;
const settle = () => vi.advanceTimersByTimeAsync(0);

it('says that a code was copied only once the clipboard has answered', async () => {
  for (const [answer, text] of [
    [true, '口令已复制'],
    [false, '复制失败，请长按口令手动复制'],
  ] as const) {
    document.body.innerHTML = '<div id="toast"></div>';
    void copyTianjiCode(OMEN.code);
    await settle();
    expect(notice()).toBe('');
    phone.answer(answer);
    await settle();
    expect(notice()).toBe(text);
  }
});

it('copies the code on show, and an earned one again long after its pop-up has gone', async () => {
  queueUnlock(OMEN);
  await settle();
  expect(phone.text).toBe(OMEN.code);
  phone.text = '';
  void copyTianjiCode();
  await settle();
  expect(phone.text).toBe(OMEN.code);

  vi.advanceTimersByTime(8500);
  expect(isShown('achPop')).toBe(false);
  phone.text = '';
  void copyTianjiCode();
  await settle();
  expect([phone.text, notice()]).toEqual(['', '复制失败，请长按口令手动复制']);
  void copyTianjiCode(OMEN.code);
  await settle();
  expect(phone.text).toBe(OMEN.code);
});

it('takes the code along to the redeem dialog, though leaving closes the pop-up', () => {
  const open = vi.fn();
  redeemDialog.open = open;
  queueUnlock(OMEN);
  gotoTianjiRedeem();
  expect(open).toHaveBeenCalledWith(OMEN.code);
  expect(isShown('achPop')).toBe(false);
});

it('celebrates one thing after the other, and none of them in another game', () => {
  const shown = () => isShown('achPop') && document.querySelector('#achPop h2')?.textContent;
  for (const name of ['初出茅庐', '慧眼识珠', '石破天惊']) queueUnlock({ type: 'ach', name, desc: '' });
  expect(shown()).toBe('初出茅庐');
  vi.advanceTimersByTime(8500);
  expect(shown()).toBe(false);
  vi.advanceTimersByTime(220);
  expect(shown()).toBe('慧眼识珠');
  dropCelebrations();
  vi.advanceTimersByTime(1000);
  expect(shown()).toBe(false);
});
