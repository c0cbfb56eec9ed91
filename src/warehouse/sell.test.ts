// @vitest-environment happy-dom
import { h } from 'preact';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import type { Item } from '../items/item';
import { condition, piece, play } from '../items/items.fixture';
import { itemSellPrice } from '../items/price/sell-price';
import { draw } from '../page/draw';
import { sellItem } from './sell';
import { WarehouseRow } from './WarehouseRow';
import { warehouseServices } from './wh-services';

const text = (id: string) => document.getElementById(id)?.textContent ?? '';

beforeEach(() => {
  document.body.innerHTML =
    '<div id="row"></div><div id="toast"></div><div id="confirmOverlay"></div><div id="fbOverlay"></div>';
  setRandom(() => 0.99);
});
afterEach(() => setRandom());

it('sells a genuine piece at its price and tells what came of it', () => {
  const vase = piece({ name: '青花缠枝碗', buy: 4000, endorsedBy: '周老先生' });
  const save = play({ inv: [vase], cash: -1000 });
  const { price } = itemSellPrice(vase);
  sellItem(vase.id);
  expect(save).toMatchObject({ inv: [], cash: price - 1000, totalProfit: price - 4000, merit: 1 });
  expect(save.stats).toMatchObject({ sells: 1, bestSell: price });
  expect(save.log.at(-1)?.text).toBe(
    `卖出「青花缠枝碗」，得¥${price.toLocaleString('en')}，毛利¥${(price - 4000).toLocaleString('en')}。（经 周老先生 题跋背书，溢价 +15%）`,
  );
  expect(text('fbOverlay')).toContain('出货成功');
});

it.each<[string, Partial<Item>, string[]]>([
  ['a known fake at a profit', { authentic: false, fakeValue: 900, buy: 10 }, ['脱手回血', '鉴定为假。']],
  ['a genuine piece at a loss', { buy: 50_000 }, ['出货亏损', '亏损', '¥40,000', '收价高过了行情。']],
  [
    'a fake from the stalls that nobody looked at',
    { authentic: false, known: false, fakeValue: 30, buy: 108, marketKind: 'bazaar' },
    ['出货亏损', '成色不佳。原来是件赝品'],
  ],
  [
    'a genuine piece whose seller knew no better',
    { known: false, trueValue: 2000, buy: 700, marketKind: 'bazaar' },
    ['原来是件真品。当初摊主看走了眼，开低了价。'],
  ],
])('says so of %s', (_, changes, words) => {
  const item = piece(changes);
  const save = play({ inv: [item] });
  sellItem(item.id);
  for (const word of words) expect(text('fbOverlay')).toContain(word);
  expect(save.merit).toBe(item.authentic ? 1 : 0);
});

it('names the faults that lower the price', () => {
  const item = piece({ dims: condition('plain', { 做工: 'work_bad', 纹饰: 'motif_stiff' }) });
  play({ inv: [item] });
  sellItem(item.id);
  expect(text('fbOverlay')).toContain('这件差在做工拙劣、纹饰板滞、不显老。');
});

it('says that a week of low prices made the loss', () => {
  const item = piece({ buy: 9500 });
  play({ inv: [item], market: 0.9 });
  sellItem(item.id);
  expect(text('fbOverlay')).toContain('本周行情低，平常能卖 ¥10,000。');
});

it.each([
  [2000, '预估 ¥10,000夜场送拍约能多得 ¥2,000，等三周掌眼出货'],
  [1900, '预估 ¥10,000掌眼出货'],
])('the row says before the sale that the auction pays ¥%d more, if that is much', (gain, words) => {
  warehouseServices.register({ auctionGain: () => ({ venue: '夜场', gain }) });
  const item = piece();
  play({ inv: [item] });
  draw('row', h(WarehouseRow, { item, value: 10_000 }));
  expect(text('row')).toContain(words);
});

it('loses a seized piece and a fine, which never raises cash that is below zero', () => {
  const forgery = piece({ name: '仿官窑瓶', forged: true, authentic: false });
  const save = play({ inv: [forgery], cash: -3000, merit: 10, caught: 1 });
  setRandom(() => 0);
  sellItem(forgery.id);
  expect(save).toMatchObject({ inv: [], cash: -3000, merit: 7, caught: 2, totalProfit: 0 });
  expect(text('fbTitle')).toBe('🚓 出货被查！');
  expect(text('fbBody')).toBe('「仿官窑瓶」作为伪造品出货时被查，罚没并罚款 ¥500（已被查 2 次）。');
});

it.each<[string, Partial<Item>, (item: Item) => object, string]>([
  ['locked', { locked: true, relic: true }, () => ({}), '🔒 该藏品已锁定，长按解锁后才能出售'],
  ['on tour', {}, (item) => ({ tour: { items: [item] } }), '正在巡展中，巡展结束后方可出售'],
  [
    'at the auction house',
    {},
    (item) => ({ consign: [{ item }] }),
    '正在其他处置渠道中（直播/私拍/拍卖/藏馆），处置完成前不可出售',
  ],
])('refuses what is %s, without a question', (_, changes, elsewhere, words) => {
  const item = piece(changes);
  const save = play({ inv: [item], ...elsewhere(item) });
  sellItem(item.id);
  expect(save.inv).toEqual([item]);
  expect(text('toast')).toContain(words);
  expect(text('confirmOverlay')).toBe('');
});

it('asks before it sells a rare treasure, and looks again when it has the answer', () => {
  const relic = piece({ relic: true });
  const unique = piece({ relic: true, unique: true });
  const save = play({ inv: [relic, unique] });
  sellItem(unique.id);
  expect(text('confirmMsg')).toContain('绝世孤品每个品类全游戏只有一件');
  sellItem(relic.id);
  expect(text('confirmMsg')).toContain('💎 这是一件稀世珍宝\n\n「青花缠枝碗」（估值 ¥10,000）');
  relic.locked = true;
  document.getElementById('confirmYes')?.click();
  expect(save.inv).toHaveLength(2);
  relic.locked = false;
  sellItem(relic.id);
  document.getElementById('confirmYes')?.click();
  expect(save.inv).toEqual([unique]);
});
