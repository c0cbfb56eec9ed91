import { newId } from '../../core/ids';
import type { Item, ItemTemplate } from '../../items/item';
import { sealItem } from '../../items/make';

type Made = Pick<Item, 'authentic' | 'era' | 'cond' | 'traits'> & Partial<Item>;

/**
 * Creates a seller's item. `value` is its value in its present condition, `claimed` what it would be worth if the
 * seller's claim were true: estimates that take a fake for genuine are based on it.
 */
export const offeredItem = (template: ItemTemplate, value: number, claimed: number, made: Made): Item =>
  sealItem<Item>({
    id: newId('it'),
    name: template.name,
    cat: template.cat,
    type: { ...template },
    // Loading a save adds a missing `art`; with it set here, loading changes nothing.
    ...(template.art && { art: template.art }),
    trueValue: made.authentic ? value : 0,
    genuineValue: value,
    customerReference: claimed,
    buy: 0,
    known: false,
    econV2: true,
    valueSettled: true,
    risky: false,
    ...made,
  });
