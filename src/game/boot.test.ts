// @vitest-environment happy-dom
import { readFileSync } from 'node:fs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { phoneApp } from '../../test/phone-app';
import { setRandom } from '../core/chance';
import { MemoryStore } from '../host/memory-store';
import { installStoreShim } from '../host/store-shim';
import { $ } from '../page/draw';
import { feedbackModal, results } from '../page/feedback';
import { game, state } from '../record/state';
import { loadStory } from '../story/door';
import { startUp } from './boot';
import { openEntrance } from './entrance';
import { registerScreen } from './frame/screens';
import { startFrame } from './frame/start';
import { showRecovery, showStart } from './lifecycle';

await loadStory();

const MAIN = 'kexuan_lanqiao_save_v5';
const SLOT = 'kexuan_lanqiao_save_slot_v1_';
const disk = new MemoryStore();

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  setRandom();
  vi.restoreAllMocks();
});

it('starts, keeps the last change however the page is left, and survives a game that can not be shown', () => {
  const page = readFileSync('index.html', 'utf8');
  document.body.innerHTML = page.slice(page.indexOf('<body>') + 6, page.indexOf('<script type="module"'));
  Object.defineProperty(window, 'localStorage', { value: new MemoryStore(), configurable: true });
  phoneApp(window as never, disk);
  installStoreShim();
  openEntrance();
  startFrame();
  registerScreen('screen-shop', () => {});
  startUp();
  expect(window.__KX_READY__).toBe(true);
  const stored = (key = MAIN) => disk.getItem(`file:${key}`) ?? '';

  // A dialog of the former game must not appear in a new one.
  $('consentAgree')?.click();
  feedbackModal('旧账', '上一局的事');
  results.waiting.push({ title: '还有' });
  $('btnStart')?.click();
  $('btnCreateStart')?.click();
  expect([results.open, results.waiting.length, game().player]).toEqual([false, 0, '掌柜']);

  for (const [event, target] of [
    ['pagehide', window],
    ['visibilitychange', document],
  ] as const) {
    game().cash += 7;
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
    target.dispatchEvent(new Event(event));
    for (const key of [MAIN, `${SLOT}1`]) expect(JSON.parse(stored(key)).cash, event).toBe(game().cash);
  }

  const text = stored();
  showRecovery(new Error('<b>坏了</b>'));
  expect($('shopBody')?.textContent).toContain('技术信息：<b>坏了</b>');
  $('shopBody')?.querySelector('button')?.click();
  window.dispatchEvent(new Event('pagehide'));
  expect([stored(), stored(`${MAIN}_broken`), state]).toEqual(['', text, null]);
  expect($('screen-title')?.classList.contains('active')).toBe(true);

  // "继续游戏" is there as long as any slot holds a game, and then "开始游戏" isn't the red button.
  const isStartRed = () => $('btnStart')?.classList.contains('primary');
  expect([$('btnContinue')?.hidden, isStartRed()]).toEqual([true, true]);
  localStorage.setItem(`${SLOT}2`, '{"player":"乙"}');
  showStart();
  expect([$('btnContinue')?.hidden, $('contSummary')?.textContent]).toEqual([false, '已保存 1 / 5 位']);
  expect(isStartRed()).toBe(false);

  setRandom(() => {
    throw new Error('行情乱了');
  });
  $('btnStart')?.click();
  $('btnCreateStart')?.click();
  expect($('shopBody')?.textContent).toContain('技术信息：行情乱了');
});
