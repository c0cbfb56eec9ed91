// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { setRandom } from '../core/chance';
import { pawnItem } from '../economy/late/rescue';
import { loadIncidents } from '../events/content';
import { startFrame } from '../game/frame/start';
import { connectRooms } from '../game/rooms';
import { piece, play } from '../items/items.fixture';
import { type AdResult, RUVE_ADAPTER } from '../page/ads';
import { $ } from '../page/draw';
import { dropResults } from '../page/feedback';
import { drawOverlays, isShown } from '../page/overlay';
import { onChange } from '../record/changed';
import { type GameState, game } from '../record/state';
import { amnestyRelease, jailTermWeeks, prisonNextWeek, renderJail } from './arrest';
import { loadStory } from './door';
import { checkEndings } from './endings';

await Promise.all([loadStory(), loadIncidents()]);
vi.useFakeTimers();
startFrame();
onChange(() => {});
connectRooms();

const click = (id: string) => document.getElementById(id)?.click();
const caughtAgain = (changes: Partial<GameState> = {}) => {
  Object.assign(game(), { caught: 3, ...changes });
  // Hides the prison screen of the previous game.
  renderJail();
  checkEndings();
};
const serve = () => {
  while (game().jail?.active) prisonNextWeek();
  dropResults();
};

let video: (result: AdResult) => void;
// The bribe is only offered where the phone app can play videos.
window.AndroidBridge = { showRewardAdFor: () => {} };
RUVE_ADAPTER.showRewardedAd.extend(() => () => new Promise((answer) => (video = answer)));
const watch = async (meanwhile = () => {}) => {
  const owner = game();
  $('jailOverlay')?.querySelector<HTMLElement>('.btn.brass')?.click();
  meanwhile();
  video({ completed: true, rewardId: 'x', owner, placement: 'jail' });
  await null;
  await null;
};

beforeEach(() => setRandom());

it('bail is offered once, for what the economy asks, and clears the file', () => {
  const save = play({ cash: 25_000 });
  caughtAgain();
  expect($('confirmOverlay')?.textContent).toContain('查抄 3 次');
  expect([$('confirmYes')?.textContent, $('confirmNo')?.textContent]).toEqual([
    '花 ¥20,000 保释',
    '认栽 · 入狱',
  ]);
  // The offer only returns after another seizure.
  click('confirmYes');
  expect([save.cash, save.caught, save.bailedOnce, save.jail?.active, save.stats.caughtTotal]).toEqual([
    5000,
    0,
    true,
    false,
    3,
  ]);
  caughtAgain();
  expect([save.jail?.active, save.jail?.weeks, save.jailTimes]).toEqual([true, 4, 1]);

  play({ cash: 799, realWorld: true });
  caughtAgain();
  expect($('confirmYes')?.textContent).toBe('保释金不足');
  click('confirmYes');
  expect([game().cash, game().jail?.weeks, isShown('jailOverlay')]).toEqual([799, 4, true]);
});

it('the offer that a reload has swallowed comes back with the next seizure', () => {
  const save = play({ caught: 3, jailTriggerAt: 3, cash: 90 });
  checkEndings();
  expect(isShown('confirmOverlay')).toBe(false);
  caughtAgain({ caught: 4 });
  expect($('confirmOverlay')?.textContent).toContain('查抄 4 次');
  click('confirmNo');
  expect(save.jail?.active).toBe(true);
});

it('a term takes its weeks, and most of the cash held at the arrest', () => {
  // The first event costs two points of reputation, but only one is left.
  setRandom(() => 0);
  const save = play({ day: 20, cash: 50_001, rep: 1, maxRep: 40, bailedOnce: true, inv: [piece()] });
  caughtAgain();
  save.cash += 700;
  for (const day of [21, 22, 23]) {
    prisonNextWeek();
    expect([save.day, save.jail?.active, save.rep]).toEqual([day, true, 0]);
  }
  drawOverlays();
  expect($('jailOverlay')?.textContent).toContain('牢头勒索');
  prisonNextWeek();
  expect([save.day, save.jail?.active, isShown('jailOverlay')]).toEqual([24, false, false]);
  // Money earned since the arrest is kept in full.
  expect([save.cash, save.dayStartCash, save.inv.length]).toEqual([15_700, 15_700, 1]);
  // The reputation lost in prison doesn't ruin the player on the first day.
  checkEndings();
  expect(save.ending).toBeNull();

  caughtAgain();
  expect($('jailOverlay')?.textContent).not.toContain('牢头勒索');
});

