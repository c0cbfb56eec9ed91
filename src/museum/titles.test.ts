// @vitest-environment happy-dom

import { beforeEach, expect, it, vi } from 'vitest';
import { setConsent } from '../host/consent';
import { ITEM_DB } from '../items/catalogue/catalogue.table';
import { piece, play } from '../items/items.fixture';
import { rwApplyMoneyTables } from '../money/money-tables';
import { CONTACTS } from '../people/contacts.table';
import type { GameState } from '../record/state';
import { ACH } from './achievements.table';
import { dropCelebrations } from './celebration';
import { GOALS } from './goals.table';
import { progressOf } from './steps';
import { checkAch, checkGoals, currentAchievements316 } from './titles';

vi.useFakeTimers();
document.body.innerHTML = '<div id="achPop"></div>';
beforeEach(dropCelebrations);

const friends = (count: number) =>
  Object.fromEntries(
    Object.keys(CONTACTS)
      .slice(0, count)
      .map((id) => [id, { friend: 1 }]),
  ) as unknown as GameState['contacts'];
const tools = (count: number) => Object.fromEntries(Array.from({ length: count }, (_, n) => [`tool${n}`, 1]));
const owned = (count: number) =>
  Object.fromEntries(ITEM_DB.slice(0, count).map(({ name }) => [name, true])) as Record<string, boolean>;

/** For each title, a save that meets its condition and one that misses it by the last step. */
const EARNED: Record<string, [meets: Partial<GameState>, misses: Partial<GameState>]> = {};
const earned = (id: string, meets: object, misses: object) => {
  EARNED[id] = [meets as Partial<GameState>, misses as Partial<GameState>];
};
const counters = (rows: Record<string, [string, number]>) => {
  for (const [id, [name, need]] of Object.entries(rows)) {
    earned(id, { stats: { [name]: need } }, { stats: { [name]: need - 1 } });
  }
};
// biome-ignore format: a table
counters({
  chuming: ['deals', 1], huiyan: ['buysAuthentic', 5], chiyao: ['fakes', 3], shipo: ['bestGrade', 3], heishi: ['black', 3],
  paimai: ['auction', 2], diwang: ['bestGrade', 5], shiming: ['bounty', 5], yiben: ['bestSell', 20_000], fengyun: ['events', 15],
  jianlou: ['bigLoot', 1], shiquan: ['fullAppr', 1], tv_star: ['shown', 1], tv_regular: ['shown', 5], one_hammer: ['bestShowSell', 30_000],
  show_bust: ['showBust', 1], guobao: ['showHero', 1], face_expert: ['showFlip', 1], show_scam: ['showBanCount', 1], forger1: ['forged', 1],
  forger10: ['forged', 10], sell50: ['sells', 50], zhenpin: ['buysAuthentic', 20], fakepro: ['fakes', 10], blackking: ['black', 10],
  auction5: ['auction', 5], guest10: ['shown', 10], bust3: ['showBust', 3], show100k: ['bestShowSell', 100_000], hunjin: ['richSpend', 500_000_000],
  zongyi: ['shown', 50], dianshi: ['win', 100], shiqian: ['hazeLoss', 10_000_000], rumor10: ['rumorRead', 10], rumor30: ['rumorRead', 30],
  rumor60: ['rumorRead', 60], solve1: ['rumorSolved', 1], solve5: ['rumorSolved', 5], solve15: ['rumorSolved', 15], trick3: ['trickBusted', 3],
  priv_win1: ['privWin', 1], priv_win10: ['privWin', 10], rich_evt1: ['richEvents', 1], rich_evt30: ['richEvents', 30], scam1: ['scams', 1],
  scam5: ['scams', 5], smash_fake1: ['smashedFake', 1], smash_fake50: ['smashedFake', 50], smash_forg10: ['smashedForged', 10], cut50: ['cut', 50],
});
earned('live_first', { live: { stats: { sessions: 1 } } }, { live: { stats: {} } });
earned('live_wan', { live: { stats: { best: 10_000 } } }, { live: { stats: { best: 9999 } } });
earned('live_comeback', { live: { comebackTriggered: true } }, { live: {} });
earned('yaocai', { cash: 100_000 }, { cash: 99_999 });
earned('mingjia', { level: 10 }, { level: 9 });
earned('bowu', { goalsDone: 11 }, { goalsDone: 10 });
earned('quanjia', { tools: tools(6) }, { tools: { ...tools(5), lamp: 0 } });
earned('renmai', { contacts: friends(6) }, { contacts: friends(5) });
earned('bogu', { owned: owned(30) }, { owned: owned(29) });
earned('yidao', { stats: { cut: 12, win: 2 } }, { stats: { cut: 12, win: 3 } });
earned('wuzhai', { stats: { borrowed: 1 }, debt: 0 }, { stats: { borrowed: 1 }, debt: 1 });
earned('bairi', { day: 100 }, { day: 99 });
// Having been caught before the last bail still counts.
earned(
  'jieshen',
  { day: 30, stats: { black: 1 } },
  { day: 30, stats: { black: 1, caughtTotal: 3 }, caught: 0 },
);
earned('wuqi', { rep: 80 }, { rep: 79 });
earned(
  'zapin',
  { inv: Array.from({ length: 8 }, () => piece()) },
  { inv: Array.from({ length: 7 }, () => piece()) },
);
earned('forgemaster', { forge: 10 }, { forge: 9 });
earned('rep100', { rep: 200 }, { rep: 199 });
earned('century', { day: 200 }, { day: 199 });
earned('caught1', { caught: 1 }, { caught: 0 });
earned('caught5', { caught: 2, stats: { caughtTotal: 3 } }, { caught: 2, stats: { caughtTotal: 2 } });
earned('gallery1', { galleryEver: 1 }, { galleryEver: 0 });
earned('huaxia_jinkui', { owned: owned(ITEM_DB.length) }, { owned: owned(ITEM_DB.length - 1) });
earned('fukuo', { cash: 500_000_000 }, { cash: 499_999_999 });
for (const { id, tianji } of ACH) {
  if (tianji) earned(id, { tianji: { week: 0, pity: 0, got: { [tianji]: true } } }, {});
}

