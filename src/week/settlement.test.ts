// @vitest-environment happy-dom
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { studyLevel } from '../appraisal/study';
import { buyTool } from '../appraisal/tool-shop';
import { fresh as liveRoom } from '../channels/fields';
import { earn, pay } from '../core/money';
import { deal } from '../customers/deal/deal';
import { seller } from '../customers/seller.fixture';
import { inTheStreet } from '../economy/door';
import { computeDayMax } from '../economy/week';
import { weeklyCashForecast316 } from '../economy/weekly-costs';
import { inFamily } from '../family/door';
import { startFrame } from '../game/frame/start';
import { piece, play } from '../items/items.fixture';
import type { Tour } from '../museum/fields';
import { showTourResult } from '../museum/tour-result';
import { dropResults } from '../page/feedback';
import { pendingDialogs } from '../page/pending';
import { progress } from '../record/progress';
import { type GameState, game } from '../record/state';
import { data as workroom } from '../restorer/record';
import { handleJailTrigger } from '../story/arrest';
import { loadStory } from '../story/door';
import { closeShop } from './closing';
import { nextDay } from './settlement';

await Promise.all([inFamily.load(), inTheStreet.load(), loadStory()]);

// A dialog's later timers would no longer find the page.
vi.useFakeTimers();

document.body.innerHTML =
  '<div id="app"><div id="hud"></div><div id="topbar"></div><div id="tabs"></div></div>';
startFrame();

