import { fmtMoney } from '../../core/money';
import { isRelicDeep } from '../../items/catalogue/relics';
import { allGreen, dimStateObj } from '../../items/condition';
import { DIMS } from '../../items/dims.table';
import type { Item, Tone } from '../../items/item';
import { itemSellPrice } from '../../items/price/sell-price';
import { game } from '../../record/state';

const ONE_AND_ONLY = '绝世孤品';

/** How rare a piece is, in the word that its ribbon bears. */
export function tierOf(item: Item): string {
  const { type, known, authentic } = item;
  // A fake stays one, whatever it imitates.
  if (known && !authentic) return '仿品';
  const marks = [item.tombGrade, item.cat, type?.tombGrade, type?.cat];
  if (item.unique || type?.unique || type?.gupin || marks.includes(ONE_AND_ONLY)) return ONE_AND_ONLY;
  if (isRelicDeep(item)) return '稀世珍宝';
  if (!known) return '未鉴定';
  return allGreen(item) ? '八维全绿' : '真品';
}

/** What the player himself has read, dimension by dimension; the truth beyond that is nobody's business. */
export const readingsOf = ({ dims }: Item): { dim: string; text: string; tone?: Tone }[] =>
  DIMS.map((dim) => {
    const entry = dims?.[dim];
    const read = entry?.seen ? dimStateObj(dim, entry.playerState) : null;
    return { dim, text: read?.label ?? '未看', tone: read?.tone };
  });

/** What the card says of its worth. */
export const worthOf = (item: Item): string =>
  item.known ? `估值 ${fmtMoney(itemSellPrice(item).price)}` : '未鉴定';

/** What the player may paste beside the picture. */
export function captionOf(item: Item): string {
  const { day, shop } = game();
  return `收得${tierOf(item)}「${item.name}」（${item.era}·${item.cat}），第${day}周于${shop}。`;
}
