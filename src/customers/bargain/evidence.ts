import { dimStateTone } from '../../items/condition';
import { DIMS } from '../../items/dims.table';
import type { Customer } from '../customer';

/** The dimensions in which the player has found fault with a seller's object, rightly or not. */
export const customerEvidenceV183 = ({ item }: Pick<Customer, 'item'>): string[] =>
  DIMS.filter((dim) => {
    const { seen, playerState } = item.dims?.[dim] ?? {};
    return seen && playerState && dimStateTone(dim, playerState) === 'bad';
  });
