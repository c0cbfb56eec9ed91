// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { apprServices } from '../../appraisal/appr-services';
import { setRandom } from '../../core/chance';
import { piece, play } from '../../items/items.fixture';
import { closeFeedbackSilently } from '../../page/feedback';
import { drawOverlays } from '../../page/overlay';
import type { GameState } from '../../record/state';
import { seller } from '../seller.fixture';
import { connectBargaining, prerenderBargain } from './bargain';

connectBargaining();

const find = <T extends HTMLElement>(selector: string) => document.querySelector<T>(selector);
const button = (text: string) =>
  [...document.querySelectorAll('button')].find(
    (one) => (one.getAttribute('aria-label') ?? one.textContent) === text,
  );
const press = (...texts: string[]) => {
  for (const text of texts) {
    button(text)?.click();
    drawOverlays();
  }
};
const type = (...keys: string[]) => {
  for (const key of keys) {
    document.dispatchEvent(new KeyboardEvent('keydown', { key }));
    drawOverlays();
  }
};
const shown = () => find<HTMLInputElement>('#offerInput')?.value;
const notice = () => find('#toast')?.textContent;
const open = () => find('#negoModal')?.classList.contains('show');

let save: GameState;
beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = `<div id="toast"></div><div id="negoModal" class="veil"></div>
    <div id="fbOverlay" class="veil"></div><div id="confirmOverlay" class="veil"></div>`;
  save = play({ day: 9, cash: 5000, dayMax: 9, customer: seller('生手客', { ask: 1800, psych: 1000 }) });
  apprServices.openNegoModal?.();
});
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
  closeFeedbackSilently();
  setRandom();
});

it.each([
  [['千'], '1000'],
  [['万'], '10000'],
  [['7', '千'], '7000'],
  [['0', '7'], '7'],
  [['1', '千', '千'], '1000000'],
  [['5', '0', '⌫'], '5'],
  [['5', '⌫', '⌫'], ''],
  [['5', '清空', '8'], '8'],
])('the pad makes %j into %s', (keys, text) => {
  press(...keys);
  expect(shown()).toBe(text);
});

it.each([
  ['100000000000', '0', '1000000000000', undefined],
  ['100000000000', '1', '100000000000', '报价不能超过万亿'],
  ['1000000000000', '1', '1000000000000', '报价位数太多了'],
  ['1234567890', '千', '1234567890', '再加千位位数太长了'],
  ['123456789', '万', '123456789', '再加万位位数太长了'],
  ['12345678', '万', '123456780000', undefined],
])('%s and then %s shows %s', (typed, key, text, refusal) => {
  press(...typed, key);
  expect(shown()).toBe(text);
  if (refusal) expect(notice()).toBe(refusal);
});

it('is drawn ahead of its first opening, and nothing has begun by that', () => {
  save = play({ day: 9, cash: 5000, customer: seller('生手客', { ask: 1800, psych: 1000 }) });
  find('#negoModal')?.classList.remove('show');
  const before = JSON.stringify(save);
  const luck = vi.fn(() => 0.5);
  setRandom(luck);
  prerenderBargain();
  expect(find('#negoModal')?.textContent).toContain('客人要价¥1,800');
  expect([open(), luck.mock.calls, JSON.stringify(save)]).toEqual([false, [], before]);
});

it('says when the purse is too small, and nothing when there is no offer', () => {
  press('5', '千');
  expect(find('#offerHint')?.textContent).toBe('¥5,000');
  press('0');
  expect(find('#offerHint')?.textContent).toContain('现银不够');
  press('清空');
  expect(find('#offerHint')?.textContent).toBe('');
  press('报价');
  expect(notice()).toBe('请输入整数报价。');
  press('0', '报价');
  expect(notice()).toBe('请输入有效的整数报价。');
});

it('tells what the estimate leaves above the price', () => {
  const selfVerdict = { guessReal: true, authTxt: '', estLow: 1000, estHigh: 2000, rel: 0.6, seenCount: 1 };
  play({ cash: 5000, rep: 100, customer: seller('生手客', { ask: 1800, psych: 1000, selfVerdict }) });
  apprServices.openNegoModal?.();
  expect(find('#negoModal')?.textContent).toContain('按你的鉴定，出货差额约 -¥800 ～ ¥200（未扣经营费用');
});

it('begins a new offer after the counter was drawn anew', () => {
  press('5', '0', '0');
  apprServices.counterDrawn?.();
  press('7');
  expect(shown()).toBe('7');
});

it.each([
  [
    'falls though he was insulted',
    '生手客',
    { ask: 1800, psych: 900 },
    500,
    /^他松了口.*↓ 29%.*再这么报他会起身走人。$/,
  ],
  ['stands', '守价客', { ask: 2000, psych: 2000 }, 1900, /^要价没动.*较原要价没动.*直接接下他这个数。$/],
  ['rises', '捧场客', { ask: 1000, psych: 900, patience: 200 }, 800, /^他反倒抬了价.*较原要价↑ \d+%/],
] as const)('tells of a price that %s', (_, arch, prices, offered, told) => {
  save.customer = seller(arch, prices);
  apprServices.openNegoModal?.();
  press(...String(offered), '报价');
  expect(find('#fbBody')?.textContent).toMatch(told);
});

