import { itemBusyElsewhere } from '../items/busy';
import type { Item } from '../items/item';

/** What the player knows of an item's authenticity. */
export type AuthClass = 'forged' | 'unappraised' | 'real' | 'fake';

export function whAuthOf(item: Pick<Item, 'forged' | 'known' | 'authentic'>): AuthClass {
  if (item.forged) return 'forged';
  if (!item.known) return 'unappraised';
  return item.authentic ? 'real' : 'fake';
}

/** Whether the item is on tour or committed elsewhere. */
export const whIsBusy = (item: Item | null | undefined): boolean => itemBusyElsewhere(item?.id);
