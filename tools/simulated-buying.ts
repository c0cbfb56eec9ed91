// How the simulated players buy over the counter.

import type { SelfVerdict } from '../src/appraisal/fields';
import { startAppraisal } from '../src/appraisal/own-eye';
import { acceptAsk, customerActionV183, makeOffer } from '../src/customers/bargain/bargain';
import { customerEvidenceV183 } from '../src/customers/bargain/evidence';
import { offer } from '../src/customers/bargain/offer-entry';
import { visiblePrice } from '../src/customers/bargain/prices';
import type { Customer } from '../src/customers/customer';
import { rejectCustomer } from '../src/customers/deal/deal';
import { debtCapOf, rwLoanCfg } from '../src/economy/loan-terms';
import { borrowMoney } from '../src/economy/loans';
import { econCfg, storageCount } from '../src/economy/running-costs';
import { weeklyOperatingCosts316 } from '../src/economy/weekly-costs';
import { itemSellPrice } from '../src/items/price/sell-price';
import { game } from '../src/record/state';
import { habits } from './simulated-selling';

/** The cash to keep for the running costs of this many weeks. */
export const reserve = (weeks: number): number => weeks * weeklyOperatingCosts316({ reserve: true }).total;

/** The cash that can be spent this week. */
export const purse = (): number => Math.floor(game().cash - reserve(1));

/** A purchase over the counter: the price paid, what the item sells for there, and the player's estimate. */
export interface Purchase {
  paid: number;
  sells: number;
  authentic: boolean;
  estimate: Pick<SelfVerdict, 'estLow' | 'estHigh'>;
}

/** Purchases since the last call of `takePurchases`. */
let purchases: Purchase[] = [];

export function takePurchases(): Purchase[] {
  const past = purchases;
  purchases = [];
  return past;
}

/** Appraises a seller's item, and buys it or sends the seller away. */
export function serve(customer: Customer): void {
  startAppraisal();
  if (habits.careful) buyCarefully(customer);
  else buyBoldly(customer);
  const { selfVerdict: estimate } = customer;
  const item = game().inv.find(({ id }) => id === customer.item.id);
  if (item && estimate && !customer.special && !item.fixedSell) {
    const { authentic, buy: paid } = item;
    purchases.push({ paid, sells: itemSellPrice(item).price, authentic, estimate });
  }
  if (game().customer === customer) rejectCustomer();
}

/** Haggles for an item that seems genuine, up to the high end of the estimate; special guests are believed. */
function buyBoldly(customer: Customer): void {
  const { special, selfVerdict } = customer;
  const { guessReal, estHigh = 0 } = selfVerdict ?? {};
  if (!guessReal && !special) return;
  // The bargaining move that promises most.
  customerActionV183(customerEvidenceV183(customer).length ? 'evidence' : 'rapport');
  const price = visiblePrice(customer);
  const worth = special ? Math.max(estHigh, price) : estHigh;
  if (price > purse() && price <= worth) borrow(price - purse());
  haggle(customer, Math.min(worth, purse()), 0.8);
}

/** Offers this share of the asking price, then accepts the price that the seller has come down to. */
function haggle(customer: Customer, limit: number, share: number): void {
  const price = Math.round(visiblePrice(customer) * share);
  if (game().customer !== customer || price > limit) return;
  offer.text = String(price);
  makeOffer();
  if (game().customer === customer && visiblePrice(customer) <= limit) acceptAsk();
}

/** Borrows what is missing for a good item, up to 70 % of the debt limit. */
function borrow(missing: number): void {
  const sum = rwLoanCfg().presets.find((one) => one >= missing);
  if (sum && game().debt + sum <= debtCapOf() * 0.7) borrowMoney(sum);
}

/** Buys only what was judged genuine, up to the middle of the estimate, and only while storage is free. */
function buyCarefully(customer: Customer): void {
  const { selfVerdict: estimate } = customer;
  if (!estimate?.guessReal || storageCount() >= econCfg().storageFree) return;
  customerActionV183('rapport');
  if (game().customer !== customer) return;
  haggle(customer, Math.min((estimate.estLow + estimate.estHigh) / 2, purse()), 0.9);
}
