// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { endWith, holdBack, somethingInFront, whenFree } from './in-front';
import { hideOverlay, keepLaidOut, showOverlay } from './overlay';

vi.useFakeTimers();
document.body.innerHTML = `
  <div id="fbOverlay"><button id="fbClose"></button><button id="again"></button></div>
  <div id="hallOverlay"></div><div id="jailOverlay"></div><div id="whFilterMask"><div class="tray show"></div></div>
  <main class="screen active"><section></section><button id="deal"></button></main>`;
const $ = (selector: string) => document.querySelector(selector) as HTMLElement;
const deal = vi.fn();
for (const id of ['#again', '#deal']) $(id).addEventListener('click', deal);
$('#fbClose').addEventListener('click', () => hideOverlay('fbOverlay'));
const shown = vi.fn();
/** What came up by itself after so many ms. */
const after = (ms: number) => {
  vi.advanceTimersByTime(ms);
  return shown.mock.calls.flat();
};

beforeEach(() => {
  vi.runAllTimers();
  vi.clearAllMocks();
});

it('knows what the player sees from what is only laid out', () => {
  keepLaidOut($('#whFilterMask'));
  expect(somethingInFront()).toBe(false);
  $('section').dataset.result = '';
  expect(somethingInFront()).toBe(true);
  delete $('section').dataset.result;
});

it('waits for every dialog before it shows something, one after the other', () => {
  whenFree(() => shown('称号'));
  // The action opens its dialog last of all, and another one follows it.
  showOverlay('fbOverlay');
  expect(after(5000)).toEqual([]);
  hideOverlay('fbOverlay');
  setTimeout(() => showOverlay('fbOverlay'));
  expect(after(5000)).toEqual([]);
  hideOverlay('fbOverlay');
  expect(after(500)).toEqual(['称号']);
});

it('celebrates in the hall what was earned there, over no cell, and holds back when told to', () => {
  showOverlay('hallOverlay');
  holdBack(650);
  whenFree(() => shown('套系'));
  expect(after(600)).toEqual([]);
  expect(after(400)).toEqual(['套系']);
  showOverlay('jailOverlay');
  hideOverlay('hallOverlay');
  whenFree(() => shown('称号'));
  expect(after(5000)).toEqual(['套系']);
  hideOverlay('jailOverlay');
});

it('the last page comes first, and until then nothing answers but closing the dialog', () => {
  showOverlay('fbOverlay');
  whenFree(() => shown('称号'));
  endWith(() => shown('终局'));
  $('#again').click();
  expect([deal.mock.calls.length, after(500)[0]]).toEqual([0, '终局']);
  endWith(() => shown('再来'));
  $('#deal').click();
  expect([deal.mock.calls.length, shown.mock.calls.at(-1)]).toEqual([0, ['再来']]);
  $('#deal').click();
  expect(deal).toHaveBeenCalledTimes(1);
});
