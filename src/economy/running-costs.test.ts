import { expect, it } from 'vitest';
import { piece, play } from '../items/items.fixture';
import { partyCostOf, rwTianjiNw } from '../money/realworld';
import { calcHallTicket } from '../museum/hall-ticket';
import { cashHealth } from './cash-health';
import { debtIntCapOf } from './loan-terms';
import { mgrWeeklyWage, shopRent, storageFee } from './running-costs';
import { rw257Overhead } from './upkeep';
import { weeklyCashForecast316, weeklyOperatingCosts316 } from './weekly-costs';

const pieces = (count: number, trueValue = 100) => Array.from({ length: count }, () => piece({ trueValue }));

it.each([
  ['the first weeks are free', { day: 3, shopLv: 5 }, 0],
  ['then a small shop pays', { day: 4 }, 80],
  ['less as a former worker', { day: 4, bg: 'xiagang' }, 64],
  ['the largest house', { day: 4, shopLv: 9 }, 1_000_000],
  ['the real world is cheaper', { day: 4, shopLv: 6, realWorld: true }, 4000],
])('rent: %s', (_, changes, rent) => {
  play(changes);
  expect(shopRent()).toBe(rent);
});

it('storage is paid from the sixth item on, whether it lies in the warehouse or on display', () => {
  const save = play({ inv: pieces(3), gallery: { items: pieces(2), throneId: null } });
  expect(storageFee()).toBe(0);
  save.inv.push(piece());
  expect(storageFee()).toBe(1500);
  const units = [1, 2, 3, 4, 5, 6, 7, 8, 9].map((shopLv) => {
    Object.assign(save, { shopLv, realWorld: true });
    return storageFee();
  });
  expect(units).toEqual([150, 203, 255, 308, 360, 413, 465, 518, 570]);
});

it('a shop manager is paid by her rank while she works', () => {
  const save = play();
  save.shopMgr.id = 'lm7';
  expect(mgrWeeklyWage()).toBe(0);
  save.wealth.loveAff.lm7 = 100;
  expect(mgrWeeklyWage()).toBe(240_000);
  save.realWorld = true;
  expect(mgrWeeklyWage()).toBe(24_000);
  save.shopMgr.id = null;
  expect(mgrWeeklyWage()).toBe(0);
});

it('interest is capped, and an event may have lowered the rate', () => {
  const save = play({ day: 9, debt: 3000 });
  const interest = () => weeklyOperatingCosts316().interest;
  expect(interest()).toBe(105);
  save.debtRateRelief = 0.02;
  expect(interest()).toBe(60);
  save.debt = 14_000;
  expect(interest()).toBe(200);
  save.realWorld = true;
  expect([debtIntCapOf(), interest()]).toEqual([21, 21]);
});

it('the reserve counts a plain week, also in the first ones', () => {
  play({ day: 1, bg: 'xiagang', realWorld: true, inv: pieces(5, 1_000_000) });
  expect(weeklyOperatingCosts316()).toMatchObject({ rent: 0, maintenance: 0, total: 0 });
  expect(weeklyOperatingCosts316({ reserve: true })).toMatchObject({
    rent: 28,
    maintenance: 342,
    total: 370,
  });
});

it('upkeep is for the real world: stock up to a limit, houses and cars without one', () => {
  const save = play({ day: 9, realWorld: true, inv: pieces(2, 500_000) });
  expect(rw257Overhead()).toBe(120);
  save.inv.push(...pieces(20, 500_000));
  expect(rw257Overhead()).toBe(353);
  save.realWorld = false;
  expect(rw257Overhead()).toBe(0);
});

it.each([
  ['plenty', { cash: 160 }, 'good'],
  ['less than two rents', { cash: 159 }, 'warn'],
  ['half of what the money house lends', { cash: 1e6, debt: 7500 }, 'warn'],
  ['in the red', { cash: -1 }, 'danger'],
  ['rent still owed from an earlier week', { cash: 1e6, insolventDays: 1 }, 'danger'],
  ['almost nothing, before rent is asked', { day: 2, cash: 2 }, 'good'],
])('a purse with %s', (_, changes, health) => {
  play({ day: 9, ...changes });
  expect(cashHealth()).toBe(health);
});

it('a museum earns by the worth of its pieces and the name of the house', () => {
  const save = play({ gallery: { items: [piece({ fixedSell: 1_000_000 })], throneId: null } });
  expect(calcHallTicket()).toBe(500);
  Object.assign(save, { rep: 100, merit: 50 });
  expect(calcHallTicket()).toBe(1125);
  Object.assign(save, { rep: 0, realWorld: true });
  save.gallery.items = pieces(5, 1_000_000);
  expect(calcHallTicket()).toBe(68);
});

it('what the purse can’t pay of the interest goes on the debt, whatever it lacked before included', () => {
  play({ day: 9, cash: 30, debt: 3000 });
  expect(weeklyCashForecast316()).toMatchObject({ cash: 0, debtAdded: 155 });
  play({ day: 9, cash: 30 });
  expect(weeklyCashForecast316()).toMatchObject({ cash: -50, debtAdded: 0 });
});

it('a party and an omen ask for less in the real world', () => {
  const omen = { tier: 'B', nw: 5e9 } as const;
  play();
  expect([partyCostOf(), rwTianjiNw(omen), rwTianjiNw()]).toEqual([8000, 5e9, 0]);
  play({ realWorld: true });
  expect([partyCostOf(), rwTianjiNw(omen)]).toEqual([320, 3_000_000]);
});
