// Batch actions for the ticked items of the warehouse, and the purge of fakes.

import { fmtMoney } from '../core/money';
import { isRareItem } from '../items/catalogue/exclusive';
import type { Item } from '../items/item';
import { isRiskyGoods, sellCaptureRisk } from '../items/price/capture';
import { withCachedNetWorth } from '../items/price/net-worth';
import { itemSellPrice } from '../items/price/sell-price';
import { leaveWarehouse } from '../items/stock';
import { displayItem } from '../museum/display';
import { maxDisplaySlots } from '../museum/slots';
import { appConfirm } from '../page/confirm';
import { toast } from '../page/toast';
import { settled } from '../record/changed';
import { pushLog } from '../record/journal';
import { progressChecks } from '../record/progress';
import { game } from '../record/state';
import { destroyIfFree } from './destroy';
import { bookSale, bookSeizure } from './sale';
import { whAuthOf, whIsBusy } from './wh-class';
import { isKnownFake, whFakeList } from './wh-list';
import { exitWhMulti, tickedItems } from './wh-select';

const NONE_TICKED = '请先勾选物品';
const IRREVERSIBLE_WARNING = '\n此操作不可恢复，物品将永远消失（不返还任何现金）。';

const stillThere = (items: readonly Item[]): Item[] => items.filter((item) => game().inv.includes(item));

const isFree = (item: Item): boolean => !item.locked && !whIsBusy(item);

/** Asks whether to sell the ticked items that can be sold. */
export function sellWhSel(): void {
  const ticked = tickedItems();
  const goods = ticked.filter(isFree);
  if (!goods.length) {
    toast(ticked.length ? '勾选的物品均不可出售（锁定或占用中）' : NONE_TICKED);
    return;
  }
  const question = withCachedNetWorth(() => saleQuestion(goods));
  appConfirm(question, () => doSellBatch(goods.map(({ id }) => id)));
}

function saleQuestion(goods: readonly Item[]): string {
  const priceOf = (item: Item) => itemSellPrice(item).price;
  const total = fmtMoney(goods.reduce((sum, item) => sum + priceOf(item), 0));
  const risky = goods.filter(isRiskyGoods).length;
  const risk =
    '逐件按实际估值结算。' +
    (risky
      ? `\n⚠️ 勾选里有 ${risky} 件风险货（伪造品 / 来路不明 / 已确假的赝品）：工商公安会盯上，一经查获即罚没并罚款，并记入案底；案底累计 3 次就要面对保释或入狱。`
      : '');
  const rare = goods.filter(isRareItem);
  if (!rare.length) return `批量出货 ${goods.length} 件，预估合计约 ${total}。\n${risk}\n确定出货？`;
  const names = rare.map((item) => `　· ${item.name}（估值 ${fmtMoney(priceOf(item))}）`).join('\n');
  return (
    `💎 勾选里含 ${rare.length} 件稀世珍宝：\n${names}` +
    '\n\n稀世珍宝全图鉴只有三十余件，是藏馆套系、通关目标与身家的关键件，卖掉之后很难再遇到第二件。\n' +
    `总量确认：共 ${goods.length} 件，预估合计约 ${total}。\n${risk}\n\n确定要连稀世珍宝一起出货吗？`
  );
}

/** Sells these items one by one, each at its own price. Skips those locked or committed elsewhere in the meantime. */
export function doSellBatch(ids: readonly string[]): void {
  const record = game();
  const sum: Takings = { sold: 0, lost: 0, income: 0, fines: 0 };
  const stock = new Map(record.inv.map((item) => [item.id, item]));
  const goods = ids.flatMap((id) => stock.get(id) ?? []);
  for (const item of goods) {
    // The profit limit for an item depends on the net worth before its sale, so that is calculated anew for each item.
    if (isFree(item)) withCachedNetWorth(() => sellOne(item, sum));
  }
  settled();
  // Only now: a bail or a prison dialog must not open in the middle of the sale.
  progressChecks();
  exitWhMulti();
  const seized = sum.lost
    ? `，被查没 ${sum.lost} 件，罚款 ${fmtMoney(sum.fines)}（案底 ${record.caught} 次）`
    : '';
  toast(`批量出货完成：成交 ${sum.sold} 件，入账 ${fmtMoney(sum.income)}${seized}`);
}

