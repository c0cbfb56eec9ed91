// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { setRandom } from '../../core/chance';
import { dayActLeft, dayActUse } from '../../events/quotas';
import { play } from '../../items/items.fixture';
import { type AdResult, RUVE_ADAPTER } from '../../page/ads';
import type { GameState } from '../../record/state';
import type { GongpanLot, Stone } from '../fields';
import { genGamblePicks } from '../stall';
import { cutStone, grantJadeTitle, sealOf, sellRough, sellStone, stoneArt, stoneEV } from './cut';
import { applyRead, noisyRead, readoutData, roughBuyback, stoneKindEst, stoneWord } from './reads';
import { scene } from './scene';
import { buyPick, regamble } from './stall';
import { bidGongpan, lotWords, openGongpanResult, settleTypedBids } from './tender';
import { gambleExtra, gambleReroll } from './videos';

const told = () => document.getElementById('toast')?.textContent;

beforeEach(() => {
  document.body.innerHTML = '<div id="toast"></div><div id="fbOverlay"></div>';
});
afterEach(() => setRandom());

const stone = (changes: Partial<Stone> = {}): Stone => ({
  id: 'st1',
  cost: 1000,
  cut: false,
  grade: null,
  value: 0,
  origin: 'muna',
  originName: '木那',
  tKind: 3,
  tColor: 1,
  tBase: 0,
  tCrack: 0,
  cMoss: 0,
  wiped: false,
  lit: false,
  windowed: false,
  windowLocal: null,
  seen: {},
  ...changes,
});

/** Cuts a stone with fixed random numbers: the random factor for its value is 1. */
function cut(changes: Partial<Stone>, save: Partial<GameState> = {}) {
  setRandom(() => 0.5);
  const record = play({ rep: 10, stones: [stone(changes)], ...save });
  return { record, result: cutStone('st1') };
}

describe('reading', () => {
  it('is never right inside the range, and half the time at its ends', () => {
    play({ level: 10 });
    const read = (v: number, hi: number) => new Set(Array.from({ length: 400 }, () => noisyRead(v, 0, hi)));
    expect([...read(1, 2)].sort()).toEqual([0, 2]);
    expect([...read(3, 5)].sort()).toEqual([1, 2, 4, 5]);
    expect([...read(5, 5)].sort()).toEqual([3, 4, 5]);
  });

  it('finds words for every reading, and the nearest for a damaged one', () => {
    const words = [
      stoneWord('song', 3),
      stoneWord('water', 7),
      stoneWord('mistF', -1),
      stoneWord('moss', 'x'),
    ];
    expect([...words, stoneWord('gone', 1)]).toEqual(['松花厚', '极透', '无雾', '', '']);
  });

  it('suggests a grade by the best read there is, and never by what is hidden', () => {
    const seen = (readings: Stone['seen']) => stoneKindEst(stone({ tKind: 5, seen: readings }));
    expect([seen({}), seen({ mist: 3 }), seen({ sand: 0, mist: 3 })]).toEqual([1, 4, 4]);
    expect([seen({ sand: 0, kindLight: 2 }), seen({ kindLight: 2, kindWin: 0 })]).toEqual([2, 0]);
  });

  it('tells moss as a bad sign whatever else the skin shows', () => {
    const seen = { sand: 0, song: 3, python: true, moss: 1, kindLight: 1, mist: 2, kindWin: 2 };
    expect(readoutData(stone({ seen })).map(({ detail, tone }) => [detail, tone])).toEqual([
      ['黄雾 · 水头短', 'up'],
      ['松花厚 · 见蟒带 · 轻癣', 'down'],
      ['见糯种色', 'mid'],
    ]);
  });

  it('moves what a colleague pays, and the latest read names the colour', () => {
    play({ day: 1 });
    const fresh = stone();
    expect(roughBuyback(fresh)).toBe(600);
    applyRead(fresh, 'light');
    expect(fresh.lit).toBe(true);
    expect(roughBuyback(stone({ seen: { kindLight: 5, mist: 2 } }))).toBe(970);
    play({ day: 16 });
    expect(roughBuyback(stone())).toBe(540);
    expect(roughBuyback(stone({ seen: { kindLight: 0, mist: 0, kindWin: 0 } }))).toBe(400);
    expect(stoneEV(stone({ seen: { kindWin: 3, tint: 1 } }))).toBe(6441);
  });
});

