import { itemImg } from './catalogue/picture';
import type { Item } from './item';

/** The era of an object: the true one once it is known, until then the one that it presents. */
export const eraOf = ({ known, trueEra, era }: Item): string => (known && trueEra) || era;

/** An object as a result card shows it. */
export const cardOf = (item: Item) => ({
  art: itemImg(item),
  name: item.name,
  cat: item.cat,
  era: item.era,
});
