import { itemInTour } from '../../items/busy';
import type { Item } from '../../items/item';
import { LIVE } from '../../items/live';
import { game } from '../../record/state';

/** The piece is in the warehouse, and nobody else wants it. */
export function available(item: Item): boolean {
  const { inv, privAuction } = game();
  return (
    !item.locked &&
    !(privAuction?.active && privAuction.itemId === item.id) &&
    LIVE.session?.item?.id !== item.id &&
    !itemInTour(item.id) &&
    inv.includes(item)
  );
}
