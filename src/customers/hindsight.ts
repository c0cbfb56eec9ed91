import type { SelfVerdict } from '../appraisal/fields';
import { dimStateLabel } from '../items/condition';
import { DIMS } from '../items/dims.table';
import type { Item } from '../items/item';
import { dimModOf, sellMulBase } from '../items/modifiers';
import { isRealWorld } from '../money/realworld';
import { game } from '../record/state';

/** From this share of the price on a dimension is worth a word. */
const MATTERS = 0.05;

/** What a state of this dimension alone does to the price. */
const effect = (cat: string, dim: string, id: string | null): number =>
  id ? dimModOf({ cat, dims: { [dim]: { trueState: id, playerState: null, seen: false } } }) : 0;

/** The dimension that did most to make a piece dearer (`way` 1) or cheaper (-1) than the player had to think. */
function culprit({ cat, dims }: Item, way: number): string {
  let most = MATTERS;
  let told = '';
  for (const dim of DIMS) {
    const { seen, playerState, trueState } = dims?.[dim] ?? {};
    const read = (seen && playerState) || null;
    if (!trueState || read === trueState) continue;
    const off = (effect(cat, dim, trueState) - effect(cat, dim, read)) * way;
    if (off <= most) continue;
    most = off;
    told = `${dim}${read ? `看成「${dimStateLabel(dim, read)}」` : '没验'}，其实「${dimStateLabel(dim, trueState)}」`;
  }
  return told;
}

/** What else moved the price, where the condition was read well: the week, or the shop's standing. */
function circumstance({ cat }: Item, way: number): string {
  const market = game().market || 1;
  // The real world's estimate counts both.
  const week = isRealWorld() ? 0 : (market - 1) * way;
  const standing = isRealWorld() ? 0 : (sellMulBase({ cat }) / market - 1) * way;
  if (Math.max(week, standing) < 0.02) return '只差一点';
  return week < standing ? '是铺子的名声抬了价' : `是行情${way < 0 ? '压' : '抬'}了价`;
}

/** Why a purchase went as it did, now that the truth is known. `price` is what the piece sells for. */
export function lessonOf({ guessReal, estLow, estHigh }: SelfVerdict, item: Item, price: number): string {
  const dear = item.buy > price;
  if (!item.authentic) return guessReal ? '真假看走了眼。' : '眼力没错，不该下手。';
  if (!guessReal) return dear ? '东西是真的，价钱给高了。' : '疑错了，东西是真的。';
  const way = price < estLow ? -1 : price > estHigh ? 1 : 0;
  if (way > 0 && dear) return '东西比你估的还好，可价钱给得更高。';
  if (way && !item.fixedSell) {
    const why = culprit(item, way);
    if (why) return `${why}，${way < 0 ? '压价' : '加价'}就在这儿。`;
    return `品相看得准，${circumstance(item, way)}。`;
  }
  return dear ? '估得不差，是价钱给高了。' : '估得不差。';
}
