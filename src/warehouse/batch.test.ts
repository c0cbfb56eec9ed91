// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setRandom } from '../core/chance';
import type { Item } from '../items/item';
import { atAuction, piece, play } from '../items/items.fixture';
import { checkAch } from '../museum/titles';
import { progress } from '../record/progress';
import type { GameState } from '../record/state';
import { batchPurgeFakes, destroyWhSel, displayWhSel, sellWhSel } from './batch';
import { confirmDestroyItem, destroyItem } from './destroy';
import { sellItemCore } from './sell';
import { whFilter } from './wh-filter';
import { whVisibleList } from './wh-list';
import { allTicked, lockWhSel, whSelCount, whSelToggleAll } from './wh-select';

import { whView } from './wh-view';

// Destroying an item schedules a redraw, which might run when the test's page is gone.
vi.useFakeTimers();

const text = (id: string) => document.getElementById(id)?.textContent ?? '';
const answerYes = () => document.getElementById('confirmYes')?.click();

/** Starts a game in which every item in the warehouse is ticked. */
function ticked(inv: Item[], changes: Partial<GameState> = {}): GameState {
  const save = play({ inv, ...changes });
  whView.whMulti = true;
  whView.whMultiSel = new Set(inv.map(({ id }) => id));
  return save;
}

beforeEach(() => {
  document.body.innerHTML = '<div id="toast"></div><div id="confirmOverlay"></div>';
  setRandom(() => 0.99);
});
afterEach(() => {
  setRandom();
  whFilter.cats.clear();
});

describe('ticks', () => {
  it('select-all takes what the list shows, and its second tap clears every tick', () => {
    const [vase, bowl, jade] = [piece(), piece(), piece({ cat: '玉器' })];
    ticked([vase, bowl, jade]);
    whView.whMultiSel = new Set([jade.id, 'sold long ago']);
    expect(whSelCount()).toBe(1);
    whFilter.cats.add('瓷器');
    expect(allTicked(whVisibleList())).toBe(false);
    whSelToggleAll();
    expect([...whView.whMultiSel]).toEqual([vase.id, bowl.id]);
    expect(allTicked(whVisibleList())).toBe(true);
    whView.whMultiSel.add(jade.id);
    whSelToggleAll();
    expect(whSelCount()).toBe(0);
    whFilter.cats.clear();
    whFilter.cats.add('家具');
    expect(allTicked(whVisibleList())).toBe(false);
    whSelToggleAll();
    expect(text('toast')).toBe('当前筛选下没有可勾选的藏品');
  });

  it('stay when a batch is locked', () => {
    const items = [piece(), piece({ locked: true })];
    ticked(items);
    lockWhSel(true);
    expect([text('toast'), items.every(({ locked }) => locked), whSelCount(), whView.whMulti]).toEqual([
      '已锁定 2 件',
      true,
      2,
      true,
    ]);
  });
});

describe('a batch sale', () => {
  it('offers what is free, warns of the risk, and names rare treasures', () => {
    const relic = piece({ name: '越王剑', relic: true });
    const fake = piece({ authentic: false, fakeValue: 50 });
    const consigned = piece();
    const save = ticked([piece({ locked: true }), relic, fake, consigned], {
      consign: [atAuction(consigned)],
    });
    sellWhSel();
    expect(text('confirmMsg')).toContain('勾选里含 1 件稀世珍宝：\n　· 越王剑（估值 ¥10,000）');
    expect(text('confirmMsg')).toContain('共 2 件，预估合计约 ¥10,050。');
    expect(text('confirmMsg')).toContain('勾选里有 1 件风险货');
    document.getElementById('confirmNo')?.click();
    expect([save.inv.length, whSelCount()]).toEqual([4, 4]);
    answerYes();
    expect(save.inv).toHaveLength(2);
    ticked([piece({ locked: true })]);
    sellWhSel();
    expect(text('toast')).toBe('勾选的物品均不可出售（锁定或占用中）');
  });

  it('brings a rich shop no more than the same pieces sold one by one', () => {
    const fortune = (): [GameState, Item[]] => {
      const goods = [1, 2, 3].map(() => piece({ trueValue: 90_000_000 }));
      return [ticked(goods, { cash: 10_000_000 }), goods];
    };
    const [together] = fortune();
    sellWhSel();
    answerYes();
    const [apart, goods] = fortune();
    for (const { id } of goods) sellItemCore(id);
    expect(together.cash).toBe(apart.cash);
  });

  it('leaves what was locked or consigned while the question was open', () => {
    const [free, locked, lent] = [piece(), piece(), piece()];
    const save = ticked([free, locked, lent]);
    sellWhSel();
    locked.locked = true;
    save.consign.push(atAuction(lent));
    answerYes();
    expect([save.inv, save.stats.sells]).toEqual([[locked, lent], 1]);
  });

  it('sells one and loses the other; the law is asked about only at the end', () => {
    const fake = piece({ authentic: false, fakeValue: 50 });
    const save = ticked([fake, piece({ buy: 3000 })], { cash: 200, caught: 2, merit: 5 });
    const seen: number[] = [];
    progress.register({ endings: () => seen.push(save.inv.length) });
    sellWhSel();
    setRandom(() => 0);
    answerYes();
    expect(seen).toEqual([0]);
    // The fine takes the 200 in cash.
    expect(save).toMatchObject({ inv: [], cash: 10_000, caught: 3, merit: 3, totalProfit: 7000 });
    expect(text('toast')).toBe('批量出货完成：成交 1 件，入账 ¥10,000，被查没 1 件，罚款 ¥500（案底 3 次）');
    expect(whView.whMulti).toBe(false);
  });
});

