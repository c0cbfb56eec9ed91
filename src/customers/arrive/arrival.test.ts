// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { appraiseSelf } from '../../appraisal/own-eye';
import { setRandom } from '../../core/chance';
import type { SpecialGuest } from '../../events/special-guests.table';
import { allGreen } from '../../items/condition';
import { play } from '../../items/items.fixture';
import { itemSellPrice } from '../../items/price/sell-price';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { genCustomer } from './arrival';
import { forceSpecialDims, genSpecialCustomer } from './special-guest';

const { guests } = vi.hoisted(() => ({ guests: [] as SpecialGuest[] }));
vi.mock('../../events/special-guests.table', () => ({ SPECIAL_CUSTOMERS: guests }));

const guest = (id: string, more: Partial<SpecialGuest> = {}): SpecialGuest => ({
  id,
  name: `贵客${id}`,
  gender: 'F',
  title: '前清宗室',
  avatar: `assets/special/${id}.webp`,
  intro: '她收了伞。',
  itemType: '青花缠枝碗',
  ...more,
});

beforeEach(() => void guests.splice(0));
afterEach(() => setRandom());

/** Brings in the next visitor. Returns the name or the archetype. */
function next(): string | undefined {
  genCustomer();
  const { customer } = game();
  return customer?.special ? customer.name : customer?.arch;
}

describe('the next visitor', () => {
  it('is an old friend of the house in the first weeks, once, at any hour', () => {
    const save = play({ day: 3, dayCustomers: 4, dayMax: 4 });
    expect([next(), next()]).toEqual(['沈伯年', undefined]);
    play({ day: 4 });
    expect(next()).not.toBe('沈伯年');
    expect(save.customer).toBeNull();
  });

  it.each([
    [false, '他不在了'],
    [true, '你师傅退了休'],
  ])('may be misjudged, like any other (real world: %s)', (realWorld, told) => {
    const save = play({ day: 1, realWorld });
    for (const [luck, real] of [
      [0, true],
      [0.99, false],
    ] as const) {
      save.metSpecial = {};
      genCustomer();
      setRandom(() => luck);
      appraiseSelf();
      setRandom();
      const { selfVerdict, story, item } = save.customer as Customer;
      expect(story).toContain(told);
      expect([selfVerdict?.guessReal, item.authentic, item.tags ?? []]).toEqual([real, true, []]);
    }
  });

  it('is the invited collector, then the seller of the rumour, then anybody', () => {
    const intel = { week: 1, id: 'unheard', kind: 'person', injected: false, resolved: false };
    const save = play({
      day: 7,
      partyCollector: true,
      partyCollectorWeek: 8,
      partyLastWeek: 7,
      rumorIntel: { ...intel, injected: true },
    });
    expect(next()).not.toBe('大藏家');
    Object.assign(save, { day: 8, rumorIntel: intel });
    // No clue has this id, so it stays pending.
    expect(next()).toBe('大藏家');
    expect(save.customer).toMatchObject({ partyGuest: true, custTitle: '应雅集之邀，携藏登门' });
    expect(save.partyCollector).toBe(false);
    next();
    expect(intel.injected).toBe(false);
    intel.id = 'A01';
    expect([next(), intel.injected]).toEqual(['败家子', true]);
    expect(next()).not.toBe('败家子');
  });

  it('is a collector who speaks of the tour that he saw, where no party was held', () => {
    const save = play({ day: 9, partyCollector: true, partyCollectorWeek: 9, partyLastWeek: 7 });
    expect(next()).toBe('大藏家');
    const { custTitle, story } = save.customer as Customer;
    const told = [custTitle, story, save.log.at(-1)?.text].join();
    expect(told.match(/巡展|雅集/g)).toEqual(['巡展', '巡展', '巡展']);
  });

  it('is a named guest now and then: rolled once a week, at most one, and each before any comes again', () => {
    guests.push(guest('一'), guest('二'));
    const save = play({ day: 2, dayMax: 99, metSpecial: { sp_starter: true } });
    let luck = 0;
    const roll = () => {
      const seen = new Set<string | undefined>();
      for (let n = 0; n < 6; n++) {
        // The first random number of each call decides whether a special guest comes.
        let first = true;
        setRandom(() => {
          const value = first ? luck : Math.random();
          first = false;
          return value;
        });
        seen.add(next());
      }
      return [...seen].filter((name) => name?.startsWith('贵客'));
    };
    expect(roll()).toEqual([]);
    save.day = 3;
    luck = 0.095;
    expect(roll()).toEqual([]);
    luck = 0;
    expect(roll()).toEqual([]);
    save.day = 4;
    const one = roll();
    expect(one).toHaveLength(1);
    // After fifteen weeks without a special guest, the next one is guaranteed.
    luck = 0.99;
    save.day = 18;
    expect(roll()).toEqual([]);
    save.day = 19;
    expect(new Set([...one, ...roll()]).size).toBe(2);
    save.day = 34;
    expect(roll()).toHaveLength(1);
    expect([save.specialRound, save.specialRoundDay, Object.keys(save.metSpecial).length]).toEqual([
      1, 34, 1,
    ]);
    expect(save.log.filter(({ tag }) => tag === '贵客').map(({ text }) => text)).toEqual([
      expect.stringContaining('第 2 轮'),
    ]);
  });
});

