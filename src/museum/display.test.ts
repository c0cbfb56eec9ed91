// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest';
import { gallerySetBonus } from '../items/catalogue/gallery-sets';
import { piece, play } from '../items/items.fixture';
import type { GameState } from '../record/state';
import { displayItem, enterHall, gallerySetProgress, undisplayItem } from './display';
import { maxDisplaySlots } from './slots';

vi.useFakeTimers();
document.body.innerHTML = '<div id="toast"></div><div id="confirmOverlay"></div><div id="achPop"></div>';
const text = (id: string) => document.getElementById(id)?.textContent;
const shown = ({ gallery }: GameState) => gallery.items.map(({ id }) => id);
beforeEach(() => {
  (document.getElementById('toast') as HTMLElement).textContent = '';
});

it('counts every object once in its life, and gives back the reputation that it brought', () => {
  const [bowl, fake, locked] = [piece(), piece({ authentic: false }), piece({ locked: true })];
  const save = play({ inv: [bowl, fake, locked], rep: 199, shopLv: 5 });
  for (const { id } of [fake, locked]) {
    displayItem(id);
    expect(text('toast')).toMatch(/砸招牌|已锁定/);
  }
  displayItem(bowl.id);
  displayItem(bowl.id);
  expect([shown(save), save.inv.length, save.rep]).toEqual([[bowl.id], 2, 200]);
  undisplayItem(bowl.id);
  displayItem(bowl.id);
  expect([save.rep, save.galleryEver, save.galleryCatEver]).toEqual([200, 1, { 瓷器: 1 }]);

  // At the maximum reputation, nothing is gained and nothing is lost.
  save.rep = 200;
  undisplayItem(bowl.id);
  save.rep = 200;
  displayItem(bowl.id);
  undisplayItem(bowl.id);
  expect([save.rep, save.log[save.log.length - 1]?.text]).toEqual([
    200,
    '将「青花缠枝碗」撤展，放回仓库（声望不变）。',
  ]);
});

it('leaves a piece to the private auction that is running over it', () => {
  const bowl = piece();
  const save = play({ inv: [bowl], shopLv: 5 });
  Object.assign(save.privAuction, { active: true, itemId: bowl.id });
  displayItem(bowl.id);
  expect([shown(save), save.inv, text('toast')]).toEqual([
    [],
    [bowl],
    '「青花缠枝碗」另有安排，眼下不能入藏陈列',
  ]);
});

it('a set is completed by what was ever on display, and its category sells dearer for good', async () => {
  const bowls = Array.from({ length: 4 }, () => piece());
  const save = play({ inv: bowls });
  expect(maxDisplaySlots()).toBe(2);
  for (const { id } of bowls) {
    expect(save.gallerySets).toEqual([]);
    displayItem(id);
    if (id !== bowls[3]?.id) undisplayItem(id);
  }
  expect([save.gallerySets, save.rep, gallerySetBonus('瓷器')]).toEqual([['yaohuo'], 16, 0.1]);
  expect(gallerySetProgress('yaohuo')).toEqual({ got: 4, need: 4 });
  await vi.runAllTimersAsync();
  expect(document.querySelector('#achPop h2')?.textContent).toBe('套系集齐 · 窑火传薪');
});

it('a full hall asks for room, a full warehouse takes nothing back', () => {
  const [one, two, three] = [piece(), piece(), piece({ name: '<b>瓶</b>' })];
  const save = play({ inv: [three], gallery: { items: [one, two], throneId: null }, shopLv: 1 });
  const enter = vi.fn();
  enterHall.extend(() => enter);
  displayItem(three.id);
  expect(text('confirmMsg')).toContain('展台已满（2/2 格），「<b>瓶</b>」暂时没地方摆。');
  document.getElementById('confirmYes')?.click();
  // The smallest shop has no hall to open.
  expect([enter.mock.calls.length, text('toast')]).toEqual([
    0,
    '铺面未到 Lv2，暂未设馆；可先升级铺面或展柜扩容',
  ]);
  save.shopLv = 2;
  save.gallery.items.push(...Array.from({ length: 4 }, () => piece()));
  displayItem(three.id);
  document.getElementById('confirmYes')?.click();
  expect(enter).toHaveBeenCalledTimes(1);
  save.inv = Array.from({ length: 40 }, () => piece());
  undisplayItem(one.id);
  expect([text('toast'), save.gallery.items.length]).toEqual(['仓库满了，先腾个地方', 6]);
});
