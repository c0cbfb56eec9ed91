// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setRandom } from '../../../core/chance';
import { play } from '../../../items/items.fixture';
import { dropResults } from '../../../page/feedback';
import { type GameState, game } from '../../../record/state';
import {
  maybeTriggerTrafficEvent,
  resolveTrafficEvent,
  rollTrafficLoss,
  showTrafficEvent,
  trafficRescueCost,
} from './traffic';
import { TRAFFIC_BOOM_EVENTS, TRAFFIC_EVENTS, TRAFFIC_RESCUE } from './traffic.table';

document.body.innerHTML = '<div id="eventOverlay"></div><div id="fbOverlay"></div>';

beforeEach(dropResults);
afterEach(() => setRandom());

/** A well-known shop, whose visitors can fall; their number is computed anew after every answer. */
const shop = (changes: Partial<GameState> = {}) => play({ rep: 100, adToday: 60, day: 10, ...changes });
const last = (): string => game().log[game().log.length - 1]?.text ?? '';

function meet(kind: 'boom' | 'drain', choice: object, changes: Partial<GameState> = {}): GameState {
  const event = {
    id: 'tr01',
    icon: '🚧',
    title: '门前修路',
    desc: '',
    choices: [{ label: '', result: '修了。', ...choice }],
  };
  return shop({ pendingTrafficKind: kind, pendingTrafficEvent: event, ...changes });
}

it('every misfortune can be bought off, and all ids and titles differ', () => {
  const all = [...TRAFFIC_EVENTS, ...TRAFFIC_BOOM_EVENTS];
  expect(new Set(all.map(({ id }) => id)).size).toBe(all.length);
  expect(new Set(all.map(({ title }) => title)).size).toBe(all.length);
  expect(TRAFFIC_EVENTS.filter(({ id }) => !TRAFFIC_RESCUE[id])).toEqual([]);
});

it('comes to a busy street shop only, six weeks apart', () => {
  setRandom(() => 0.1);
  const came = (dayMaxBase: number, lastTrafficEventDay: number) => {
    const save = play({ dayMaxBase, lastTrafficEventDay, day: 10 });
    maybeTriggerTrafficEvent();
    return save.pendingTrafficKind ?? null;
  };
  expect([came(35, 0), came(36, 5), came(36, 4)]).toEqual([null, null, 'boom']);
});

it('a loss lies around its centre', () => {
  const range = (centre?: number) =>
    [0, 0.999].map((draw) => {
      setRandom(() => draw);
      return rollTrafficLoss(centre);
    });
  expect([range(1), range(3), range(5), range()]).toEqual([
    [1, 2],
    [2, 4],
    [4, 5],
    [1, 2],
  ]);
});

it('tells the loss drawn and the total that the shop can bear', () => {
  setRandom(() => 0.999);
  const save = meet('drain', { loss: 4 }, { custCapLoss: 2 });
  const before = save.dayMax;
  resolveTrafficEvent(0);
  expect(last()).toBe('门前修路：修了。（客流上限 −5，累计 −7）');
  expect([save.custCapLoss, save.pendingTrafficEvent, save.dayMax === before]).toEqual([7, null, false]);
});

it('luck redeems losses and brings people for some weeks; the larger of two stays', () => {
  const save = meet('boom', { gain: 4 }, { custCapLoss: 3 });
  resolveTrafficEvent(0);
  expect([save.custCapLoss, last()]).toEqual([0, '旺市喜事 · 门前修路：修了。（赎回 3）']);
  const boom = meet('boom', { temp: 2, weeks: 3 }, { trafficBoom: { n: 5, until: 11 } });
  resolveTrafficEvent(0);
  expect(boom.trafficBoom).toEqual({ n: 5, until: 13 });
  const late = meet('boom', { temp: 2 }, { trafficBoom: { n: 5, until: 9 } });
  resolveTrafficEvent(0);
  expect(late.trafficBoom).toEqual({ n: 2, until: 12 });
});

it('a way out costs more for a known shop, mostly helps, and is only open to who can pay', () => {
  const price = (rep: number) => {
    meet('drain', {}, { rep });
    return trafficRescueCost(game().pendingTrafficEvent);
  };
  expect([price(0), price(20), price(120), price(200)]).toEqual([12_000, 18_000, 48_000, 48_000]);

  const poor = meet('drain', {}, { cash: 100 });
  showTrafficEvent();
  const buttons = [...document.querySelectorAll<HTMLButtonElement>('#eventOverlay button')];
  expect([buttons.length, buttons[1]?.disabled, buttons[1]?.textContent?.includes('钱不够')]).toEqual([
    2,
    true,
    true,
  ]);
  resolveTrafficEvent(-1);
  expect([poor.cash, poor.pendingTrafficEvent, poor.log.length]).toEqual([100, null, 0]);

  setRandom(() => 0.5);
  const rich = meet('drain', {}, { cash: 100_000 });
  resolveTrafficEvent(-1);
  expect([rich.cash, rich.custCapLoss]).toEqual([100_000 - 42_000, 0]);
  expect(last()).toContain('花钱化解，无损失');
});
