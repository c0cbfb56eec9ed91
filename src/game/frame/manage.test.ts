// @vitest-environment happy-dom

import { expect, it, vi } from 'vitest';
import { genCustomer } from '../../customers/arrive/arrival';
import { hostParty } from '../../economy/fame';
import { computeDayMax } from '../../economy/week';
import { play } from '../../items/items.fixture';
import { rwApplyMoneyTables } from '../../money/money-tables';
import { dropResults } from '../../page/feedback';
import { onChange } from '../../record/changed';
import type { GameState } from '../../record/state';
import { connectRooms } from '../rooms';
import { renderManage } from './ManageScreen';
import { startManage } from './manage';
import { renderAll } from './render';
import { showScreen } from './screens';

document.body.innerHTML = `
  <div id="app"><div id="topbar"></div><div id="tabs"></div></div>
  <div id="toast"></div><div id="fbOverlay"></div>`;
const text = (selector: string) => document.querySelector(selector)?.textContent;
const button = (words: string) => {
  const found = [...document.querySelectorAll<HTMLButtonElement>('#manageBody button')];
  return found.find(({ textContent }) => textContent?.includes(words)) as HTMLButtonElement;
};
const card = (title: string) =>
  [...document.querySelectorAll('.zone-card')].find((each) =>
    each.querySelector('h3')?.textContent?.includes(title),
  );

startManage();
connectRooms();
onChange(renderAll);

vi.useFakeTimers();
/** Waits until a drawer is complete: its lower part is rendered frame by frame. */
const drawn = () => vi.runAllTimersAsync();

/** Opens a drawer in a shop with the given changes to the record. */
async function open(zone: string, changes: Partial<GameState> = {}): Promise<GameState> {
  const save = play(changes);
  dropResults();
  showScreen('screen-manage');
  button(zone).click();
  await drawn();
  return save;
}

it('one drawer is open at a time, also after a reload', async () => {
  const save = play({ rep: 26, debt: 3000, guild: true, decor: { storage: 2, cabinet: 0 } });
  showScreen('screen-manage');
  expect([...document.querySelectorAll('.drawer small')].map(({ textContent }) => textContent)).toEqual([
    '已置 1/8 线道具',
    '门头小店 · 装修 1 项',
    '声望 26/200 · 已捐行会',
    '欠 ¥3,000',
    '掌眼 Lv.1/10 · 线索 55%',
    '直播 剩 2 场',
    '未在巡展中',
    '十室肉鸽 · 改命局',
  ]);
  button('货架').click();
  await drawn();
  expect([text('.zone-label'), button('账房')]).toEqual(['货架 · 铺面装修', undefined]);
  button('货架').click();
  await drawn();
  expect(button('账房')).toBeDefined();
  save.mgOpen = { tool: false, study: true, shop: true };
  renderManage();
  expect([text('.zone-label'), save.mgOpen]).toEqual(['后堂 · 进修掌眼', { study: true }]);
  button('返回').click();
  await drawn();
  expect([button('账房').textContent, save.mgOpen]).toEqual(['账房 · 钱庄借贷欠 ¥3,000', {}]);
  save.mgOpen = { rgTomb: true };
  renderManage();
  expect(button('账房')).toBeDefined();
});

it('the next house waits for the last yuan', async () => {
  const save = await open('货架', { cash: 7999, day: 9 });
  expect([card('三开间门面')?.querySelector('.bad')?.textContent, button('扩店').disabled]).toEqual([
    '¥1',
    true,
  ]);
  save.cash = 8000;
  renderManage();
  expect(card('三开间门面')?.querySelector('.good')?.textContent).toBe('¥0');
  button('扩店').click();
  await drawn();
  expect([save.cash, save.shopLv, text('.premises h3')]).toEqual([0, 2, '当前门面：三开间门面']);
  // Too little reputation doesn't disable the button: a tap explains it.
  save.cash = 44_000;
  save.rep = 1;
  renderManage();
  expect(card('二层楼铺')?.textContent).toContain('需声望 2（当前 1）');
  button('扩店').click();
  await drawn();
  expect([save.shopLv, text('#toast')]).toEqual([2, '名气不够：升「二层楼铺」需声望 2（当前 1）']);
});

it.each<[string, Partial<GameState>, string]>([
  [
    '库房扩容',
    { cash: 15_570_000_000, decor: { storage: 16 } },
    '库房扩容完成，仓库上限 +67（现合计 500 格）。',
  ],
  ['陈列展柜', { cash: 3000 }, '玻璃展柜架好，藏馆格子 +6（现合计 8 格）。'],
  [
    '陈列展柜',
    { cash: 557_300, decor: { cabinet: 18 }, realWorld: true },
    '玻璃展柜架好，藏馆格子 +48（现合计 468 格）。',
  ],
  ['实木柜台', { cash: 2_000_000 }, '换上实木柜台，客人交钱都更爽快了（卖价+3%）。'],
])('buys %s with %j', async (name, changes, news) => {
  const save = await open('货架', changes);
  rwApplyMoneyTables();
  save.cash--;
  button(name).click();
  await drawn();
  expect([save.log, text('#toast')]).toEqual([[], '现金不够']);
  save.cash++;
  button(name).click();
  await drawn();
  expect([save.cash, save.log.map((line) => line.text)]).toEqual([0, [news]]);
  expect([button(name).textContent?.slice(0, 2), button(name).disabled]).toEqual([
    '✔ ',
    news.includes('+6（') === false,
  ]);
});