it('asks back before it pays more than he wants', () => {
  press('1', '万', '清空', '1', '9', '0', '0', '报价');
  expect(find('#confirmOverlay')?.textContent).toContain('客人只要 ¥1,800，你出 ¥1,900。');
  expect(save.inv).toHaveLength(0);
  document.getElementById('confirmYes')?.click();
  expect(save.inv).toMatchObject([{ buy: 1900 }]);
});

it('haggles to a deal by keyboard', () => {
  type('9', '0', '0', 'Enter');
  expect(find('#fbBody')?.textContent).toContain('你出的价¥900');
  expect([shown(), open()]).toEqual(['', true]);
  // A dialog on top of the bargain receives the key presses.
  type('1', '8', '0', '0', 'Enter');
  expect([shown(), save.inv.length]).toEqual(['', 0]);
  press('继续商谈');
  type('1', '0', '0', '1', 'Backspace', '0', 'Enter');
  expect(save).toMatchObject({ cash: 4000, inv: [{ buy: 1000 }] });
  expect(open()).toBe(false);
});

it('never offers the next seller what was typed for the last', () => {
  type('1', '8', '0', '0');
  press('暂时收起商谈');
  expect(shown()).toBe('');
  type('Enter', '5', 'Enter');
  expect([save.cash, shown()]).toEqual([5000, '']);
  apprServices.openNegoModal?.();
  type('2', '0', '0', '0');
  press('送客');
  const next = save.customer;
  type('Enter');
  expect(save).toMatchObject({ customer: next, cash: 5000 });
});

it('leaves Enter to a button that the keyboard went to', () => {
  type('1', '8', '0', '0');
  button('暂时收起商谈')?.focus();
  type('Enter');
  expect(save.cash).toBe(5000);
});

it('takes the price that the dialog shows', () => {
  Object.assign(save.customer ?? {}, { counter: 1200 });
  press('接受要价');
  expect(save.cash).toBe(3800);
});

it('goes on where the bargain was left', () => {
  press('谈交情');
  press('继续商谈', '暂时收起商谈');
  const price = find('.price-tag')?.textContent;
  apprServices.openNegoModal?.();
  expect(find('.price-tag')?.textContent).toBe(price);
  expect(button('谈交情 · 已选')?.disabled && button('当场现结')?.disabled).toBe(true);
});

it('tells how a condition and an offer moved the price, up as well as down', () => {
  setRandom(() => 0.5);
  press('谈交情');
  expect(find('#fbBody')?.textContent).toMatch(/降 41%.*松了些.*他现在要价¥1,063/);
  press('继续商谈');
  // Only the price tag shows the new price.
  expect(find('.price-tag')?.textContent).toBe('客人要价¥1,063');
  expect(document.querySelector('.nego-talk .aside')).toBeNull();
  save.customer = seller('赌徒客', { ask: 1800, psych: 1000, mechMeta: { ref: 3000 }, sex: 'F' });
  apprServices.openNegoModal?.();
  press('5', '0', '0', '报价');
  expect(find('#fbTitle')?.textContent).toBe('😾 她有些不悦');
  expect(find('#fbBody')?.textContent).toContain('较原要价↑ 87%');
});

it('ends when the seller walks out, and says why', () => {
  press('1', '报价', '继续商谈', '1', '报价', '继续商谈', '1', '报价');
  expect(find('#fbBody')?.textContent).toMatch(/重复或过低的报价耗尽了耐心。$/);
  expect([open(), save.dayCustomers, save.customer?.name === '赵木匠']).toEqual([false, 1, false]);
});

it('stays shut while the warehouse is full', () => {
  press('暂时收起商谈');
  save.inv = Array.from({ length: 16 }, () => piece());
  apprServices.openNegoModal?.();
  expect([open(), notice()]).toEqual([false, '仓库满了，先出货腾地方，或去经营页扩容库房']);
});

it('tells of a fixed price, a damage and a treasure', () => {
  const damage261 = { name: '口沿磕缺', ratio: 0.5, treated: false, advised: false } as never;
  save.customer = seller('守价客', {
    heavyGuest: true,
    item: piece({ damage261 }),
    selfVerdict: { estLow: 80, estHigh: 300 } as never,
    ask: 6000,
    psych: 6000,
  });
  apprServices.openNegoModal?.();
  const dialog = find('#negoModal')?.textContent ?? '';
  for (const words of [
    '这位卖家明示一口价，接受或放弃即可。',
    '收货后现银 -¥1,000',
    '出货差额约 -¥5,920 ～ -¥5,700',
    '⚠ 器物有伤：口沿磕缺',
    '难得一见的重器',
  ]) {
    expect(dialog).toContain(words);
  }
});

it.each([
  // ask, counter-offer, text of the price tag, whether it exceeds the player's cash
  [4000, null, '客人要价¥4,000', false],
  [4000, 3100, '客人要价¥3,100', false],
  [9000, 6000, '客人要价¥6,000', true],
])('of %s and %s the tag says %s', (ask, counter, tag, dear) => {
  save.customer = seller('生手客', { ask, counter, psych: 1000, story: '「祖上的。」' });
  apprServices.openNegoModal?.();
  expect(find('.price-tag')?.textContent).toBe(tag);
  expect(find('.price-tag')?.classList.contains('dear')).toBe(dear);
  expect(find('.nego-talk')?.textContent).toContain('「祖上的。」');
});
