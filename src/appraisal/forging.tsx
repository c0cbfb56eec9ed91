import { chance, clamp } from '../core/chance';
import { fmtPercent } from '../core/figures';
import { fmtMoney } from '../core/money';
import { itemUseRefusal } from '../items/busy';
import type { Item } from '../items/item';
import { forgeFloorMul } from '../items/price/caps';
import { fenceCaptureP, forgeCaptureP } from '../items/price/capture';
import { itemSellPrice } from '../items/price/sell-price';
import { findInWarehouse, leaveWarehouse } from '../items/stock';
import { appConfirm } from '../page/confirm';
import { feedbackModal } from '../page/feedback';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { game } from '../record/state';

/** Chance of success at the player's forging level. */
export const forgeSuccessRate = (): number => clamp(0.2 + 0.03 * (game().forge - 1), 0.2, 0.5);

/** Asks whether to turn a known fake into a forgery. */
export function forgeItem(id: string): void {
  const item = findInWarehouse(id);
  if (!item) return;
  const refusal =
    itemUseRefusal(item, '造假') ||
    (item.forged && '已是伪造品') ||
    ((!item.known || item.authentic) && '只能对已确假的物件造假');
  if (refusal) {
    toast(refusal);
    return;
  }
  appConfirm(
    `对「${item.name}」动手做旧仿制，当前造假成功率 ${fmtPercent(forgeSuccessRate())}（造假等级 Lv.${game().forge}）。` +
      `成功→化作伪造品，出货价最低提到「你收它的价 × ${forgeFloorMul(item).toFixed(2)}」，` +
      '且不超过同款真货价的七成；失败→物件毁掉。确定动手？',
    () => doForge(id),
  );
}

/** Forges the item, or destroys it on failure. Checks it again: it may have changed while the dialog was open. */
export function doForge(id: string): void {
  const item = findInWarehouse(id);
  if (!item) return;
  if (itemUseRefusal(item, '造假') || !item.known || item.authentic || item.forged) {
    toast('物品状态已变化，本次未执行仿制');
    return;
  }
  const record = game();
  const success = chance(forgeSuccessRate());
  leaveWarehouse(record, item);
  if (success) {
    item.forged = true;
    item.forgeLv = record.forge;
    record.inv.push(item);
    record.stats.forged++;
    pushLog(
      '造假',
      `成功仿制「${item.name}」，化作伪造品（出货价提到收价 ${forgeFloorMul(item).toFixed(2)} 倍上下，出货/销赃有被查风险）。`,
    );
    SFX.forge();
  } else {
    pushLog('造假', `仿制「${item.name}」失手，物件当场毁掉。`);
    SFX.fail();
  }
  settled();
  progressChecks();
  if (success) showForgery(item);
  else feedbackModal('💥 造假失败', `「${item.name}」仿制失手，物件毁于一旦。`);
}

function showForgery(item: Item): void {
  const { price } = itemSellPrice(item);
  feedbackModal(
    '🛠 造假成功',
    <>
      「{item.name}」仿制成功，现为伪造品——出货底价 <b>{fmtMoney(price)}</b>（至少是你收价的{' '}
      {forgeFloorMul(item).toFixed(2)}{' '}
      倍，也一定高于它作赝品时的残值，且不超过同款真货价的七成）；出货有被查风险（约{' '}
      {fmtPercent(forgeCaptureP(price))}），销赃走黑市更隐秘（约 {fmtPercent(fenceCaptureP(price))}）。
    </>,
  );
}