it('each title is earned by a record that meets its condition, and not by one just short of it', () => {
  const titles = currentAchievements316();
  expect(titles.map(({ id }) => id).sort()).toEqual(Object.keys(EARNED).sort());
  for (const { id } of titles) {
    const [meets, misses] = EARNED[id] as [object, object];
    const got = [meets, misses].map((record) => {
      // Like an older save, this one lacks all other counters.
      const save = play({ stats: {} as GameState['stats'], ...record });
      checkAch();
      return !!save.ach[id];
    });
    expect([id, ...got]).toEqual([id, true, false]);
  }
});

const popups = () => {
  const shown: (string | null | undefined)[][] = [];
  const text = (selector: string) => document.querySelector(`#achPop.show ${selector}`)?.textContent;
  vi.advanceTimersByTime(50);
  while (text('h2')) {
    shown.push([text('.kicker'), text('h2'), text('.dim')]);
    vi.advanceTimersByTime(8500 + 220);
  }
  return shown;
};

it('goals are reached in order, several at once, and never skipped', () => {
  const save = play({ tools: tools(4), totalProfit: 5000, level: 1 });
  save.stats.deals = 3;
  checkGoals();
  expect(save.goalsDone).toBe(3);
  expect(popups().slice(0, 4)).toEqual([
    ['🎯 里程碑达成', '开门红', '主线目标 1 / 11'],
    ['🎯 里程碑达成', '站稳脚跟', '主线目标 2 / 11'],
    ['🎯 里程碑达成', '置办家伙', '主线目标 3 / 11'],
    ['🏅 成就达成', '初出茅庐', `已收集称号 1 / ${currentAchievements316().length}`],
  ]);

  // The sixth goal waits for the fifth.
  Object.assign(save, { goalsDone: 4, cash: 50_000 });
  checkGoals();
  expect(save.goalsDone).toBe(4);
  save.contacts = friends(5);
  checkGoals();
  expect(save.goalsDone).toBe(6);
  Object.assign(save, { goalsDone: 10, shopLv: 7, galleryEver: 30, rep: 72 });
  checkGoals();
  expect(save.log.map(({ text }) => text)).toContain('达成「私人博物馆」！你已建起私人博物馆，通关！');
  expect(save.ach.bowu).toBe(true);
});

it('one title whose test fails does not stop the others, and the platform hears only of what it knows', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const unlockAchievement = vi.fn();
  setConsent('granted');
  window.TapTapBridge = { unlockAchievement };
  const broken = { id: 'fw_broken', name: '坏', desc: '', check: () => JSON.parse('{') };
  const later = { id: 'fw_later', name: '后来', desc: '', check: () => true };
  ACH.unshift(broken, later);
  const save = play({ day: 100 });
  checkAch();
  ACH.splice(0, 2);
  expect(save.ach).toEqual({ fw_later: true, bairi: true });
  expect(unlockAchievement.mock.calls).toEqual([['bairi']]);
  expect(log).toHaveBeenCalled();
  delete window.TapTapBridge;
});

it('the real world has thresholds of its own, and the texts name them', () => {
  const row = (name: string) => [...ACH, ...GOALS].find((each) => each.name === name);
  const save = play({ realWorld: true, cash: 5_000_000 });
  rwApplyMoneyTables();
  checkAch();
  expect(save.ach.fukuo).toBe(true);
  expect([row('富可敌国')?.desc, row('开张大店')?.desc]).toEqual(['身价达到 ¥500万', '手中现金 ≥ ¥8,000']);
  play();
  rwApplyMoneyTables();
  expect([row('富可敌国')?.desc, row('开张大店')?.desc]).toEqual(['身价达到 ¥5 亿', '手中现金 ≥ ¥50,000']);
});

it('tells how far the player is with everything that can be counted', () => {
  const save = play({ shopLv: 3, galleryEver: 40, rep: 12, cash: 1200 });
  const texts = (name: string) => progressOf(GOALS.find((goal) => goal.name === name)?.steps, save);
  expect(texts('私人博物馆').map(({ text, done }) => [text, done])).toEqual([
    ['铺面 Lv. 3/7', false],
    ['馆藏 30/30', true],
    ['声望 12/72', false],
  ]);
  expect(texts('开张大店').map(({ text }) => text)).toEqual(['¥1,200/¥50,000']);
  expect(texts('荧屏初体验')).toEqual([]);
});
