import { afterEach, expect, it } from 'vitest';
import { itemBusyElsewhere, itemInTour } from './busy';
import { atAuction, piece, play } from './items.fixture';
import { LIVE } from './live';

afterEach(() => {
  LIVE.session = null;
});

it('finds an item in every place that can hold it, by its id alone', () => {
  const vase = piece({ id: 'vase' });
  const namesake = piece({ id: 'other', name: vase.name });
  const hall = { items: [vase], throneId: null };
  const auction = play().privAuction;
  const places = [
    { gallery: hall },
    { consign: [atAuction(vase)] },
    { privAuction: { ...auction, active: true, itemId: 'vase' } },
    { doubao: { run: { originals: [vase] } } },
  ];
  for (const place of places) {
    play({ inv: [vase, namesake], ...place });
    expect([itemBusyElsewhere('vase'), itemBusyElsewhere('vase', true), itemInTour('vase')]).toEqual([
      true,
      true,
      false,
    ]);
    expect(itemBusyElsewhere('other')).toBe(false);
  }
  play({
    privAuction: { ...auction, active: false, itemId: 'vase' },
    doubao: { run: { practice: true, originals: [vase] } },
  });
  expect(itemBusyElsewhere('vase')).toBe(false);
  LIVE.session = { item: vase, phase: 'prepare' };
  expect(itemBusyElsewhere('vase')).toBe(true);
});

it('holds the exhibits of a tour until it is settled', () => {
  const vase = piece({ id: 'vase' });
  const tour = { type: 'national', route: '', items: [vase], weeks: 3, currentWeek: 3, heat: 0 } as const;
  for (const stage of [{ tour }, { tourSetup: { items: [vase] } }, { pendingTourResult: tour }]) {
    play({ inv: [vase], ...(stage as object) });
    expect([itemInTour('vase'), itemBusyElsewhere('vase'), itemBusyElsewhere('vase', true)]).toEqual([
      true,
      true,
      false,
    ]);
  }
  expect([itemInTour(''), itemInTour(null), itemBusyElsewhere(undefined)]).toEqual([false, false, false]);
});
