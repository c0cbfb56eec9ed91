import type { Item } from '../items/item';
import { LIVE } from '../items/live';
import { findInWarehouse } from '../items/stock';
import { toast } from '../page/toast';
import { viewChanged } from '../record/changed';
import { saveDeferred } from '../record/save';
import { game } from '../record/state';

/** How each row on the screen redraws itself, by its item's id. */
export const rowRedrawers = new Map<string, () => void>();

/** Brings one drawn row in line with its item's lock; false when there is no such row. */
export function _whLockVisual(id: string): boolean {
  const redraw = rowRedrawers.get(id);
  redraw?.();
  return !!redraw;
}

/** Bids for it are coming in, on the air or in the back room: no lock can stop the hammer any more. */
export function isBiddingOpen({ id }: Item): boolean {
  const { session } = LIVE;
  const { active, itemId } = game().privAuction;
  return (session?.phase === 'bidding' && session.item?.id === id) || (active && itemId === id);
}

/** Locks an item against every way out of the warehouse, or unlocks it. */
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
    // The row may lie under a finger: it changes in place.
    if (!_whLockVisual(id)) viewChanged();
    toast(
      item.locked ? '🔒 已锁定：出售/销毁/巡展/直播/拍卖等操作均被禁止，长按可解锁' : '🔓 已解锁，可正常操作',
    );
  } catch (error) {
    console.warn(`[lock] ${error instanceof Error ? error.message : error}`);
  }
}