describe('the cut', () => {
  it('pays at once by what was inside, and lengthens the run', () => {
    const { record, result } = cut({}, { jadeStreak: 9, gambleStake: 6, jadeMul: 0.8 });
    const value = Math.round(1000 * 5 * 1.9 * 0.8 * 1.35 * 1.4);
    expect(result?.stone).toMatchObject({ cut: true, grade: '冰种阳绿', value });
    expect(record).toMatchObject({
      cash: value,
      totalProfit: value - 1000,
      stones: [],
      jadeStreak: 9,
      rep: 10,
    });
    expect(record.stats).toMatchObject({ cut: 1, win: 1, bestGrade: 3 });
    expect(cutStone('st1')).toBeUndefined();
  });

  it('never pays more than 150 times the price', () => {
    const { record } = cut({ tKind: 5, tColor: 4 }, { jadeStreak: 8, jadeMul: 1.3 });
    expect(record.cash).toBe(150_000);
  });

  it('without a gain ends the run and costs a good name; so does breaking even', () => {
    const { record, result } = cut({ tKind: 0, tColor: 0 }, { jadeStreak: 4 });
    expect(record).toMatchObject({ jadeStreak: 0, rep: 9, cash: 180 });
    expect(result?.note).toBe('');
    const even = cut({ tKind: 1, tColor: 0, cost: 0 }, { jadeStreak: 4 });
    expect([even.result?.profit, even.record.jadeStreak]).toEqual([0, 0]);
    expect(record.log.at(-1)?.text).toBe(
      '一刀切下（木那场口）——砖头料！切开全是白底糙肉，一文不值，垮了。 落袋¥180。',
    );
  });

  it.each([
    [{ tKind: 1 }, '豆种阳绿！豆种料子，勉强回本，小垮。 落袋¥1,140。'],
    [
      { tKind: 2, tColor: 0, tBase: 2 },
      '糯种！糯种还算润，小赚一笔。 种到了，底子/裂却拉了胯，亏了。 落袋¥806。',
    ],
    [{ tColor: 0, tBase: 2, tCrack: 2 }, '冰种！冰种通透！大涨！ 一刀下去大裂贯穿，价值被腰斩！ 落袋'],
    [
      { cMoss: 2, tCrack: 2 },
      '冰种！冰种通透！大涨！ 一刀下去大裂贯穿，价值被腰斩！ 癣吃绿，原本的绿意竟被吃没了。 落袋',
    ],
  ])('stands in the journal with its grade and what went wrong: %j', (changes, told) => {
    expect(cut(changes).record.log.at(-1)?.text).toContain(`一刀切下（木那场口）——${told}`);
  });

  it('names its mine once', () => {
    expect(cut({ originName: '不明场口' }).record.log.at(-1)?.text).toMatch(/^一刀切下（不明场口）/);
  });

  it('loses its green to moss, but never its violet', () => {
    const eaten = cut({ cMoss: 2 });
    expect(eaten.result).toMatchObject({ color: 0, note: '癣吃绿，原本的绿意竟被吃没了。' });
    expect(eaten.result?.stone).toMatchObject({ grade: '冰种', tColor: 1 });
    expect(cut({ cMoss: 2, tColor: 2 }).result?.stone.grade).toBe('冰种紫罗兰(春)');
  });

  it('books the money before anybody looks how much there is', () => {
    expect(cut({}).record.story.cashPeak).toBe(9500);
  });

  it('brings a title once, and only for the best grades', () => {
    const save = play();
    expect([
      grantJadeTitle({ tKind: 3 }),
      grantJadeTitle({ tKind: 4 }),
      grantJadeTitle({ tKind: 4 }),
    ]).toEqual([null, { name: '赌石巨眼', fresh: true }, { name: '赌石巨眼', fresh: false }]);
    expect(save.titles).toEqual(['jade_glass']);
  });

  it('is sealed by what it brought beside its price', () => {
    const seals = [2000, 1999, 1000, 800, 799].map((value) => sealOf({ cost: 1000, value }).seal);
    expect(seals).toEqual(['大涨', '小赚', '平手', '平手', '垮了']);
  });

  it('is pictured by its grade, so that a bust never shows a handsome green', () => {
    const art = [stoneArt(), stoneArt(stone({ tKind: 0, tColor: 1 })), stoneArt({ tKind: 9, cut: true })];
    expect(art).toEqual(['assets/stone_rough.png', 'assets/stone_brick.webp', 'assets/stone_brick.webp']);
  });
});

describe('the stall', () => {
  it('sells one stone at a time, and refuses without counting', () => {
    const save = play({ cash: 0 });
    const [first] = genGamblePicks();
    const buy = () => buyPick(first?.id ?? '');
    expect([buy(), told()]).toEqual([undefined, '现金不足，买不起这块']);
    save.cash = 1_000_000;
    save.stones = [stone()];
    expect([buy(), told()]).toEqual([undefined, '手上还有一块没切完']);
    save.stones = [];
    expect(buy()).toBe(first);
    expect(save).toMatchObject({ stones: [first], gamble: { picks: [] }, dayActs: { c: { gamble: 1 } } });
    expect(save.cash).toBe(1_000_000 - (first?.cost ?? 0));
  });

  it('is laid out anew once a week', () => {
    const save = play();
    const before = genGamblePicks();
    regamble();
    const after = save.gamble.picks;
    expect(after).not.toBe(before);
    regamble();
    expect([save.gamble.picks, told()]).toEqual([after, '本周「换一摊料」次数已用完（每周上限 1 次）']);
  });

  it('gives way to a colleague who takes the stone as it is', () => {
    const save = play({ stones: [stone()], jadeStreak: 3, totalProfit: 5 });
    expect(sellRough('st1')).toEqual({ price: 600, gain: -400, cost: 1000 });
    expect(save).toMatchObject({ cash: 600, stones: [], jadeStreak: 3, totalProfit: 5 });
    expect(save.log.at(-1)?.text).toBe('把原石转手给同行，回笼¥600（成本¥1,000，止损-¥400）。');
    expect([sellRough('st1'), sellStone('st1')]).toEqual([undefined, undefined]);
  });
});

