// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setRandom } from '../core/chance';
import { atAuction, piece, play } from '../items/items.fixture';
import { rwApplyMoneyTables } from '../money/money-tables';
import { dropResults } from '../page/feedback';
import { progress } from '../record/progress';
import type { GameState } from '../record/state';
import type { Tour } from './fields';
import {
  startTour,
  tourCancelSetup,
  tourConfirmPick,
  tourRemoveItem,
  tourSelectRoute,
  tourSetup,
} from './late/tour-desk';
import { triggerTourEvent } from './late/tour-event';
import { showTourResult } from './tour-result';

vi.useFakeTimers();
document.body.innerHTML = ['toast', 'storyOverlay', 'fbOverlay']
  .map((id) => `<div id="${id}"></div>`)
  .join('');
const text = (id: string) => document.getElementById(id)?.textContent ?? '';
const choices = () => [...document.querySelectorAll<HTMLButtonElement>('.tour-choice .btn')];
const lines = ({ log }: GameState) => log.map((line) => line.text);

beforeEach(() => {
  dropResults();
  document.getElementById('storyOverlay')?.classList.remove('show');
});
afterEach(() => {
  setRandom();
  play();
  rwApplyMoneyTables();
});

const running = (changes: Partial<Tour> = {}): Tour => ({
  type: 'national',
  route: '江南水乡线',
  items: [piece(), piece(), piece()],
  weeks: 3,
  currentWeek: 2,
  heat: 200,
  ...changes,
});

it('the desk takes what the shop can spare, and gives everything back', () => {
  const [a, b, c] = [piece(), piece(), piece()];
  const locked = piece({ locked: true });
  const consigned = piece();
  const save = play({
    inv: [a, b, c, locked, consigned],
    consign: [atAuction(consigned)],
    shopLv: 7,
    cash: 20_000,
  });
  tourSetup('national');
  expect([tourConfirmPick(locked.id), text('toast')]).toEqual([false, '🔒 该藏品已锁定，解锁后才能参展']);
  expect([tourConfirmPick(consigned.id), text('toast')]).toEqual([
    false,
    '该藏品已在其它处置渠道（拍卖委托 / 直播上架 / 私密竞拍）中，不可同时巡展。',
  ]);
  tourConfirmPick(a.id);
  tourConfirmPick(b.id);
  tourRemoveItem(a.id);
  expect([save.inv.length, save.tourSetup?.items]).toEqual([4, [b]]);
  tourSetup('global');
  expect([save.inv.length, text('toast')]).toEqual([5, '已切换巡展等级，先前选中的 1 件藏品已退回仓库']);
  tourConfirmPick(b.id);
  tourCancelSetup();
  expect([save.inv.length, save.tourSetup]).toEqual([5, null]);
});

it('a tour sets out with its theme and its freshness, unless its route asks for more than the desk showed', () => {
  const pieces = [0, 0, 0, 0].map((tourCount) => piece({ tourCount }));
  const save = play({ inv: pieces, shopLv: 4, cash: 80_000 });
  tourSetup('national');
  for (const { id } of pieces) tourConfirmPick(id);
  expect(startTour()).toBeUndefined();
  tourSelectRoute('n3');
  expect([startTour(), text('toast')]).toEqual([
    undefined,
    '巡展条件已变化，请检查路线门槛、展品和未结算巡展',
  ]);
  tourSelectRoute('n1');
  expect(startTour()).toMatchObject({ route: '江南水乡线', weeks: 3, currentWeek: 1, heat: 234 });
  expect([save.cash, save.inv, save.tourSetup]).toEqual([60_000, [], null]);
  tourSetup('national');
  expect(text('toast')).toBe('巡展正在进行中，收官后才能签发新的巡展');
});

