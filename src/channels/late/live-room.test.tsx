// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setRandom } from '../../core/chance';
import { dayActLeft } from '../../events/quotas';
import { itemBusyElsewhere } from '../../items/busy';
import type { Item } from '../../items/item';
import { piece, play } from '../../items/items.fixture';
import { LIVE } from '../../items/live';
import { WEALTH } from '../../money/wealth.table';
import { goTo } from '../../page/go-to';
import { type GameState, setState } from '../../record/state';
import { endLiveShow, inLiveRoom, settleLivePending } from '../live-door';
import { renderLive } from './LiveScreen';
import { VIEWERS } from './live.table';
import { liveInitBidding, pitchBoost, runLiveSecond, shillBid } from './live-bidding';
import { settleShow } from './live-end';
import { LIVE_EVENTS } from './live-events.table';
import { leaderName, raiseHighBidTo, seatBidder, takeLead } from './live-floor';
import { fmtHot, guestHeatProfile, liveGuestCandidates, liveHeatShow, liveViewersShow } from './live-guests';
import { takeEffect } from './live-incidents';
import { livePrice } from './live-price';
import { type LiveBidder, type LiveShow, liveShow } from './live-show';

const PAGE = `<main id="screen-live" class="active"><div id="liveBody"></div></main>
  <div id="liveEventPop"></div><div id="toast"></div>`;

const text = (selector: string) => document.querySelector(selector)?.textContent ?? '';
const button = (words: string) =>
  [...document.querySelectorAll('button')].find(({ textContent }) =>
    textContent?.includes(words),
  ) as HTMLButtonElement;
const show = () => liveShow() as LiveShow;

beforeEach(async () => {
  vi.useFakeTimers();
  document.body.innerHTML = PAGE;
  await inLiveRoom.load();
});
afterEach(async () => {
  endLiveShow();
  // Runs the page's pending timers, which would otherwise end up in the next test.
  await vi.advanceTimersByTimeAsync(500);
  vi.useRealTimers();
  setRandom();
});

const vase = (changes: Partial<Item> = {}): Item => piece({ id: 'vase', fixedSell: 10_000, ...changes });

/** Starts a game with one item, which is selected in the live room. */
async function prepare(changes: Partial<GameState> = {}, item = vase()): Promise<GameState> {
  const save = play({ cash: 50_000, rep: 50, inv: [item], ...changes });
  renderLive();
  // The page is drawn over several frames.
  await vi.advanceTimersByTimeAsync(200);
  (document.querySelector('.live-ware') as HTMLButtonElement).click();
  return save;
}

async function onAir(changes?: Partial<GameState>, item?: Item): Promise<GameState> {
  const save = await prepare(changes, item);
  button('开播卖货').click();
  return save;
}

/** Runs the show to its end. */
function watch(): void {
  for (let second = 0; show().phase === 'bidding' && second < 40; second++) vi.advanceTimersByTime(1000);
}

it('names the reserve on the shelf, and opens at 55 % of it', async () => {
  await prepare();
  expect(text('.live-ware small')).toBe('起拍 ¥7,200');
  button('开播卖货').click();
  expect(show().start).toBe(3960);
});

it('praises no jade for an age that it doesn’t have', async () => {
  const said = async (changes: Partial<Item>) => {
    await onAir({}, vase({ cat: '玉器', ...changes }));
    return /老|一代代/.test(show().hostPool.join());
  };
  expect(await said({ dsJewel: true, era: '清末' })).toBe(false);
  endLiveShow();
  expect(await said({ era: '汉' })).toBe(true);
});

it('sells viewers three times a week; they warm the next show once', async () => {
  const save = await prepare();
  for (let time = 0; time < 4; time++) button('流量').click();
  expect([save.cash, save.live.trafficUsed, text('#toast')]).toEqual([44_000, 3, '本周流量已用完']);
  button('开播卖货').click();
  expect([show().heat, save.live.trafficArmed]).toEqual([95, false]);
});

