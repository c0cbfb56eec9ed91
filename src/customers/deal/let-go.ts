import { fmtMoney } from '../../core/money';
import { visiblePrice } from '../bargain/prices';
import type { Customer } from '../customer';
import { wouldSellFor } from './purchase';
import { searchAwaiting } from './rumor-payoff';

/**
 * What a piece was that the player had judged and then let go: the shop next door has looked at it. Of a swindler the
 * rumour's end tells, and what lay in a batch nobody knows.
 */
export function toldNextDoor(seller: Customer): string {
  const { selfVerdict, trap, item } = seller;
  if (!selfVerdict || trap || searchAwaiting(seller)) return '';
  if (!item.authentic) return '隔壁看过了：刚才那件是仿的。';
  const worth = wouldSellFor(seller);
  return visiblePrice(seller) < worth
    ? `隔壁收下了：刚才那件是真的，能卖 ${fmtMoney(worth)}。`
    : `隔壁也嫌贵：刚才那件是真的，只能卖 ${fmtMoney(worth)}。`;
}
