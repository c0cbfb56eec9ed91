import type { Item } from '../items/item';
import { LIVE } from '../items/live';
import { findInWarehouse } from '../items/stock';
import { toast } from '../page/toast';
import { viewChanged } from '../record/changed';
import { saveDeferred } from '../record/save';
import { game } from '../record/state';

/** Callbacks that redraw a single row, by item id. Contains only rows that are rendered. */
export const rowRedrawers = new Map<string, () => void>();

/** Redraws an item's row. Returns false if that row isn't rendered. */
export function _whLockVisual(id: string): boolean {
  const redraw = rowRedrawers.get(id);
  redraw?.();
  return !!redraw;
}

/** Whether bidding for the item is under way, in the live room or in the private auction. It can't be locked then. */
export function isBiddingOpen({ id }: Item): boolean {
  const { session } = LIVE;
  const { active, itemId } = game().privAuction;
  return (session?.phase === 'bidding' && session.item?.id === id) || (active && itemId === id);
}

/** Toggles an item's lock. A locked item can't leave the warehouse in any way. */
export function toggleLockItem(id: string): void {
  try {
    const item = findInWarehouse(id);
    if (!item) return;
    if (!item.locked && isBiddingOpen(item)) {
      toast(`「${item.name}」正在竞价，落槌前锁不了`);
      return;
    }
    item.locked = !item.locked;
    saveDeferred();
    // Redraws only this row, since the player may still have a finger on it.
    if (!_whLockVisual(id)) viewChanged();
    toast(
      item.locked ? '🔒 已锁定：出售/销毁/巡展/直播/拍卖等操作均被禁止，长按可解锁' : '🔓 已解锁，可正常操作',
    );
  } catch (error) {
    console.warn(`[lock] ${error instanceof Error ? error.message : error}`);
  }
}
