// @vitest-environment happy-dom
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { studyLevel } from '../appraisal/study';
import { buyTool } from '../appraisal/tool-shop';
import { fresh as liveRoom } from '../channels/fields';
import { earn, pay, spent } from '../core/money';
import { deal } from '../customers/deal/deal';
import { seller } from '../customers/seller.fixture';
import { bookSpending } from '../economy/charges';
import { inTheStreet } from '../economy/door';
import { buyEstate } from '../economy/fame';
import { repayDebt } from '../economy/loans';
import { computeDayMax } from '../economy/week';
import { weeklyCashForecast316 } from '../economy/weekly-costs';
import { inFamily } from '../family/door';
import { data as workroom } from '../fieldwork/record';
import { startFrame } from '../game/frame/start';
import type { Item } from '../items/item';
import { piece, play } from '../items/items.fixture';
import type { Tour } from '../museum/fields';
import { dropResults } from '../page/feedback';
import { progress } from '../record/progress';
import { type GameState, game } from '../record/state';
import { freshStats } from '../record/stats.table';
import { loadStory } from '../story/door';
import { submitStoryQuest } from '../story/quests';
import { bookSale } from '../warehouse/sale';
import { closeShop } from './closing';
import { nextDay } from './settlement';

await Promise.all([inFamily.load(), inTheStreet.load(), loadStory()]);

// Whatever a dialog does later would find no page any more.
vi.useFakeTimers();

document.body.innerHTML =
  '<div id="app"><div id="hud"></div><div id="topbar"></div><div id="tabs"></div></div>';
startFrame();
spent.extend(() => bookSpending);

