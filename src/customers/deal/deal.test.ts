// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { renderAll } from '../../game/frame/render';
import { condition, piece, play } from '../../items/items.fixture';
import { itemSellPrice } from '../../items/price/sell-price';
import { closeFeedbackSilently } from '../../page/feedback';
import { onChange } from '../../record/changed';
import type { GameState } from '../../record/state';
import { rumorEntry } from '../arrive/rumors';
import { seller } from '../seller.fixture';
import { afterDeal, deal, rejectCustomer } from './deal';
import { dealTierOf } from './purchase';

const text = (id: string) => document.getElementById(id)?.textContent ?? '';
const stored = () => JSON.parse(localStorage.getItem('kexuan_lanqiao_save_v5') ?? 'null') as GameState;

onChange(renderAll);

let save: GameState;
beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML =
    '<div id="hud"></div><div id="toast"></div><div id="negoModal"></div><div id="fbOverlay"></div>';
  save = play({ day: 9, cash: 5000, dayMax: 9 });
});
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
  closeFeedbackSilently();
});

it.each([
  [32, 100, true, '大捡漏'],
  [60, 100, true, '捡漏'],
  [100, 100, true, '公道'],
  [108, 100, true, '小亏'],
  [135, 100, true, '买贵'],
  [136, 100, true, '血亏'],
  [1, 0, true, '公道'],
  [2499, 1e6, false, '打眼'],
  [7999, 1, false, '打眼'],
  [8000, 1e6, false, '大血亏'],
])('%i paid for what sells at %i (genuine: %s) is %s', (price, estimate, authentic, seal) =>
  expect(dealTierOf(price, estimate, authentic).sealText).toBe(seal),
);

describe('a purchase', () => {
  it.each([
    [1999, 1],
    [2000, 0],
  ])('for %d of a piece worth 10,000 counts as a great bargain so often: %d', (price, bigLoot) => {
    save.customer = seller('继承客', { item: piece({ dims: condition('worst') }) });
    deal(price);
    expect(save.stats).toMatchObject({ buysAuthentic: 1, bigLoot });
  });

  it('brings the piece in with all that the player had read of it, and the next seller to the counter', () => {
    const item = piece({ valueSettled: false, cond: 0.8, trueValue: 10_000, dims: condition('plain') });
    Object.assign(item.dims?.包浆 ?? {}, { seen: true, playerState: 'bao_bare' });
    const damage261 = { name: '口沿磕缺', ratio: 0.5, treated: false, advised: false } as never;
    save.customer = seller('继承客', { item: { ...item, damage261 }, risky: true });
    deal(1500);
    const [bought = expect.fail()] = save.inv;
    expect(bought).toMatchObject({ id: item.id, trueValue: 8000, buy: 1500, known: true, risky: true });
    expect(bought.damage261).toEqual(damage261);
    expect(bought.dims?.包浆).toMatchObject({ playerState: 'bao_bare', trueState: 'bao_plain' });
    expect(bought.dims).not.toBe(item.dims);
    expect(save).toMatchObject({ cash: 3500, dayCustomers: 1, stats: { buys: 1, deals: 1 } });
    expect(save.customer?.item.id).not.toBe(item.id);
    const estimate = `¥${itemSellPrice(bought).price.toLocaleString('en')}`;
    expect(save.log.find(({ tag }) => tag === '收购')?.text).toBe(
      `花¥1,500从赵木匠收下「青花缠枝碗」：🎉 大捡漏（市价约¥8,000）。`,
    );
    expect(text('fbBody')).toContain(`真品·估值${estimate}`);
    expect(text('fbBody')).toContain('赵木匠（继承客）这价连零头都不到，纯纯捡了大漏！');
  });

  it('of a fake says so', () => {
    save.customer = seller('普通客', { item: piece({ authentic: false, trueValue: 0, genuineValue: 900 }) });
    deal(3000);
    expect(save.stats).toMatchObject({ fakes: 1, bloodLoss: 1, buysAuthentic: 0 });
    expect(save.inv[0]).toMatchObject({ trueValue: 0, genuineValue: 900 });
    expect(text('fbBody')).toContain('赝品·估值');
    expect(save.log.find(({ tag }) => tag === '收购')?.text).toBe(
      '花¥3,000从赵木匠收下「青花缠枝碗」：😱 血亏·打眼（市价约¥0）。⚠赝品',
    );
  });

  it.each([
    ['the purse is too small', 5001, {}],
    ['the price is none', 0.5, {}],
    ['the bargain is over', 100, { negoV183: { version: 1, ended: true } }],
  ])('does not happen when %s', (_, price, changes) => {
    const customer = seller('普通客', changes as object);
    save.customer = customer;
    deal(price);
    expect(save).toMatchObject({ cash: 5000, inv: [], customer });
  });

  it('does not happen in a full warehouse, and says why', () => {
    Object.assign(save, { inv: Array.from({ length: 16 }, () => piece()), customer: seller('普通客') });
    deal(100);
    expect([save.cash, text('toast')]).toEqual([5000, '仓库满了，先出货腾地方，或去经营页扩容库房']);
  });

  it('is saved with everything that followed from it, and the status bar shows what is left', async () => {
    save.rumorIntel = { week: 9, id: 'B01', kind: 'goods', injected: true, resolved: false };
    save.customer = seller('行家客', { rumorId: 'B01', special: true, specialId: 'sp_lu' });
    const { item } = save.customer;
    deal(600);
    const told = rumorEntry('B01')?.payoff?.replaceAll('\n', '');
    expect(text('fbBody')).toContain(`👁 传闻应验：${told}顺藤摸瓜翻出了「`);
    vi.runAllTimers();
    await null;
    vi.runAllTimers();
    expect(text('hudWorth')).toBe('现金 ¥4,350');
    expect(stored()).toMatchObject({
      cash: 4350,
      rumorIntel: { resolved: true },
      stats: { rumorSolved: 1 },
      metSpecial: { sp_lu: true },
      pendingSpecialEvent: { spId: 'sp_lu', itemId: item.id, itemName: item.name },
    });
  });
});

it('sending a swindler away makes his rumour come true, buying from him never does', () => {
  save.rumorIntel = { week: 9, id: 'C01', kind: 'trap', injected: true, resolved: false };
  save.customer = seller('普通客', { rumorId: 'C01', trap: true });
  deal(100);
  expect(save.rumorIntel.resolved).toBe(false);
  save.customer = seller('普通客', { rumorId: 'C01', trap: true });
  rejectCustomer();
  expect(save).toMatchObject({ rep: 2, rumorIntel: { resolved: true }, stats: { trickBusted: 1 } });
  expect(save.log.map((line) => line.text)).toContain('婉拒了赵木匠的「青花缠枝碗」。');
});

it('those whom the shop manager left come first, and are not counted twice', () => {
  const [first, second] = [seller('普通客', { _mgrHeld: true }), seller('普通客', { _mgrHeld: true })];
  Object.assign(save, { customer: seller('普通客'), custHold: [first, second], dayCustomers: 8 });
  afterDeal();
  expect([save.customer, save.dayCustomers]).toEqual([first, 9]);
  afterDeal();
  expect([save.customer, save.dayCustomers]).toEqual([second, 9]);
  afterDeal();
  expect([save.customer, save.dayCustomers]).toEqual([null, 9]);
});
