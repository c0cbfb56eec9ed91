import { afterEach, describe, expect, it, vi } from 'vitest';
import { migrate } from '../../../game/migrate';
import { condition, piece } from '../../../items/items.fixture';
import { heldSameNameElsewhere } from '../../../items/places';
import { itemSellPrice } from '../../../items/price/sell-price';
import { game } from '../../../record/state';
import { dimFullGrace, graceCount } from '../carve/craft';
import { model } from '../model';
import { total } from '../stone';
import { draws, hold, workshop } from '../workshop.fixture';
import { feedFromStock, feedPlan } from './feed';
import { autofeed, moneyCost, nourish } from './nourish';

afterEach(() => vi.restoreAllMocks());

describe('nourishing', () => {
  it('grows dearer and slower, and stops at the potential', () => {
    const record = workshop();
    const s = hold(record);
    const before = record.cash;
    expect(nourish(record, 2)).toEqual({ gain: 0.5, cost: 300 });
    expect([s.stats, s.spent, before - record.cash]).toEqual([[0, 0, 0.5, 0, 0], 100_300, 300]);
    for (const [reached, gain] of [
      [23.9, 0.5],
      [24, 0.375],
      [48, 0.225],
      [64, 0.125],
    ] as const) {
      s.stats = [reached, 0, 0, 0, 0];
      expect(nourish(record, 1).gain).toBeCloseTo(gain, 9);
    }
    s.moneyFeeds = 100;
    expect(moneyCost(s)).toBe(600);
    s.moneyFeeds = 500;
    expect(moneyCost(s)).toBe(600);
    s.stats = [79.9, 0, 0, 0, 0];
    expect(nourish(record, 3).gain).toBeCloseTo(0.1, 9);
    expect(() => nourish(record, 3)).toThrow('此项已养足，请更换方向或切石');
  });

  it('is refused in words before anything changes', () => {
    const record = workshop({ cash: 299 });
    expect(() => nourish(record, 0)).toThrow('请先选择一块未切原石');
    expect(() => nourish(record, 5)).toThrow('请选择温养方向');
    const s = hold(record);
    expect(() => nourish(record, 0)).toThrow('银两不足');
    expect([s.stats, s.moneyFeeds, game().cash]).toEqual([[0, 0, 0, 0, 0], 0, 299]);
  });

  it('by itself goes on with the next stat, and ends when there is nothing to do', () => {
    const record = workshop();
    expect(autofeed(record, 0, 30)).toMatchObject({ done: 0, err: '请先选择一块未切原石' });
    const s = hold(record, { potential: 380, stats: [100, 0, 0, 0, 0] });
    expect(autofeed(record, 0, 30)).toMatchObject({ done: 30, switched: 30, axis: 1 });
    expect(total(s)).toBeGreaterThan(110);
    s.potential = 100;
    expect(autofeed(record, 0, 30)).toMatchObject({
      done: 0,
      switched: 0,
      err: '此项已养足，请更换方向或切石',
    });
  });

  it('by itself costs a video a run in the real world, unless it did nothing', () => {
    const record = workshop({ realWorld: true });
    const s = hold(record);
    expect(() => autofeed(record, 0, 30)).toThrow('请先观看激励视频获得快捷温养次数');
    record.autoCredits260 = 1;
    s.status = 'failed';
    expect(autofeed(record, 0, 30).done).toBe(0);
    s.status = 'raw';
    expect(autofeed(record, 0, 80).done).toBe(30);
    expect(record.autoCredits260).toBe(0);
  });
});

/** Adds an antique that sells for this price to the warehouse. */
function antique(price: number, changes: Parameters<typeof piece>[0] = {}) {
  const item = piece({ fixedSell: price, dims: condition('best'), ...changes });
  game().inv.push(item);
  return item;
}

const fed = (item: { id: string }, strong = false) => feedFromStock(model(), item.id, strong);

describe('an antique', () => {
  it('gives by its worth and its condition, beyond the potential too', () => {
    const record = workshop();
    const s = hold(record, { stats: [80, 0, 0, 0, 0] });
    const item = antique(100_000);
    const plan = feedPlan(s, record.antiques[0] as never);
    expect(plan.points).toBeCloseTo(0.192, 9);
    expect(plan.weights).toEqual([0.375, 0.125, 0.25, 0.125, 0.125]);
    draws(0.5);
    const { gains, crack } = fed(item);
    expect(gains.reduce((sum, gain) => sum + gain, 0)).toBeCloseTo(0.192, 9);
    expect([total(s) > s.potential, crack, s.absorbed]).toEqual([true, 0, 99_900]);
    expect(s.feeds).toMatchObject([{ id: item.id, name: '青花缠枝碗', value: 100_000 }]);
  });

  it('reports only the growth that arrived', () => {
    const record = workshop();
    const s = hold(record, { cost: 1, stats: [99.9, 99.9, 99.9, 99.9, 99.9] });
    draws(0.99);
    const { gains } = fed(antique(1e9));
    expect(gains.reduce((sum, gain) => sum + gain, 0)).toBeCloseTo(total(s) - 499.5, 9);
    expect(s.stats).toEqual([100, 100, 100, 100, 100]);
    expect(() => fed(antique(500))).toThrow('五蕴皆已养足，无需再引韵');
  });

  it('stays in the warehouse, worth next to nothing for good', () => {
    const record = workshop();
    const s = hold(record);
    const damage261 = {
      name: '缺口',
      originalTrue: 9000,
      originalGenuine: 9000,
      ratio: 0.5,
      treated: false,
      advised: false,
    };
    const item = antique(1500, { name: '越王勾践剑', relic: true, damage261 });
    draws(0.5);
    fed(item, true);
    expect(item).toMatchObject({
      name: '越王勾践剑【灵韵已散】',
      dsOriginalName: '越王勾践剑',
      dsOriginalValue: 1500,
      dsFedTo: s.id,
      trueValue: 2,
      genuineValue: 2,
      damage261: { originalTrue: 2, originalGenuine: 2 },
    });
    expect(itemSellPrice(item).price).toBe(2);
    expect(() => fed(item)).toThrow('这件古董已不能引韵');
    // A drained relic still counts as held under its old name; a jade piece named after a relic doesn't. `migrate`
    // changes neither.
    expect(heldSameNameElsewhere(game(), { id: '', name: '越王勾践剑' })).toBe(true);
    const jade = piece({ name: '后母戊鼎', dsJewel: true, art: 'dianshi/gallery/disc-1-1-0.webp' });
    game().inv.push(jade);
    expect(heldSameNameElsewhere(game(), { id: '', name: '后母戊鼎' })).toBe(false);
    const told = JSON.stringify([item.name, item.cat, item.known, item.type, jade.name, jade.type, jade.art]);
    delete (game() as { relicAuthFlipDone?: boolean }).relicAuthFlipDone;
    migrate(game());
    expect(JSON.stringify([item.name, item.cat, item.known, item.type, jade.name, jade.type, jade.art])).toBe(
      told,
    );
  });

  it('fed with full force gives more and may crack the stone; eight flawless ones are full grace', () => {
    const record = workshop();
    const s = hold(record);
    draws(0.5, 0.94);
    expect(fed(antique(100_000), true)).toMatchObject({ crack: 4 });
    expect(total(s)).toBeCloseTo(0.192 * 1.35, 9);
    for (let count = 2; count <= 8; count++) {
      expect(dimFullGrace(s)).toBe(false);
      draws(0.5, 0.1);
      fed(antique(100_000), true);
      expect(graceCount(s)).toBe(count);
    }
    expect(dimFullGrace(s)).toBe(true);
  });
});
