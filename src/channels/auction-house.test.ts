// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest';
import { setRandom } from '../core/chance';
import { dayActLeft, dayActUse } from '../events/quotas';
import { atAuction, condition, piece, play } from '../items/items.fixture';
import { dropResults } from '../page/feedback';
import { recordOp } from '../record/record-op';
import { game } from '../record/state';
import { inMarkets } from './auction-door';
import * as quotes from './auction-quote';
import { resolveConsign } from './auction-sale';
import { proposedReserve } from './auction-terms';
import { showConsignDialog } from './late/ConsignDialog';
import { closeConsign, confirmConsign, consignRefusal, order } from './late/consign';

document.body.innerHTML = '<div id="toast"></div><div id="consignOverlay"></div><div id="fbOverlay"></div>';
await inMarkets.load();
const toast = () => document.getElementById('toast')?.textContent;
const dialog = () => document.getElementById('fbOverlay')?.textContent;
const journal = () => game().log.map(({ text }) => text);
afterEach(() => {
  setRandom();
  dropResults();
  vi.restoreAllMocks();
});

it('says why the house won’t have a piece', () => {
  const [plain, locked, fake, copy, exposed, shown] = [
    piece(),
    piece({ locked: true }),
    piece({ authentic: false }),
    piece({ authentic: false, forged: true }),
    piece({ authentic: false, forged: true, auctionFlopped: true }),
    piece(),
  ];
  const save = play({ gallery: { items: [shown], throneId: null } as never });
  expect([plain, copy].map(consignRefusal)).toEqual([false, false]);
  expect([locked, fake, exposed, shown].map(consignRefusal)).toEqual([
    '🔒 该藏品已锁定，长按解锁后才能送拍',
    '赝品无处送拍——拍卖行只收真品；伪造品仅限夜场暗拍（有被识破之险）。',
    '「青花缠枝碗」曾被当众识破流拍——夜场不敢再收这件东西。',
    '「青花缠枝碗」正在其它处置渠道中（直播/私拍/藏馆），不可重复送拍。',
  ]);
  save.consign = Array.from({ length: 5 }, () => atAuction(piece()));
  expect(consignRefusal(plain)).toBe('拍卖委托已满（最多5件）');
});

it('opens its form at the hall chosen last, as long as the player may use it', () => {
  const vase = piece({ buy: 4000, dims: condition('best') });
  const save = play({ rep: 20, inv: [vase], auctionVenue: 'night' });
  const opensAt = (item = vase) => {
    showConsignDialog(item);
    return [order._csVenue, order.csReserve];
  };
  // Half of the direct price, 28,080, × 4 × 1.3 × 0.93.
  expect(opensAt()).toEqual(['night', '67898']);
  save.rep = 19;
  expect(opensAt()[0]).toBe('fine');
  // Only the night venue takes a forgery; its button still names the reputation that it requires.
  expect(opensAt(piece({ authentic: false, forged: true }))[0]).toBe('night');
  const [hall] = document.querySelectorAll<HTMLButtonElement>('.venue');
  expect([hall?.disabled, hall?.title, hall?.textContent]).toEqual([
    true,
    '藏家私洽，尖货溢价最高，需声望≥20',
    '夜场（声望≥20）藏家私洽，尖货溢价最高，需声…佣金 18%',
  ]);
  save.auctionVenue = 'gone';
  expect(opensAt(piece({ buy: 9000 }))).toEqual(['fine', '9000']);
  closeConsign();
});

it('blames the cap on profits only for a price that it has lowered', () => {
  const note = (trueValue: number, cash: number) => {
    const item = piece({ trueValue, econV2: true, dims: condition('worst') });
    play({ cash, inv: [item] });
    showConsignDialog(item);
    return document.querySelector('.order-note')?.textContent;
  };
  expect(note(10_000, 1000)).toBe('账面真值 ¥10,000　·　实际到手以可售估值为准');
  expect(note(2e8, 2.5e8)).toBe(
    '账面真值 ¥2.00亿　·　单件净利受身家规模硬顶（不超过身家 5%），实际到手以可售估值为准',
  );
  closeConsign();
});

it('takes a piece out of the warehouse once, and only on terms that still hold', () => {
  const vase = piece();
  const save = play({ inv: [vase], rep: 19, day: 3 });
  Object.assign(order, { _csIt: vase, _csVenue: 'night', csReserve: '900' });
  confirmConsign();
  expect([toast(), save.consign.length]).toEqual(['夜场需声望≥20', 0]);
  order._csVenue = 'public';
  confirmConsign();
  expect(save.inv).toEqual([]);
  expect(save.consign).toMatchObject([{ item: vase, daysLeft: 3, reserve: 900, venue: 'public', buzz: 0 }]);
  expect(dayActLeft('auction')).toBe(2);
  expect(journal()).toEqual(['将「青花缠枝碗」委托大众场，保留价¥900，3周后开拍（佣金基准26%）。']);
  // A second tap on the same form does nothing.
  confirmConsign();
  expect(save.consign.length).toBe(1);

  const other = piece({ locked: true });
  save.inv = [other];
  Object.assign(order, { _csIt: other, csReserve: '-5' });
  confirmConsign();
  expect([toast(), order._csIt]).toEqual(['藏品状态已变化，请重新选择送拍物品', null]);
  other.locked = false;
  order._csIt = other;
  dayActUse('auction');
  dayActUse('auction');
  confirmConsign();
  expect([toast(), save.inv]).toEqual(['本周「拍卖参与」次数已用完（每周上限 3 次）', [other]]);
  closeConsign();
});

