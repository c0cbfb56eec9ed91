// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { setRandom } from '../core/chance';
import { startFrame } from '../game/frame/start';
import { piece, play } from '../items/items.fixture';
import { hideOverlay, isShown, showOverlay } from '../page/overlay';
import { game } from '../record/state';
import { book } from './book';
import { loadStory } from './door';
import { repair } from './fields';
import { checkFollowups, plantFollowup } from './followups';
import { checkJadePraise } from './praise';

await loadStory();
vi.useFakeTimers();
startFrame();

const text = (id: string) => document.getElementById(id)?.textContent ?? '';
const next = () => {
  hideOverlay('storyOverlay');
  game().day++;
};

beforeEach(() => {
  setRandom();
  hideOverlay('storyOverlay');
});

it('one sale in ten is heard of again, some weeks later, and never a forgery', () => {
  const save = play({ day: 10 });
  setRandom(() => 0.1);
  plantFollowup(piece(), 'sell');
  setRandom(() => 0.09);
  plantFollowup(piece({ forged: true }), 'sell');
  expect(save.followups).toEqual([]);
  plantFollowup(piece({ name: '<i>碗</i>' }), 'sell');
  plantFollowup(piece({ name: '挂钟', cat: '钟表' }), 'fence');
  expect(save.followups).toMatchObject([
    { name: '<i>碗</i>', cat: '瓷器', kind: 'sell', plantWeek: 10, fireWeek: 12, fired: false },
    { name: '挂钟', cat: '通用', kind: 'fence' },
  ]);

  game().day = 11;
  checkFollowups();
  expect(isShown('storyOverlay')).toBe(false);
  next();
  checkFollowups();
  expect(text('storyTag')).toBe('关于「<i>碗</i>」');
  // The second story waits while the first is open.
  checkFollowups();
  expect(save.followups?.map(({ fired }) => fired)).toEqual([true, false]);
  next();
  checkFollowups();
  expect(text('storyTag')).toBe('关于「挂钟」');
});

it('a full list forgets what was told before what is still to come', () => {
  const save = play({ day: 50 });
  save.followups = Array.from({ length: 45 }, (_, i) => ({
    name: `${i}`,
    cat: '玉器',
    era: '',
    kind: 'sell',
    plantWeek: i,
    fireWeek: i + 2,
    fired: i >= 40,
  }));
  repair(save);
  expect(save.followups.map(({ name }) => Number(name))).toEqual(Array.from({ length: 40 }, (_, i) => i));
});

it('no story of a category comes twice before all were told', () => {
  const save = play({ day: 10 });
  const stories = book?.FOLLOWUP_STORIES.玉器?.length ?? 0;
  const titles = Array.from({ length: stories + 1 }, (_, i) => {
    save.followups = [
      { name: `${i}`, cat: '玉器', era: '', kind: 'sell', plantWeek: 1, fireWeek: 2, fired: false },
    ];
    next();
    checkFollowups();
    return text('storyTitle');
  });
  expect(new Set(titles).size).toBe(stories);
  expect(titles[stories]).toBe(titles[0]);
});

it('a jade of the player’s own making gets its one visitor, who calls it by its name', () => {
  const jade = piece({ name: '<b>春', cat: '玉器', dsJewel: true });
  const save = play({ day: 11, cash: 50, rep: 4 });
  save.gallery.items = [piece(), jade];
  setRandom(() => 0.99);
  expect([checkJadePraise(), jade.praiseWeek]).toEqual([false, 14]);
  save.day = 14;
  showOverlay('fbOverlay');
  expect(checkJadePraise()).toBe(false);
  hideOverlay('fbOverlay');
  save.day = 15;
  expect(checkJadePraise()).toBe(true);
  expect(text('storyTag')).toBe('贵客登门 · 点评「<b>春」');
  expect(text('storyBody')).toContain('<b>春');
  expect(text('storyBody')).not.toContain('{name}');
  expect([save.jadePraiseUsed, jade.praiseDone, jade.praiseAt, save.cash, save.rep]).toEqual([
    [49],
    true,
    15,
    50,
    4,
  ]);
  expect(save.log.at(-1)?.text).toBe(`${jade.praiseWho}专程登门，看罢「<b>春」赞不绝口（第 15 周）。`);
  hideOverlay('storyOverlay');
  expect(checkJadePraise()).toBe(false);

  // After the last text, a new round begins.
  save.jadePraiseUsed = Array.from({ length: 50 }, (_, i) => i);
  save.gallery.items.push(piece({ dsJewel: true, praiseWeek: 3 }));
  expect([checkJadePraise(), save.jadePraiseUsed.length]).toEqual([true, 1]);
});
