import { itemImg } from './catalogue/picture';
import type { Item } from './item';

/** An object as a result card shows it. */
export const itemCardProps = (item: Item) => ({
  art: itemImg(item),
  name: item.name,
  cat: item.cat,
  era: item.era,
});
