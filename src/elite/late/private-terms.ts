import { itemBusyElsewhere } from '../../items/busy';
import type { Item } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { rwRows } from '../../money/money-tables';
import { state } from '../../record/state';

/** Minimum reputation for a private auction. */
export const PRIV_AUC_REQ_REP = 50;

/** Deposit for a private auction, and minimum sale price of the item. */
export const PRIV_TERMS = { PRIV_AUC_FEE: 100_000, PRIV_AUC_MIN_VAL: 500_000 };

rwRows([PRIV_TERMS], { PRIV_AUC_FEE: [2500], PRIV_AUC_MIN_VAL: [25_000] });

/** Whether the item can be offered at a private auction now. */
export function privateEligible258(item: Item | null | undefined): boolean {
  if (!state || !item?.known || item.locked || !(item.authentic || item.forged)) return false;
  const { privAuction, rep, cash, day, inv } = state;
  return (
    !privAuction?.active &&
    privAuction?.lastDay !== day &&
    rep >= PRIV_AUC_REQ_REP &&
    cash >= PRIV_TERMS.PRIV_AUC_FEE &&
    inv.some(({ id }) => id === item.id) &&
    !itemBusyElsewhere(item.id) &&
    itemSellPrice(item).price >= PRIV_TERMS.PRIV_AUC_MIN_VAL
  );
}
