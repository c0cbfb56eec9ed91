import { isRealWorld } from '../economy/realworld';
import { itemBusyElsewhere, tourHeldIds } from '../items/busy';
import type { Item } from '../items/item';
import { itemSellPrice } from '../items/sell-price';
import { state } from '../state/state';

/** Reputation that a private auction asks for. */
export const PRIV_AUC_REQ_REP = 50;

/** The deposit for a private auction. */
export const PRIV_AUC_FEE = (): number => (isRealWorld() ? 2500 : 100_000);

/** The least sale price of an item that is let in. */
export const PRIV_AUC_MIN_VAL = (): number => (isRealWorld() ? 25_000 : 500_000);

/** The item may go to a private auction now. */
export function privateEligible258(item: Item | null | undefined): boolean {
  if (!state || !item?.known || item.locked || !(item.authentic || item.forged)) return false;
  const { privAuction, rep, cash, day, inv } = state;
  return (
    !privAuction?.active &&
    privAuction?.lastDay !== day &&
    rep >= PRIV_AUC_REQ_REP &&
    cash >= PRIV_AUC_FEE() &&
    inv.some(({ id }) => id === item.id) &&
    !itemBusyElsewhere(item.id, true) &&
    !tourHeldIds().has(item.id) &&
    itemSellPrice(item).price >= PRIV_AUC_MIN_VAL()
  );
}
