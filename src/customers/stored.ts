import { guard } from '../core/guard';
import { state } from '../state/state';
import { genCustomer } from './arrival';
import type { Customer } from './customer';
import { CUSTOMER_CASH_ASK_RATIO } from './odds.table';
import { CUST_TITLES } from './titles.table';

/** Whom the two shills pass for. */
const POSES_AS: Readonly<Record<string, keyof typeof CUST_TITLES>> = { 托儿: '普通客', 天价托: '行家客' };

/** Puts right how a seller out of an older save presents himself. His object and his prices stay. */
export function customerRepairPresentationV186(customer: Customer): void {
  if (customer.name === '迷魂局主') customer.name = '瓷器藏友';
  const pose = POSES_AS[customer.arch];
  if (pose) customer.custTitle = CUST_TITLES[pose];
}

/**
 * Sends a seller away who asks far more than the player could ever pay, and brings the next one
 * while the week still has visitors. Returns whether he went.
 */
export function customerDropUnaffordableV219(): boolean {
  const ask = state?.customer?.ask ?? 0;
  const purse = Math.max(0, state?.cash || 0);
  if (!state || !(ask > Math.max(5000, Math.round(purse / CUSTOMER_CASH_ASK_RATIO)))) return false;
  state.customer = null;
  if (state.dayCustomers < state.dayMax) guard('下一位客人', genCustomer);
  return true;
}
