// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setRandom } from '../core/chance';
import type { Item } from '../items/item';
import { condition, piece, play } from '../items/items.fixture';
import { itemSellPrice } from '../items/price/sell-price';
import { sellItem } from './sell';

const text = (id: string) => document.getElementById(id)?.textContent ?? '';

beforeEach(() => {
  document.body.innerHTML = '<div id="toast"></div><div id="confirmOverlay"></div><div id="fbOverlay"></div>';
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

it.each<[string, Partial<Item>, string, string]>([
  ['a known fake at a profit', { authentic: false, fakeValue: 900, buy: 10 }, '脱手回血', '鉴定为假。'],
  [
    'a fake that nobody looked at, at a loss',
    { authentic: false, known: false, fakeValue: 30, buy: 108 },
    '出货亏损',
    '成色不佳。',
  ],
  [
    'a genuine piece with all that moved its price',
    {
      risky: true,
      endorsedBy: '周老先生',
      tags: [{ by: 'gu', kind: 'bad', label: '新亮轻浮', mod: -0.08 }],
      dims: condition('plain', { 做工: 'work_bad' }),
    },
    '出货成功',
    '（来路货，惊险脱手）（经 周老先生 题跋背书，溢价 +15%）（鉴定标签影响 -8%）（品相状态影响 -48%）（眼力受认可，声望 +1）',
  ],
  ['a dear piece at a loss', { buy: 50_000 }, '卖出价¥12,000收进价¥50,000亏损¥38,000', ''],
])('says of %s how it went, and no more', (_, changes, seal, note) => {
  const item = piece(changes);
  const save = play({ inv: [item], contacts: { gu: { friend: 4 } } });
  sellItem(item.id);
  expect(text('fbOverlay')).toContain(seal);
  expect(document.querySelector('#fbBody .note')?.textContent ?? '').toBe(note);
  expect(save.merit).toBe(item.authentic ? 1 : 0);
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
