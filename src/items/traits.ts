import { chance } from '../core/chance';
import { pickNoRepeat } from '../record/no-repeat';
import type { ItemTrait } from './item';
import { TRAITS } from './traits.table';

/** Draws the traits of a new item: none, one or two. */
export function rollTraits(): ItemTrait[] {
  const count = chance(0.34) ? 2 : chance(0.72) ? 1 : 0;
  const drawn: ItemTrait[] = [];
  while (drawn.length < count) {
    const left = TRAITS.filter((trait) => !drawn.some(({ key }) => key === trait.key));
    const trait = pickNoRepeat(left, 'trait', 6, ({ key }) => key);
    if (!trait) break;
    drawn.push({ ...trait });
  }
  return drawn;
}

/** The combined factor of all traits on an item's value. */
export const traitMul = (traits: readonly Partial<ItemTrait>[] | null | undefined): number =>
  (traits ?? []).reduce((product, trait) => product * (trait?.mul ?? 1), 1);
