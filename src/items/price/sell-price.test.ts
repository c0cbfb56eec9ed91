import { describe, expect, it } from 'vitest';
import { refreshReplicaVerdictV188, replicaAppraisalAnchorV188 } from '../../appraisal/estimate';
import type { AppraisalSession } from '../../appraisal/fields';
import type { GameState } from '../../record/state';
import type { Item } from '../item';
import { condition, piece, play } from '../items.fixture';
import { bandClamp } from './caps';
import { rwDimModOf } from './rw-condition';
import { itemSellPrice, rwPriceBandOf } from './sell-price';

const price = (item: Partial<Item>, save: Partial<GameState> = {}) => {
  play(save);
  return itemSellPrice(piece(item)).price;
};

/** The price in both economies. */
const both = (item: Partial<Item>, save: Partial<GameState> = {}) => [
  price(item, save),
  price(item, { ...save, realWorld: true }),
];

const friends = (levels: Record<string, number>) =>
  Object.fromEntries(Object.entries(levels).map(([id, friend]) => [id, { friend }]));

describe('the price of a genuine item', () => {
  it('is its value in a plain shop', () => {
    expect(both({})).toEqual([10_000, 10_000]);
  });

  it('adds up the week, the shop, its friends, verdicts and condition', () => {
    // 1.2 × 1.2 + 0.08 level + 0.20 expert + 0.03 counter + 0.10 set + 0.33 manager = 2.18;
    // × 1.4 Hong Kong + 0.15 inscription = 3.202, in the real world 1.35.
    // Verdict +10 %; an otherwise plain piece that is a later copy: -13.2 %, in the real world -2.326 %.
    const item = {
      tags: ['流拍', { mod: 0.1 }, { mod: 0.5, displayOnly: true }],
      endorsedBy: '顾窑匠',
      dims: condition('plain'),
    };
    const save = {
      market: 1.2,
      rep: 50,
      shopLv: 3,
      decor: { counter: 1 },
      gallerySets: ['yaohuo', 'yujian'],
      contacts: friends({ gu: 4, li: 9, sun: 9, wang: 2, lin: 1, david: 3 }),
    };
    expect(both(item, save)).toEqual([30_573, 14_505]);
  });

  it('takes both dealers’ factors for jade, and the perk of the returned emigrant', () => {
    const jade = { cat: '玉器' };
    expect(both(jade, { contacts: friends({ lin: 1, david: 1 }) })).toEqual([18_200, 13_280]);
    expect(both(jade, { bg: 'qiaojuan' })).toEqual([11_400, 10_560]);
  });

  it('runs from 15 % to 2.6 times with the condition, in the real world to three times', () => {
    expect(both({ dims: condition('worst') })).toEqual([1500, 1500]);
    expect(both({ dims: condition('best') })).toEqual([26_000, 30_000]);
  });

  it('holds bad weeks and harsh verdicts in bounds', () => {
    expect(both({}, { market: 0.5 })).toEqual([5000, 8000]);
    expect(both({ tags: [{ mod: -0.7 }, { mod: -0.7 }] })).toEqual([2000, 6500]);
  });

  it('is never below 1, and no damaged value gets through', () => {
    expect(price({ trueValue: 0 })).toBe(1);
    expect(price({ trueValue: Number.NaN })).toBe(1);
  });

  it('makes no more profit than a share of net worth, but for older holdings', () => {
    const rich = { cash: 1e9 };
    expect(both({ trueValue: 2e8, buy: 1e7 }, rich)).toEqual([60_000_000, 200_000_000]);
    expect(price({ trueValue: 4.1e8, buy: 1e7, econV2: undefined }, rich)).toBe(90_000_000);
    expect(price({ trueValue: 2e8, buy: 1e7, legendTenfold: true }, rich)).toBe(200_000_000);
    expect(price({ trueValue: 1e8, buy: 3e8 }, rich)).toBe(100_000_000);
    expect(price({ trueValue: 2e8, buy: 1e7 }, { cash: 1e8 })).toBe(200_000_000);
  });
});

describe('a fixed price', () => {
  it('stands whatever happens', () => {
    expect(both({ fixedSell: 12_345, specialSellCap: 9, tags: [{ mod: 0.5 }] }, { market: 2 })).toEqual([
      12_345, 12_345,
    ]);
  });

  it('grows for a workshop piece with verdicts and experts', () => {
    const jade = { cat: '玉器', fixedSell: 1000, dsJewel: true, tags: [{ mod: 0.3 }] };
    expect(both(jade, { contacts: friends({ li: 4 }) })).toEqual([1560, 1380]);
  });
});

