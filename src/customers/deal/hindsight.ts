import { standingMul } from '../../appraisal/estimate';
import type { SelfVerdict } from '../../appraisal/fields';
import { dimStateLabel } from '../../items/condition';
import { DIMS } from '../../items/dims.table';
import type { Item } from '../../items/item';
import { dimModOf } from '../../items/price/modifiers';
import { game } from '../../record/state';

/** From this share of the price on a dimension is worth a word. */
const MATTERS = 0.05;

/** Who asks for less than this share of what his piece seems to be worth hardly ever has a genuine one. */
const SUSPICIOUS = 0.2;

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

/** How the piece compares with the estimate: better (1), worse (-1) or as told, whatever the shop made of its price. */
function surprise({ guessReal, estLow, estHigh }: SelfVerdict, item: Item, price: number): -1 | 0 | 1 {
  const worth = guessReal && item.authentic ? price / standingMul(item) : price;
  if (worth < estLow) return -1;
  return worth > estHigh ? 1 : 0;
}

/** Whether the estimate was right. */
export const estimatedWell = (verdict: SelfVerdict, item: Item, price: number): boolean =>
  !surprise(verdict, item, price);

/** What took the price out of a range that was right: the week, or the shop's name. */
function circumstance({ estLow, estHigh }: SelfVerdict, item: Item, price: number): string {
  if (item.fixedSell || (price >= estLow && price <= estHigh)) return '';
  const market = game().market || 1;
  if (price < estLow) return '，是行情压了价';
  return standingMul(item) / market > market ? '，铺子的名声又抬了价' : '，行情又抬了价';
}

/** What a misread dimension did to the price, which the shop may have brought into the range or past it. */
function effectOn({ estLow, estHigh }: SelfVerdict, price: number, way: number): string {
  if (way < 0) return price < estLow ? '压价就在这儿' : '不然还能多卖';
  return price > estHigh ? '加价就在这儿' : '不然还得少卖';
}

/** Why a purchase went as it did, now that the truth is known. `price` is what the piece sells for. */
export function lessonOf(verdict: SelfVerdict, item: Item, price: number): string {
  const { guessReal, estLow } = verdict;
  const dear = item.buy > price;
  if (!item.authentic) {
    if (guessReal && item.buy < estLow * SUSPICIOUS) return '真假看走了眼，价低得出奇就是破绽。';
    if (guessReal) return dear ? '真假看走了眼。' : '真假看走了眼，好在没亏。';
    return dear ? '眼力没错，不该下手。' : '眼力没错，仿的也卖得出这个价。';
  }
  if (!guessReal) return dear ? '东西是真的，价钱给高了。' : '疑错了，东西是真的。';
  const way = surprise(verdict, item, price);
  if (way > 0 && dear) return '东西比你估的还好，可价钱给得更高。';
  if (way && !item.fixedSell) {
    const why = culprit(item, way);
    return why ? `${why}，${effectOn(verdict, price, way)}。` : '品相看得准，只差一点。';
  }
  return dear ? '估得不差，是价钱给高了。' : `估得不差${circumstance(verdict, item, price)}。`;
}
