// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { phoneApp } from '../../test/phone-app';
import { today } from '../core/clock';
import { kxCloudUpload } from '../game/saves/cloud';
import { setConsent } from '../host/consent';
import { piece, play } from '../items/items.fixture';
import { jadeWords } from '../museum/jade-words';
import { bestJadeScoreStr, scoreText } from './boards';
import { inServices } from './door';
import { onRankPage, openRankModal, setRankTab } from './late/ranks';
import { startTapTap } from './taptap';

beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = '<div id="rankModal"></div><div id="toast"></div>';
  play({ player: '陈三金', gratitudeTotal: 12 });
  setConsent('granted');
});
afterEach(() => {
  vi.useRealTimers();
  window.TapTapBridge = undefined;
});

const rows = () => [...document.querySelectorAll('.ranks .rank-row')].map((row) => row.textContent);
const mine = () => document.querySelector('.rank-mine')?.textContent;

it('shows a sample, and says so, to who has no platform or is not logged in', async () => {
  openRankModal('gratitude');
  expect(document.querySelector('.rank-note')?.textContent).toBe('示例榜单');
  expect([rows().length, rows()[1], mine()]).toEqual([9, '2半瓶斋325 枚', '我陈三金12 枚']);
  setRankTab('nonsense');
  await Promise.resolve();
  expect(rows()[0]).toBe('1听雨阁主¥860万');
});

it('tells who declined the policy that it comes before the platform’s login', () => {
  const phone = phoneApp(window as never, sessionStorage);
  setConsent('declined');
  kxCloudUpload();
  expect(document.getElementById('toast')?.textContent).toBe('请先同意隐私政策，再登录 TapTap。');
  expect(phone.calls.filter((call) => /login|cloud/i.test(call))).toEqual([]);
});

it('shows the real boards page by page, and takes names as text', async () => {
  const phone = phoneApp(window as never, sessionStorage);
  await inServices.load();
  startTapTap();
  openRankModal('codex');
  openRankModal('codex');
  expect(phone.calls.filter((call) => call.startsWith('loadRank'))).toEqual(['loadRank codex']);
  await vi.advanceTimersByTimeAsync(20);
  expect([rows(), mine()]).toEqual([['1<b>1</b>900 件', '2<b>2</b>450 件'], '7我5 件']);
  const more = () =>
    [...document.querySelectorAll('button')].find((button) => button.textContent === '往下看');
  more()?.click();
  await vi.advanceTimersByTimeAsync(20);
  expect([rows().length, more()]).toEqual([4, undefined]);
  // A second response to the same request is ignored.
  onRankPage('codex', 'more', '{"list":[{"rank":9,"name":"x","score":1}]}');
  expect(rows()).toHaveLength(4);

  phone.silent.push('rank');
  setRankTab('netWorth');
  await vi.advanceTimersByTimeAsync(15_000);
  expect(document.querySelector('.ranks')?.textContent).toBe('榜单没取到');
});

it('ranks the best jade piece by its worth, and finds craft and kind in the score again', () => {
  Object.assign(jadeWords, { crafts: [{ name: '平安扣' }, { name: '山水玉牌' }], kinds: ['豆种', '糯种'] });
  const save = play({ realWorld: true, gratitudeDate: today() });
  expect(bestJadeScoreStr()).toBe('0');
  save.dsGoldV2 = {
    collection: [null, { type: 1, value: 5000, jade: { kind: 1 } }, { type: 0, value: 9000 }],
  };
  save.inv.push(piece({ id: 'j', dsJewel: true, fixedSell: 4000 }));
  expect(scoreText('jade', Number(bestJadeScoreStr()))).toBe('糯种山水玉牌 ¥5,000');
  Object.assign(jadeWords, { crafts: [], kinds: [] });
});
