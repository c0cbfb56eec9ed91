import { afterEach, expect, it } from 'vitest';
import { loveCultivateCost259 } from '../family/late/price-presets';
import { condition, piece, play } from '../items/items.fixture';
import { rwApplyMoneyTables } from '../money/money-tables';
import type { Tour } from './fields';
import { rw257TourCost, rw257TourIncome } from './tour-money';

const tour = (changes: Partial<Tour>): Tour => ({
  type: 'national',
  route: '西北大漠线',
  items: [piece({ cat: '玉器' }), piece({ cat: '青铜' }), piece({ cat: '瓷器' })],
  weeks: 4,
  currentWeek: 4,
  heat: 260,
  ...changes,
});

afterEach(() => {
  play();
  rwApplyMoneyTables();
});

it('a tour is measured against what it cost', () => {
  play({ realWorld: true });
  rwApplyMoneyTables();
  expect(rw257TourCost(tour({ rwPaidCost: 8000 }))).toBe(8000);
  expect(rw257TourCost(tour({}))).toBe(9487);
  expect(rw257TourCost(tour({ route: '改了名的老路', routeId: 'n2' }))).toBe(9487);
  expect(rw257TourCost(tour({ route: '?' }))).toBe(9000);
  expect(rw257TourCost(tour({ route: '?', type: 'global' }))).toBe(22_000);
});

it('brings in about that, more with the right pieces, less when they have been seen', () => {
  play({ realWorld: true });
  const income = (changes: Partial<Tour>, roll = 0.5) =>
    rw257TourIncome(tour({ rwPaidCost: 10_000, ...changes }), roll);
  // Factors: base 0.65, half the heat, two of three pieces match the route, three categories.
  expect(income({})).toBe(Math.round(10_000 * (0.65 + 0.24 + 0.12 + 0.06)));
  expect(income({ rwFreshness: 0.45 })).toBe(Math.round(10_700 * 0.8625));
  const best = ['玉器', '青铜', '玉器', '青铜'].map((cat) => piece({ cat, dims: condition('best') }));
  expect(income({ heat: 9999, items: best }, 1)).toBeGreaterThan(14_000);
  expect(income({ heat: 9999, items: best }, 1)).toBeLessThanOrEqual(16_500);
});

it('affection has its least price in each economy', () => {
  play();
  expect(loveCultivateCost259({ price: 1_000_000 })).toBe(40_000);
  expect(loveCultivateCost259({ price: 5000 })).toBe(5000);
  play({ realWorld: true });
  expect(loveCultivateCost259({ price: 5000 })).toBe(300);
});
