import { itemImg } from './catalogue/picture';
import type { Item } from './item';

/** The props of a result card that describe an item. */
export const itemCardProps = (item: Item) => ({
  art: itemImg(item),
  name: item.name,
  cat: item.cat,
  era: item.era,
});
