// @vitest-environment happy-dom
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { setRandom } from '../../core/chance';
import { piece, play } from '../../items/items.fixture';
import { netWorth } from '../../items/price/net-worth';
import { charityTotal } from '../../money/charity';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { draw } from '../../page/draw';
import { closeFeedbackSilently } from '../../page/feedback';
import { type GameState, game } from '../../record/state';
import { cultivateLove } from './love';
import { mgrShowLastReport } from './MgrReport';
import { mgrCapToStr, mgrParseMoneyCn, mgrSet, mgrSetMinPrice, mgrUnset } from './manager-orders';
import { setOrientation } from './PartnersPage';
import { openWealthModal, setWealthTab } from './WealthPanel';
import { buyWealth, sellWealth } from './wealth';
import { showWorthDetail, worthBreakdown } from './worth';

const text = (id: string) => document.getElementById(id)?.textContent ?? '';
const press = (label: string) => {
  const button = [...document.querySelectorAll('button')].find((one) => one.textContent?.includes(label));
  (button ?? expect.fail(`没有「${label}」`)).click();
};
const lastLine = () => game().log.at(-1)?.text;

let save: GameState;
beforeEach(() => {
  vi.useFakeTimers();
  document.body.innerHTML = ['hud', 'toast', 'wealthModal', 'fbOverlay', 'confirmOverlay']
    .map((id) => `<div id="${id}"></div>`)
    .join('');
  save = play({ day: 20, cash: 1_000_000 });
});
afterEach(async () => {
  setRandom();
  draw('wealthModal', null);
  await vi.runAllTimersAsync();
  vi.useRealTimers();
  closeFeedbackSilently();
});

/** Runs an action, closes its result dialog and returns the dialog's text. */
function done(act: () => void): string {
  act();
  const told = text('fbOverlay');
  closeFeedbackSilently();
  return told;
}

describe('buying', () => {
  it('a house may be bought twice and sold at a third; the album shows both', async () => {
    done(() => buyWealth('estate', 'e3'));
    done(() => buyWealth('estate', 'e3'));
    expect([save.cash, netWorth(save)]).toEqual([300_000, 1_000_000]);
    openWealthModal();
    setWealthTab('estate');
    await vi.advanceTimersByTimeAsync(40);
    expect(text('wealthBody')).toContain('持有 ×2');
    expect(text('wealthBody')).toContain('我的资产墙 2');
    press('卖出');
    expect(text('confirmMsg')).toBe('卖掉「两居室电梯房」？二手只作价 3 折，到手 ¥105,000，亏掉 ¥245,000。');
    press('确定');
    expect([save.cash, save.wealth.estate]).toEqual([405_000, ['e3']]);
    expect(lastLine()).toBe('转手「两居室电梯房」，3 折出手得 ¥105,000（原价 ¥350,000，折损 ¥245,000）。');
  });

  it('a partner is met once, when the player has said whom he likes', () => {
    expect(done(() => buyWealth('love', 'lf1'))).toContain('请先选择取向');
    setOrientation('B');
    save.wealth.loveAff.lf1 = 30;
    done(() => buyWealth('love', 'lf1'));
    done(() => buyWealth('love', 'lf1'));
    expect(text('toast')).toBe('已经结识过了');
    expect(save).toMatchObject({
      cash: 995_000,
      wealth: { loveF: ['lf1'], loveAff: { lf1: 30 }, loveAffEv: { lf1: [] } },
    });
    save.cash = 4999;
    expect(done(() => buyWealth('love', 'lm1'))).toContain('现金不足');
    sellWealth('love', 'lf1');
    expect([text('toast'), save.wealth.loveM]).toEqual(['只有房产、车产能转手', []]);
  });

  it('a good work earns reputation once, merit each time, and half a year of peace', () => {
    Object.assign(save, { karmaPenaltyActive: true, lastKarmaStrikeWeek: 18, merit: 0, rep: 10 });
    done(() => buyWealth('charity', 'ch1'));
    expect([save.rep, save.merit]).toEqual([12, 2]);
    done(() => buyWealth('charity', 'ch1'));
    expect([save.rep, save.merit, charityTotal()]).toEqual([12, 3, 20_000]);
    expect(save).toMatchObject({ lastCharityDay: 20, charityWatchFrom: 20, karmaPenaltyActive: false });
    expect(lastLine()).toBe('捐助「救助流浪猫狗」¥10,000（重复捐助，不加声望）。累计行善 ¥20,000。');
  });

  it('the dearest things change hands with a story, and who has both has everything', () => {
    save.cash = 7_000_000_000;
    expect(done(() => buyWealth('estate', 'e12'))).not.toContain('管家把采买单子');
    const told = done(() => buyWealth('cars', 'c12'));
    expect(told).toContain('🚗 世纪之车');
    expect(told).toContain('管家把采买单子');
    expect(done(() => buyWealth('estate', 'e12'))).toContain('价钱是¥20.00亿');
  });

  it('warns when little is left for the rent, and a second tap buys nothing', () => {
    save.cash = 8000;
    buyWealth('cars', 'c2');
    expect(text('fbBody')).toContain('打烊后将进入「江湖救急」，3 周内翻不了身');
    save.cash = 8000;
    buyWealth('cars', 'c2');
    expect(save.wealth.cars).toEqual(['c2']);
  });
});

