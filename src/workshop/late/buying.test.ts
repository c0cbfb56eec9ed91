import { afterEach, describe, expect, it, vi } from 'vitest';
import { piece, play } from '../../items/items.fixture';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { game } from '../../record/state';
import type { WorkshopState } from '../fields';
import { buy, cashGate, gate, offers, tierOf } from './buy/offers';
import { model } from './model';
import { sell } from './sell';
import { focusHeldStone, heldCount } from './stone';
import { hold, seededLuck, workshop } from './workshop.fixture';

afterEach(() => {
  vi.restoreAllMocks();
  play();
  rwApplyMoneyTables();
});

describe('a venue', () => {
  it('lets in who has the name and the money for it, in either economy', () => {
    const record = workshop({ rep: 7, cash: 0 });
    expect(gate(record, 'nanqi').ok).toBe(true);
    expect(gate(record, 'houjiang').reason).toBe('进场需银两 ¥600,000，还差 ¥600,000');
    game().cash = 600_000;
    expect(gate(record, 'houjiang').ok).toBe(true);
    expect(gate(record, 'huika').reason).toBe('声望需 8，尚未开放这个场口');
    expect(gate(record, 'toString').reason).toBe('未知场口');
    expect(cashGate('geyingjiao')).toBe(1_200_000_000);
    workshop({ realWorld: true });
    expect([cashGate('nanqi'), cashGate('houjiang'), cashGate('geyingjiao')]).toEqual([0, 13_000, 1_400_000]);
    workshop();
    expect(offers(model(), 'geyingjiao').map((offer) => offer?.price)).toEqual([
      600_000_000, 750_000_000, 960_000_000,
    ]);
  });

  it('sells each of its three stones once, dearer with an open rind', () => {
    const record = workshop();
    const { cash } = record;
    const s = buy(record, 'geyingjiao', 1, 'clear');
    expect([s.basePrice, s.cost, s.spent, s.reveal]).toEqual([750_000_000, 2_250_000_000, 2_250_000_000, 3]);
    expect([game().cash, record.active, record.venue]).toEqual([cash - 2_250_000_000, s.id, 'geyingjiao']);
    expect(() => buy(record, 'geyingjiao', 1)).toThrow('这块原石已售出');
    expect(offers(record, 'geyingjiao').filter(Boolean)).toHaveLength(2);
    expect(tierOf('gold').key).toBe('rough');
    game().rep = 29;
    expect(() => buy(record, 'nanqi', 0, 'clear')).toThrow('明料需声望 30，尚未开放');
    game().cash = 100;
    expect(() => buy(record, 'nanqi', 0)).toThrow('银两不足');
  });

  it('sells a 玄穹 stone at the hundredth purchase without one', () => {
    seededLuck(7);
    const record = workshop();
    record.pityXQ = 99;
    const [offer] = offers(record, 'nanqi');
    Object.assign(offer?.stone ?? {}, { grade: 2 });
    const rolled = offer?.stone.baseFail;
    const s = buy(record, 'nanqi', 0);
    expect([s.grade, s.potential, s.baseFail, record.pityXQ]).toEqual([7, 380, rolled, 0]);
    buy(record, 'nanqi', 1);
    expect(record.pityXQ).toBe(1);
    Object.assign(offers(record, 'nanqi')[2]?.stone ?? {}, { grade: 7 });
    buy(record, 'nanqi', 2);
    expect(record.pityXQ).toBe(0);
  });
});

