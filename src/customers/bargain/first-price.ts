// What the ways of pricing share when they name a first price.
import { rand } from '../../core/chance';
import type { Band } from './prices';
import type { MechAnswer, MechQuote } from './way';

type Prices = Required<Pick<MechAnswer, 'psych' | 'ask'>>;

/** What he takes the object for. */
export const assumedValue = ({ reference }: MechQuote): number => Math.max(30, reference);

/** What it would be worth as a genuine piece. */
export const valueIfGenuine = ({ genuineReference, reference }: MechQuote): number =>
  Math.max(30, genuineReference || reference);

/** The common price: his own way shows later. */
export const keepUsualPrices = (): MechAnswer => ({});

/** Both prices that many times as high. */
export const times = ({ psych, ask }: MechQuote, k: number): Prices => ({
  psych: Math.max(31, Math.round(psych * k)),
  ask: Math.max(32, Math.round(ask * k)),
});

/** A reserve of at least 31, and a price that many times as high. */
export function pair(reserve: number, markup: number): Prices {
  const psych = Math.max(31, Math.round(reserve));
  return { psych, ask: Math.max(psych + 1, Math.round(psych * markup)) };
}

/** A price by what the object would be worth as a genuine piece, and a reserve close below it. */
export function priceAsReal(quote: MechQuote, share: Band, reserve: Band): Prices {
  const ask = Math.max(30, Math.round(valueIfGenuine(quote) * rand(...share)));
  return { ask, psych: Math.max(20, Math.round(ask * rand(...reserve))) };
}

export const meanOf = (numbers: readonly number[]): number =>
  numbers.reduce((sum, n) => sum + n, 0) / numbers.length;
