import { wasBargain } from '../appraisal/stall-worth';
import { amongNamesakes, DOUBTFUL, usualPrice } from '../appraisal/usual-price';
import { attempt } from '../core/attempt';
import { earn, fmtMoney, pay } from '../core/money';
import { texts } from '../customers/texts';
import { bookOldStock } from '../economy/charges';
import { CHANNELS, type Channel, type ChannelRow, type Sale } from '../items/channels.table';
import type { Item } from '../items/item';
import { type CaptureRisk, sellCaptureText } from '../items/price/capture';
import { sellMulBase } from '../items/price/modifiers';
import { addMerit, MERIT_CAUGHT, meritFromSale, tryRepFromSale } from '../items/price/reputation';
import { leaveWarehouse } from '../items/stock';
import { pushLog } from '../record/journal';
import type { GameState } from '../record/state';
import { plantFollowup } from '../story/followups';

/** The law has taken a piece from the player: it is on file, and merit suffers. */
export function bookCaught(save: GameState): void {
  save.caught = (save.caught || 0) + 1;
  addMerit(save, MERIT_CAUGHT);
}

/** A sale is seized: the item and a fine are gone, and merit suffers. Returns the texts for it. */
export function bookSeizure(save: GameState, item: Item, risk: CaptureRisk) {
  bookCaught(save);
  pay(save, risk.fine, '罚款');
  const texts = sellCaptureText(item, risk, save.caught);
  pushLog('出货', texts.log);
  leaveWarehouse(save, item);
  return texts;
}

/** What a sale teaches: what an unexamined piece was, and why it fetched less than was paid for it. */
export function saleLesson(item: Item, price: number): string {
  const { authentic, known, forged, marketKind, buy } = item;
  if (forged) return '';
  const loss = price < (Number(buy) || 0);
  if (authentic)
    return (
      (known ? '' : '原来是件真品。') +
      (wasBargain(item) ? '当初摊主看走了眼，开低了价。' : '') +
      (loss ? lossReason(item, price) : amongNamesakes(item, true))
    );
  if (known) return '';
  return loss && marketKind && buy < usualPrice(item.type) * DOUBTFUL
    ? '原来是件赝品：开价这样低，八成是仿的。'
    : '原来是件赝品。';
}

function lossReason(item: Item, price: number): string {
  if (item.dsDrained) return '灵韵早引走了，只剩个壳。';
  if (item.fixedSell) return '收价高过了行情。';
  const usual = Math.round((price * sellMulBase(item, 1)) / sellMulBase(item));
  if (usual >= item.buy) return `本周行情低，平常能卖 ${fmtMoney(usual)}。`;
  return texts?.misleading(item, price) || `${amongNamesakes(item, false)}收价高过了行情。`;
}

/** A sale, whether it earned reputation, and the titles won with it. */
export interface BookedSale extends Sale {
  famed: boolean;
  titles: string[];
}

/**
 * Books a sale as its channel's row says. `costs` is what selling has cost besides. The piece is the caller's to
 * move: the warehouse lets it go only when its story is told, the live room before anything is paid.
 */
export function bookSale(
  save: GameState,
  item: Item,
  price: number,
  channel: Channel = 'sell',
  costs = 0,
): BookedSale {
  const row: ChannelRow = CHANNELS[channel];
  const { credit = earn, heardAs } = row;
  const sale = { price, profit: price - (Number(item.buy) || 0) - costs };
  credit(save, price);
  bookOldStock(save, item);
  if (row.judged) meritFromSale(item);
  const famed = !!row.judged && tryRepFromSale(item, price) > 0;
  if (!row.offTheBooks) save.totalProfit += sale.profit;
  countSale(save, row, price);
  if (heardAs) attempt('售后故事', () => plantFollowup(item, heardAs));
  return { ...sale, famed, titles: awardTitles(save, row, sale) };
}

function countSale({ stats }: GameState, { count, sum, best }: ChannelRow, price: number): void {
  if (count) stats[count] = (stats[count] || 0) + 1;
  if (sum) stats[sum] = (stats[sum] || 0) + price;
  if (best) stats[best] = Math.max(stats[best] || 0, price);
}

function awardTitles(save: GameState, { titles = [] }: ChannelRow, sale: Sale): string[] {
  const won = titles
    .filter(({ title, earned }) => !save.titles.includes(title) && earned(sale, save))
    .map(({ title }) => title);
  save.titles.push(...won);
  return won;
}