beforeEach(() => {
  dropResults();
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

const lines = (tag: string) => game().log.flatMap((line) => (line.tag === tag ? line.text : []));
const shown = (id: string) => document.getElementById(id)?.classList.contains('show');
const text = (id: string) => document.getElementById(id)?.textContent ?? '';

describe('the closing statement', () => {
  it.each<[string, Partial<GameState>]>([
    ['a week that pays its way', { cash: 5000, debt: 3000 }],
    ['rent that can’t be paid, without a debt', { cash: 20 }],
    ['interest on top of an empty purse', { cash: -40, debt: 9000 }],
    ['the real world', { cash: 900, debt: 500, realWorld: true, inv: Array(9).fill(piece()) }],
    ['what the live room has earned', { live: { ...liveRoom().live, pendingNet: 3000 } }],
    ['the museum’s tickets', { gallery: { items: [piece({ fixedSell: 9e5 })], throneId: null } }],
    [
      'tickets for a treasure, before the live room makes its owner richer',
      {
        gallery: { items: [piece({ trueValue: 1.5e8, buy: 0, econV2: true })], throneId: null },
        live: { ...liveRoom().live, pendingNet: 9e7 },
      },
    ],
  ])('foretells the cash: %s', (_, changes) => {
    const save = play({ day: 8, ...changes });
    const { cash, debtAdded } = weeklyCashForecast316();
    const owed = save.debt + debtAdded;
    nextDay();
    expect([save.cash, save.debt, save.day]).toEqual([cash, owed, 9]);
  });

  it('names every charge, the week’s trade and what is left, and settles only when told to', async () => {
    const save = play({
      day: 9,
      cash: 40,
      dayStartCash: 1000,
      debt: 3000,
      weekBook: { buy: 700 },
      dayCustomers: 4,
      inv: [piece({ buy: 700, gotDay: 9 })],
    });
    workroom();
    const before = structuredClone(save);
    closeShop();
    expect(shown('closeOverlay')).toBe(true);
    for (const part of [
      '店租门头小店-¥80',
      '钱庄利息欠款 ¥3,000 · 周息 4%-¥105',
      '固定开销小计-¥185',
      '接待客人4 位',
      '本周净亏-¥960',
      '本周进货支出收货/竞得支出的成本-¥700',
      '本周其它支出铺面/库房/道具/人脉/广告等-¥260',
      '本周净亏里含¥700采购库存（钱变成了货，还在仓库里）——并非凭空蒸发。',
      '现金不足以支付利息，差额 ¥145 将转入欠款。',
      '已知收支结算后现金¥0',
      '差额 ¥65 将滚入欠款',
    ]) {
      expect(text('closeBody')).toContain(part);
    }
    document.getElementById('closeBack')?.click();
    expect([shown('closeOverlay'), save]).toEqual([false, before]);
    closeShop();
    document.getElementById('closeYes')?.click();
    await vi.advanceTimersByTimeAsync(50);
    expect([shown('closeOverlay'), save.day, save.debt]).toEqual([false, 10, 3145]);
  });

  it.each<[string, (save: GameState) => void, has: string[], hasNot: string]>([
    [
      'goods that lie in the warehouse',
      () => deal(1500),
      [
        '本周净亏-¥1,500本周进货支出收货/竞得支出的成本-¥1,500',
        '本周净亏里含¥1,500采购库存（钱变成了货，还在仓库里）——并非凭空蒸发。',
      ],
      '其它支出',
    ],
    [
      'a tool and a lesson',
      () => {
        buyTool('aging');
        studyLevel();
      },
      ['本周其它支出铺面/库房/道具/人脉/广告等-¥'],
      '蒸发',
    ],
    [
      'a week that pays in spite of both',
      (save) => {
        earn(save, 20_000);
        deal(1500);
        buyTool('aging');
      },
      ['本周净赚+¥', '本周进货支出收货/竞得支出的成本-¥1,500'],
      '其它支出',
    ],
    [
      'what the live room still owes',
      (save) => {
        pay(save, 700);
        save.live.pendingNet = 3000;
      },
      [
        '直播待结算次日（下周）到账+¥3,000',
        '本周净亏里含另有 ¥3,000 直播成交款要到下周才入账——',
        '本次入账 · 直播待结算+¥3,000',
      ],
      '采购库存',
    ],
  ])('says where the money went: %s', (_, spend, has, hasNot) => {
    const save = play({ day: 9, cash: 9000, dayStartCash: 9000, dayMax: 9 });
    save.customer = seller('继承客', { item: piece() });
    spend(save);
    closeShop();
    for (const part of has) expect(text('closeBody')).toContain(part);
    expect(text('closeBody')).not.toContain(hasNot);
  });

  it.each<[string, Partial<GameState>, string]>([
    ['a purse in the red', { cash: -1, debt: 3000 }, '⚠ 资金链告急！本局已进入"江湖救急"，'],
    [
      'interest that can’t be paid',
      { cash: 40, debt: 3000 },
      '⚠ 现金（¥40）不足以付清利息（¥105），差额 ¥65 将滚入欠款，利滚利会越压越重！',
    ],
    [
      'a debt of half the ceiling',
      { cash: 90_000, debt: 7500 },
      '资金偏紧，建议尽快出货回血或还债，别让欠款越滚越大。',
    ],
    ['a sound purse', { cash: 9000 }, ''],
  ])('warns of %s, and of nothing else', (_, changes, warning) => {
    play({ day: 9, ...changes });
    closeShop();
    const told = [...document.querySelectorAll('#closeBody .bill-warning')].map((each) => each.textContent);
    expect(told[told.length - 1] ?? '').toContain(warning);
    expect(told.filter((each) => !each?.includes('将转入欠款'))).toHaveLength(warning ? 1 : 0);
  });

  it('is gone before the long work of a week begins', async () => {
    const save = play({ day: 9, cash: 5000 });
    save.wealth.loveAff.lf1 = 100;
    save.shopMgr.id = 'lf1';
    closeShop();
    document.getElementById('closeYes')?.click();
    expect([shown('closeOverlay'), save.day]).toEqual([false, 9]);
    await vi.advanceTimersByTimeAsync(50);
    expect([save.day, save.shopMgr.lastReport?.day]).toEqual([10, 10]);
  });

  it('tells the player when the week could not be closed', async () => {
    const save = play({ day: 9, log: undefined });
    closeShop();
    document.getElementById('closeYes')?.click();
    await vi.advanceTimersByTimeAsync(50);
    expect(save.day).toBe(9);
    expect(text('fbOverlay')).toContain('没能打烊');
  });
});

it('tells what restorers have brought back, unless it would take the place of other news', () => {
  const told = (changes: Partial<GameState>) => {
    vi.advanceTimersByTime(2000);
    play({ day: 8, cash: 5000, ...changes });
    workroom().workshop = [{ item: piece(), ok: true, due: 9 }] as never;
    nextDay();
    return text('toast');
  };
  expect(told({})).toBe('修复坊送回 1 件，结果记在「古董修复」的手记里');
  expect(told({ live: { ...liveRoom().live, pendingNet: 3000 } })).toContain('直播货款到账');
});

describe('a week stays open', () => {
  it.each<[string, Partial<GameState>, string]>([
    ['after the end', { ending: { id: 'legend' } }, '本局已结束'],
  ])('%s', (_, changes, notice) => {
    const save = play({ day: 9, cash: 500, ...changes });
    (document.getElementById('toast') as HTMLElement).textContent = '';
    const before = structuredClone(save);
    nextDay();
    closeShop();
    expect([save, text('toast'), shown('closeOverlay')]).toEqual([before, notice, false]);
  });

  it('in prison, which shows itself instead of the statement', () => {
    play({ jail: { active: true, enterWeek: 1, releaseWeek: 9, weeks: 8, times: 1, events: [] } });
    closeShop();
    expect(shown('closeOverlay')).toBe(false);
  });
});

describe('a failure', () => {
  it('of a neighbour before the new week can’t charge the old one twice', () => {
    const save = play({ day: 9, cash: 500 });
    // Neither the museum nor the commissions are readable.
    Object.assign(save, { gallery: 7, bounties: null });
    nextDay();
    expect([save.day, save.cash]).toEqual([10, 420]);
  });

  it('in the new week leaves it open, and its visitors come', () => {
    const save = play({ day: 9, cash: 500, tour: { items: null } as never });
    nextDay();
    expect([save.day, save.cash, save.customer?.item.id]).toEqual([10, 420, expect.any(String)]);
  });
});

it.each<[string, Partial<GameState>, boolean]>([
  ['a bad week ends with the rescue', { critical: true, grace: 2 }, true],
  ['nothing follows an ending, not even the rescue', { critical: true, cash: -1, insolventDays: 9 }, false],
])('%s', (_, changes, offered) => {
  if (!offered) progress.register({ endings: () => (game().ending = { id: 'ruined' }) });
  play({ day: 9, ...changes });
  nextDay();
  expect(shown('rescueOverlay')).toBe(offered);
  document.getElementById('rescueOverlay')?.classList.remove('show');
  progress.register({ endings: () => {} });
});

it('the manager leaves the player the bail for which he is asked', () => {
  progress.register({ endings: handleJailTrigger });
  const save = play({ day: 9, cash: 27_000, caught: 3 });
  save.wealth.loveAff.lf1 = 100;
  save.shopMgr.id = 'lf1';
  nextDay();
  expect(save.shopMgr.lastReport).toBeNull();
  document.getElementById('confirmYes')?.click();
  expect([save.bailedOnce, save.jail?.active]).toEqual([true, false]);
  progress.register({ endings: () => {} });
});

it('whoever needs rescue has nothing else to answer for in that week', () => {
  const save = play({ day: 9, cash: -1, inv: [piece({ trueValue: 2_000_000 })] });
  nextDay();
  // Otherwise the weeks would be counted in which a rich player gives nothing to charity.
  expect([save.critical, save.charityWatchFrom]).toEqual([true, 0]);
});

it('a new week begins its own books, and its visitors come by its own event', () => {
  const save = play({ day: 9, cash: 500, rep: 60, weekBook: { buy: 700 }, dayCustomers: 4 });
  save.event = { name: '庙会', desc: '', fx: { cust: 9 } };
  nextDay();
  expect([save.weekBook, save.dayCustomers]).toEqual([{ buy: 0 }, 0]);
  const { dayMax } = save;
  computeDayMax();
  expect(save.dayMax).toBe(dayMax);
});

it('a private auction left open ends unsold with its week, and the statement warns of it', () => {
  const bowl = piece();
  const save = play({ cash: 100_000, rep: 60, inv: [bowl] });
  const left = { active: true, lastDay: save.day, itemId: bowl.id, lead: 'boss', bid: 80_000 };
  Object.assign(save.privAuction, left);
  closeShop();
  expect(text('closeBody')).toContain('「青花缠枝碗」已经喊到 ¥80,000。一打烊，买主就散了。');
  nextDay();
  expect([save.privAuction.active, save.inv.includes(bowl)]).toEqual([false, true]);
});

it('a tour gains heat by the week, and brings its exhibits home after the last', () => {
  const exhibits = [piece({ trueValue: 1000 }), piece()];
  const tour: Tour = {
    type: 'national',
    route: '西安·法门寺',
    items: exhibits,
    weeks: 2,
    currentWeek: 0,
    heat: 0,
  };
  const save = play({ day: 9, tour });
  // Both exhibits have toured once, and the player owns a small car.
  for (const exhibit of exhibits) exhibit.tourCount = 1;
  save.wealth.cars = ['c1'];
  nextDay();
  expect(tour.heat).toBeGreaterThanOrEqual(21);
  expect(tour.heat).toBeLessThanOrEqual(45);
  expect(lines('巡展')).toEqual([
    `「西安」巡展进行中（第 1/2 周），本周新增热度 ${tour.heat}（展品新鲜度 ×82%）（车产专线 +5），累计热度 ${tour.heat}。`,
  ]);
  nextDay();
  expect([save.tour, save.inv.map(({ id }) => id), save.inv[0]?.trueValue]).toEqual([
    null,
    exhibits.map(({ id }) => id),
    1100,
  ]);
  expect(save.pendingTourResult).toMatchObject({ currentWeek: 2, itemsReturned: true });
});

it('a title that a tour has brought waits until its result was read', () => {
  const titles = vi.fn();
  progress.register({ titles });
  pendingDialogs.register({ pendingTourResult: showTourResult });
  const home = {
    route: '江南水乡线',
    items: [piece()],
    weeks: 3,
    currentWeek: 3,
    heat: 200,
    itemsReturned: true,
  };
  play({ day: 9, cash: 500, pendingTourResult: { type: 'national', ...home } });
  nextDay();
  expect([text('fbTitle'), titles.mock.calls]).toEqual(['🎉 巡展圆满收官', []]);
  document.getElementById('fbClose')?.click();
  expect(titles).toHaveBeenCalledOnce();
  nextDay();
  expect(titles).toHaveBeenCalledTimes(2);
});

it('the journal keeps a quiet first week to itself', () => {
  play({ day: 1, cash: 800, dayStartCash: 800 });
  nextDay();
  expect(lines('小结')).toEqual([]);
  expect(lines('打烊')).toEqual(['交了店租 ¥0。']);
  nextDay();
  expect(lines('小结')).toEqual(['打烊前现金增加 ¥0，接待 0 位客人（含借贷与购置，不等于经营利润）。']);
});
