import { isRelicDeep } from '../items/catalogue/relics';
import { heldSameNameElsewhere, removeItems } from '../items/places';
import { pushLog } from '../record/journal';
import { game } from '../record/state';
import type { Tour } from './fields';

/**
 * Puts the exhibits of a finished tour back into the warehouse, each once, ignoring its capacity. A relic is dropped if
 * the player has another of the same name by now. The first tour gilds an exhibit. Returns how many came back.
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
    if (isRelicDeep(item) && heldSameNameElsewhere(save, item)) {
      pushLog('巡展', `「${item.name}」收官回仓时发现你手上已有同名稀世，为避免一物两件，本次不再重复入库。`);
    } else {
      if (!save.inv.some(({ id }) => id === item.id)) count++;
      removeItems(save, new Set([item.id]));
      save.inv.push(item);
    }
  }
  tour.itemsReturned = true;
  return count;
}
