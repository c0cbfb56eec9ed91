import { itemInTour } from '../../items/busy';
import type { Item } from '../../items/item';
import { withCachedNetWorth } from '../../items/price/net-worth';
import { itemSellPrice } from '../../items/price/sell-price';
import { game } from '../../record/state';

/** The items that can be sold live, by `order`: unappraised first (0), cheapest first (1), most expensive first (2). */
export function liveGoods(order: number): Item[] {
  const { inv, gallery } = game();
  const shown = new Set(gallery.items.map((item) => item?.id));
  const free = inv.filter(({ id }) => !shown.has(id) && !itemInTour(id));
  if (!order) return [...free.filter(({ known }) => !known), ...free.filter(({ known }) => known)];
  const prices = withCachedNetWorth(() => new Map(free.map((item) => [item, itemSellPrice(item).price])));
  const by = order === 1 ? 1 : -1;
  return free.sort((a, b) => by * ((prices.get(a) ?? 0) - (prices.get(b) ?? 0)));
}
