import { fmtPercent, fmtSigned } from '../core/figures';
import { fmtMoney } from '../core/money';
import { itemUseRefusal } from '../items/busy';
import { isRareItem } from '../items/catalogue/exclusive';
import { itemCardProps } from '../items/face';
import { markRichBeat } from '../items/highlight';
import type { Item } from '../items/item';
import { otherPlaceNames } from '../items/places';
import { sellCaptureRisk } from '../items/price/capture';
import { netWorth } from '../items/price/net-worth';
import { REP_SALE_WEEK_CAP } from '../items/price/reputation';
import { itemSellPrice } from '../items/price/sell-price';
import { rareConfirmText } from '../items/rare-confirm';
import { findInWarehouse, leaveWarehouse } from '../items/stock';
import { appConfirm } from '../page/confirm';
import { feedbackModal } from '../page/feedback';
import { RichText } from '../page/parts';
import { dealFigures, ResultCard } from '../page/ResultCard';
import { SFX } from '../page/sounds/sfx';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { type GameState, game } from '../record/state';
import { bookSale, bookSeizure } from './sale';

/** Sells a warehouse item; a rare treasure only after a confirmation. */
export function sellItem(id: string): void {
  const item = findInWarehouse(id);
  if (!item) return;
  if (isRareItem(item) && !item.locked) appConfirm(rareConfirmText(item, '卖出'), () => sellItemCore(id));
  else sellItemCore(id);
}

function refusal(item: Item): string | false {
  const name = item.name || '该藏品';
  return itemUseRefusal(item, '出售', {
    tour: `「${name}」正在巡展中，巡展结束后方可出售`,
    busy: `「${name}」正在其他处置渠道中（${otherPlaceNames()}），处置完成前不可出售`,
  });
}

/** Sells an item at its current price, unless the sale is refused or seized. */
export function sellItemCore(id: string): void {
  const record = game();
  const item = findInWarehouse(id);
  if (!item) return;
  const refused = refusal(item);
  if (refused) {
    toast(refused);
    return;
  }
  const { price, tagMod, dimMod } = itemSellPrice(item);
  const risk = sellCaptureRisk(item, price);
  if (risk) {
    const { title, modal } = bookSeizure(record, item, risk);
    settled();
    progressChecks();
    feedbackModal(title, <RichText text={modal} />);
    return;
  }
  const { profit, famed } = bookSale(record, item, price);
  if (famed) logFame(record, item);
  SFX.sell();
  const worth = netWorth(record);
  if (profit > 0 && worth > 0 && profit > worth * 0.005) markRichBeat('大单');
  const fake = item.authentic ? '' : item.known ? '鉴定为假' : '成色不佳';
  const notes = [
    item.risky && '（来路货，惊险脱手）',
    item.endorsedBy && `（经 ${item.endorsedBy} 题跋背书，溢价 +15%）`,
    tagMod && `（鉴定标签影响 ${fmtSigned(tagMod, fmtPercent)}）`,
    dimMod && `（品相状态影响 ${fmtSigned(dimMod, fmtPercent)}）`,
  ];
  const why = notes.filter(Boolean).join('');
  pushLog('出货', `卖出「${item.name}」，得${fmtMoney(price)}，毛利${fmtMoney(profit)}。${fake}${why}`);
  leaveWarehouse(record, item);
  settled();
  progressChecks();
  const note = (fake && `${fake}。`) + why + (famed ? '（眼力受认可，声望 +1）' : '');
  feedbackModal('出货结果', <SaleCard item={item} price={price} note={note} />);
}

function logFame({ rep, repSaleCount }: GameState, { name }: Item): void {
  pushLog('声望', `卖出真品「${name}」，声望 +1（当前 ${rep}，本周 ${repSaleCount}/${REP_SALE_WEEK_CAP}）。`);
}

function SaleCard({ item, price, note }: { item: Item; price: number; note: string }) {
  const paid = Number(item.buy) || 0;
  const profit = price - paid;
  const loss = profit < 0;
  const won = item.authentic ? (['出货成功', 'up'] as const) : (['脱手回血', 'warn'] as const);
  const [seal, sealCls] = loss ? (['出货亏损', 'down'] as const) : won;
  return (
    <ResultCard
      {...itemCardProps(item)}
      seal={seal}
      sealCls={sealCls}
      rows={dealFigures({ 卖出价: price, 收进价: paid }, profit, '毛利', '亏损')}
      barPct={(Math.abs(profit) / Math.max(paid, 1)) * 100}
      barDown={loss}
      note={note}
    />
  );
}
