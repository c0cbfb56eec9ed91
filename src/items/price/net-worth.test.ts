import { describe, expect, it } from 'vitest';
import type { Stone } from '../../jade/fields';
import type { GameState } from '../../record/state';
import type { Item } from '../item';
import { atAuction, piece, play } from '../items.fixture';
import { netWorth, offsiteHeldValue, permItemWorth, withCachedNetWorth } from './net-worth';

const worth = (changes: Partial<GameState>) => netWorth(play(changes));

describe('net worth', () => {
  it('values a genuine item by the market and the shop’s name, a fake at 20', () => {
    const vase = piece({ trueValue: 100_000 });
    const fake = piece({ authentic: false, forged: true, trueValue: 0 });
    expect(worth({ inv: [vase, fake] })).toBe(100_020);
    expect(worth({ inv: [vase, fake], rep: 150, market: 1.3 })).toBe(182_020);
    expect(worth({ inv: [vase, fake], rep: 150, market: 1.3, realWorld: true })).toBe(140_020);
  });

  it('counts an item once, wherever it lies', () => {
    const vase = piece();
    const places: Partial<GameState>[] = [
      { inv: [vase] },
      { gallery: { items: [vase], throneId: null } },
      { consign: [atAuction(vase)] },
      { consign: { items: [vase] } as unknown as GameState['consign'] },
      { tour: { items: [vase] } as unknown as GameState['tour'] },
      { tourSetup: { type: 'national', routeId: null, items: [vase] } },
      { pendingMilestone: { key: 'week300', item: vase } },
      { fieldwork261: { workshop: [{ item: vase }] } as never },
      { doubao: { held: { opp: [{ item: vase }] } } },
      { doubao: { run: { bank: [0, 9], bets: [0, 9], originals: [vase] } } },
    ];
    for (const place of places) expect(worth(place), Object.keys(place)[0]).toBe(10_000);
    expect(worth({ doubao: { run: { practice: true, bank: [500, 0], originals: [vase] } } })).toBe(0);
  });

  it('adds stones, deposits, estates and cars, and takes debts off in the real world', () => {
    const stones = [
      { cut: false, cost: 10_001, value: 0 },
      { cut: true, cost: 10_000, value: 300 },
    ] as Stone[];
    expect(worth({ stones })).toBe(5301);
    const contracts = [
      { status: 'active', deposit: 800 },
      { status: 'failed', deposit: 900 },
    ];
    expect(worth({ fieldwork261: { contracts } as never })).toBe(800);
    const save = play();
    Object.assign(save.wealth, { estate: ['e1', 'e1', 'gone'], cars: ['c1'] });
    expect(netWorth(save)).toBe(62_000);
    expect([worth({ cash: 100, debt: 5000 }), worth({ cash: 100, debt: 5000, realWorld: true })]).toEqual([
      100, -4900,
    ]);
  });

  it('isn’t spoilt by damaged entries', () => {
    const leftover = { authentic: true, trueValue: 5 } as Item;
    const broken = piece({ trueValue: undefined });
    const save = play({
      cash: 70,
      inv: [broken],
      gallery: { items: [leftover, null as never], throneId: null },
      fieldwork261: { workshop: [{ item: null }, null] } as never,
      doubao: { held: { opp: [{}, { item: undefined }] } },
    });
    expect([netWorth(save), offsiteHeldValue(save), permItemWorth(null, save)]).toEqual([70, 0, 0]);
  });

  it('is worked out once in a drawing or batch, and afresh after it', () => {
    const save = play({ cash: 100 });
    const seen = withCachedNetWorth(() => {
      const first = netWorth(save);
      save.cash = 900;
      return [first, withCachedNetWorth(() => netWorth(save)), netWorth({ ...save, cash: 5 })];
    });
    expect(seen).toEqual([100, 100, 5]);
    expect(netWorth(save)).toBe(900);
    expect(() =>
      withCachedNetWorth(() => {
        netWorth(save);
        throw new Error('画坏了');
      }),
    ).toThrow();
    save.cash = 1;
    expect(netWorth(save)).toBe(1);
  });
});
