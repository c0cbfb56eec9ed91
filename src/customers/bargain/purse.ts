import { debtCapOf } from '../../economy/loan-terms';
import { withOneNetWorth } from '../../items/price/net-worth';
import { itemSellPrice } from '../../items/price/sell-price';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { visiblePrice } from './prices';

/** Whether one piece would take more than half of the purse: a young shop doesn't get over such a loss for months. */
export function stakesTooMuch(customer: Customer): boolean {
  // What the first guest brings, the master himself vouched for.
  return !customer.item.fixedSell && visiblePrice(customer) > game().cash / 2;
}

/** What the goods in the warehouse would bring today, as far as `sum` needs them. */
const stockFetches = (sum: number): number =>
  withOneNetWorth(() => {
    let fetched = 0;
    for (const item of game().inv) {
      if (fetched >= sum) break;
      if (item.known && !item.locked) fetched += itemSellPrice(item).price;
    }
    return fetched;
  });

/** How the player can raise a sum while the seller waits; nothing where all that he has falls short. */
export function waysToRaise(sum: number): string | null {
  const stock = stockFetches(sum);
  if (stock >= sum) return '去「仓库」出货';
  const loan = debtCapOf() - game().debt;
  if (loan >= sum) return '去「经营」账房借';
  return stock + loan >= sum ? '去「仓库」出货，再到「经营」账房借' : null;
}
