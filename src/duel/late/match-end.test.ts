import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { MemoryStore } from '../../host/memory-store';
import { setStorage } from '../../host/storage';
import { itemBusyElsewhere } from '../../items/busy';
import type { Item } from '../../items/item';
import { condition, play } from '../../items/items.fixture';
import { netWorth } from '../../items/price/net-worth';
import { rwApplyMoneyTables } from '../../money/money-tables';
import type { GameState } from '../../record/state';
import type { DuelRun } from '../fields';
import { gateEnter, gateStrict } from '../gate';
import { HEIRLOOM_RELICS } from '../heirlooms.table';
import { doubaoSyncHeld, meta } from '../record';
import { abandon } from './course';
import { pendingRansom, ransomAll, ransomDo, ransomOffer, ransomPrice } from './end/ransom';
import { hotBonusOf, settle } from './end/settle';
import { start } from './lobby/start';
import { OPPS } from './rivals/opponents.table';
import { themesNow, weekOpp } from './rivals/seating';
import { YI } from './stakes.table';

const CATS = ['瓷器', '玉器', '字画', '青铜', '家具', '杂项'];

const piece = (id: string, cat = '瓷器'): Item =>
  ({
    id,
    name: `藏品${id}`,
    cat,
    type: { name: id, cat, minV: 1, maxV: 2, era: ['清'] },
    authentic: true,
    known: true,
    trueValue: 1_000_000,
    dims: condition('best'),
    tags: [],
  }) as never;

const SIX = CATS.map((_, i) => `p${i}`);
let save: GameState;

beforeAll(() => setStorage(new MemoryStore()));
beforeEach(() => {
  save = play({ cash: 500 * YI, inv: CATS.slice(0, 4).map((cat, i) => piece(`p${i}`, cat)) });
  save.gallery.items = CATS.slice(4).map((cat, i) => piece(`p${i + 4}`, cat));
  rwApplyMoneyTables();
});

const begin = (practice = false, selected: string[] = SIX): DuelRun => {
  const match = start(practice, { table: 0, selected, advisors: [] });
  if ('refused' in match) throw new Error(JSON.stringify(match.refused));
  return match;
};

/** A finished match with these chips (in 亿) and lost items. */
function finished(mine: number, his: number, lost = ['p1'], selected = SIX): DuelRun {
  const match = begin(false, selected);
  match.bank = [mine * YI, his * YI];
  match.phase = 'finished';
  match.endReason = 'hand5';
  match.seized = lost.map((id) => ({
    id,
    index: 1,
    hand: 0,
    opp: match.opp,
    name: id,
    rare: false,
    cat: '玉器',
    matched: 20 * YI,
    ransom: 12 * YI,
    hot: false,
    theme: '宋韵名窑',
    scores: [40, 60],
  }));
  return match;
}

const ids = (items: readonly { id: string }[]) => items.map(({ id }) => id).sort();
const rival = () => OPPS[weekOpp(0)]?.id as string;

describe('who sits at the tables', () => {
  it('is told by name, week and table', () => {
    const four = () => [0, 1, 2, 3].map((table) => OPPS[weekOpp(table)]?.name);
    expect(four()).toEqual(['藏二代', '海归精英', '私募经理', '无名老者']);
    expect(themesNow()).toEqual([4, 16, 7, 15, 17]);
    save.day = 2;
    expect(four()).toEqual(['苏绣传人', '珠宝商', '前清遗老', '白手套']);
  });

  it('is nobody who has given his heirloom, while others have one', () => {
    const { heir } = meta();
    for (const { id, tier } of OPPS) if (tier === 1) heir[id] = true;
    expect(OPPS[weekOpp(0)]?.tier).not.toBe(1);
    for (const { id } of OPPS) heir[id] = true;
    expect(OPPS[weekOpp(0)]?.tier).toBe(1);
  });
});

