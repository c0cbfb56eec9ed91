import { piece } from '../items/items.fixture';
import type { ArchetypeTag } from './archetypes.table';
import { newSeller } from './arrive/seller';
import type { Customer } from './customer';

/** A seller of this archetype with an ask of 180 and a reserve of 100, plus `changes`. */
export const seller = (arch: ArchetypeTag, changes: Partial<Customer> = {}): Customer =>
  newSeller({
    name: '赵木匠',
    sex: 'M',
    portrait: 'assets/cust_kin.webp',
    story: '',
    arch,
    item: piece(),
    ask: 180,
    psych: 100,
    patience: 84,
    ...changes,
  });