describe("the player's hands", () => {
  it.each([
    [false, 3],
    [true, 2],
  ])('hold three stones; a failed one counts unless the world is real: %s', (realWorld, held) => {
    const record = workshop({ realWorld });
    hold(record, { status: 'failed' });
    hold(record, { status: 'hidden' });
    hold(record);
    expect(heldCount(record)).toBe(held);
    if (held === 3) expect(() => buy(record, 'nanqi', 0)).toThrow('手上同时最多持 3 块原石');
    else expect(buy(record, 'nanqi', 0).status).toBe('raw');
  });

  it('buy three stones a week in the real world, here and at the stall together', () => {
    const record = workshop({ realWorld: true });
    for (const index of [0, 1, 2]) buy(record, 'nanqi', index).status = 'sold';
    expect(() => buy(record, 'houjiang', 0)).toThrow('本周购石机会已用完');
    game().day++;
    expect(buy(record, 'houjiang', 0).venue).toBe('houjiang');
  });

  it('forget stones that left play long ago, and no other', () => {
    const record = workshop();
    const kept = hold(record, { status: 'failed' });
    for (let i = 0; i < 250; i++) hold(record, { status: 'sold', name: `${i}` });
    const s = buy(record, 'nanqi', 0);
    expect(record.stones).toHaveLength(202);
    expect([record.stones[0], record.stones[1]?.name, record.stones[201]]).toEqual([kept, '50', s]);
  });
});

describe('the record', () => {
  const stored = (): Record<string, unknown> => JSON.parse(JSON.stringify(game().dsGoldV2));

  it("has the game's own money, fame and antiques at hand, and none of them in the save", () => {
    const record = workshop({ cash: 50, rep: 9 });
    expect(Object.keys(stored()).sort()).toEqual(
      (
        'active adCount adCounts adDay collection failV2 ledger luck offers rewardIds stones unlockedAds ' +
        'venue version'
      ).split(' '),
    );
    record.cash += 25;
    expect([game().cash, record.rep]).toEqual([75, 9]);
    expect(model()).toBe(record);
    // The record of a game that was left doesn't change another game's cash.
    play({ cash: 1 });
    record.cash = 0;
    expect(game().cash).toBe(1);
  });

  it("that didn't come by way of the game still pays with its money", () => {
    hold(workshop({ cash: 0 }));
    const bare: WorkshopState = { ...JSON.parse(JSON.stringify(game().dsGoldV2)), __cashBridge: true };
    sell(bare);
    expect(game().cash).toBe(55_000);
  });

  it('of an older version keeps its stones and lays out new ones', () => {
    const old = { version: 227, stones: [{ id: 's', venue: 'nanqi', baseFail: 0.4 }], luck: 3, ledger: [] };
    play({ dsGoldV2: { ...old, offers: { nanqi: [null, null, null] }, active: 's' } });
    const record = model();
    expect([record.stones[0]?.baseFail?.toFixed(3), record.luck, record.offers]).toEqual(['0.814', 3, {}]);
    expect([record.ledger, record.rewardIds, record.collection]).toEqual([{}, [], []]);
    record.stones = [];
    expect(offers(record, 'nanqi').every(Boolean)).toBe(true);
  });

  it('leads back to a stone that waits', () => {
    const record: WorkshopState = workshop();
    const first = hold(record, { status: 'hidden' });
    hold(record);
    hold(record, { status: 'sold' });
    expect(focusHeldStone(record)).toBe(first);
    expect(record.active).toBe(first.id);
    for (const s of record.stones) s.status = 'lost';
    expect([focusHeldStone(record), record.active]).toEqual([null, null]);
  });

  it('offers for feeding only genuine, known antiques that nothing holds', () => {
    workshop();
    const good = piece();
    const [locked, drained, jade, fake, unread, toured, auctioned] = [
      { locked: true },
      { dsDrained: true },
      { dsJewel: true },
      { authentic: false },
      { known: false },
      {},
      {},
    ].map(piece);
    const away = [toured, auctioned] as [typeof good, typeof good];
    const others = [locked, drained, jade, fake, unread, ...away] as (typeof good)[];
    Object.assign(game(), {
      inv: [good, ...others],
      pendingTourResult: { items: [away[0]] },
      privAuction: { active: true, itemId: away[1].id },
    });
    expect(model().antiques.map(({ id }) => id)).toEqual([good.id]);
  });
});