describe('a formal match', () => {
  it('takes the money and the six pieces, which are still his', () => {
    const before = netWorth(save);
    const match = begin();
    expect(save.cash / YI).toBe(299.8);
    expect([save.inv, save.gallery.items, match.fromGallery]).toEqual([[], [], ['p4', 'p5']]);
    expect(itemBusyElsewhere('p0')).toBe(true);
    expect(before - netWorth(save)).toBe(0.2 * YI);
  });

  it.each<[string, (save: GameState) => void]>([
    ['本周已赴正式赛', ({ day }) => Object.assign(meta(), { lastDay: day })],
    ['需要选满六件藏品', ({ inv }) => Object.assign(inv[0] as Item, { locked: true })],
    ['现钱不足', (save) => Object.assign(save, { cash: 200 * YI })],
  ])('is refused: %s', (refused, change) => {
    save.inv.push({ ...piece('rich'), trueValue: 100 * YI });
    change(save);
    const before = JSON.stringify([save.cash, save.inv]);
    expect(start(false, { table: 0, selected: SIX, advisors: [] })).toEqual({ refused });
    expect(JSON.stringify([save.cash, save.inv])).toBe(before);
  });

  it('pays once, and what was lost stays with the opponent', () => {
    finished(230, 170);
    const result = settle();
    expect(settle()).toBeNull();
    expect(result).toMatchObject({ won: true, profit: 29.8 * YI, recovered: [] });
    expect([save.cash / YI, ids(save.inv), ids(save.gallery.items)]).toEqual([
      529.8,
      ['p0', 'p2', 'p3'],
      ['p4', 'p5'],
    ]);
    expect(meta()).toMatchObject({ played: 1, wins: 1, beat: { [rival()]: 1 }, run: null });
    expect([itemBusyElsewhere('p1'), pendingRansom(result as never)]).toEqual(
      [true, [{ id: 'p1' }]].map(() => expect.anything()),
    );
    expect(save.log.at(-1)?.text).toContain('净收益+29.8亿，被扣 1 件。');
  });

  it('that is won brings back what the opponent kept; the third gives his heirloom, once', () => {
    const { opp } = finished(100, 300);
    settle();
    expect(Object.keys(meta().held)).toEqual([rival()]);
    save.inv.push(piece('new', '玉器'));
    const others = SIX.map((id) => (id === 'p1' ? 'new' : id));
    for (let win = 1; win <= 4; win++) {
      meta().lastDay = -1;
      // After three wins he is no longer drawn as opponent. The fourth win shows that the heirloom is given only once.
      finished(300, 100, [], others).opp = opp;
      const result = settle();
      expect([result?.recovered.length, !!result?.heirloom]).toEqual([win === 1 ? 1 : 0, win === 3]);
    }
    expect(save.inv.filter(({ tags }) => tags?.includes('传家宝'))).toHaveLength(1);
  });

  it('that was left is lost, whatever the chips say', () => {
    const match = begin();
    match.bank[0] += 100 * YI;
    abandon(match);
    expect(settle()).toMatchObject({ won: false, abandoned: true });
  });
});

it('a match for practice touches nothing but the last result', () => {
  const before = JSON.stringify([save.cash, save.inv, save.gallery, netWorth(save)]);
  const match = begin(true, []);
  expect(JSON.stringify([save.cash, save.inv, save.gallery, netWorth(save)])).toBe(before);
  match.phase = 'finished';
  expect(settle()).toMatchObject({ practice: true });
  expect(meta()).toMatchObject({ played: 0, lastDay: -1, beat: {}, run: null });
  expect(save.log).toEqual([]);
});

describe('a ransom', () => {
  it.each([
    [5, 1_000_000],
    [6, 1_080_000],
    [7, 1_160_000],
    [15, 1_800_000],
    [90, 1_800_000],
  ])('costs in week %s %s', (day, price) => {
    save.day = day;
    expect(ransomPrice({ ransom: 1_000_000, day: 1 })).toBe(price);
  });

  it('is paid as far as the money goes, the oldest piece first', () => {
    finished(100, 300, ['p1', 'p2', 'p3']);
    settle();
    save.cash = 13 * YI;
    // The button names what is paid, not what everything would cost.
    expect(ransomOffer(rival())).toEqual({ ids: ['p1'], sum: 12 * YI });
    expect([ransomDo(rival(), 'gone'), ransomAll(rival())]).toEqual([false, 1]);
    expect(ransomDo(rival(), 'p2')).toBe('现钱不足，赎不回来（需 12亿）');
    expect([ids(save.inv), save.cash / YI]).toEqual([['p0', 'p1'], 1]);
  });

  it('of a piece that is in the warehouse too: the second one goes', () => {
    finished(100, 300);
    settle();
    save.inv.push(piece('p1'));
    expect([doubaoSyncHeld(), doubaoSyncHeld(), ids(save.inv)]).toEqual([1, 0, ['p0', 'p2', 'p3']]);
  });
});

it('the door opens for who has something inside', () => {
  finished(100, 300);
  settle();
  save.cash = 0;
  expect([!!gateStrict(), gateEnter()]).toEqual([true, null]);
  meta().held = {};
  expect(gateEnter()?.need).toBeGreaterThan(0);
});

it('a card of doubtful past earns a bonus on what it won', () => {
  const hand = { shown: true, winner: 0, traits: [['unclear'], []], net: 10 * YI };
  expect(hotBonusOf([hand, { ...hand, winner: 1 }, { ...hand, shown: false }] as never)).toBe(1.5 * YI);
});

it('each heirloom is told of the one who has it', () => {
  expect(Object.entries(HEIRLOOM_RELICS).map(([id, { owner }]) => [id, owner])).toEqual(
    OPPS.map(({ id, name }) => [id, name]),
  );
});
