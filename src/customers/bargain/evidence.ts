import { dimStateTone } from '../../items/condition';
import { DIMS } from '../../items/dims.table';
import type { Customer } from '../customer';

/** Dimensions in which the player found a flaw in the seller's item, rightly or not. */
export const customerEvidenceV183 = ({ item }: Pick<Customer, 'item'>): string[] =>
  DIMS.filter((dim) => {
    const { seen, playerState } = item.dims?.[dim] ?? {};
    return seen && playerState && dimStateTone(dim, playerState) === 'bad';
  });
