import { debtCapOf } from '../../economy/loan-terms';
import { withOneNetWorth } from '../../items/price/net-worth';
import { itemSellPrice } from '../../items/price/sell-price';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { visiblePrice } from './prices';

/** What one piece may take of the purse: a young shop that loses more doesn't get over it for months. */
const STAKE = 0.7;

/** The most that one piece may take of the purse. */
export const stakeLimit = (): number => Math.floor(game().cash * STAKE);

/** Whether the piece would take too much of the purse. */
export function stakesTooMuch(customer: Customer): boolean {
  // What the first guest brings, the master himself vouched for.
  return !customer.item.fixedSell && visiblePrice(customer) > stakeLimit();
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

/** What could raise a sum while the seller waits; nothing where all that the player has falls short. */
export function wayToRaise(sum: number): 'goods' | 'loan' | null {
  const fetched = stockFetches(sum);
  if (fetched >= sum) return 'goods';
  return fetched + debtCapOf() - game().debt >= sum ? 'loan' : null;
}
