import { fmtMoney } from '../../core/money';
import { isRelicDeep } from '../../items/catalogue/relics';
import { allGreen, dimStateObj } from '../../items/condition';
import { DIMS } from '../../items/dims.table';
import type { Item, Tone } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { game } from '../../record/state';

const ONE_AND_ONLY = '绝世孤品';

/** The rarity of an item, as written on its ribbon. */
export function tierOf(item: Item): string {
  const { type, known, authentic } = item;
  // A fake stays a fake, whatever it imitates.
  if (known && !authentic) return '仿品';
  const marks = [item.tombGrade, item.cat, type?.tombGrade, type?.cat];
  if (item.unique || type?.unique || type?.gupin || marks.includes(ONE_AND_ONLY)) return ONE_AND_ONLY;
  if (isRelicDeep(item)) return '稀世珍宝';
  if (!known) return '未鉴定';
  return allGreen(item) ? '八维全绿' : '真品';
}

/** The player's own readings of the eight dimensions; the true condition isn't revealed. */
export const readingsOf = ({ dims }: Item): { dim: string; text: string; tone?: Tone }[] =>
  DIMS.map((dim) => {
    const entry = dims?.[dim];
    const read = entry?.seen ? dimStateObj(dim, entry.playerState) : null;
    return { dim, text: read?.label ?? '未看', tone: read?.tone };
  });

/** The card's text about the item's value. */
export const worthOf = (item: Item): string =>
  item.known ? `估值 ${fmtMoney(itemSellPrice(item).price)}` : '未鉴定';

/** A caption that the player can copy along with the picture. */
export function captionOf(item: Item): string {
  const { day, shop } = game();
  return `收得${tierOf(item)}「${item.name}」（${item.era}·${item.cat}），第${day}周于${shop}。`;
}