it('puts genuine pieces on display while there is room', () => {
  ticked([piece(), piece({ known: false }), piece()], {
    gallery: { items: [piece()], throneId: null },
  });
  displayWhSel();
  expect(text('toast')).toBe('批量入藏完成：成功 1 件，跳过 2 件（需已鉴真品且未锁定），展台已满');
});

describe('destruction', () => {
  it('refuses what is locked or committed elsewhere, also in a batch', () => {
    const [free, locked, lent] = [piece(), piece({ locked: true }), piece({ name: '借出的瓶' })];
    const save = ticked([free, locked, lent], { consign: [atAuction(lent)] });
    confirmDestroyItem(locked.id);
    expect(text('toast')).toContain('长按解锁后才能销毁');
    confirmDestroyItem(lent.id);
    expect(text('toast')).toContain('借出的瓶');
    expect(text('confirmOverlay')).toBe('');
    destroyWhSel();
    expect(text('confirmMsg')).toContain('勾选的 1 件物品吗？\n（已跳过 1 件锁定物品、1 件占用中的物品）');
    save.consign.push(atAuction(free));
    answerYes();
    expect(save.inv).toHaveLength(3);
  });

  it('removes an item from everywhere, counts fakes and forgeries, and brings their title at once', () => {
    progress.register({ titles: checkAch });
    const [genuine, fake, forgery] = [
      piece(),
      piece({ authentic: false, known: false }),
      piece({ authentic: false, forged: true }),
    ];
    const save = play({
      inv: [genuine, fake, forgery],
      cash: 5,
      consign: [atAuction(fake)],
      gallery: { items: [fake], throneId: null },
      whAppr: { item: fake, dims: {}, clueUsed: {} },
    });
    for (const { id } of [genuine, fake, forgery, genuine]) destroyItem(id);
    expect(text('toast')).toBe('这件东西已经不在仓库里了');
    expect(save).toMatchObject({ inv: [], consign: [], gallery: { items: [] }, whAppr: null, cash: 5 });
    expect([save.stats.smashedFake, save.stats.smashedForged]).toEqual([1, 1]);
    expect(save.ach.smash_fake1).toBe(true);
  });

  it('purges the known fakes and says what it spares', () => {
    const fakes = [1, 2, 3, 4, 5, 6].map((n) => piece({ name: `假${n}`, authentic: false, forged: n > 4 }));
    const spared = [
      piece(),
      piece({ authentic: false, known: false }),
      piece({ authentic: false, locked: true }),
    ];
    const save = play({ inv: [...spared, ...fakes] });
    batchPurgeFakes();
    expect(text('confirmMsg')).toBe(
      '🗑 一键去伪：确定销毁 6 件吗？\n· 亲手伪造品 2 件　· 已鉴定为假的赝品 4 件\n（已跳过：已锁定 1 件）' +
        '\n此操作不可恢复，物品将永远消失（不返还任何现金）。\n未鉴定的货不在此列 —— 它们可能是真品。',
    );
    answerYes();
    expect(save.inv).toEqual(spared);
    expect(save.log.at(-1)?.text).toBe('一键去伪：砸碎 6 件假货 / 伪造品（假1、假2、假3、假4、假5 等）。');
    batchPurgeFakes();
    expect(text('toast')).toContain('仓库里没有「已鉴定为假」的赝品');
  });
});