it('sells a piece in a show of some seconds and pays at the next closing', async () => {
  let draw = 0;
  setRandom(() => (draw = (draw + 0.37) % 1));
  const save = await onAir();
  // An earlier show this week has sold something, too.
  save.live.pendingNet = 700;
  expect([show().phase, dayActLeft('live'), itemBusyElsewhere('vase')]).toEqual(['bidding', 1, true]);
  // 10,000 × 0.72 × 1, and 55 % of that.
  expect(show()).toMatchObject({ V: 10_000, reserve: 7200, start: 3960, heat: 55, maxTime: 17 });
  watch();
  const { result, realHigh } = show();
  expect(result?.type).toBe('sold');
  expect(result?.finalBid).toBeGreaterThanOrEqual(realHigh);
  expect(save.inv).toEqual([]);
  const due = 700 + (result?.net ?? 0);
  expect([save.cash, save.live.pendingNet, save.live.stats.sold]).toEqual([50_000, due, 1]);
  expect(vi.getTimerCount()).toBeLessThan(4);
  button('查看成交结果').click();
  expect(text('.live-bill')).toContain('净收入（本周打烊到账）');
  settleLivePending();
  expect([save.cash, save.live.pendingNet]).toEqual([50_000 + due, 0]);
  settleLivePending();
  expect(save.cash).toBe(50_000 + due);
});

it.each([
  ['the platform takes 4 % up to 10,000', 10_000, 0, {}, { finalBid: 10_000, feeAmt: 400, net: 9600 }, 9600],
  [
    'and 10 % from the first yuan above it',
    10_010,
    0,
    {},
    { finalBid: 10_010, feeAmt: 1000, net: 9010 },
    9000,
  ],
  ['a certified channel never pays less than 3 %', 10_000, 0, { certified: true }, { feeAmt: 300 }, 9600],
  ['heat adds up to 35 %', 1000, 500, {}, { finalBid: 1350 }, 1000],
  ['a poor bid is raised to the direct price', 300, 0, {}, { finalBid: 1040, feeAmt: 40, net: 1000 }, 1000],
  ['what was really bid stands above the band', 200_000, 0, {}, { finalBid: 200_000, net: 170_000 }, 500],
] as const)('%s', (_what, realHigh, heat, account, price, worth) => {
  const save = play();
  Object.assign(save.live, account);
  expect(livePrice(realHigh, heat, vase({ fixedSell: worth }))).toMatchObject(price);
});

it('keeps the real world’s proceeds within its narrower band', async () => {
  play({ realWorld: true });
  const { finalBid, net } = livePrice(50_000, 240, vase({ fixedSell: 10_000 }));
  expect([finalBid, net]).toEqual([12_670, 12_000]);
});

it.each([60, 9_700, 15_504, 104_000, 3_000_000])(
  'a cheap hammer in the real world leaves no less than the counter’s %d, and hardly more',
  (direct) => {
    play({ realWorld: true });
    const { net, finalBid, feeAmt } = livePrice(direct * 0.6, 0, vase({ fixedSell: direct }));
    expect(net).toBeGreaterThanOrEqual(direct);
    expect(net).toBeLessThan(direct + 10);
    expect(finalBid - feeAmt).toBe(net);
  },
);

it('the bill adds up: bid, heat, and what the channel puts on top', async () => {
  await onAir();
  takeLead(show(), 4000, 'x', null);
  Object.assign(show(), { heat: 48, elapsed: 99, eventDone: true, eventDone2: true });
  setRandom(() => 0.999);
  watch();
  const { result } = show();
  const sums = (result?.rows ?? []).map(
    ([label, sum]) => [label, Number(sum.replace(/[^\d-]/g, ''))] as const,
  );
  const sum = (part: string) => sums.find(([label]) => label.includes(part))?.[1] ?? 0;
  expect([sum('买家最高出价'), sum('热度加成 +7%')]).toEqual([4000, 280]);
  expect(sum('买家最高出价') + sum('热度加成') + sum('渠道保底')).toBe(sum('落槌价'));
  expect(sum('净收入')).toBe(10_000);
});

it('shows every bid as it was made, in the room and on the bill', async () => {
  await onAir({ realWorld: true });
  const [first, second] = show().vstate as [LiveBidder, LiveBidder];
  Object.assign(first, { bid: 1410 });
  Object.assign(second, { bid: 1410 });
  takeLead(show(), 1410, second.key, second);
  setRandom(() => 0.999);
  vi.advanceTimersByTime(1000);
  await vi.advanceTimersByTimeAsync(300);
  expect([text('.live-cards'), text('.live-price strong')]).toEqual(['¥1,410', second.nick]);
  // Of equal bids the earlier seat comes first.
  expect(text('.live-paddle.p1')).toContain(first.nick);
  expect(text('.live-paddle.p1 strong')).toBe('¥1,410');
  watch();
  expect(show().result?.rows[0]).toEqual(['买家最高出价', '+¥1,410']);
});

