import { afterEach, beforeAll, describe, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import { MemoryStore } from '../../host/memory-store';
import { setStorage } from '../../host/storage';
import { itemDbByName } from '../../items/catalogue/catalogue';
import { relicTables } from '../../items/catalogue/relics.table';
import { allGreen } from '../../items/condition';
import { piece, play } from '../../items/items.fixture';
import { netWorth } from '../../items/price/net-worth';
import { itemSellPrice } from '../../items/price/sell-price';
import { rwApplyMoneyTables } from '../../money/money-tables';
import type { GameState } from '../../record/state';
import type { NightRun } from '../fields';
import {
  askCompanion,
  askLawyer,
  concedeLot,
  currentLot,
  getNightState,
  lawyerChecksLeft,
  npDepart,
  npGoHome,
  npNext,
  npRaise,
  npTakeSeat,
  raiseRefusal,
  remainingRivals,
  tonight,
} from './night';
import { accessibleHallCount, carsTonight, starsOf } from './night-car';

beforeAll(() => setStorage(new MemoryStore()));
afterEach(() => setRandom());

const seeded = (seed: number) => () => {
  seed = (seed * 48_271) % 2_147_483_647;
  return seed / 2_147_483_647;
};

/** A shop with this much cash and these cars. */
function rich(cash: number, cars: string[], save: Partial<GameState> = {}): GameState {
  const record = play({ cash, day: 9, level: 9, shopLv: 9, ...save });
  record.wealth.cars = cars;
  rwApplyMoneyTables();
  return record;
}

/** Departs in the dearest car and takes a seat in the first hall. */
function evening(comp: string | null = null): NightRun {
  npDepart(carsTonight()[0], comp, []);
  const run = tonight() as NightRun;
  npTakeSeat(run);
  return run;
}

/** Raises until no rival answers. */
function bidOut(run: NightRun): void {
  while (npRaise(run) === 'answered');
}

describe('the car', () => {
  it.each([
    [false, 'c7', 1, 1],
    [false, 'c8', 2, 2],
    [false, 'c10', 3, 3],
    [false, 'c11', 4, 3],
    [false, 'c12', 5, 4],
    [true, 'c12', 5, 4],
  ])('in the real world: %s, %s: %d stars, seat %d', (realWorld, car, stars, seat) => {
    rich(1, [car, car], { realWorld });
    const [one, ...others] = carsTonight();
    expect(others).toEqual([]);
    expect([starsOf(one?.price ?? 0, 0), accessibleHallCount(one?.price ?? 0)]).toEqual([stars, seat]);
    expect(starsOf(one?.price ?? 0, 3)).toBe(Math.min(5, stars + 3));
  });

  it('a friend lends a better one the better he knows the player', () => {
    rich(1, ['c6'], { contacts: { machejun: { friend: 8 } } });
    expect(carsTonight().map(({ id, lent }) => [id, lent])).toEqual([
      ['c12', true],
      ['c6', undefined],
    ]);
  });
});

it('the first seat marks the week, and a car decides how far one gets', () => {
  const save = rich(20_000_000, ['c8']);
  const run = evening();
  expect([save.cash, getNightState().week, run.lots.length]).toEqual([19_700_000, 9, 2]);
  const worth = netWorth(save);
  for (const { bid, ref, lead, rivals } of run.lots) {
    expect(bid).toBe(Math.round(ref * 0.4));
    expect(rivals.map(({ id }) => id)).toContain(lead);
    expect(ref).toBeLessThan(worth);
  }
  for (const venue of [1, 2]) {
    concedeLot(run);
    npNext(run);
    concedeLot(run);
    npNext(run);
    expect([run.venue, run.lots]).toEqual([venue, []]);
    expect(npTakeSeat(run)).toBe(venue === 1);
  }
  expect(save.cash).toBe(19_100_000);
  // An evening ends with its week.
  save.day++;
  expect(tonight()).toBeNull();
});

it('a lot that is won is paid once, filed with its price, and never told genuine or not', () => {
  const save = rich(50_000_000, ['c8']);
  setRandom(seeded(3));
  const run = evening();
  const before = save.cash;
  bidOut(run);
  const lot = currentLot(run);
  expect(lot).toMatchObject({ end: 'won', lead: 'me' });
  expect(save.cash).toBe(before - (lot?.bid ?? 0));
  expect(save.inv).toEqual([lot?.item]);
  expect(lot?.item).toMatchObject({ buy: lot?.bid, fromNight: true, known: false, gotDay: 9 });
  expect(save.stats.buys).toBe(1);
  expect(npRaise(run)).toBeUndefined();
  expect(save.inv).toHaveLength(1);
});

it('nobody bids more than he has, or for what he can’t store', () => {
  const save = rich(50_000_000, ['c8']);
  const run = evening();
  const lot = currentLot(run) as NonNullable<ReturnType<typeof currentLot>>;
  save.cash = lot.bid;
  expect([raiseRefusal(lot), npRaise(run)]).toEqual([expect.stringContaining('现金不够'), undefined]);
  save.cash = 50_000_000;
  save.inv = Array.from({ length: 999 }, () => piece());
  expect([raiseRefusal(lot), npRaise(run)]).toEqual([expect.stringContaining('仓库满了'), undefined]);
});

it('the companion is right, once an evening, and likes one that brought something home', () => {
  const save = rich(50_000_000, ['c8']);
  Object.assign(save.wealth, { loveM: ['lm1'], loveAff: { lm1: 97 } });
  const run = evening('lm1');
  const lot = currentLot(run) as NonNullable<ReturnType<typeof currentLot>>;
  const follows = remainingRivals(lot).length > 0;
  const said = askCompanion(run);
  expect(said).not.toContain('她');
  expect(/他还举|他要跟/.test(said)).toBe(follows);
  expect(askCompanion(run)).toBe('');
  expect(npRaise(run)).toBe(follows ? 'answered' : 'won');
  bidOut(run);
  // Added when the lot is won, so it counts even if the player only closes the page.
  expect(save.wealth.loveAff.lm1).toBe(100);
  expect(npGoHome(run)).toMatchObject({ affection: 3, won: [lot.item.name] });
  expect([save.wealth.loveAff.lm1, tonight()]).toEqual([100, null]);
});

it('the lawyer reads as many papers as he is a friend', () => {
  rich(50_000_000, ['c8'], { contacts: { qin: { friend: 1 } } });
  const run = evening();
  askLawyer(run);
  askLawyer(run);
  expect([run.read, lawyerChecksLeft(run), currentLot(run)?.told]).toEqual([1, 0, true]);
});

/** Opens the last lot of the last hall. */
function lastLot(save: GameState, seed: number): NightRun {
  setRandom(seeded(seed));
  npDepart(carsTonight()[0], null, []);
  const run = tonight() as NightRun;
  run.venue = 3;
  npTakeSeat(run);
  run.at = 1;
  expect(currentLot(run)?.bid).toBeLessThanOrEqual(save.cash);
  return run;
}

it('a national treasure comes home: genuine, flawless, read, and marked in the catalogue', () => {
  let run: NightRun | undefined;
  let save = rich(1, []);
  for (let seed = 1; !run?.crowned; seed++) {
    save = rich(90_000_000_000, ['c12']);
    run = lastLot(save, seed);
    if (currentLot(run)?.headline) bidOut(run);
    expect(seed).toBeLessThan(30);
  }
  const [item] = save.inv;
  expect(itemDbByName(item?.name)?.xs).toBe(true);
  expect(item).toMatchObject({ authentic: true, known: true, fromNight: true });
  expect([allGreen(item), getNightState().meta.xsGot]).toEqual([true, { [item?.name ?? '']: true }]);
  expect(save.owned[item?.name ?? '']).toBe(true);
});

it.each([
  [90_000_000_000, false],
  [20_000_000, true],
])('with %d in cash (real world: %s) a headline is won a little below what it fetches', (cash, realWorld) => {
  const sum = { paid: 0, got: 0 };
  for (let seed = 1; seed < 40; seed++) {
    const save = rich(cash, ['c12'], { realWorld });
    const run = lastLot(save, seed * 7919);
    const lot = currentLot(run);
    if (!lot?.headline) continue;
    bidOut(run);
    sum.paid += lot.bid;
    sum.got += itemSellPrice(lot.item).price;
  }
  expect(sum.paid / sum.got).toBeGreaterThan(0.7);
  expect(sum.paid / sum.got).toBeLessThan(0.95);
});

it('a relic once owned and given away can come back; one that is still held can’t', () => {
  const before = relicTables.heirlooms;
  relicTables.heirlooms = {
    shen: { name: '家传砚', cat: '文房', era: '清', value: 900_000_000, img: '', sub: '' },
  };
  const offered = (heir: object, held: boolean) => {
    for (let seed = 1; seed < 150; seed++) {
      const save = rich(90_000_000_000, ['c12'], { doubao: { heir } });
      if (held) save.inv = [piece({ name: '家传砚' })];
      const lot = currentLot(lastLot(save, seed * 7919));
      if (lot?.item.name === '家传砚') return lot.item;
    }
    return undefined;
  };
  expect(offered({}, false)).toBeUndefined();
  expect(offered({ shen: true }, true)).toBeUndefined();
  expect(offered({ shen: true }, false)).toMatchObject({
    relic: true,
    known: true,
    source: '传奇之夜',
    tags: ['稀世珍宝'],
    tombGrade: '稀世珍宝',
  });
  relicTables.heirlooms = before;
});

/** Sums over many lots of a hall: prices paid, estimates, and the shop's sale prices. */
function hall(venue: number, cash: number, car: string, realWorld = false) {
  const sum = { paid: 0, got: 0, ref: 0 };
  for (let n = 0; n < 60; n++) {
    setRandom(seeded(n * 7919 + 5));
    const save = rich(cash, [car], { realWorld });
    npDepart(carsTonight()[0], null, []);
    const run = tonight() as NightRun;
    run.venue = venue;
    npTakeSeat(run);
    for (run.at = 0; run.at < 2; run.at++) {
      const lot = currentLot(run);
      if (!lot || lot.headline) continue;
      save.cash = cash;
      bidOut(run);
      if (lot.end !== 'won') continue;
      sum.paid += lot.bid;
      sum.ref += lot.ref;
      sum.got += itemSellPrice(lot.item).price;
    }
  }
  return sum;
}

it.each([
  // hall, cash, car, real world
  [0, 10_000_000, 'c7', false],
  [1, 20_000_000, 'c8', false],
  [2, 150_000_000, 'c10', false],
  [3, 3_000_000_000, 'c12', false],
  [0, 40_000, 'c7', true],
  [1, 60_000, 'c8', true],
  [2, 300_000, 'c10', true],
  [3, 3_000_000, 'c12', true],
])('hall %d with %d in cash and %s (real world: %s) is won at two thirds of what it fetches', (...terms) => {
  const { paid, got, ref } = hall(...terms);
  expect(paid / ref).toBeGreaterThan(0.62);
  expect(paid / ref).toBeLessThan(0.75);
  // Sale price in the shop, including fakes.
  expect(got / paid).toBeGreaterThan(1.1);
});
