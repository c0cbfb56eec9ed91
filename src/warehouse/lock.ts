import { inStock } from '../items/stock';
import { toast } from '../page/toast';
import { viewChanged } from '../record/changed';
import { saveDeferred } from '../record/save';

/** How each row on the screen redraws itself, by its item's id. */
export const drawnRows = new Map<string, () => void>();

/** Brings one drawn row in line with its item's lock; false when there is no such row. */
export function _whLockVisual(id: string): boolean {
  const redraw = drawnRows.get(id);
  redraw?.();
  return !!redraw;
}

/** Locks an item against every way out of the warehouse, or unlocks it. */
export function toggleLockItem(id: string): void {
  try {
    const item = inStock(id);
    if (!item) return;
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