describe('the tender', () => {
  const lot = (id: string, yourBid: number | null): GongpanLot => ({
    id,
    name: '冰种阳绿明料',
    kind: 3,
    color: 1,
    base: 1,
    crack: 0,
    trueValue: 1000,
    rivalBid: 800,
    est: 1100,
    yourBid,
    won: false,
  });

  it('tells what everybody may know', () => {
    expect(lotWords(lot('a', null))).toBe('开窗见「冰种阳绿」玉肉，有棉。业内参考估价约 ¥1,100。');
  });

  it('takes whole sums that are in the purse, and the last one counts', () => {
    const save = play({ cash: 900, gongpan: [lot('a', null)] });
    const told3 = ['', 'x', '901'].map((typed) => [bidGongpan('a', typed), told()]);
    expect(told3).toEqual([
      [false, '请输入出价'],
      [false, '请输入出价'],
      [false, '现金不足，出不起这口价'],
    ]);
    expect([bidGongpan('a', '700'), bidGongpan('a', '850.9'), save.gongpan[0]?.yourBid]).toEqual([
      true,
      true,
      850,
    ]);
    expect([save.cash, bidGongpan('gone', '1')]).toEqual([900, false]);
  });

  it('is won above the rivals and not far above the worth; what can’t be paid is lost', () => {
    const bids = [800, 1600, 1601, 900, null];
    const save = play({ cash: 2000, gongpan: bids.map((bid, i) => lot(`gp${i}`, bid)) });
    openGongpanResult();
    expect(save.gongpan).toEqual([]);
    expect(save.stones).toMatchObject([{ cut: true, cost: 1600, value: 1000, grade: '冰种阳绿' }]);
    expect(save.cash).toBe(400);
    expect(told()).toBe('公盘开标：中标 1 件，未中 3 件');
    expect(save.log.map(({ text }) => text)).toEqual([
      '「冰种阳绿明料」暗标未中（你的¥800 未超同行暗标¥800）。',
      '暗标竞得「冰种阳绿明料」，出价¥1,600，市价约¥1,000（潜在利润-¥600）。',
      expect.stringContaining('把信封退了回来'),
      '「冰种阳绿明料」暗标虽中，却付不起这口价，遗憾错失。',
    ]);
    const [won] = save.stones;
    sellStone(won?.id ?? '');
    expect([save.cash, save.totalProfit, save.stones.length]).toEqual([1400, -600, 0]);
  });

  it('counts a price that was written but not sealed, and stays open while one can’t be paid', () => {
    const save = play({ cash: 2000, gongpan: [lot('a', null), lot('b', null)] });
    Object.assign(scene.typed, { a: '900', b: '2001' });
    settleTypedBids();
    expect([save.gongpan.length, save.cash, told()]).toEqual([2, 2000, '现金不足，出不起这口价']);
    scene.typed.b = '1,000';
    settleTypedBids();
    expect([save.gongpan.length, told()]).toEqual([2, '已投暗标 ¥1']);
    settleTypedBids();
    expect([save.gongpan.length, save.cash, told()]).toEqual([0, 1100, '公盘开标：中标 1 件，未中 1 件']);
  });

  it('closes without a word about lots that nobody bid for', () => {
    play({ gongpan: [lot('a', null)] });
    openGongpanResult();
    expect(told()).toBe('公盘开标：本场未出手');
  });
});

it('a video brings one more stone this week, to the game that asked for it and only when it was watched', async () => {
  let result: AdResult = { completed: false, reason: 'ad-cancelled' };
  RUVE_ADAPTER.showRewardedAd.extend(() => async () => result);
  const save = play({ day: 4, gambleAdBonus: { week: 3, n: 5 } });
  await gambleExtra();
  expect([save.gambleAdBonus?.n, told()]).toEqual([5, '广告未完成，本次没有加次数']);
  result = { completed: true, rewardId: 'r', owner: save, placement: 'gamble_extra' };
  await gambleExtra();
  expect([save.gambleAdBonus, save.stats.gambleAdExtra]).toEqual([{ week: 4, n: 1 }, 1]);
  dayActUse('regamble');
  const stall = genGamblePicks();
  await gambleReroll();
  expect([save.gamble.picks === stall, dayActLeft('regamble')]).toEqual([false, 0]);
  const other = play();
  await gambleExtra();
  expect(other.gambleAdBonus).toBeUndefined();
});
