// Helpers for the `quote` hooks of the archetypes.
import { rand } from '../../core/chance';
import type { Band } from './prices';
import type { MechAnswer, MechQuote } from './way';

type Prices = Required<Pick<MechAnswer, 'psych' | 'ask'>>;

/** The value the seller assumes for the item, at least 30. */
export const assumedValue = ({ reference }: MechQuote): number => Math.max(30, reference);

/** The item's value if it were genuine, at least 30. */
export const valueIfGenuine = ({ genuineReference, reference }: MechQuote): number =>
  Math.max(30, genuineReference || reference);

/** Keeps the usual prices, for a `Way` that acts only later in the bargain. */
export const keepUsualPrices = (): MechAnswer => ({});

/** Reserve and ask, both multiplied by `k`. */
export const times = ({ psych, ask }: MechQuote, k: number): Prices => ({
  psych: Math.max(31, Math.round(psych * k)),
  ask: Math.max(32, Math.round(ask * k)),
});

/** A reserve of at least 31, and an ask of `markup` times the reserve. */
export function pair(reserve: number, markup: number): Prices {
  const psych = Math.max(31, Math.round(reserve));
  return { psych, ask: Math.max(psych + 1, Math.round(psych * markup)) };
}

/** An ask drawn as a share of the item's value as a genuine piece, and a reserve drawn as a share of the ask. */
export function priceAsReal(quote: MechQuote, share: Band, reserve: Band): Prices {
  const ask = Math.max(30, Math.round(valueIfGenuine(quote) * rand(...share)));
  return { ask, psych: Math.max(20, Math.round(ask * rand(...reserve))) };
}

export const meanOf = (numbers: readonly number[]): number =>
  numbers.reduce((sum, n) => sum + n, 0) / numbers.length;
