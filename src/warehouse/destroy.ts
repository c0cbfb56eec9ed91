import { itemUseRefusal } from '../items/busy';
import { isRareItem } from '../items/catalogue/exclusive';
import { removeItems } from '../items/places';
import { rareConfirmText } from '../items/rare-confirm';
import { findInWarehouse } from '../items/stock';
import { appConfirm } from '../page/confirm';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { game } from '../record/state';

/** Destroys an item after a confirmation. Items that are locked or committed elsewhere can't be destroyed. */
export function confirmDestroyItem(id: string): void {
  const item = findInWarehouse(id);
  if (!item) return;
  const refusal = itemUseRefusal(item, '销毁');
  if (refusal) {
    toast(refusal);
    return;
  }
  appConfirm(
    isRareItem(item)
      ? `${rareConfirmText(item, '销毁')}\n\n⚠️ 销毁不可恢复，物品将从仓库永远消失，也不返还任何现金。`
      : `确定要彻底销毁「${item.name}」吗？\n此操作不可恢复，物品将从仓库中永远消失（不返还任何现金）。`,
    () => destroyIfFree(id),
  );
}

/** Destroys an item, unless it was locked or committed elsewhere while the dialog was open. */
export function destroyIfFree(id: string): void {
  const item = findInWarehouse(id);
  const refusal = item && itemUseRefusal(item, '销毁');
  if (refusal) toast(refusal);
  else destroyItem(id);
}

/** Destroys an unlocked warehouse item and removes it from all other lists. The player gets no money for it. */
export function destroyItem(id: string): void {
  const record = game();
  const item = findInWarehouse(id);
  if (!item || item.locked) {
    toast((item && itemUseRefusal(item, '销毁')) || '这件东西已经不在仓库里了');
    return;
  }
  removeItems(record, new Set([id]));
  pushLog('仓库', `「${item.name}」已被你亲手砸碎，彻底销毁，再无踪迹。`);
  if (item.forged) record.stats.smashedForged++;
  else if (!item.authentic) record.stats.smashedFake++;
  settled();
  progressChecks('titles', 'milestones');
  toast(`已彻底销毁「${item.name}」`);
}
