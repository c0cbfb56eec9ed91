import { chance, rand } from '../../core/chance';
import { earn, fmtMoney, pay } from '../../core/money';
import { checkDayAct, dayActUse } from '../../events/quotas';
import { itemUseRefusal } from '../../items/busy';
import { itemCardProps } from '../../items/face';
import type { Item } from '../../items/item';
import { otherPlaceNames } from '../../items/places';
import { CRACKDOWN, fenceCaptureP, raidP, scaledFine } from '../../items/price/capture';
import { itemSellPrice } from '../../items/price/sell-price';
import { findInWarehouse, leaveWarehouse } from '../../items/stock';
import { feedbackModal } from '../../page/feedback';
import { dealFigures, ResultCard } from '../../page/ResultCard';
import { SFX } from '../../page/sounds/sfx';
import { toast } from '../../page/toast';
import { settled, viewChanged } from '../../record/changed';
import { pushLog } from '../../record/journal';
import { progressChecks } from '../../record/progress';
import { game } from '../../record/state';
import { addToCriminalRecord, bookSale } from '../../warehouse/sale';

const refusal = (item: Item): string | false =>
  itemUseRefusal(item, '销赃', {
    tour: false,
    busy: `「${item.name}」正在其他处置渠道中（${otherPlaceNames()}），处置完成前不可销赃`,
  }) ||
  (!item.risky && !item.forged && '这件来路清白，去仓库正常出货更划算');

/** Sells an item of unclear origin, or a forgery, on the black market. The police may seize it. */
export function fenceItem(id: string): void {
  const item = findInWarehouse(id);
  if (!item) {
    toast('这件东西已经不在仓库里了');
    viewChanged();
    return;
  }
  const refused = refusal(item);
  if (refused) {
    toast(refused);
    return;
  }
  if (!checkDayAct('black')) return;
  const { price: worth } = itemSellPrice(item);
  // Uses up one of the week's visits, whatever the outcome.
  dayActUse('black');
  const { risky, forged } = item;
  let price = Math.round(worth * (risky ? rand(0.9, 1.1) : rand(0.75, 0.85)));
  if (forged && chance(fenceCaptureP(worth))) {
    const fine = scaledFine(price);
    pay(game(), fine);
    seized(item, fine, '🚓 销赃被查！');
    return;
  }
  if (game().event?.name === CRACKDOWN) {
    if (chance(raidP())) {
      const fine = Math.round(price * 0.5);
      // During a crackdown the full fine is charged, even if the cash falls below zero.
      earn(game(), -fine);
      seized(item, fine, '🚫 销赃被查！');
      return;
    }
    price = Math.round(price * 0.9);
  }
  sold(item, price, worth);
}

function seized(item: Item, fine: number, title: string): void {
  const record = game();
  addToCriminalRecord(record);
  const { name } = item;
  const [sum, times] = [fmtMoney(fine), record.caught];
  pushLog('黑市', `销赃时被查！「${name}」遭罚没，还罚了${sum}（已被查 ${times} 次）。`);
  leaveWarehouse(record, item);
  settled();
  progressChecks();
  feedbackModal(title, `「${name}」销赃时被查，遭罚没，还被罚 ${sum}（已被查 ${times} 次）。`);
}

function sold(item: Item, price: number, worth: number): void {
  const record = game();
  const how = item.risky ? `来路货${price > worth ? '溢价' : ''}脱手` : '销赃价=出货价打折';
  const { name } = item;
  bookSale(record, item, price, 'black');
  SFX.fence();
  pushLog('黑市', `将「${name}」暗中脱手，得${fmtMoney(price)}（${how}）。`);
  leaveWarehouse(record, item);
  settled();
  progressChecks();
  const paid = Number(item.buy) || 0;
  const gain = price - paid;
  feedbackModal(
    '💰 销赃脱手',
    <ResultCard
      {...itemCardProps(item)}
      seal="脱手"
      sealCls={gain < 0 ? 'down' : 'up'}
      rows={dealFigures({ 脱手价: price, 收进价: paid }, gain, '毛利', '亏损')}
      note={`「${name}」暗中脱手，得 ${fmtMoney(price)}（${how}）。`}
    />,
  );
}