it('what happens on a tour is answered once, and costs what the button says', () => {
  const tour = running({ eventBag: ['good'] });
  const save = play({ tour, cash: 0 });
  setRandom(() => 0.5);
  triggerTourEvent();
  expect(text('storyTitle')).toBe('🌟 巡展奇遇');
  expect(document.getElementById('storyClose')).toBeNull();
  const [accept] = choices();
  accept?.click();
  accept?.click();
  expect([save.cash, tour.heat, accept?.textContent]).toEqual([20_000, 300, '欣然合作（+¥20,000）']);
  expect(text('fbBody')).toBe('你达成了合作，名利双收！入账 ¥20,000，热度 +100。');

  dropResults();
  Object.assign(save, { cash: 5, rep: 1 });
  tour.eventBag = ['bad', 'bad'];
  triggerTourEvent();
  choices()[0]?.click();
  expect([save.cash, tour.heat, text('fbBody')]).toEqual([5, 300, '资金不足，无法平息危机。']);
  triggerTourEvent();
  choices()[1]?.click();
  expect([save.rep, tour.heat]).toEqual([0, 250]);
  expect(tour.eventHistory).toHaveLength(3);
});

it('of ten things that happen on a tour eight are good', () => {
  const tour = running();
  play({ tour });
  const kinds = Array.from({ length: 10 }, () => {
    document.getElementById('storyOverlay')?.classList.remove('show');
    triggerTourEvent();
    return text('storyTitle');
  });
  expect(kinds.filter((kind) => kind === '🌟 巡展奇遇')).toHaveLength(8);
  expect(tour.eventBag).toEqual([]);
});

it('the letter from the world’s catalogue comes once, keeps its secret, and multiplies one treasure', () => {
  const [bowl, relic] = [
    piece({ trueValue: 9_000_000 }),
    piece({ name: '<i>鼎</i>', relic: true, trueValue: 400_000 }),
  ];
  const tour = running({ type: 'global', route: '欧洲文艺线', items: [bowl, relic] });
  const save = play({ tour, cash: 99_999, day: 300, realWorld: true });
  rwApplyMoneyTables();
  setRandom(() => 0.04);
  triggerTourEvent();
  expect(text('storyTitle')).toBe('🌍 传奇巡展 · 一封函件');
  expect(text('storyBody')).toContain('「<i>鼎</i>」');
  expect(choices().map(({ textContent }) => textContent)).toEqual([
    '收下这笔 ¥36,000 的出场费',
    '自掏 ¥100,000 打点布展安保',
  ]);
  choices()[1]?.click();
  expect([text('fbBody'), relic.legendDone, relic.trueValue]).toEqual([
    expect.stringContaining('本次机会保留'),
    undefined,
    400_000,
  ]);
  triggerTourEvent();
  expect(text('storyTitle')).not.toContain('传奇');

  Object.assign(save, { tour: running({ type: 'global', items: [bowl, relic] }), cash: 100_000 });
  document.getElementById('storyOverlay')?.classList.remove('show');
  triggerTourEvent();
  const told = text('storyBody');
  choices()[1]?.click();
  expect([save.cash, relic.trueValue, relic.genuineValue, bowl.trueValue]).toEqual([
    0, 4_000_000, 100_000, 9_000_000,
  ]);
  expect(told + text('fbBody') + lines(save).join('')).not.toMatch(
    /十倍|升值|涨|身价|更值钱|4,000,000|400万/,
  );
});

it('a finished tour is paid once, and its collector comes next week', () => {
  const items = [piece(), piece(), piece()];
  const tour = running({ items, heat: 610, itemsReturned: true });
  const save = play({ pendingTourResult: tour, inv: [...items], rep: 195, day: 20, tourStats: {} });
  const titles = vi.fn();
  progress.register({ titles });
  setRandom(() => 2 / 7);
  showTourResult();
  showTourResult();
  expect(save).toMatchObject({
    cash: 305_000,
    rep: 200,
    pendingTourResult: null,
    partyCollector: true,
    partyCollectorWeek: 21,
    tourMap: { 江南水乡线: true },
    tourStats: { national: 1, bestHeat: 610 },
  });
  expect([save.inv.length, text('fbTitle')]).toEqual([3, '🎉 巡展圆满收官']);
  // Titles are only checked after the dialog is closed.
  expect(titles).not.toHaveBeenCalled();
  document.getElementById('fbClose')?.click();
  expect(titles).toHaveBeenCalledOnce();
});
