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
    // As a load would have it: what nobody touched is stored as it was.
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
