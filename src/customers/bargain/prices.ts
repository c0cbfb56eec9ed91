import { rand } from '../../core/chance';
import type { Customer } from '../customer';

/** Range for a random draw, [min, max]. */
export type Band = readonly [number, number];

/** The price shown to the player: the counter-offer if there is one, else the ask. */
export const visiblePrice = ({ counter, ask }: Pick<Customer, 'counter' | 'ask'>): number => counter || ask;

/** How far the shown price has fallen since `before`, in whole percent; negative if it rose. */
export const fallen = (customer: Customer, before: number): number =>
  Math.round((1 - visiblePrice(customer) / before) * 100);

/** Lower limit for a seller's reserve: 31, or 1 if it is already below 31, since it must not rise. */
export const reserveFloor = (psych: number): number => (psych >= 31 ? 31 : 1);

/** Sets the reserve, and an ask above it. */
export function setReserveAndAsk(customer: Customer, psych: number, ask: number): void {
  customer.psych = Math.round(psych);
  customer.bottom = customer.psych;
  customer.ask = Math.max(customer.psych + 1, Math.round(ask));
}

/** Multiplies reserve and ask by one random factor from the band. */
export function scalePrices(customer: Customer, band: Band, floor = 1): void {
  const k = rand(...band);
  setReserveAndAsk(customer, Math.max(floor, Math.round(customer.psych * k)), customer.ask * k);
}