it('a shill who wins sells nothing, and costs his fee', async () => {
  setRandom(() => 0.999);
  const save = await prepare({ cash: 55_000 });
  // The shill is paid for once, and stays.
  for (let time = 0; time < 2; time++) button('雇托儿').click();
  button('开播卖货').click();
  // The room is drawn over several frames.
  await vi.advanceTimersByTimeAsync(300);
  expect(text('.live-pitches')).toContain('(2)');
  button('小号抬价').click();
  // The opening price and 8 %.
  expect([show().high, text('.live-price strong')]).toEqual([4280, '（神秘买家）']);
  watch();
  expect(show().result).toMatchObject({ type: 'fake', net: -800 });
  expect(save).toMatchObject({ cash: 49_200, inv: [{ id: 'vase' }] });
  expect(save.live.stats).toMatchObject({ fake: 1, pass: 1 });
  // A show is settled only once.
  expect([settleShow(show()), save.cash]).toEqual([undefined, 49_200]);
});

it('with three bids of a shill the platform strikes them out', async () => {
  const save = await prepare();
  save.live.shillMax = 3;
  liveInitBidding(show());
  raiseHighBidTo(show(), 5000, '老铁');
  expect([shillBid(show()), shillBid(show())]).toEqual([undefined, undefined]);
  expect(shillBid(show())).toContain('平台风控');
  expect(show()).toMatchObject({ high: 5000, leader: '老铁', riskFlag: true });
});

it('names the one whose bid stands, also where two of a kind bid', async () => {
  await prepare({ rep: 0 });
  liveInitBidding(show());
  const [kind] = VIEWERS;
  const scout = seatBidder(show(), kind as (typeof VIEWERS)[number], '新来的藏家');
  takeLead(show(), 9000, scout.key, scout);
  expect(leaderName(show())).toBe('新来的藏家');
});

it('a fake that is seen through loses value, and never gains any', async () => {
  const fake = vase({ authentic: false, trueValue: 0, genuineValue: 60, known: true });
  const save = await prepare({}, fake);
  liveInitBidding(show());
  takeLead(show(), 1000, 'x', null);
  const row = LIVE_EVENTS.find(({ id }) => id === 'fakeExposed') as (typeof LIVE_EVENTS)[number];
  takeEffect(show(), row);
  expect([fake.trueValue, fake.genuineValue, save.rep, show().heat, show().high]).toEqual([
    0, 60, 48, 0, 300,
  ]);
  const dear = Object.assign(fake, { genuineValue: 9000 });
  takeEffect(show(), row);
  expect(dear.genuineValue).toBe(2700);
});

it('goes on while the player is elsewhere, and calls him back to its bill', async () => {
  await onAir();
  document.getElementById('screen-live')?.classList.remove('active');
  watch();
  expect([show().phase, text('#toast')]).toEqual(['ended', '📴 直播已结束，回直播间查看成交结果']);
});

it('the show ends with its game, and the item stays', async () => {
  const save = await onAir();
  vi.advanceTimersByTime(3000);
  endLiveShow();
  expect([LIVE.session, save.inv.length, dayActLeft('live')]).toEqual([null, 1, 1]);
  await onAir();
  const next = play({ rep: 50, inv: [vase({ id: 'other' })] });
  vi.advanceTimersByTime(60_000);
  expect([next.rep, next.live.stats.sessions, next.log.length, vi.getTimerCount()]).toEqual([50, 0, 0, 0]);
  setState(null);
  vi.advanceTimersByTime(5000);
});

it('a show whose item has gone another way gives its place to a fresh preparation', async () => {
  const save = await onAir();
  show().item = null;
  vi.advanceTimersByTime(1000);
  expect([show().phase, save.live.stats.sessions]).toEqual(['prepare', 0]);
  expect(text('#liveBody')).toContain('直播中控台');
});

it('asks at the start once more whether the piece is free', async () => {
  const save = await prepare();
  const [item] = save.inv as [Item];
  item.locked = true;
  button('开播卖货').click();
  expect([show().phase, text('#toast')]).toEqual(['prepare', '🔒 该藏品已锁定，解锁后才能上架直播。']);
  item.locked = false;
  save.inv = [];
  button('开播卖货').click();
  expect([show().item, text('#toast')]).toEqual([null, '这件货已不在仓库，请重新选择上架货物']);
  expect(dayActLeft('live')).toBe(2);
});