describe('a named guest', () => {
  it.each([
    [false, 4000, 2000, [8000, 10_000], 15_000, [8280, 9000]],
    [true, 1300, 650, [800, 900], 1000, [773, 840]],
  ])('starts the shop off (real world: %s)', (realWorld, ask, psych, sells, hammer, worth) => {
    const save = play({ realWorld, market: 0.5 });
    genCustomer();
    const { item, ...seller } = save.customer ?? expect.fail();
    expect(seller).toMatchObject({ ask, psych, sex: 'M', spTitle: '老朝奉故交，携一件压箱底旧物来托付' });
    const { price } = itemSellPrice(item);
    expect(price >= (sells[0] ?? 0) && price <= (sells[1] ?? 0)).toBe(true);
    expect(item.trueValue >= (worth[0] ?? 0) && item.trueValue <= (worth[1] ?? 0)).toBe(true);
    expect([item.authentic, item.auctionCap, allGreen(item)]).toEqual([true, hammer, true]);
  });

  it('brings a genuine piece for a small purse when he is the first ever', () => {
    for (let n = 0; n < 50; n++) {
      const save = play({ rep: 100 });
      genSpecialCustomer(guest('一', { realBias: 0 }));
      expect(save.customer?.item.authentic).toBe(true);
      expect(save.customer?.ask).toBeLessThanOrEqual(5000);
    }
  });

  it('can’t be told from his prices or his looks when he brings a fake, only by its age', () => {
    const save = play({ specialEncountered: true });
    for (let n = 0; n < 50; n++) {
      genSpecialCustomer(guest('一', { realBias: 0 }));
      const { item, ask, sex } = save.customer ?? expect.fail();
      expect([item.authentic, item.trueValue, item.dims?.年代?.trueState, sex]).toEqual([
        false,
        0,
        'era_xinfang',
        'F',
      ]);
      expect(ask / (item.customerReference ?? 1)).toBeGreaterThan(0.5);
      forceSpecialDims(item, true);
      expect(allGreen(item)).toBe(true);
    }
  });

  it('gives less away the more often the whole roster has called', () => {
    const prices = (specialRound: number) => {
      const save = play({ specialEncountered: true, specialRound });
      setRandom(() => 0.5);
      genSpecialCustomer(guest('一', { bias: 0.5, realBias: 1 }));
      return save.customer?.psych ?? 0;
    };
    const full = prices(0) / 0.5;
    expect(prices(1) / full).toBeCloseTo(1 - 0.5 * 0.625, 3);
    expect(prices(9) / full).toBeCloseTo(1 - 0.5 * 0.35, 3);
  });
});
