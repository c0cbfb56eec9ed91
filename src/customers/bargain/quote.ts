import { clamp, rand } from '../../core/chance';
import { isRealWorld } from '../../money/realworld';
import { type Archetype, mapArchetypes } from '../archetypes.table';
import type { Customer, CustomerPerson } from '../customer';

/** A seller's reserve and ask, and what the real-world economy needs to adjust them. */
interface Quote {
  psych: number;
  ask: number;
  /** Sale price of the item, and whether it is genuine. */
  sale: number;
  authentic: boolean;
  /** The reserve was drawn well below the item's value (`bargain`), or far below it (`big`). */
  bargain: boolean;
  big: boolean;
  tag: string;
  person?: Pick<CustomerPerson, 'deals'>;
}

const KINDS: Partial<Record<string, Archetype>> = mapArchetypes((archetype) => archetype);

/**
 * Adjusts reserve and ask to the current economy. In the real-world economy nobody sells far below the market, and the
 * two lie closer together; the markup still depends on the seller.
 */
export function rwQuote258({ psych, ask, sale, authentic, bargain, big, tag, person }: Quote) {
  if (!isRealWorld()) return { psych, ask };
  const before = Math.max(1, psych);
  let reserve = before;
  if (authentic) {
    const loyalty = Math.min(0.025, (person?.deals || 0) * 0.003);
    const usual = 0.9 + (KINDS[tag]?.prices.nearer ?? 0) - loyalty + rand(-0.045, 0.045);
    const floor = big ? 0.65 : bargain ? 0.76 : clamp(usual, 0.79, 0.99);
    reserve = clamp(before, Math.round(sale * floor), Math.round(sale * 1.22));
  }
  reserve = Math.max(1, Math.round(reserve));
  const spread = 0.05 + Math.log(Math.max(before, ask) / before) * 0.19 + rand(0, 0.065);
  return {
    psych: reserve,
    ask: Math.max(reserve, Math.round(reserve * (1 + clamp(spread, 0.06, 0.48)))),
  };
}

/** Rounds a seller's prices and keeps them in order: reserve ≤ counter-offer ≤ ask. */
export function customerSyncQuote258(
  customer: Pick<Customer, 'psych' | 'ask'> & Partial<Pick<Customer, 'counter' | 'bottom'>>,
): void {
  const psych = Math.max(1, Math.round(customer.psych) || 1);
  const ask = Math.max(psych, Math.round(customer.ask) || psych);
  Object.assign(customer, { psych, ask, bottom: psych });
  if (customer.counter != null) customer.counter = clamp(Math.round(customer.counter), psych, ask);
}
