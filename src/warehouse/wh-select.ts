import type { Item } from '../items/item';
import { scrollDownTo } from '../page/scroll';
import { toast } from '../page/toast';
import { changed, viewChanged } from '../record/changed';
import { game } from '../record/state';
import { isBiddingOpen, rowRedrawers } from './lock';
import { whVisibleList } from './wh-list';
import { whView } from './wh-view';

function setMulti(on: boolean): void {
  whView.whMulti = on;
  whView.whMultiSel.clear();
  viewChanged();
}

/** Starts multi-select, and scrolls past what stands above the list: with the toolbar, no item might be visible. */
export function enterWhMulti(): void {
  setMulti(true);
  scrollDownTo('.wh-sum');
}

export const exitWhMulti = (): void => setMulti(false);

/** Ticks or unticks one item. */
export function toggleWhSel(id: string): void {
  const { whMultiSel } = whView;
  if (!whMultiSel.delete(id)) whMultiSel.add(id);
  rowRedrawers.get(id)?.();
  viewChanged();
}

/** The ticked items in the order of ticking, without those that have left the warehouse. */
export function tickedItems(): Item[] {
  const stock = new Map(game().inv.map((item) => [item.id, item]));
  return [...whView.whMultiSel].flatMap((id) => stock.get(id) ?? []);
}

export const whSelCount = (): number => tickedItems().length;

/** Whether all visible items are ticked, so that the next tap on select-all clears them. */
export const allTicked = (visible: readonly Item[]): boolean =>
  visible.length > 0 && visible.every(({ id }) => whView.whMultiSel.has(id));

/** Ticks exactly the visible items, rendered or not. If all of them are ticked already, clears every tick. */
export function whSelToggleAll(): void {
  const visible = whVisibleList();
  if (!visible.length) {
    toast('当前筛选下没有可勾选的藏品');
    return;
  }
  whView.whMultiSel = new Set(allTicked(visible) ? [] : visible.map(({ id }) => id));
  viewChanged();
}

/** Locks or unlocks every ticked item. An item can't be locked during bidding. */
export function lockWhSel(lock: boolean): void {
  const ticked = tickedItems();
  if (!ticked.length) {
    toast('请先勾选物品');
    return;
  }
  const items = lock ? ticked.filter((item) => item.locked || !isBiddingOpen(item)) : ticked;
  for (const item of items) item.locked = lock;
  changed();
  const left = ticked.length - items.length;
  toast(`已${lock ? '锁定' : '解锁'} ${items.length} 件${left ? `，${left} 件正在竞价，落槌前锁不了` : ''}`);
}
