// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest';
import { storage } from '../host/storage';
import { piece, play } from '../items/items.fixture';
import { itemSellPrice } from '../items/price/sell-price';
import { SFX } from '../page/sounds/sfx';
import { saveFlushDeferred } from '../record/save';
import type { GameState } from '../record/state';
import { bazaarTruthV323, marketBuy, marketGoods, marketState, marketTab, stallLeft } from './bazaar';
import {
  ensureMarketMultiplier,
  marketBaseOf,
  repairPriceItem,
  repairSpecialAppraisalItem,
} from './bazaar-prices';
import type { MarketGood } from './fields';

document.body.innerHTML = '<div id="toast"></div>';
const toast = () => document.getElementById('toast')?.textContent;

it('lays out both stalls once a week and keeps what lies there', () => {
  const save = play({ cash: 1e13, day: 4 });
  const store = marketState();
  expect([store.day, store.tab, store.goods.bazaar.length, store.goods.black.length]).toEqual([
    'day-4',
    'home',
    6,
    6,
  ]);
  // Closing the game at once doesn't reroll the goods.
  saveFlushDeferred();
  const stored = JSON.parse(storage.read('kexuan_lanqiao_save_v5') ?? '{}') as GameState;
  expect(stored.marketStore).toEqual(store);
  marketTab('black');
  marketBuy('black', store.goods.black[0]?.id as string);
  expect([marketState().tab, marketState().goods.black.length]).toEqual(['black', 5]);
  save.day = 5;
  expect(marketState()).toMatchObject({ day: 'day-5', tab: 'home', bought: { bazaar: 0, black: 0 } });
  expect(store.goods.black.length).toBe(6);
});

it('sells three goods a week at each stall, not appraised, and those of the alley as doubtful', () => {
  const save = play({ cash: 1e13 });
  const { goods } = marketState();
  const cost = goods.black.slice(0, 3).reduce((sum, { price }) => sum + price, 0);
  const [, , , fourth] = goods.black;
  const whisper = vi.spyOn(SFX, 'black');
  for (const { id } of goods.black.slice(0, 3)) expect(marketBuy('black', id)).toBe(true);
  expect(whisper).toHaveBeenCalledTimes(3);
  expect(marketBuy('black', fourth?.id as string)).toBe(false);
  expect([toast(), save.inv.length, save.cash]).toEqual(['本周黑市已买满 3 件。', 3, 1e13 - cost]);
  expect(save.inv[0]).toMatchObject({ known: false, risky: true, source: '市集·黑市', marketKind: 'black' });
  expect(save.log.at(-1)?.text).toMatch(/^从黑市以¥.+收下「.+」（未鉴定·来路不明）。$/);
  // The weekly `black` quota is for selling there: buying doesn't use it up.
  expect([save.stats.black, save.dayActs.c.black, stallLeft(marketState(), 'bazaar')]).toEqual([
    0,
    undefined,
    3,
  ]);
});

it('takes the last yuan, but not one that isn’t there, and nothing into a full house', () => {
  const save = play();
  const [good, next] = marketState().goods.bazaar;
  save.cash = (good?.price as number) - 1;
  expect([marketBuy('bazaar', good?.id as string), toast()]).toEqual([false, '现金不足']);
  save.cash++;
  expect([marketBuy('bazaar', good?.id as string), save.cash]).toEqual([true, 0]);
  save.cash = 1e13;
  save.inv.push(...Array.from({ length: 500 }, () => piece()));
  expect([marketBuy('bazaar', next?.id as string), toast()]).toEqual([false, '仓库满了，先出货腾地方。']);
  expect(save.cash).toBe(1e13);
});

it('lays a damaged stall out afresh rather than giving things away', () => {
  const save = play();
  marketState().goods.bazaar = [{ type: {}, price: null } as never];
  expect(marketState().goods.bazaar.length).toBe(6);
  expect(save.marketStore?.goods.bazaar.every(({ price }) => price >= 50)).toBe(true);
});

it('a real-world shop has its hard weeks at the stalls', () => {
  const at = (day: number) => Object.assign(play({ realWorld: true }), { day }) && bazaarTruthV323();
  expect([3, 4, 10, 11, 50, 51].map(at)).toEqual([0.58, 0.5, 0.5, 0.56, 0.62, 0.68]);
  play({ day: 4 });
  expect(bazaarTruthV323()).toBe(0.68);
});

it.each([
  ['bazaar', 0.68, 0.18, [0.35, 0.72]],
  ['black', 0.38, 0.42, [0.16, 0.48]],
] as const)('at the %s stall chance and price follow its terms', (kind, genuine, bargain, shares) => {
  play({ day: 5, cash: 3000 });
  const goods = Array.from({ length: 500 }, () => marketGoods(kind)).flat();
  const share = (that: (good: MarketGood) => boolean) => goods.filter(that).length / goods.length;
  expect(Math.abs(share(({ authentic }) => authentic) - genuine)).toBeLessThan(0.04);
  expect(Math.abs(share(({ deal }) => deal) - bargain)).toBeLessThan(0.04);
  for (const { authentic, deal, price, genuineValue, fakeValue } of goods) {
    const [value, [low, full]] = authentic ? [genuineValue, shares] : [fakeValue, [0.42, 0.86]];
    expect(price).toBe(Math.max(50, Math.round(value * (deal ? low : full))));
  }
});

it('gives items the values they lack, and leaves those that have them as they are', () => {
  play();
  const whole = piece({ fakeValue: 0 });
  expect(repairPriceItem({ ...whole })).toMatchObject(whole);
  expect(repairPriceItem(piece({ trueValue: 20, genuineValue: 20 }))).toMatchObject({ trueValue: 30 });
  const fake = piece({ authentic: false, trueValue: 9, cond: Number.NaN, buy: '7' as never });
  expect(repairPriceItem(fake)).toMatchObject({ trueValue: 0, fakeValue: 400, cond: 0.8, buy: 7 });
  const price = itemSellPrice(fake).price;
  repairPriceItem(fake);
  expect(itemSellPrice(fake).price).toBe(price);
  const bare = { id: 'x', name: '老物件', authentic: true, buy: 50 } as never;
  expect(repairSpecialAppraisalItem(bare)).toMatchObject({ genuineValue: 50, trueValue: 50, tags: [] });
  expect((bare as typeof whole).type.name).toBeTruthy();
  expect(marketBaseOf({ minV: 5, maxV: 6 })).toBe(80);
});

it('moves the stalls of a very old save to their own place', () => {
  const old = {
    day: 'day-1',
    tab: 'home',
    goods: { bazaar: [], black: [] },
    bought: { bazaar: 3, black: 0 },
  };
  const save = play({ market: old as never });
  expect([ensureMarketMultiplier(), save.market, save.marketStore]).toEqual([1, 1, old]);
});