it('sells at the third close, shares the hammer price out, and enters it into the yearbook', () => {
  const vase = piece({ buy: 4000 });
  const save = play({ cash: 100, day: 7, consign: [atAuction(vase)] });
  setRandom(() => 0.5);
  resolveConsign();
  resolveConsign();
  expect([save.consign[0]?.daysLeft, save.cash]).toEqual([1, 100]);
  resolveConsign();
  // 10,000 × 1.1 × 0.93 less 22 % is below the direct price: the band lifts it, and the hammer price with it.
  expect([save.consign, save.inv, save.cash, save.totalProfit]).toEqual([[], [], 10_100, 6000]);
  expect(save.auctionLog).toEqual([
    { name: '青花缠枝碗', cat: '瓷器', hammer: 12_251, commission: 2251, net: 6000, day: 7, venue: '精品场' },
  ]);
  expect(dialog()).toContain('¥12,251');
});

it('pays for a treasure that is most of what the player owns by the price the form has shown', () => {
  const treasure = piece({ trueValue: 1e10, buy: 0, econV2: true });
  const save = play({ cash: 5e6, consign: [atAuction(treasure, { daysLeft: 1 })] });
  const direct = quotes.auctionQuote258(treasure, 'fine', 0, 1).ref;
  setRandom(() => 0.5);
  resolveConsign();
  expect([direct < 1e9, save.cash]).toEqual([true, 5e6 + direct]);
});

it('a famous sale pays at most four times the direct price, and earns its titles once', () => {
  const best = () => piece({ dims: condition('best') });
  const save = play({
    rep: 50,
    consign: [1, 2].map(() => atAuction(best(), { daysLeft: 1, venue: 'night' })),
  });
  save.stats.auction = 4;
  setRandom(() => 0.999);
  const direct = quotes.auctionQuote258(best(), 'night', 0, 1).ref;
  resolveConsign();
  expect(save.cash).toBe(direct * 8);
  expect(save.titles).toEqual(['拍场熟客', '一夜暴富']);
  expect(journal()[0]).toContain('　·　天价成交，全城轰动！');
});

it.each([
  ['one yuan short of the reserve', { reserve: 10_231 }, 500, 300],
  ['with an empty purse', { reserve: 10_231 }, 0, 0],
  ['with debts', { reserve: 10_231 }, -800, -800],
  ['just at the reserve', { reserve: 10_230 }, 0, 10_000],
])('a lot %s', (_, terms, cash, left) => {
  const vase = piece();
  const save = play({ cash, consign: [atAuction(vase, { daysLeft: 1, ...terms })] });
  setRandom(() => 0.5);
  resolveConsign();
  expect([save.cash, save.inv.length]).toEqual([left, left === 10_000 ? 0 : 1]);
});

it('proposes no reserve above a piece’s ceiling', () => {
  const vase = piece({ fixedSell: 1500, auctionCap: 1200, buy: 1800 });
  play();
  expect([
    proposedReserve(vase, 'fine'),
    proposedReserve({ ...vase, auctionCap: undefined }, 'fine'),
  ]).toEqual([1200, 1800]);
});

it('a forgery that is seen through comes back with its shame, a smuggled piece never', () => {
  const copy = piece({ authentic: false, forged: true, forgeLv: 1 });
  const hot = piece({ risky: true });
  const raid = { name: '严打文物走私', desc: '', fx: {} };
  const save = play({
    cash: 1000,
    merit: 10,
    event: raid,
    consign: [atAuction(copy, { daysLeft: 1, venue: 'night' }), atAuction(hot, { daysLeft: 1 })],
  });
  setRandom(() => 0.19);
  resolveConsign();
  expect(save.inv).toEqual([copy]);
  expect(copy).toMatchObject({ auctionFlopped: true, tags: ['流拍'] });
  expect([save.cash, save.caught, save.merit]).toEqual([800, 1, 7]);
  expect(dialog()).toContain('（被识破）');
});

it('a broken lot comes home, is never paid for, and leaves the others their sale', () => {
  const [broken, whole] = [piece(), piece()];
  Object.defineProperty(broken, 'fixedSell', {
    get: () => {
      throw new Error('坏了');
    },
  });
  const lots = [
    null as never,
    atAuction(broken, { daysLeft: Number.NaN }),
    atAuction(whole, { daysLeft: 1 }),
  ];
  const save = play({ consign: lots });
  vi.spyOn(console, 'error').mockImplementation(() => {});
  recordOp.extend(() => () => {
    throw new Error('也坏了');
  });
  setRandom(() => 0.5);
  resolveConsign();
  expect([save.consign.length, save.cash]).toEqual([1, 10_000]);
  resolveConsign();
  resolveConsign();
  expect([save.consign, save.inv.length, save.cash]).toEqual([[], 1, 10_000]);
});
