import { genCustomer } from '../customers/arrive/arrival';
import { customerRecordOutcomeV183 } from '../customers/bargain/session';
import type { Customer } from '../customers/customer';
import { bookPurchase } from '../customers/deal/purchase';
import type { Item } from '../items/item';
import { mgrName } from '../people/manager';
import type { ShopMgrAbility } from '../people/managers.table';
import { game } from '../record/state';
import type { ShopMgrReport } from './report';

/** Maximum number of sellers waiting for the player. */
const MAX_SELLERS_ON_HOLD = 100;

/** Whether the player has to receive this visitor: special guests, rumours and party guests. */
export const isPlayersGuest = ({ special, rumorId, partyGuest }: Customer): boolean =>
  !!(special || rumorId || partyGuest);

/** Name of the seller's item, for reports and the journal. */
export const sellerItemName = ({ item }: Customer): string => item?.type?.name || '老物件';

/** The manager buys a seller's item, without any dialog. */
export function mgrBuyCore(seller: Customer, price: number, ab: ShopMgrAbility) {
  seller.lastPaidV183 = price;
  customerRecordOutcomeV183(seller, true);
  const { fixedSell, auctionCap, specialSellCap } = seller.item;
  const marks: Partial<Item> = {
    ...(ab.endorse && { endorsed: mgrName(), endorsedBy: mgrName() }),
    ...(ab.sellBonus && { mgrBonus: ab.sellBonus }),
    ...(fixedSell && { fixedSell }),
    ...(auctionCap && { auctionCap }),
    ...(specialSellCap && { specialSellCap }),
  };
  const { item, estimate, grade } = bookPurchase(seller, price, marks);
  return { bought: item, sellEst: estimate, tier: grade };
}

/** Finishes a seller's visit: counts it and brings in the next one. */
export function finishVisit(): void {
  const record = game();
  record.dayCustomers++;
  record.customer = null;
  genCustomer();
}

/** Leaves a seller to the player. If too many wait, drops the one waiting longest, except guests with a story. */
export function mgrHoldOne(seller: Customer): void {
  const { custHold } = game();
  seller._mgrHeld = true;
  custHold.push(seller);
  if (custHold.length > MAX_SELLERS_ON_HOLD) {
    const tired = custHold.findIndex((other) => !isPlayersGuest(other));
    if (tired >= 0) custHold.splice(tired, 1);
  }
  finishVisit();
}

/** Leaves all remaining sellers of the week to the player. */
export function mgrHoldRest(rep?: ShopMgrReport): void {
  const record = game();
  for (let n = 0; record.customer && n < 500; n++) {
    rep?.held.push(toReportEntry(record.customer));
    mgrHoldOne(record.customer);
  }
}

/** A seller's entry in the report. */
export const toReportEntry = (seller: Customer) => ({
  name: seller.name,
  arch: seller.arch,
  item: sellerItemName(seller),
  ask: seller.ask || 0,
});
