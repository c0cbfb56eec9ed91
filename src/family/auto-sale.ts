import { attempt } from '../core/attempt';
import { fmtMoney } from '../core/money';
import { itemBusyElsewhere } from '../items/busy';
import { isRareItem, isUniqueTreasure } from '../items/catalogue/exclusive';
import { allGreen } from '../items/condition';
import { markRichBeat } from '../items/highlight';
import type { Item } from '../items/item';
import { netWorth, withCachedNetWorth } from '../items/price/net-worth';
import { itemSellPrice } from '../items/price/sell-price';
import { leaveWarehouse } from '../items/stock';
import { mgrName } from '../people/manager';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import { bookSale } from '../warehouse/sale';
import type { ShopMgrReport, Sold } from './report';

const isFreeGood = ({ known, authentic, forged, risky, locked }: Item): boolean =>
  known && authentic && !forged && !risky && !locked;

/** Sells warehouse items according to the player's settings, and adds sold and kept items to the report. */
export function mgrAutoSellPass(rep: ShopMgrReport): void {
  const record = game();
  const { autoSell, autoSellCap, autoSellGreen } = record.shopMgr;
  if (!autoSell) return;
  const items: Sold[] = [];
  const kept = { dear: 0, rare: 0, green: 0 };
  const goods = record.inv.filter(isFreeGood);

  /** The next item to sell, with its price. */
  const nextSale = (): [Item, number] | undefined => {
    for (let item = goods.shift(); item; item = goods.shift()) {
      if (isRareItem(item) || isUniqueTreasure(item)) kept.rare++;
      else if (!autoSellGreen && allGreen(item)) kept.green++;
      else if (!itemBusyElsewhere(item.id, true)) {
        const price = attempt('代卖定价', () => itemSellPrice(item).price);
        if (price && autoSellCap && price > autoSellCap) kept.dear++;
        else if (price) return [item, price];
      }
    }
    return undefined;
  };

  try {
    // Net worth is recomputed once per sale, not for each item.
    for (let due = withCachedNetWorth(nextSale); due; due = withCachedNetWorth(nextSale)) {
      const [item, price] = due;
      withCachedNetWorth(() => attempt('代卖', () => items.push(sellOne(item, price))));
      // Even if booking failed: the money may already be in, and net worth would count both it and the item.
      leaveWarehouse(record, item);
    }
  } finally {
    Object.assign(rep, {
      autoSell: items.length,
      autoSellKept: kept.dear,
      autoSellRareKept: kept.rare,
      autoSellGreenKept: kept.green,
      autoSellItems: items,
    });
  }
  if (items.length || kept.rare || kept.green) noteSale(items, kept);
}

function sellOne(item: Item, price: number): Sold {
  const record = game();
  const { profit } = bookSale(record, item, price);
  const worth = netWorth(record);
  if (profit > 0 && worth > 0 && profit > worth * 0.005) markRichBeat('大单');
  return { name: item.name, price, profit };
}

function noteSale(
  items: readonly Sold[],
  { dear, rare, green }: Record<'dear' | 'rare' | 'green', number>,
): void {
  const income = fmtMoney(items.reduce((sum, { price }) => sum + price, 0));
  const left = [
    dear && `；${dear} 件超出您设的价格上限，留待您亲自处理`,
    rare && `；${rare} 件稀世珍宝按规矩留给您亲自定夺`,
    green && `；${green} 件八维全绿按您的设置留在库里`,
  ];
  pushLog(
    '看店',
    `【${mgrName()}】按自动卖出委托售出 ${items.length} 件，入账 ${income}${left.filter(Boolean).join('')}。`,
  );
}