beforeEach(() => {
  dropResults();
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

const lines = (tag: string) => game().log.flatMap((line) => (line.tag === tag ? line.text : []));
const shown = (id: string) => document.getElementById(id)?.classList.contains('show');
const text = (id: string) => document.getElementById(id)?.textContent ?? '';

const auctioned = { ...freshStats(), auction: 1 };
const contacts = { wang: { friend: 1 } };
const { live } = liveRoom();
const onAir = { ...live, stats: { ...live.stats, sessions: 1 } };

describe('the closing statement', () => {
  it.each<[string, Partial<GameState>]>([
    ['a week that pays its way', { cash: 5000, debt: 3000 }],
    ['rent that can’t be paid, without a debt', { cash: 20 }],
    ['interest on top of an empty purse', { cash: -40, debt: 9000 }],
    ['the real world', { cash: 900, debt: 500, realWorld: true, inv: Array(9).fill(piece()) }],
    ['what the live room has earned', { live: { ...liveRoom().live, pendingNet: 3000 } }],
    ['the museum’s tickets', { gallery: { items: [piece({ fixedSell: 9e5 })], throneId: null } }],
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
      weekBook: { buy: 700, lent: 3000 },
      dayCustomers: 4,
      inv: [piece({ buy: 700, gotDay: 9 })],
    });
    workroom();
    const before = structuredClone(save);
    closeShop();
    expect(shown('closeOverlay')).toBe(true);
    for (const part of [
      '店租门头小店-¥80',
      '钱庄利息欠款 ¥3,000 · 周息 4%（实收 3.5%）-¥105',
      '固定开销小计-¥185',
      '接待客人4 位',
      '买卖亏了借来的不算，货还在-¥3,260本周净亏单看手里的现钱，含借款 ¥3,000-¥960',
      '本周进货支出收货/竞得支出的成本-¥700',
      '本周其它支出铺面/库房/道具/人脉/广告等-¥260',
      '本周净亏里含¥700采购库存（钱变成了货，还在仓库里）——并非凭空蒸发。',
      '现金不足以支付利息，差额 ¥145 将转入欠款。里头也有付不出的店租。',
      '已知收支结算后现金¥0',
      '手里的钱不多了，先卖货再进货',
      '资金偏紧，建议尽快出货回血或还债，别让欠款越滚越大。仓里 1 件',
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
      'a matter of the story, with as much earned',
      (save) => {
        earn(save, 5700);
        submitStoryQuest('sj1');
      },
      [
        '赎回祖产老宅不算+¥5,700本周净亏单看手里的现钱-¥300',
        '本周进账+¥5,700',
        '本周其它支出赎回祖产老宅-¥6,000',
      ],
      '还在仓库里',
    ],
    [
      'a tool, a lesson and a house, out of a week that pays',
      (save) => {
        earn(save, 20_000);
        buyTool('aging');
        studyLevel();
        buyEstate();
      },
      ['本周净赚', '本周进账+¥20,000', '本周其它支出小院/道具/进修'],
      '蒸发',
    ],
    [
      'goods that lie in the warehouse',
      () => deal(1500),
      [
        '买卖持平货还在+¥0本周净亏单看手里的现钱-¥1,500',
        '本周进货支出收货/竞得支出的成本-¥1,500',
        '还在仓库里',
      ],
      '其它支出',
    ],
    [
      'goods that wait for the hammer',
      (save) => {
        deal(1500);
        const [item] = save.inv.splice(0) as [Item];
        save.consign = [{ id: 'cs', item, daysLeft: 2, reserve: 0, venue: 'fine', buzz: 0 }];
      },
      [
        '买卖持平货还在+¥0本周净亏单看手里的现钱-¥1,500',
        '本周净亏里含¥1,500采购库存（钱变成了货，还在拍卖行里）',
      ],
      '多付了',
    ],
    [
      'a piece that was paid too dear',
      (save) => {
        // In whatever condition it is, it isn't worth that much.
        Object.assign(save.customer?.item ?? {}, { trueValue: 1000 });
        deal(6500);
        save.inv = [];
      },
      ['本周净亏-¥6,500', '收货多付了 ¥'],
      '还在仓库里',
    ],
    [
      'goods that are gone again',
      (save) => {
        deal(1500);
        save.inv = [];
      },
      ['本周进货支出收货/竞得支出的成本-¥1,500'],
      '还在仓库里',
    ],
    [
      'a fake that was seen through',
      (save) => {
        deal(1500);
        Object.assign(save.inv[0] as Item, { authentic: false, known: true });
      },
      ['本周净亏-¥1,500'],
      '还在仓库里',
    ],
    [
      'an old piece that was sold, while another was bought',
      (save) => {
        bookSale(save, piece({ buy: 300, gotDay: 5 }), 700);
        deal(1500);
      },
      ['买卖赚了货还在+¥400本周净亏单看手里的现钱-¥800'],
      '债不算',
    ],
    [
      'a larger shop',
      (save) => {
        bookSale(save, piece({ buy: 300, gotDay: 9 }), 700);
        pay(save, 5000);
      },
      ['买卖赚了扩店不算+¥700本周净亏单看手里的现钱-¥4,300'],
      '债不算',
    ],
    [
      'a debt paid back',
      (save) => {
        save.debt = 2000;
        repayDebt(2000);
      },
      ['买卖持平还掉的债不算+¥0本周净亏单看手里的现钱，含还款 ¥2,000-¥2,000', '本周其它支出还款-¥2,000'],
      '还在仓库里',
    ],
  ])('says truly where the money went: %s', (_, spend, has, hasNot) => {
    const save = play({ bg: 'shijia', day: 9, cash: 9000, dayStartCash: 9000, dayMax: 9 });
    save.story.avail.sj1 = true;
    save.customer = seller('继承客', { item: piece() });
    spend(save);
    closeShop();
    for (const part of has) expect(text('closeBody')).toContain(part);
    expect(text('closeBody')).not.toContain(hasNot);
  });

  it.each([
    [{ cash: 9000, debt: 9000 }, '偏紧说的是欠款多。手里的钱够周转，利息一周 ¥200。'],
    [{ cash: 100, live: { ...live, pendingNet: 5000 } }, '直播的 ¥5,000 打烊就到账，够周转。'],
    [{ cash: 100 }, '仓里没货可出。'],
  ])('tells whether a tight purse is a worry (%j)', (changes, told) => {
    play({ day: 9, ...changes });
    closeShop();
    expect(text('closeBody')).toContain(`别让欠款越滚越大。${told}`);
  });

  it('shows the way to a lighter bill', () => {
    play({ day: 9, cash: 60_000, shopLv: 2, inv: Array(7).fill(piece()) });
    closeShop();
    expect(text('closeBody')).toContain('前 5 件免收卖掉或清掉 2 件，就省 ¥4,050-¥4,050');
  });

  it.each<[string, Partial<GameState>, string]>([
    [
      'a loan to trade with',
      { debt: 0, cash: 300 },
      '现在就能到「经营」账房借 ¥5,000，分几件进货，周息 ¥175：本钱足，长得快一倍',
    ],
    ['the auction first', { inv: [piece()] }, '现在就能送拍，'],
    ['an empty purse first of all', { cash: 300 }, '先收一件便宜的，当周卖掉'],
    ['the auction, once there is something to send', {}, '收进真品就能送拍，'],
    [
      'a friend at the auction house',
      { stats: auctioned },
      '现在就能去「人脉」结交王经理，送礼 ¥2,000：柜上、拍场都多卖 29%',
    ],
    ['the live room', { stats: auctioned, contacts }, '手里攒到 ¥10,000 就能直播带货，比柜上多卖两三成'],
    [
      'the live room of the real world',
      { realWorld: true, rep: 3, debt: 0 },
      '就能直播带货，比柜上多卖一成半',
    ],
    [
      'the evening sale',
      { stats: auctioned, contacts, live: onAir },
      '声望再长 10 点（真品入藏，或一件净赚 ¥200，就长）就能送夜场，好货比柜上多卖一倍',
    ],
    [
      'a larger house, with something left to trade with',
      { stats: auctioned, contacts, live: onAir, rep: 20 },
      '手里攒到 ¥18,000 就该扩店了（店价 ¥8,000，留 ¥10,000 进货交租），客人多两位',
    ],
    [
      'a still larger one',
      { stats: auctioned, contacts, live: onAir, cash: 60_000, debt: 0, shopLv: 2, rep: 20 },
      '手里攒到 ¥92,800 就该扩店了（店价 ¥44,000，留 ¥48,800 进货交租），客人多一位',
    ],
  ])('shows the way to grow: %s', (_, changes, words) => {
    play({ day: 9, cash: 5000, rep: 10, debt: 1000, ...changes });
    closeShop();
    expect(text('closeBody')).toContain(words);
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
    // Neither the museum nor the commissions can be read.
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

it('whoever needs rescue has nothing else to answer for in that week', () => {
  const save = play({ day: 9, cash: -1, inv: [piece({ trueValue: 2_000_000 })] });
  nextDay();
  // The street would begin to count the weeks in which a rich shopkeeper gives nothing.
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
  // Both have toured once, and the player drives a small car.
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

it('the journal keeps a quiet first week to itself', () => {
  play({ day: 1, cash: 800, dayStartCash: 800 });
  nextDay();
  expect(lines('小结')).toEqual([]);
  expect(lines('打烊')).toEqual(['交了店租 ¥0。']);
  nextDay();
  expect(lines('小结')).toEqual(['打烊前现金增加 ¥0，接待 0 位客人（含借贷与购置，不等于经营利润）。']);
});