it('what is pawned in prison is paid for', () => {
  const painting = piece({ trueValue: 9_360_000 });
  const save = play({ cash: -120_257, bailedOnce: true, inv: [painting] });
  caughtAgain();
  pawnItem(painting.id);
  serve();
  expect([save.cash, save.dayStartCash, save.inv]).toEqual([4_643_922, 4_643_922, []]);
  expect(save.log.map(({ text }) => text).join()).toContain('三成（-¥36,078）');
});

it('the author takes a video for most of the cash, from this game and in this term alone', async () => {
  const save = play({ cash: 10_001, bailedOnce: true });
  caughtAgain();
  expect($('jailOverlay')?.textContent).toMatch(/¥3,000.*¥9,000.*多拿 ¥6,000/);
  await watch(() => play({ jail: { ...save.jail } as never }));
  await watch(serve);
  expect([save.jail?.bribePaid, game().jail?.bribePaid]).toEqual([undefined, undefined]);

  play({ cash: 10_001, bailedOnce: true });
  caughtAgain();
  await watch();
  expect(game().jail?.bribePaid).toBe(true);
  drawOverlays();
  expect($('jailOverlay')?.textContent).toContain('已打点好关系');
  serve();
  expect(game().cash).toBe(9000);

  // A player in debt wouldn't gain anything by it.
  play({ cash: -1000, bailedOnce: true });
  caughtAgain();
  expect($('jailOverlay')?.querySelector('.btn.brass')).toBeNull();
  serve();
  expect(game().cash).toBe(-300);
});

it('the sentences grow until the last, and an amnesty begins anew without the stock', () => {
  expect([0, 1, 2, 3, 4].map(jailTermWeeks)).toEqual(['final', 4, 12, 24, 'final']);
  const [shown, kept] = [piece(), piece()];
  const save = play({ cash: 9000, debt: 70, inv: [shown], whAppr: { item: shown } as never });
  save.gallery.items = [kept];
  save.privAuction = { active: true, itemId: shown.id } as never;
  caughtAgain();
  click('confirmNo');
  serve();
  const terms = [2, 3].map(() => {
    caughtAgain();
    const weeks = save.jail?.weeks;
    serve();
    return weeks;
  });
  expect(terms).toEqual([12, 24]);
  caughtAgain();
  expect(save.ending).toMatchObject({ id: 'jailed', type: 'lose', title: '牢狱之灾' });
  const buttons = [...($('endingBtns')?.querySelectorAll('button') ?? [])].map(
    (button) => button.textContent,
  );
  expect(buttons).toEqual(['刑满释放（留 300 现金 · 仓库存货查抄 · 入藏与家产保留）', '重新开局']);

  $('endingBtns')?.querySelector('button')?.click();
  expect([save.ending, save.cash, save.debt, save.inv, save.gallery.items]).toEqual([
    null,
    300,
    70,
    [],
    [kept],
  ]);
  expect([save.whAppr, save.privAuction?.active, save.bailedOnce, save.jailTimes]).toEqual([
    null,
    false,
    false,
    0,
  ]);
  save.cash = 5;
  amnestyRelease();
  expect(save.cash).toBe(5);
});

it('a free man finds his share, and at his counter whoever stood there', () => {
  const seller = { name: '老郑' } as never;
  const save = play({
    day: 20,
    cash: 30_360,
    bailedOnce: true,
    sunUses: 3,
    dayCustomers: 2,
    customer: seller,
  });
  caughtAgain();
  // Money lost in prison, to a swindler.
  save.cash -= 25_000;
  serve();
  expect([save.cash, save.sunUses, save.dayCustomers]).toEqual([9108, 3, 0]);
  expect(save.customer).toBe(seller);
});

it('a private auction left open ends with the first week behind bars', () => {
  const bowl = piece();
  const save = play({ inv: [bowl], day: 7, jail: { active: true, releaseWeek: 11, events: [] } as never });
  Object.assign(save.privAuction, { active: true, lastDay: 7, itemId: bowl.id });
  prisonNextWeek();
  expect([save.day, save.privAuction.active, save.inv]).toEqual([8, false, [bowl]]);
});
