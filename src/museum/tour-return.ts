import { LIVE } from '../items/live';
import { isRelicDeep } from '../items/relics';
import { heldSameNameElsewhere } from '../items/same-name';
import { pushLog } from '../record/journal';
import { type GameState, game } from '../record/state';
import type { Tour } from './fields';

/** Takes items off display, out of auctions and off the stream. */
export function withdrawItems(save: GameState, ids: ReadonlySet<string>): void {
  save.gallery.items = save.gallery.items.filter((item) => !ids.has(item?.id));
  save.consign = save.consign.filter((entry) => !ids.has(entry?.item?.id));
  if (LIVE.session?.item && ids.has(LIVE.session.item.id)) LIVE.session.item = null;
  if (save.privAuction?.itemId && ids.has(save.privAuction.itemId)) {
    save.privAuction.itemId = null;
    save.privAuction.active = false;
  }
}

/**
 * Brings the exhibits of a finished tour back into the warehouse, each once, whatever its capacity.
 * The first tour gilds an exhibit. Returns how many came back.
 */
export function tourApplyReturn(tour: Tour | null | undefined): number {
  if (!tour || tour.itemsReturned || !Array.isArray(tour.items)) return 0;
  const save = game();
  let count = 0;
  for (const item of tour.items.filter(Boolean)) {
    item.tourCount = (item.tourCount || 0) + 1;
    if (!item.tourGilded) {
      item.tourGilded = true;
      item.trueValue = Math.round(item.trueValue * 1.1);
    }
    withdrawItems(save, new Set([item.id]));
    if (isRelicDeep(item) && heldSameNameElsewhere(item)) {
      pushLog('巡展', `「${item.name}」收官回仓时发现你手上已有同名稀世，为避免一物两件，本次不再重复入库。`);
    } else if (!save.inv.some(({ id }) => id === item.id)) {
      save.inv.push(item);
      count++;
    }
  }
  tour.itemsReturned = true;
  return count;
}