describe('courtship', () => {
  const court = (aff: number, draw: number, id = 'lf1') => {
    setRandom(() => draw);
    save.wealth.loveAff[id] = aff;
    return done(() => cultivateLove(id));
  };
  beforeEach(() => {
    save.wealth.loveM = ['lm1'];
    save.wealth.loveF = ['lf1', 'lf5'];
  });

  it('brings a scene with each new stage, and ends at a hundred', () => {
    expect(court(13, 0.99)).toContain('（13→25，暧昧）');
    expect(save.wealth.loveAffEv.lf1).toHaveLength(1);
    expect(court(30, 0)).not.toContain('💞 情意渐浓💞');
    expect(lastLine()).toBe('你花费 ¥5,000 与小棠培养感情，好感 +6（30→36）。');
    expect(court(95, 0.99)).toContain('好感 +5（95→100，挚爱·厮守）');
    court(100, 0);
    expect([text('toast'), save.cash]).toEqual(['已达挚爱，无需继续付费培养', 985_000]);
    expect(save.wealth.loveAffEv.lf1).toHaveLength(2);
  });

  it('tells a man’s scene of a man, and never the same one twice while there are others', () => {
    const scenes = [1, 2, 3].map(() => court(24, 0, 'lm1').split('💞').pop());
    expect(new Set(scenes).size).toBe(3);
    expect(scenes.join()).not.toContain('她');
  });

  it('costs more with a dearer partner, and nothing without the money', () => {
    save.cash = 8000;
    court(0, 0, 'lf5');
    expect(save.cash).toBe(0);
    expect(court(10, 0)).toContain('培养与小棠的感情需花费 ¥5,000，手头还差些');
    expect(save.wealth.loveAff.lf1).toBe(10);
  });
});

it('the parts of the net worth add up, and what has no id is told apart', () => {
  save.inv = [
    piece({ known: false }),
    ...Array.from({ length: 6 }, () => piece({ authentic: false, trueValue: 0 })),
  ];
  save.gallery.items = [piece(), {} as never];
  save.wealth.estate = ['e1'];
  const { total, cash, invSum, invTop, offsite, offsiteParts, fixed, offsiteDirtyValue } = worthBreakdown();
  expect([total, cash + invSum + offsite + fixed]).toEqual([netWorth(save), netWorth(save)]);
  expect([offsiteParts, offsiteDirtyValue]).toMatchObject([[{ label: '藏馆陈列', n: 1, v: offsite }], 20]);
  expect(invTop).toHaveLength(6);
  showWorthDetail();
  for (const part of ['仓库库存7 件', '1 个没有编号的残缺对象（原本会虚增 ¥20', '（赝）青花缠枝碗¥0 → ¥20'])
    expect(text('fbBody')).toContain(part);
});

it('a manager’s report counts every fake as a loss, however cheap it was', () => {
  const bought = { action: 'buy', name: '王大妈', arch: '急售客', item: '铜炉', price: 900 } as const;
  const entries = [
    { ...bought, real: true, sellEst: 2000, profit: 1100, tierCls: 'up', sealText: '捡漏' },
    { ...bought, real: false, sellEst: 910, profit: 10, tierCls: 'down', sealText: '打眼' },
  ] as const;
  const lastReport = { day: 19, name: '小棠', rep: { held: [], entries } };
  Object.assign(save.shopMgr, { id: 'lf1', lastReport });
  mgrShowLastReport();
  expect([...document.querySelectorAll<HTMLElement>('.mgr-row')].map(({ title }) => title)).toEqual([
    '铜炉 · 王大妈（急售客）· 赚 ¥1,100',
    '铜炉 · 王大妈（急售客）· 亏 -¥10',
  ]);
});

describe('a manager’s orders', () => {
  it('a new manager buys in her own way, and takes over the other orders', () => {
    mgrSetMinPrice(5000);
    Object.assign(save.shopMgr, { style: 'brave', paused: true });
    mgrSet('lf1');
    expect(save.shopMgr).toMatchObject({
      id: 'lf1',
      since: 20,
      style: 'safe',
      paused: false,
      minPrice: 5000,
    });
    expect(lastLine()).toBe('请小棠来店里看店（权限 ¥100,000）。');
    mgrUnset();
    expect(save.shopMgr).toMatchObject({ id: null, minPrice: null, autoSellGreen: true });
    save.realWorld = true;
    rwApplyMoneyTables();
    mgrSet('lf2');
    expect(lastLine()).toBe('请婉宁来店里看店（权限 ¥12,000）。');
    mgrSet('lm12');
    expect(lastLine()).toBe('请国际教父来店里看店（权限 不限）。');
    save.realWorld = false;
    rwApplyMoneyTables();
  });

  it.each<[string, number | null]>([
    ['3000万', 30_000_000],
    ['5 亿', 500_000_000],
    ['1,200,000', 1_200_000],
    ['¥120万元', 1_200_000],
    ['0.5万', 5000],
    ['  ', 0],
    ['0万', 0],
    ['万', 0],
    ['-5万', null],
    ['abc', null],
    ['五万', null],
    ['1万5', null],
    ['1e999', null],
  ])('“%s” is read as %s', (typed, yuan) =>
    expect(mgrParseMoneyCn(typed)).toEqual({ ok: yuan !== null, v: yuan ?? 0 }),
  );

  it('a sum is written as people write it', () =>
    expect([150_000_000, 200_000_000, 25_000, 0].map(mgrCapToStr)).toEqual(['15000万', '2亿', '25000', '']));
});