it('without a show left the way back sets the piece free', async () => {
  const leave = vi.fn();
  goTo.extend(() => leave);
  const save = await prepare();
  button('返回经营').click();
  expect(itemBusyElsewhere('vase')).toBe(true);
  save.dayActs = { day: save.day, c: { live: 2 } };
  button('返回经营').click();
  expect([itemBusyElsewhere('vase'), leave.mock.calls]).toEqual([
    false,
    [['screen-manage'], ['screen-manage']],
  ]);
});

it('when the bill can’t be made out, neither the piece nor money moves', async () => {
  const failure = vi.spyOn(console, 'error').mockImplementation(() => {});
  const save = await onAir();
  takeLead(show(), 5000, 'x', null);
  // With a damaged gallery, removing the item throws.
  Object.defineProperty(save.gallery, 'items', {
    get: () => [{ id: 'z' }],
    set: () => {
      throw new Error('坏了');
    },
  });
  watch();
  expect(failure).toHaveBeenCalled();
  expect([save.inv.length, save.live.pendingNet ?? 0, save.cash, show().phase]).toEqual([
    1,
    0,
    50_000,
    'prepare',
  ]);
  failure.mockRestore();
});

it('invites the dearest of those who care enough, and shows their fame', async () => {
  const save = play({ rep: 50, inv: [vase()] });
  Object.assign(save.wealth, {
    loveF: ['lf1', 'lf12'],
    loveM: ['lm8', 'lm9'],
    loveAff: { lf1: 50, lf12: 80, lm8: 49 },
  });
  expect(liveGuestCandidates().map(({ id, gender }) => id + gender)).toEqual(['lf12♀', 'lf1♀']);
  expect([20_000, 19_999].map((price) => guestHeatProfile({ price }).label)).toEqual(['人气级', '新秀级']);
  renderLive();
  await vi.advanceTimersByTimeAsync(300);
  (document.querySelector('.live-ware') as HTMLButtonElement).click();
  button(WEALTH.loveF[11]?.name as string).click();
  button('开播卖货').click();
  // 55 and 110: more heat than the longest show needs.
  expect(show()).toMatchObject({ heat: 165, maxTime: 30, guestName: WEALTH.loveF[11]?.name });
});

it('writes large counts short', async () => {
  expect([3120, 99_999, 10_000_000, 99_999_999, 150_000_000, 200_000_000, Number.NaN].map(fmtHot)).toEqual([
    '3,120',
    '10万',
    '1,000万',
    '10,000万',
    '1.5亿',
    '2亿',
    '0',
  ]);
  await prepare();
  Object.assign(show(), { heat: 55, viewers: 425 });
  expect([liveHeatShow(show()), liveViewersShow(show())]).toEqual([158_000, 60_417]);
});

it('every incident leaves a room in which one can go on', async () => {
  const weights = LIVE_EVENTS.reduce((sum, { w }) => sum + w, 0);
  expect([LIVE_EVENTS.length, weights, LIVE_EVENTS.filter(({ type }) => type === 'neg').length]).toEqual([
    102, 985, 48,
  ]);
  for (const event of LIVE_EVENTS) {
    await prepare({ rep: 80 });
    liveInitBidding(show());
    show().heat = 3;
    const told = takeEffect(show(), event);
    expect(told.length === 0 || (told.length > 7 && told.length < 36), `${event.id}: ${told}`).toBe(true);
    runLiveSecond(show());
    const { heat, viewers, high, vstate } = show();
    expect(
      [heat, viewers, high].every((sum) => sum >= 0 && Number.isFinite(sum)),
      event.id,
    ).toBe(true);
    expect(
      vstate.every(({ budget, patience }) => budget > 0 && patience >= 0.1 && patience <= 1),
      event.id,
    ).toBe(true);
  }
});

it('each pitch works once, and wakes the first who likes it', async () => {
  await prepare({ rep: 80 });
  liveInitBidding(show());
  expect([pitchBoost(show(), 'proof'), pitchBoost(show(), 'proof')]).toEqual([true, false]);
  expect(
    show()
      .vstate.filter(({ boost }) => boost)
      .map(({ key }) => key),
  ).toEqual(['connoisseur']);
  expect(show().heat).toBe(67);
});
