import { attempt } from '../core/attempt';
import { earn, pay } from '../core/money';
import { CHANNELS, type Channel, type ChannelRow, type Sale } from '../items/channels.table';
import type { Item } from '../items/item';
import { type CaptureRisk, sellCaptureText } from '../items/price/capture';
import { addMerit, MERIT_CAUGHT, meritFromSale, tryRepFromSale } from '../items/price/reputation';
import { leaveWarehouse } from '../items/stock';
import { pushLog } from '../record/journal';
import type { GameState } from '../record/state';
import { plantFollowup } from '../story/followups';

/** Adds a seizure to the player's criminal record, and lowers merit. */
export function addToCriminalRecord(save: GameState): void {
  save.caught = (save.caught || 0) + 1;
  addMerit(save, MERIT_CAUGHT);
}

/** Books a seized sale: the player loses the item, a fine and merit. Returns the texts for it. */
export function bookSeizure(save: GameState, item: Item, risk: CaptureRisk) {
  addToCriminalRecord(save);
  pay(save, risk.fine);
  const texts = sellCaptureText(item, risk, save.caught);
  pushLog('出货', texts.log);
  leaveWarehouse(save, item);
  return texts;
}

/** A sale, whether it earned reputation, and the titles won with it. */
export interface BookedSale extends Sale {
  famed: boolean;
  titles: string[];
}

/**
 * Books a sale by the rules of its channel's row. `costs` are additional selling costs. The caller has to remove the
 * item: the warehouse does so after writing the journal, the live room before the payment.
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
