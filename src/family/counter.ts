import { genCustomer } from '../customers/arrive/arrival';
import { customerRecordOutcomeV183 } from '../customers/bargain/session';
import type { Customer } from '../customers/customer';
import { bookPurchase } from '../customers/deal/purchase';
import type { Item } from '../items/item';
import { mgrName } from '../people/manager';
import type { ShopMgrAbility } from '../people/managers.table';
import { game } from '../record/state';
import type { ShopMgrReport } from './report';

/** So many sellers may wait for the player. */
const MAX_SELLERS_ON_HOLD = 100;

/** Whoever comes with a story is the player's to receive. */
export const isPlayersGuest = ({ special, rumorId, partyGuest }: Customer): boolean =>
  !!(special || rumorId || partyGuest);

/** What a seller brought, as reports and the journal call it. */
export const sellerItemName = ({ item }: Customer): string => item?.type?.name || '老物件';

/** The manager buys a seller's object. Nobody is asked, and nothing is shown. */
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

/** The seller has been dealt with: he counts as a visitor, and the next one steps up. */
export function finishVisit(): void {
  const record = game();
  record.dayCustomers++;
  record.customer = null;
  genCustomer();
}

/** Leaves a seller to the player. Where too many wait, the ones who waited longest go, but nobody with a story. */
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

/** Leaves everybody who still comes this week to the player. */
export function mgrHoldRest(rep?: ShopMgrReport): void {
  const record = game();
  for (let n = 0; record.customer && n < 500; n++) {
    rep?.held.push(toReportEntry(record.customer));
    mgrHoldOne(record.customer);
  }
}

/** A seller as the report lists him. */
export const toReportEntry = (seller: Customer) => ({
  name: seller.name,
  arch: seller.arch,
  item: sellerItemName(seller),
  ask: seller.ask || 0,
});
