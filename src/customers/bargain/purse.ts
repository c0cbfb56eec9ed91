import { debtCapOf, loanForTrade } from '../../economy/loan-terms';
import { withOneNetWorth } from '../../items/price/net-worth';
import { itemSellPrice } from '../../items/price/sell-price';
import { game } from '../../record/state';
import type { Customer } from '../customer';
import { visiblePrice } from './prices';

/** What one piece may take of the purse. Simulated shops that dared less grew slower; with more, a few were ruined. */
const STAKE = 0.9;

/** The most that one piece may take of the purse. */
export const stakeLimit = (cash = game().cash): number => Math.floor(cash * STAKE);

/** Whether the piece would take too much of the purse. */
export function stakesTooMuch(customer: Customer): boolean {
  // What the first guest brings, the master himself vouched for.
  return !customer.item.fixedSell && visiblePrice(customer) > stakeLimit();
}

/** The loan that the shop does well to take for its trade anyway, if this price is no longer too much with it. */
export function loanToBuy(price: number): number {
  const save = game();
  const loan = save.day > 1 ? loanForTrade(save) : 0;
  return price <= stakeLimit(save.cash + loan) ? loan : 0;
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
