// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { startFrame } from '../game/frame/start';
import { connectRooms } from '../game/rooms';
import { piece, play } from '../items/items.fixture';
import { netWorth } from '../items/price/net-worth';
import { WEALTH } from '../money/wealth.table';
import { $ } from '../page/draw';
import { dropResults, isFeedbackOpen } from '../page/feedback';
import { game } from '../record/state';
import { invCap } from '../shop/shop';
import { destroyItem } from '../warehouse/destroy';
import { loadStory } from './door';
import { checkMilestoneTreasure } from './milestones';

await loadStory();
vi.useFakeTimers();
startFrame();
connectRooms();

const title = () => document.getElementById('fbTitle')?.textContent;
const close = () => {
  $('fbClose')?.click();
  vi.runOnlyPendingTimers();
};
const names = () => game().inv.map(({ name }) => name);

beforeEach(dropResults);

it('the hundredth fake leaves a treasure among its shards, whose two values are one', () => {
  const fake = piece({ authentic: false });
  const save = play({ inv: [fake] });
  save.stats.smashedFake = 99;
  destroyItem(fake.id);
  const [beast] = save.inv;
  expect(beast).toMatchObject({ name: '青铜·辟邪镇', cat: '青铜', relic: true, known: true, buy: 0 });
  expect(beast?.genuineValue).toBe(beast?.trueValue);
  expect(beast?.trueValue).toBeGreaterThanOrEqual(350_000_000);
  expect(title()).toContain('青铜·辟邪镇');
  save.inv = [];
  checkMilestoneTreasure();
  expect(save.inv).toEqual([]);
});

it('several at once come in their order, each with its story', () => {
  const save = play({ day: 300, sponsorCount: 50 });
  save.stats.smashedForged = 50;
  checkMilestoneTreasure();
  const told = [0, 1, 2].map(() => {
    const now = title();
    close();
    return now;
  });
  expect(names()).toEqual(['越窑·涤尘秘色盏', '鎏金·岁月漏', '千手·观世音像']);
  expect(told.map((one) => one?.split(' · ')[1])).toEqual(names());
});

it('in a full warehouse one waits for room, and the next is given when there is some', () => {
  const save = play({ day: 300, sponsorCount: 50 });
  save.inv = Array.from({ length: invCap() }, () => piece());
  const worth = netWorth(save);
  checkMilestoneTreasure();
  expect([save.pendingMilestone?.key, save.milestoneRelics]).toEqual(['week300', { week300: true }]);
  expect(netWorth(save)).toBeGreaterThan(worth);
  save.inv.splice(0, 2);
  checkMilestoneTreasure();
  expect([names().slice(-2), save.pendingMilestone]).toEqual([['鎏金·岁月漏', '千手·观世音像'], null]);
});

it('charity counts above its threshold, and speaks of the economy’s own sum', () => {
  const cause = WEALTH.charity[0];
  if (!cause) return;
  const enough = Math.floor(5_000_000 / cause.price) + 1;
  const save = play({ realWorld: true, bg: 'real' });
  save.wealth.charity = Array.from({ length: enough }, () => cause.id);
  checkMilestoneTreasure(600);
  expect([names(), isFeedbackOpen()]).toEqual([['鎏金·金粟宝幢'], false]);
  vi.advanceTimersByTime(600);
  expect($('fbBody')?.textContent).toContain('五百万');
  expect($('fbBody')?.textContent).not.toContain('一百亿');
  expect(save.inv[0]?.tombDetail).toBe('善行五百万 · 佛前金粟');
});
