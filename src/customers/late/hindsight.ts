import { asksForGenuine, fellToCopy, isSuspicious, middleOf } from '../../appraisal/estimate';
import type { SelfVerdict } from '../../appraisal/fields';
import { likelyPart } from '../../appraisal/likely-condition';
import { ageTells } from '../../appraisal/readings';
import { DIM_LINE, lineTool, TOOL_LINES } from '../../appraisal/tools';
import { fmtPercent } from '../../core/figures';
import { fmtMoney } from '../../core/money';
import { dimStateLabel, dimStateTone } from '../../items/condition';
import { DIMS, type Dimension } from '../../items/dims.table';
import type { Item } from '../../items/item';
import { conditionMod, dimPart } from '../../items/price/modifiers';
import { followsRumor, gaveHimselfAway, ownWordOf } from '../bargain/mechanisms';
import type { Customer } from '../customer';

/** A seller whose object the player had judged. */
export interface Judged extends Pick<Customer, 'special' | 'arch' | 'ask' | 'rumorId'> {
  selfVerdict: SelfVerdict;
}

/** From this share of the price on a misreading is worth a word. */
const MATTERS = 0.05;

/** How much more the piece sells for than it would if this dimension were what the player had to take it for. */
function gainBy({ cat, dims, marketKind }: Item, price: number, dim: Dimension): number {
  const of = (one: Dimension) => dimPart(cat, one, dims?.[one]?.trueState ?? '');
  const sum = DIMS.reduce((all, one) => all + of(one), 0);
  const expected = sum - of(dim) + likelyPart(cat, dim, !marketKind, dims?.[dim]).mean;
  return price * (1 - (1 + conditionMod(expected)) / (1 + conditionMod(sum)));
}

/** The tool with which the player reads this dimension, or would. */
function toolFor(dim: Dimension): string {
  const line = DIM_LINE[dim];
  return `「${lineTool(line)?.name ?? TOOL_LINES[line]?.tiers[0]?.name}」`;
}

/** A genuine old piece can look as if it were new: that costs money, and is no word on what it is. */
const looksNew = ({ authentic, dims }: Item, dim: Dimension): boolean =>
  authentic && dim === '年代' && dimStateTone(dim, dims?.年代?.trueState) !== 'good';

const isMisread = ({ dims }: Item, dim: Dimension): boolean => {
  const { seen, playerState, trueState } = dims?.[dim] ?? {};
  return !!trueState && ((seen && playerState) || null) !== trueState;
};

/** How a dimension was misread, or why it wasn't read, and what that made. */
function misreading(item: Item, dim: Dimension, gain: number, made: string): string {
  const { seen, playerState, trueState } = item.dims?.[dim] ?? {};
  const read = (seen && playerState) || null;
  // With a tool of his own he had no chance to read it: it lay in a batch.
  const missing = !read && gain < 0 && !item.marketKind && !lineTool(DIM_LINE[dim]);
  const end = `${made}。${missing ? `${toolFor(dim)}看得出。` : ''}`;
  if (!looksNew(item, dim)) {
    const seenAs = read ? `看成「${dimStateLabel(dim, read)}」` : '没验';
    return `${dim}${seenAs}，其实「${dimStateLabel(dim, trueState)}」，${end}`;
  }
  if (gain > 0) return `年代比你看的显老，${end}`;
  return `东西真，可不显老，${read ? `${toolFor(dim)}看走了眼` : '买主压价'}，${end}`;
}

/**
 * What did most to bring the price away from what the player had expected, and the sum that it made: a reading, or
 * what the seller had asked. A loss is never explained by what was better than it looked.
 */
export function misleading(item: Item, price: number, verdict?: SelfVerdict, least = MATTERS): string {
  const matters = price * least;
  const expected = verdict ? middleOf(verdict) : price;
  const way = item.buy > price ? -1 : Math.abs(price - expected) <= matters ? 0 : Math.sign(price - expected);
  // It came as expected: what was misread made up for each other.
  if (verdict && way === 0) return '';
  const against = (gain: number) => way !== 0 && Math.sign(gain) !== way;
  const [worst, ...others] = DIMS.filter((dim) => isMisread(item, dim))
    .map((dim) => ({ dim, gain: gainBy(item, price, dim) }))
    .filter(({ gain }) => Math.abs(gain) > matters && !against(gain))
    .sort((a, b) => Math.abs(b.gain) - Math.abs(a.gain));
  const most = Math.abs(worst?.gain ?? matters);

  const looks = verdict?.looks ?? expected;
  const led = expected - looks;
  const missed = Math.abs(expected - price);
  const leftOver = Math.abs(looks - price);
  if (Math.abs(led) > Math.max(most, missed / 2) && !against(-led) && leftOver < missed) {
    // A sum that isn't near the truth explains nothing.
    const alone = leftOver < price / 5 ? `：光看东西，该估 ${fmtMoney(Math.round(looks))} 上下。` : '。';
    return `${led > 0 ? '要价虚高，把你的估价带高了' : '要价低，把你的估价带低了'}${alone}`;
  }
  if (!worst) return '';
  // The player adds the sum to the price, and looks for that in his estimate.
  const other = price - worst.gain;
  const beyond = verdict && (other > verdict.estHigh * 1.1 || other < verdict.estLow * 0.9);
  const made = beyond ? '差价多半在这里' : `${worst.gain > 0 ? '多' : '少'}卖 ${fmtMoney(most)}`;
  const several = verdict && others.length && most < missed * 0.6 ? '几处都跟估的不一样，最要紧的：' : '';
  return several + misreading(item, worst.dim, worst.gain, made);
}

