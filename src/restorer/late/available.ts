import { itemBusyElsewhere } from '../../items/busy';
import type { Item } from '../../items/item';
import { game } from '../../record/state';

/** Whether an item is in the warehouse, not locked, and not in use anywhere else. */
export const available = (item: Item): boolean =>
  game().inv.includes(item) && !item.locked && !itemBusyElsewhere(item.id);