/** Running totals of a batch sale. */
type Takings = Record<'sold' | 'lost' | 'income' | 'fines', number>;

function sellOne(item: Item, sum: Takings): void {
  const record = game();
  const { price } = itemSellPrice(item);
  const risk = sellCaptureRisk(item, price);
  if (risk) {
    bookSeizure(record, item, risk);
    sum.lost++;
    sum.fines += risk.fine;
    return;
  }
  const { profit, famed } = bookSale(record, item, price);
  if (famed) pushLog('声望', `卖出真品「${item.name}」，声望 +1（当前 ${record.rep}）。`);
  pushLog('出货', `卖出「${item.name}」，得${fmtMoney(price)}，毛利${fmtMoney(profit)}。`);
  leaveWarehouse(record, item);
  sum.sold++;
  sum.income += price;
}

/** Puts the ticked genuine items on display while there is room. */
export function displayWhSel(): void {
  const ticked = tickedItems();
  if (!ticked.length) {
    toast(NONE_TICKED);
    return;
  }
  let full = false;
  for (const item of ticked) {
    if (!isFree(item) || whAuthOf(item) !== 'real') continue;
    full = game().gallery.items.length >= maxDisplaySlots();
    if (!full) displayItem(item.id);
  }
  exitWhMulti();
  const left = stillThere(ticked).length;
  toast(
    `批量入藏完成：成功 ${ticked.length - left} 件${left ? `，跳过 ${left} 件（需已鉴真品且未锁定）` : ''}${full ? '，展台已满' : ''}`,
  );
}

/** Asks whether to destroy the ticked items that are free. */
export function destroyWhSel(): void {
  const ticked = tickedItems();
  const free = ticked.filter(isFree);
  const locked = ticked.filter((item) => item.locked).length;
  const busy = ticked.length - free.length - locked;
  if (!free.length) {
    toast(
      !ticked.length
        ? NONE_TICKED
        : busy
          ? '勾选的物品均不可销毁（锁定或占用中）'
          : '勾选的都是已锁定物品，长按解锁后才能销毁',
    );
    return;
  }
  const skipped = [locked && `${locked} 件锁定物品`, busy && `${busy} 件占用中的物品`].filter(Boolean);
  appConfirm(
    `⚠️ 确定要彻底销毁勾选的 ${free.length} 件物品吗？${skipped.length ? `\n（已跳过 ${skipped.join('、')}）` : ''}${IRREVERSIBLE_WARNING}`,
    () => {
      for (const { id } of free) destroyIfFree(id);
      exitWhMulti();
    },
  );
}

/** Asks whether to destroy all known fakes and forgeries that are free. Doesn't change the ticks. */
export function batchPurgeFakes(): void {
  const fakes = whFakeList();
  if (!fakes.length) {
    toast('仓库里没有「已鉴定为假」的赝品或伪造品（未鉴定的货不在此列，先鉴定再说）');
    return;
  }
  const kept = game().inv.filter((item) => isKnownFake(item) && !fakes.includes(item));
  const locked = kept.filter((item) => item.locked).length;
  const busy = kept.length - locked;
  const forged = fakes.filter((item) => item.forged).length;
  const skipped = [
    locked && `已锁定 ${locked} 件`,
    busy && `正在流通 ${busy} 件（巡展 / 委托 / 斗宝押出 / 直播）`,
  ].filter(Boolean);
  appConfirm(
    `🗑 一键去伪：确定销毁 ${fakes.length} 件吗？` +
      `\n· 亲手伪造品 ${forged} 件　· 已鉴定为假的赝品 ${fakes.length - forged} 件` +
      (skipped.length ? `\n（已跳过：${skipped.join('、')}）` : '') +
      `${IRREVERSIBLE_WARNING}\n未鉴定的货不在此列 —— 它们可能是真品。`,
    () => purge(fakes),
  );
}

function purge(fakes: readonly Item[]): void {
  for (const { id } of fakes) destroyIfFree(id);
  const kept = stillThere(fakes);
  const gone = fakes.filter((item) => !kept.includes(item));
  const names = gone.slice(0, 5).map(({ name }) => name);
  const more = gone.length > 5 ? ' 等' : '';
  pushLog('仓库', `一键去伪：砸碎 ${gone.length} 件假货 / 伪造品（${names.join('、')}${more}）。`);
  toast(`🗑 已销毁 ${gone.length} 件假货 / 伪造品`);
}
