import { expect, it } from 'vitest';
import { privateEligible258 } from '../elite/late/private-terms';
import type { Item } from '../items/item';
import { condition, piece, play } from '../items/items.fixture';
import { rwApplyMoneyTables } from '../money/money-tables';
import { auctionQuote258 } from './auction-quote';
import { liveFeeAmount258, liveQuote258 } from './live-quote';

it('quotes an auction by venue, condition and commission', () => {
  play();
  const vase = piece();
  // 10,000 × 1.1 × 0.93, less 22 %.
  expect(auctionQuote258(vase, 'fine', 0, 0.93)).toEqual({
    hammer: 10_230,
    fee: 2251,
    net: 7979,
    ref: 10_000,
  });
  expect(auctionQuote258(vase, 'gone', 0, 0.93).hammer).toBe(10_230);
  expect(auctionQuote258({ ...vase, auctionCap: 5000 }, 'night', 0.05, 1).hammer).toBe(5000);
  play({ contacts: { wang: { friend: 3 } } });
  const best = auctionQuote258(piece({ dims: condition('best') }), 'public', 0, 1);
  // The manager's friendship raises the price, eight best conditions quadruple it. Commission: 14 %, then 8 %.
  expect([best.ref, best.hammer, best.fee]).toEqual([35_360, 141_440, 12_515]);
});

it('keeps the proceeds of an auction within the real-world band', () => {
  play({ realWorld: true });
  expect(auctionQuote258(piece(), 'fine', 0, 2)).toEqual({
    hammer: 20_476,
    fee: 4476,
    net: 16_000,
    ref: 10_000,
  });
});

it('takes the platform’s fee of each part of a live sale', () => {
  expect([liveFeeAmount258(150_000, false), liveFeeAmount258(150_000, true)]).toEqual([16_900, 15_400]);
  expect([liveFeeAmount258(0, false), liveFeeAmount258(2e8, false)]).toEqual([0, 55_524_400]);
});

it('settles a live sale at the largest amount that the band lets through', () => {
  play({ realWorld: true });
  expect(liveQuote258(20_000, piece())).toEqual({ gross: 12_670, fee: 670, net: 12_000, rate: 670 / 12_670 });
  expect(liveQuote258(9004, piece())).toMatchObject({ gross: 9000, net: 8640 });
  expect(liveQuote258(-50, piece())).toEqual({ gross: 0, fee: 0, net: 0, rate: 0 });
});

it('lets an item into a private auction only when shop and item are fit for it', () => {
  const vase = piece({ trueValue: 500_000 });
  const ready = { rep: 50, cash: 100_000, day: 4, inv: [vase] };
  const fits = (save: object, item: Partial<Item> = {}) => {
    const state = play({ ...ready, ...save });
    rwApplyMoneyTables();
    Object.assign(state.privAuction, 'lastDay' in save ? { lastDay: save.lastDay } : {});
    return privateEligible258({ ...vase, ...item });
  };
  expect(fits({})).toBe(true);
  for (const save of [
    { rep: 49 },
    { cash: 99_999 },
    { inv: [] },
    { lastDay: 4 },
    { gallery: { items: [vase] } },
  ]) {
    expect(fits(save), JSON.stringify(save)).toBe(false);
  }
  for (const item of [{ locked: true }, { known: false }, { authentic: false }, { trueValue: 300_000 }]) {
    expect(fits({}, item), JSON.stringify(item)).toBe(false);
  }
  expect(fits({ realWorld: true, cash: 2500 }, { trueValue: 25_000 })).toBe(true);
});
