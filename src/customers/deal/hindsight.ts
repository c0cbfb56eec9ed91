import { isSuspicious, middleOf } from '../../appraisal/estimate';
import type { SelfVerdict } from '../../appraisal/fields';
import { ageTells } from '../../appraisal/readings';
import { DIM_LINE, lineTool, TOOL_LINES } from '../../appraisal/tools';
import { fmtPercent } from '../../core/figures';
import { fmtMoney } from '../../core/money';
import { dimStateLabel } from '../../items/condition';
import { DIMS, type Dimension } from '../../items/dims.table';
import type { Item } from '../../items/item';
import { dimModOf } from '../../items/price/modifiers';
import { ownWordOf } from '../bargain/mechanisms';
import type { Customer } from '../customer';

/** A seller whose object the player had judged. */
export interface Judged extends Pick<Customer, 'special' | 'arch'> {
  selfVerdict: SelfVerdict;
}

/** From this share of the price on a misreading is worth a word. */
const MATTERS = 0.05;

/** What the piece would sell for if this dimension were in another state; without one it counts for nothing. */
function priceWith({ cat, dims }: Item, price: number, dim: Dimension, trueState: string | null): number {
  const other = { ...dims, [dim]: { trueState, playerState: null, seen: false } };
  return (price * (1 + dimModOf({ cat, dims: other }))) / (1 + dimModOf({ cat, dims }));
}

/** The tool with which the player reads this dimension, or would. */
function toolFor(dim: Dimension): string {
  const line = DIM_LINE[dim];
  return `「${lineTool(line)?.name ?? TOOL_LINES[line]?.tiers[0]?.name}」`;
}

/**
 * What did most to bring the price away from what the player had expected, and the sum that it made: a reading, or
 * what the seller had asked. A loss is never explained by what was better than it looked.
 */
export function misleading(item: Item, price: number, verdict?: SelfVerdict): string {
  const matters = price * MATTERS;
  const expected = verdict ? middleOf(verdict) : price;
  const way = item.buy > price ? -1 : Math.abs(price - expected) <= matters ? 0 : Math.sign(price - expected);
  const against = (gain: number) => way !== 0 && Math.sign(gain) !== way;
  let most = matters;
  let told = '';
  for (const dim of DIMS) {
    const { seen, playerState, trueState } = item.dims?.[dim] ?? {};
    const read = (seen && playerState) || null;
    if (!trueState || read === trueState) continue;
    const gain = price - priceWith(item, price, dim, read);
    if (Math.abs(gain) <= most || against(gain)) continue;
    most = Math.abs(gain);
    const seenAs = read ? `看成「${dimStateLabel(dim, read)}」` : '没验';
    told = `${dim}${seenAs}，其实「${dimStateLabel(dim, trueState)}」，${gain > 0 ? '多' : '少'}卖 ${fmtMoney(most)}。`;
    if (!read && gain < 0) told += `${toolFor(dim)}看得出。`;
  }
  const led = expected - (verdict?.looks ?? expected);
  if (Math.abs(led) <= most || against(-led)) return told;
  const sum = fmtMoney(Math.round(Math.abs(led)));
  return led > 0 ? `要价虚高，把估价也带高了 ${sum}。` : `要价低，把估价也带低了 ${sum}。`;
}

/** Whether the piece sells for what the player expected. */
export const estimatedWell = ({ estLow, estHigh }: SelfVerdict, price: number): boolean =>
  price >= estLow && price <= estHigh;

/** What would have told a misjudged piece for what it is. */
function whatTheAgeSaid(item: Item, { rel: eye }: SelfVerdict): string {
  const { seen, playerState, trueState, rel = 0 } = item.dims?.年代 ?? {};
  const [truth, read] = [trueState, playerState].map((id) => `「${dimStateLabel('年代', id)}」`);
  if (!ageTells(item)) return `这件从年代上认不出真假，全凭眼力，约 ${fmtPercent(eye)}。`;
  const proof = item.authentic ? '凭据' : '破绽';
  if (seen && playerState === trueState)
    return `${proof}在年代：你验出了${truth}，却当成了${item.authentic ? '仿的' : '真的'}。`;
  const tool = toolFor('年代');
  return seen && playerState
    ? `${proof}在年代：其实${truth}，你看成${read}，${tool}准头 ${fmtPercent(rel)}。`
    : `${proof}在年代，没验：${tool}看得出${truth}。`;
}

/** Why money was won or lost on a piece that the player saw for what it is. */
function whatThePriceDid(verdict: SelfVerdict, item: Item, price: number): string {
  const fair = item.buy <= middleOf(verdict);
  if (item.buy > price) return fair ? '' : '给的价过了估价的当中。';
  return fair ? '给的价在估价的当中以下。' : '东西比你估的好。';
}

/**
 * Why a purchase went as it did, now that the truth is known. `price` is what the piece sells for. How good the
 * deal was is told elsewhere.
 */
export function lessonOf(seller: Judged, item: Item, price: number): string {
  const { selfVerdict: verdict, arch } = seller;
  if (verdict.guessReal !== item.authentic) {
    const warned = (!item.authentic && ownWordOf(arch)?.copies) || '';
    const cheap = isSuspicious(seller, item.buy) ? '价低得出奇，也是破绽。' : '';
    return warned + whatTheAgeSaid(item, verdict) + cheap;
  }
  const paid = whatThePriceDid(verdict, item, price);
  const misread = item.authentic && !item.fixedSell ? misleading(item, price, verdict) : '';
  // A reading that made the difference says more than a price that was fair.
  if (misread) return item.buy > price ? paid + misread : misread;
  return paid || '几处都看偏了一点，估价就高了。';
}
