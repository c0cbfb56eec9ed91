import { itemInTour } from '../../items/busy';
import type { Item } from '../../items/item';
import { withCachedNetWorth } from '../../items/price/net-worth';
import { itemSellPrice } from '../../items/price/sell-price';
import { game } from '../../record/state';

/** What may be put on the table: what nobody has appraised first, or the cheapest (1) or the dearest (2) first. */
export function liveGoods(order: number): Item[] {
  const { inv, gallery } = game();
  const shown = new Set(gallery.items.map((item) => item?.id));
  const free = inv.filter(({ id }) => !shown.has(id) && !itemInTour(id));
  if (!order) return [...free.filter(({ known }) => !known), ...free.filter(({ known }) => known)];
  const prices = withCachedNetWorth(() => new Map(free.map((item) => [item, itemSellPrice(item).price])));
  const by = order === 1 ? 1 : -1;
  return free.sort((a, b) => by * ((prices.get(a) ?? 0) - (prices.get(b) ?? 0)));
}
