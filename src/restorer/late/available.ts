import { itemBusyElsewhere } from '../../items/busy';
import type { Item } from '../../items/item';
import { game } from '../../record/state';

/** The piece is in the warehouse, and nobody else wants it. */
export const available = (item: Item): boolean =>
  game().inv.includes(item) && !item.locked && !itemBusyElsewhere(item.id);
