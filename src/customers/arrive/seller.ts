import { initDims } from '../../items/condition';
import type { Customer } from '../customer';

/** What tells one seller from another; all else begins the same for everybody. */
type Own = Pick<
  Customer,
  'name' | 'sex' | 'portrait' | 'story' | 'arch' | 'item' | 'ask' | 'psych' | 'patience'
> &
  Partial<Customer>;

/** A new seller. He has said nothing yet, and nobody has looked at his object. */
export function newSeller(own: Own): Customer {
  const { item, psych, patience } = own;
  item.dims ??= initDims();
  return {
    tell: '',
    quirk: '',
    lastLine: '',
    risky: false,
    scammer: false,
    trap: false,
    loophole: false,
    haze: false,
    actualPrice: 0,
    bottom: psych,
    band: bandOf(own),
    counter: null,
    patienceMax: patience,
    round: 0,
    farReacted: false,
    hintBottom: false,
    // Readings are written to the item's own map.
    dims: item.dims,
    clues: [],
    clueUsed: {},
    soft: {},
    verdict: null,
    endorsed: null,
    econV2: true,
    ...own,
  };
}

export const bandOf = ({ psych }: Pick<Customer, 'psych'>): number => Math.max(4, Math.round(psych * 0.09));