/** Why the seal was wrong about a piece, and what spoke against it: the same that the player was told before he bought. */
function whatSpokeAgainst(seller: Judged, item: Item): string {
  const { special, selfVerdict } = seller;
  const { seen, playerState, trueState, rel = 0 } = item.dims?.年代 ?? {};
  const read = (seen && playerState) || null;
  if (followsRumor(seller)) {
    if (item.authentic) return '传闻引来的，也有真货。';
    return gaveHimselfAway(seller, item.buy)
      ? '传闻引来的，价一谈就塌：这样的都是局。'
      : '传闻引来的，三件里有一件是仿的，这回碰上了。';
  }
  if (isSuspicious(seller, item.buy)) return '价倒没骗人：低得出奇的，几乎都是仿的。';
  if (asksForGenuine(seller) && !special) {
    const old = read && dimStateTone('年代', read) === 'good' ? '，年代又到代' : '';
    return `价倒没骗人：要的是真品价${old}，多半是真的。`;
  }
  const either = !!trueState && dimStateTone('年代', trueState) === 'mid';
  if (either && read === trueState)
    return `年代「${dimStateLabel('年代', read)}」，真的仿的都有：全凭眼力，约 ${fmtPercent(selfVerdict.rel)}。`;
  if (!ageTells(item)) return `年代也认不出：全凭眼力，约 ${fmtPercent(selfVerdict.rel)}。`;
  const [truth, mistaken] = [trueState, read].map((id) => `「${dimStateLabel('年代', id)}」`);
  const tool = toolFor('年代');
  if (!read) return `年代没验：${tool}看得出${truth}。`;
  if (read !== trueState)
    return `年代也看错了：其实${truth}，看成${mistaken}，${tool}准头 ${fmtPercent(rel)}。`;
  if (special) return `年代${truth}倒没看错：贵客的货，就看这一处。`;
  return item.authentic ? `年代${truth}倒没看错。` : `年代${truth}倒没看错：这样的，十件里有一件是仿的。`;
}

/** Why money was won or lost on a piece that the player saw for what it is. */
function whatThePriceDid(verdict: SelfVerdict, item: Item, price: number): string {
  const fair = item.buy <= middleOf(verdict);
  if (item.buy > price) return fair ? '' : '给的价过了估价的当中。';
  const { estLow, estHigh } = verdict;
  if (item.buy < estLow) return '给的价比你估的还低。';
  if (fair && price < estLow + (estHigh - estLow) / 4) return '这件落在估价的低处，给的价更低。';
  return fair ? '给的价在估价的当中以下。' : '东西比你估的好。';
}

/** What made the price of a piece that the player took for what it is. */
function whatMadeThePrice(verdict: SelfVerdict, item: Item, price: number): string {
  const paid = whatThePriceDid(verdict, item, price);
  const misledBy = (least?: number) =>
    item.authentic && !item.fixedSell ? misleading(item, price, verdict, least) : '';
  const misread = misledBy();
  // A reading that made the difference says more than a price that was fair.
  if (misread) return item.buy > price ? paid + misread : misread;
  if (paid) return paid;
  return misledBy(0) || '估价有高有低，这件落在低处。';
}

/** Why somebody let go a genuine piece for so little. */
function whyCheap({ special, rumorId }: Judged, item: Item, price: number): string {
  if (!item.authentic || item.fixedSell || item.buy > price * 0.7) return '';
  if (special) return '贵客开价不照行情，只看投不投缘。';
  return followsRumor({ rumorId }) ? '传闻引来的真货，肯低价出手。' : '';
}

/**
 * Why a purchase went as it did, now that the truth is known. `price` is what the piece sells for. How good the
 * deal was is told elsewhere.
 */
export const lessonOf = (seller: Judged, item: Item, price: number): string =>
  whatWasSeen(seller, item, price) + whyCheap(seller, item, price);

/** What the player saw in it, and what that did to his money. */
function whatWasSeen(seller: Judged, item: Item, price: number): string {
  const { selfVerdict: verdict, arch, special } = seller;
  const { guessReal, ifGenuine } = verdict;
  const lost = item.buy > price;
  if (guessReal !== item.authentic) {
    if (item.authentic && ifGenuine) {
      const { low: estLow, high: estHigh } = ifGenuine;
      const asGenuine = { ...verdict, estLow, estHigh };
      const asTold = price >= estLow + (estHigh - estLow) / 4 && price <= estHigh;
      const why = lost
        ? whatMadeThePrice(asGenuine, item, price)
        : !asTold && misleading(item, price, asGenuine);
      if (why) return `印看错了，东西是真的。${why}`;
    }
    const warned = !item.authentic && ownWordOf(arch)?.copies;
    return warned || `印看错了。${whatSpokeAgainst(seller, item)}`;
  }
  if (lost && !guessReal) {
    if (special) {
      const { seen, playerState } = item.dims?.年代 ?? {};
      return seen && playerState
        ? `印没看错：贵客的货，年代看着「${dimStateLabel('年代', playerState)}」的也有仿的，这回碰上了。`
        : '印没看错：年代没验，就差在这一处。';
    }
    if (fellToCopy(seller, item.buy)) return '印没看错，价也塌到了底：这样的都是仿的。';
    if (asksForGenuine(seller)) return '印没看错：要真品价的也有仿的，这回碰上了。';
  }
  // What a copy sells for goes by how it was made.
  if (!item.authentic && price < verdict.estLow) return '仿品看做工卖，这件比看着糙。';
  return whatMadeThePrice(verdict, item, price);
}
