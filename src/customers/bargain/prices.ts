import { rand } from '../../core/chance';
import type { Customer } from '../customer';

/** From and to; a draw lies between them. */
export type Band = readonly [number, number];

/** The price that the player sees: what the seller came down to, else what he asks. */
export const visiblePrice = ({ counter, ask }: Pick<Customer, 'counter' | 'ask'>): number => counter || ask;

/** By how many whole percent that price has fallen since it stood at `before`; below zero it has risen. */
export const fallen = (customer: Customer, before: number): number =>
  Math.round((1 - visiblePrice(customer) / before) * 100);

/** The lowest reserve to which a seller gives way. One who takes less than 31 already must not go up to it. */
export const reserveFloor = (psych: number): number => (psych >= 31 ? 31 : 1);

/** Sets a seller's reserve, and a public price above it. */
export function setReserveAndAsk(customer: Customer, psych: number, ask: number): void {
  customer.psych = Math.round(psych);
  customer.bottom = customer.psych;
  customer.ask = Math.max(customer.psych + 1, Math.round(ask));
}

/** Both prices times a factor drawn from the band. */
export function scalePrices(customer: Customer, band: Band, floor = 1): void {
  const k = rand(...band);
  setReserveAndAsk(customer, Math.max(floor, Math.round(customer.psych * k)), customer.ask * k);
}