it('a gold signboard gilds the name, draws one more and counts at once', async () => {
  const save = await open('货架', { cash: 500_000, rep: 195, day: 9, shop: '<b>宝</b>' });
  computeDayMax();
  const before = save.dayMax;
  button('金字招牌').click();
  await drawn();
  expect([save.rep, save.dayMax, text('.shop-name.gilt')]).toEqual([200, before + 1, '<b>宝</b>']);
});

it('advertising needs a name, and brings its visitors in the same week', async () => {
  const save = await open('声望门面', { cash: 216_000, rep: 7, day: 9, adTier: 1, adToday: 1 });
  computeDayMax();
  save.dayCustomers = save.dayMax;
  card('广告投放')?.querySelector('button')?.click();
  await drawn();
  expect([save.cash, text('#toast')]).toEqual([
    216_000,
    '名气不够：需声望 8（当前 7），小店招牌撑不起这个渠道',
  ]);
  save.rep = 8;
  card('广告投放')?.querySelector('button')?.click();
  await drawn();
  expect(save).toMatchObject({ cash: 0, adTier: 2, adToday: 3, dayMax: save.dayCustomers + 2 });
  expect(save.customer?.ask).toBeGreaterThan(0);
  expect(text('#fbBody')).toBe('「聚宝斋」通过社区海报广而告之，本周客流 +2。下一档：报纸广告（¥324,000）。');
});

it.each([
  [0, 10],
  [25, 23],
  [150, 66],
])('a reputation of %d bears %d visitors a week', async (rep, cap) => {
  await open('声望门面', { rep });
  expect(card('广告投放')?.textContent).toContain(`当前声望可支撑客流上限 ${cap}（`);
});

it.each<[string, Partial<GameState>, string[], string]>([
  ['small sums', { cash: 200, debt: 13_000 }, ['借 ¥1,000', '借 ¥3,000', '借 ¥5,000', '还 ¥3,000'], 'false'],
  ['nothing more', { debt: 15_000 }, ['借 ¥1,000', '借 ¥3,000', '借 ¥5,000', '还 ¥3,000'], 'true'],
  [
    'what a name is good for',
    { realWorld: true, rep: 3 },
    ['借 ¥90', '借 ¥280', '借 ¥460', '还 ¥280'],
    'false',
  ],
])('the money house offers %s', async (_, changes, offers, grey) => {
  await open('账房', changes);
  const buttons = [...document.querySelectorAll<HTMLButtonElement>('.loan-desk button')];
  expect(buttons.map(({ textContent }) => textContent)).toEqual(offers);
  const [first] = buttons;
  expect([first?.getAttribute('aria-disabled') ?? 'false', first?.disabled]).toEqual([grey, false]);
});

it('a party brings a great collector the week after', async () => {
  const save = await open('声望门面', { cash: 20_000, day: 5, dayMax: 4 });
  const party = () => card('办雅集')?.querySelector('.offer')?.textContent;
  card('办雅集')?.querySelector('button')?.click();
  await drawn();
  expect([save.cash, party()]).toEqual([12_000, '已约第 6 周登门；尚未接待则保留预约已预约']);
  hostParty();
  expect([save.cash, text('#toast')]).toEqual([12_000, '本周已办过雅集']);
  save.day = 6;
  hostParty();
  expect(text('#toast')).toBe('已有大藏家预约，请先接待');
  genCustomer();
  renderManage();
  expect([save.customer?.partyGuest, party()]).toEqual([true, '每周限一次；下周来一位大藏家携藏登门¥8,000']);
});

it('the guild and a house of one’s own make a name once', async () => {
  const save = await open('声望门面', { cash: 380_000, rep: 190, merit: 75 });
  const buy = (title: string) => card(title)?.querySelector('button');
  expect(card('捐建行会')?.textContent).toContain('声望 +15，');
  buy('捐建行会')?.click();
  await drawn();
  expect(card('宅邸')?.textContent).toContain('小院（声望+5）');
  expect([save.cash, save.rep, buy('捐建行会')?.disabled]).toEqual([80_000, 200, true]);
  buy('宅邸')?.click();
  await drawn();
  expect([save.cash, save.estate, card('宅邸')?.querySelector('small')?.textContent]).toEqual([
    75_000,
    1,
    '小院',
  ]);
  expect(card('口碑')?.textContent).toContain(
    '「小有名气」的声望 / 口碑已达标，但身价不够：需 ¥400,000（当前 ¥75,000）',
  );
  save.estate = 6;
  renderManage();
  expect([buy('宅邸')?.textContent, buy('宅邸')?.disabled]).toEqual(['满级', true]);
});

it('the money house derives its ceiling from standing only where that adds up', async () => {
  const standing = { realWorld: true, rep: 80, merit: 50 };
  await open('账房', standing);
  expect(text('.loan-desk')).toMatch(/可借上限 ¥5,250.*底额 ¥600/);
  await open('账房', { ...standing, critical: true, grace: 0 });
  expect(text('.loan-desk')).toMatch(/可借上限 ¥4,499(?!.*底额)/);
});
