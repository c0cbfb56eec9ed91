import { initDims } from '../../items/condition';
import type { Customer } from '../customer';

/** Fields that differ from seller to seller; all others start with the same values. */
type Own = Pick<
  Customer,
  'name' | 'sex' | 'portrait' | 'story' | 'arch' | 'item' | 'ask' | 'psych' | 'patience'
> &
  Partial<Customer>;

/** Creates a seller: nothing said yet, and the item not appraised. */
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
    // Must be the item's own map, since appraisals write to it.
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
