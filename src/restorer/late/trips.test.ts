// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest';
import { RUVE_ADAPTER } from '../../page/ads';
import { data, statOf } from '../record';
import { isBusy } from '../video';
import { tick } from '../week';
import { RESTORER } from './interface';
import type { TripOffer } from './trips';
import { draw, workroom } from './workroom.fixture';

const { routes, routeLock, startTrip, inspect, negotiate, buy, skip, endTrip, ad } = RESTORER;
const near = routes[0];

afterEach(() => void vi.restoreAllMocks());

function travel(changes = {}) {
  const save = workroom({ rep: 40, cash: 50_000, totalProfit: 0, ...changes });
  draw(0.5, 0.3, 0.7, 0.9, 0.2, 0.6, 0.4, 0.5);
  const trip = startTrip('near');
  return { save, trip, offer: trip.offers[0] as TripOffer };
}

it('opens the roads one after the other', () => {
  const save = workroom({ rep: 9, cash: 599 });
  const locks = [() => routeLock(undefined), () => routeLock(near)];
  expect(locks.map((lock) => lock())).toEqual(['请选择一条路线', '需声望 10']);
  save.rep = 60;
  expect(routeLock(near)).toBe('盘缠之外需保留 300 元');
  save.cash = 90_000;
  expect([near, routes[1], routes[2]].map(routeLock)).toEqual([
    '',
    '需先完成 2 次行程',
    '需先在「乡镇走访」收货 2 次',
  ]);
  data().stats.trips = 2;
  data().contacts.town = 2;
  expect([routes[1], routes[2]].map(routeLock)).toEqual(['', '']);
});

it('one trip a week: the fare is gone, the first piece is hurt, the second on paper', () => {
  const { save, trip } = travel();
  expect([save.cash, save.totalProfit, trip.offers.length]).toEqual([49_700, -300, 3]);
  expect(trip.offers[0]?.item.damage261?.ratio).toBeGreaterThan(0.47);
  expect(['字画', '邮品']).toContain(trip.offers[1]?.item.cat);
  expect(() => startTrip('near')).toThrow('请先结束当前行程');
  expect(endTrip()).toBe(true);
  expect(() => startTrip('near')).toThrow('本周已出行，下周再访');
  expect([endTrip(), statOf('trips')]).toEqual([false, 1]);

  const later = travel();
  later.save.day++;
  tick();
  expect([data().trip?.active, statOf('trips'), data().history[0]?.title]).toEqual([false, 1, '行程结算']);
});

it('two close looks, two rounds of haggling, and then a decision', () => {
  const { save, offer } = travel();
  Object.assign(offer, { role: '船家', psych: 1000, ask: 1500 });
  draw(0.1);
  expect(inspect(offer.id, '包浆')).toMatch(/^包浆：.+（现场判断有误差）$/);
  expect(() => inspect(offer.id, '包浆')).toThrow('这个维度已看过');
  inspect(offer.id, '款识');
  expect(() => inspect(offer.id, '料质')).toThrow('现场只允许两次细看');
  expect(offer.item.dims?.包浆).toMatchObject({ seen: true, rel: 0.625 });

  expect(() => negotiate(offer.id, 1.5)).toThrow('请输入正整数报价');
  expect([negotiate(offer.id, 500), offer.psych]).toEqual([1500, 1040]);
  expect(negotiate(offer.id, 1200)).toBe(1200);
  expect(() => negotiate(offer.id, 1100)).toThrow('已谈两轮');

  const item = buy(offer.id);
  expect(item).toMatchObject({ buy: 1200, known: true, eraDetermined: item.trueEra });
  expect([save.cash, save.inv, save.totalProfit, save.stats.buys]).toEqual([48_500, [item], -300, 1]);
  expect(data().contacts.near).toBe(1);
  expect(data().collections.near ?? []).toEqual(item.authentic ? [item.name] : []);
  expect(() => skip(offer.id)).toThrow('这件货已成交或离场');
});

it('a video brings one more look, and nothing while another plays or after the game changed', async () => {
  const { offer } = travel();
  let answer = (_: unknown): void => {};
  vi.spyOn(RUVE_ADAPTER, 'showRewardedAd').mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = resolve as typeof answer;
      }),
  );
  const watched = ad('rural_tip', offer.id);
  expect([isBusy(), offer.adClue]).toEqual([true, false]);
  expect(() => skip(offer.id)).toThrow('请先等待广告结束');
  answer({ completed: true });
  await watched;
  expect([isBusy(), offer.adClue, offer.checks]).toEqual([false, true, 0]);
  expect(data().notice).toMatch(/^熟人补充：包浆/);
  await expect(ad('rural_tip', offer.id)).rejects.toThrow('这位熟人的线索已问过');

  const second = data().trip?.offers[1] as TripOffer;
  const lost = ad('rural_tip', second.id);
  workroom();
  answer({ completed: true });
  await lost;
  expect([isBusy(), second.adClue]).toEqual([false, false]);
});
