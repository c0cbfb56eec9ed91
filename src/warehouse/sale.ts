import { earn, pay } from '../core/money';
import type { Item } from '../items/item';
import { type CaptureRisk, sellCaptureText } from '../items/price/capture';
import { addMerit, MERIT_CAUGHT, meritFromSale, tryRepFromSale } from '../items/price/reputation';
import { leaveWarehouse } from '../items/stock';
import { pushLog } from '../record/journal';
import type { GameState } from '../record/state';

/** A sale is seized: the item and a fine are gone, and merit suffers. Returns the texts for it. */
export function bookSeizure(save: GameState, item: Item, risk: CaptureRisk) {
  save.caught = (save.caught || 0) + 1;
  addMerit(save, MERIT_CAUGHT);
  pay(save, risk.fine);
  const texts = sellCaptureText(item, risk, save.caught);
  pushLog('出货', texts.log);
  leaveWarehouse(save, item);
  return texts;
}

/** Books a sale from the warehouse. The item stays there until its story is told. */
export function bookSale(save: GameState, item: Item, price: number): { profit: number; famed: boolean } {
  earn(save, price);
  meritFromSale(item);
  const famed = tryRepFromSale(item, price) > 0;
  const profit = price - (Number(item.buy) || 0);
  save.totalProfit += profit;
  save.stats.sells++;
  save.stats.bestSell = Math.max(save.stats.bestSell, price);
  return { profit, famed };
}
