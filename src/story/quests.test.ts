// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { startFrame } from '../game/frame/start';
import { connectRooms } from '../game/rooms';
import { play } from '../items/items.fixture';
import { $ } from '../page/draw';
import { dropResults } from '../page/feedback';
import { isShown } from '../page/overlay';
import { CONTACTS } from '../people/contacts.table';
import { BACKGROUNDS } from '../people/origins.table';
import { recordOp } from '../record/record-op';
import { game } from '../record/state';
import { closeShop } from '../week/closing';
import { nextDay } from '../week/settlement';
import { book, stage } from './book';
import { loadStory } from './door';
import { bgQuestList } from './quest-list';
import { submitStoryQuest } from './quests';

await loadStory();
vi.useFakeTimers();
startFrame();
connectRooms();

const text = (id: string) => document.getElementById(id)?.textContent ?? '';
const button = (label: string) =>
  [...document.querySelectorAll('button')].find(({ textContent }) => textContent === label);
/** Advances the game by `count` weeks. Only the quests' due dates matter here. */
const weeks = (count: number) => {
  for (let i = 0; i < count; i++) nextDay();
};

beforeEach(() => {
  dropResults();
  for (const overlay of document.querySelectorAll('.veil.show')) overlay.classList.remove('show');
  $('toast')?.replaceChildren();
});

it('every chain is whole: its first gate above the starting cash, each quest with its texts and its failure', () => {
  const { STORY_QUESTS = {}, STORY_FAIL_ENDINGS = {} } = book ?? {};
  expect(Object.keys(STORY_QUESTS)).toEqual(['shijia', 'xiagang', 'wenbo', 'daoye', 'qiaojuan', 'huolang']);
  for (const [origin, quests] of Object.entries(STORY_QUESTS)) {
    expect([origin, quests.length]).toEqual([origin, 11]);
    expect(quests[0]?.gate).toBeGreaterThan(BACKGROUNDS[origin]?.cash ?? 0);
    quests.forEach(({ id, gate, amount, intro, outro, reward }, i) => {
      expect(gate, id).toBeGreaterThan(quests[i - 1]?.gate ?? 0);
      expect(amount, id).toBeGreaterThan(0);
      for (const told of [intro, outro]) expect(told.length, id).toBeGreaterThan(100);
      expect(STORY_FAIL_ENDINGS[id]?.text.length, id).toBeGreaterThan(80);
      if (reward?.friend) expect(CONTACTS).toHaveProperty(reward.friend);
      // The outro names the keepsake.
      if (reward?.item) expect(outro, id).toContain(`「${reward.item}」`);
    });
  }
});

it('the highest cash ever opens the first quest, and paying it the next', async () => {
  const save = play({ bg: 'shijia', cash: 2500, day: 5, rep: 5 });
  recordOp('sell');
  expect(save.story.avail).toEqual({});
  save.cash = 10_000;
  recordOp('sell');
  save.cash = 4000;
  expect([save.story.avail, save.story.due]).toEqual([{ sj1: true }, { sj1: 25 }]);

  stage.openQuestPanel();
  expect(text('questOverlay')).toContain('限时 · 剩 20周');
  expect(text('questOverlay')).toContain('钱不够');
  expect(text('questOverlay')).toContain('完成可得：——去赚够钱再来');
  expect(button('去赚够钱再来')?.disabled).toBe(true);
  submitStoryQuest('sj1');
  expect(text('toast')).toBe('还差 ¥2,000 才能了结这桩事');
  submitStoryQuest('sj2');
  expect(text('toast')).toBe('该任务尚未触发或已提交');

  save.cash = 6000;
  stage.openQuestPanel();
  button('提交任务')?.click();
  await vi.advanceTimersByTimeAsync(20);
  expect([save.cash, save.story.done, save.story.resolved]).toEqual([0, { sj1: true }, { shijia_p0: 'ok' }]);
  expect(text('fbBody')).toContain('「赎回祖产老宅」了结。');
  expect(text('questOverlay')).toContain('尚不满足解锁条件：经营深度≥8(掌眼/成交/拍卖/黑市)');

  save.stats.deals = 8;
  recordOp('deal');
  expect(save.story.due.sj2).toBe(30);
  button('回看这段剧情')?.click();
  expect(text('storyBody')).toMatch(/^· 缘起 ·胡四.*· 了结 ·胡四点完钱/);
});

it('warns in time, pays by itself where the cash covers it, and opens what follows', () => {
  const save = play({ bg: 'xiagang', cash: 100_000, day: 10, rep: 80 });
  save.stats.deals = 99;
  Object.assign(save.story, { avail: { xg1: true }, due: { xg1: 14 }, cashPeak: 100_000 });
  weeks(1);
  expect(text('fbBody')).toContain('第 14 周到期 · 距今还有 3 周');
  expect(text('fbBody')).toContain('现银已够');
  dropResults();
  weeks(2);
  expect(text('toast')).toContain('只剩 1周，赶紧了结！');
  weeks(1);
  expect(save.story.done).toEqual({});
  weeks(1);
  expect([save.story.done, save.story.resolved, save.story.due.xg2]).toEqual([
    { xg1: true },
    { xiagang_p0: 'ok' },
    40,
  ]);
  expect(text('fbBody')).toMatch(/时限已到.*扣除 ¥4,000.*老冯/);
  expect(save.pendingStoryAutoOk).toBeNull();
});

it.each(Object.keys(book?.STORY_QUESTS ?? {}))(
  '%s can be lost: who can not pay in time is told how it ended',
  (bg) => {
    const save = play({ bg, cash: 900, day: 10, rep: 30 });
    const [first] = bgQuestList();
    const id = first?.id ?? '';
    Object.assign(save.story, { avail: { [id]: true }, due: { [id]: 10 } });
    closeShop();
    expect(text('closeOverlay')).toContain(`「${first?.title}」今晚到期，还差 ¥`);
    weeks(1);
    expect(save.ending).toMatchObject({ id: `story_${id}`, type: 'lose', title: first?.lost.title });
    expect([save.rep, save.story.resolved]).toEqual([25, { [`${bg}_p0`]: 'fail' }]);
    expect([isShown('endingOverlay'), text('endingBtns')]).toEqual([true, '重新开局']);
    expect(text('endingOverlay')).toContain(`「${first?.title}」第 10 周到期，`);
    weeks(1);
    expect(save.day).toBe(11);
  },
);

it('the last quest closes the chapter', () => {
  const save = play({ bg: 'shijia', cash: 28_000_000, day: 100, rep: 60 });
  const ids = bgQuestList().map(({ id }) => id);
  save.story.avail = Object.fromEntries(ids.map((id) => [id, true]));
  save.story.done = Object.fromEntries(ids.slice(0, -1).map((id) => [id, true]));
  submitStoryQuest('sj11');
  expect([save.cash, save.story.arcDone]).toEqual([0, true]);
  stage.openQuestPanel();
  expect(text('questOverlay')).toContain('11/11 已了结');

  play({ bg: 'real', realWorld: true });
  stage.openQuestPanel();
  expect(text('questBody')).toBe('藏家委托 · 查看期限与交付这个身世暂无剧情线。');
  expect(game().story.avail).toEqual({});
});