describe('the price of a fake', () => {
  const fake = { authentic: false, trueValue: 0, dims: condition('plain') };
  const dear = { ...piece().type, minV: 1_000_000, maxV: 9_000_000 };

  it('is a trifle of what it imitates, and of what was paid', () => {
    // 10,000 × 2 % × 0.67 = 134, but at most 2.4 % of the midpoint of the genuine range.
    expect(both(fake)).toEqual([120, 74]);
    expect(price({ ...fake, type: dear, genuineValue: 1e7 })).toBe(134_000);
    expect(price({ ...fake, type: dear, genuineValue: 1e7, buy: 1000 })).toBe(3600);
    play();
    expect(itemSellPrice(piece(fake)).dimMod).toBe(0);
  });

  it.each([
    ['a quarter above a plain fake', { forgeLv: 10 }, 168],
    ['a multiple of its cost', { forgeLv: 10, buy: 200 }, 600],
    ['the ceiling below the genuine article', { forgeLv: 10, buy: 400 }, 750],
    ['less once it was exposed', { auctionFlopped: true }, 59],
    ['less once it was exposed, whatever it cost', { auctionFlopped: true, buy: 300 }, 263],
    ['something even without a genuine value', { genuineValue: undefined }, 31],
  ])('forged, is %s', (_case, changes, expected) => {
    expect(price({ ...fake, forged: true, ...changes })).toBe(expected);
  });
});

it('weighs the condition by category in the real world', () => {
  const jade = piece({ cat: '玉器', dims: condition('plain', { 料质: 'liao_top', 年代: 'era_daodai' }) });
  expect(rwDimModOf(jade)).toBeCloseTo(0.8);
  for (const cat of ['瓷器', '首饰', '邮品', '石头']) {
    expect(rwDimModOf(piece({ cat, dims: condition('best') }))).toBeCloseTo(2);
    expect(rwDimModOf(piece({ cat, dims: condition('worst') }))).toBeCloseTo(-0.85);
  }
  expect(rwDimModOf(piece({ cat: '邮品', dims: condition('plain') }))).toBeCloseTo(-0.0573, 4);
  expect(rwDimModOf(piece())).toBe(0);
});

it('shows the price band of genuine items in the real world only', () => {
  const vase = piece({ dims: condition('best'), tags: [{ mod: 0.5 }] });
  play({ realWorld: true });
  expect(rwPriceBandOf(vase)).toEqual({ base: 1800, mid: 12_000, max: 36_000, now: 36_000 });
  expect(rwPriceBandOf(piece({ authentic: false }))).toBeNull();
  play();
  expect(rwPriceBandOf(vase)).toBeNull();
});

it('keeps what a channel pays within its band', () => {
  play();
  const pays = () => [
    bandClamp(50_000, 'auction', 10_000),
    bandClamp(5000, 'live', 10_000),
    bandClamp(70, 'show', 60),
  ];
  expect(pays()).toEqual([40_000, 10_000, 60]);
  play({ realWorld: true });
  expect(pays()).toEqual([16_000, 10_000, 60]);
});

describe('the estimate of a suspected fake', () => {
  it('follows what the player has read, never the truth', () => {
    play();
    const unread = { dims: {} };
    const fake = piece({ authentic: false, cond: 0.8, dims: condition('best') });
    expect(replicaAppraisalAnchorV188(fake, unread)).toBe(107);
    expect(replicaAppraisalAnchorV188({ ...fake, valueSettled: true }, unread)).toBe(120);
    const read = condition('plain');
    read.包浆 = { trueState: 'bao_perfect', playerState: 'bao_bare', seen: true };
    expect(replicaAppraisalAnchorV188(fake, { dims: read })).toBe(86);
    // For a genuine item: the midpoint of its fake range, 500, plus a tenth for its era.
    expect(replicaAppraisalAnchorV188(piece(), unread)).toBe(7);
    expect(replicaAppraisalAnchorV188(piece({ fixedSell: 8400 }), unread)).toBe(8400);
  });

  it('is brought up to date once', () => {
    play();
    const item = piece({ authentic: false, cond: 0.8 });
    const appraisal = (selfVerdict: unknown) =>
      ({ item, dims: {}, clueUsed: {}, selfVerdict }) as AppraisalSession;
    const old = { guessReal: false, estLow: 1, estHigh: 2 };
    refreshReplicaVerdictV188(appraisal(old));
    expect(old).toEqual({ guessReal: false, estLow: 74, estHigh: 140, valuationVersion: 188 });
    for (const kept of [
      { guessReal: true, estLow: 5 },
      { guessReal: false, valuationVersion: 188, estLow: 5 },
    ]) {
      refreshReplicaVerdictV188(appraisal(kept));
      expect(kept.estLow).toBe(5);
    }
  });
});
