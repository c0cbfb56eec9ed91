import { newId } from '../../core/ids';
import type { Item, ItemTemplate } from '../../items/item';
import { sealItem } from '../../items/make';

type Made = Pick<Item, 'authentic' | 'era' | 'cond' | 'traits'> & Partial<Item>;

/**
 * An object in a seller's hands, worth `value` in its present state. `claimed` is what it would be worth
 * if it were what he says: an estimate that takes a fake for genuine starts from it.
 */
export const offeredItem = (template: ItemTemplate, value: number, claimed: number, made: Made): Item =>
  sealItem<Item>({
    id: newId('it'),
    name: template.name,
    cat: template.cat,
    type: { ...template },
    // A load adds it where it is missing, and should find nothing to change.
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
