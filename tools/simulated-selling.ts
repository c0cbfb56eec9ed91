// How the simulated player sells, and what he buys at the stalls.

import { closeAppr, openAppr } from '../src/appraisal/inspection';
import { appraiseSelfWithProps } from '../src/appraisal/own-eye';
import { auctionQuote258, venueOf } from '../src/channels/auction-quote';
import { MEAN_JITTER, proposedReserve } from '../src/channels/auction-terms';
import { AUCTION_VENUES } from '../src/channels/auction-venues.table';
import { marketBuy, marketState } from '../src/channels/bazaar';
import { fenceItem } from '../src/channels/late/black-fence';
import { confirmConsign, consignRefusal, order } from '../src/channels/late/consign';
import { AUC_CAT_FEE } from '../src/economy/weekly-costs';
import { dayActLeft } from '../src/events/quotas';
import type { Item } from '../src/items/item';
import { bandClamp } from '../src/items/price/caps';
import { itemSellPrice } from '../src/items/price/sell-price';
import { game } from '../src/record/state';
import { destroyItem } from '../src/warehouse/destroy';
import { sellItemCore } from '../src/warehouse/sell';
import { goOnTelevision, sellLive } from './simulated-stages';

/** One sale: where, what the shop itself would have paid, and what came in. */
export interface Sale {
  stage: string;
  direct: number;
  got: number;
}

/** Who plays: whether he knows no other way to sell than over his own counter, and pays no more than he must. */
export const habits = { onlyCounter: false, careful: false };

/** The sales since they were last asked for. */
let sales: Sale[] = [];
/** What the shop would have paid for the lots that are in preview. */
const previews = new Map<Item, number>();

export function takeSales(): Sale[] {
  const past = sales;
  sales = [];
  return past;
}

/** Another shop begins: what the one before had still in preview is none of its business. */
export function forgetSales(): void {
  sales = [];
  previews.clear();
}

/** Does something that sells, and notes what came in. */
function noting(stage: string, item: Item, sell: () => void): void {
  const { price } = itemSellPrice(item);
  const before = game().cash;
  sell();
  sales.push({ stage, direct: price, got: game().cash - before });
}

/** From this multiple of the counter's price on, an auction is worth three weeks of waiting. */
const MIN_AUCTION_PRICE_RATIO = 1.2;

/** The hall that promises most for a piece, among those that know his name. */
function bestAuctionHouse(item: Item): { key: string; net: number } {
  const open = Object.keys(AUCTION_VENUES).filter((key) => game().rep >= venueOf(key).repReq);
  const offers = open.map((key) => {
    const { net, ref } = auctionQuote258(item, key, 0, MEAN_JITTER);
    return { key, net: bandClamp(net, 'auction', ref) };
  });
  return offers.reduce((best, one) => (one.net > best.net ? one : best));
}

/** Sends a piece to auction when that is worth the wait, and he can wait. */
function consign(item: Item, spare: number): boolean {
  const { price } = itemSellPrice(item);
  if (habits.onlyCounter || !item.known || spare < 0 || !dayActLeft('auction')) return false;
  const { key, net } = bestAuctionHouse(item);
  if (net < price * MIN_AUCTION_PRICE_RATIO || consignRefusal(item)) return false;
  Object.assign(order, { _csIt: item, _csVenue: key, csReserve: String(proposedReserve(item, key)) });
  confirmConsign();
  previews.set(item, price);
  return !game().inv.includes(item);
}

/**
 * Sells what seems genuine wherever it brings most, and throws away what doesn't. `spare` is what he could do
 * without for some weeks.
 */
export function sellStock(spare: () => number): void {
  for (const item of [...game().inv]) {
    if (item.known && !item.authentic && !item.forged) destroyItem(item.id);
    else if (!consign(item, spare()) && !sellOnStage(item, sellLive)) sellNow(item);
  }
}

/** Tries a stage with a piece, and notes what it brought. Answers whether the piece is gone. */
function sellOnStage(item: Item, go: typeof sellLive): boolean {
  if (habits.onlyCounter) return false;
  const { price } = itemSellPrice(item);
  const outcome = go(item);
  if (outcome) sales.push({ direct: price, ...outcome });
  return !game().inv.includes(item);
}

/** Sells a piece on the spot. What is of unclear origin goes to the alley, if he knows it. */
function sellNow(item: Item): void {
  if (!item.risky || habits.onlyCounter) noting('counter', item, () => sellItemCore(item.id));
  else if (dayActLeft('black')) noting('alley', item, () => fenceItem(item.id));
}

/** Notes the auctions of the week that was just closed. */
export function noteAuctions(yearbook: number): void {
  const { auctionLog, consign } = game();
  const held = new Set(consign.map((lot) => lot.item));
  const sold = auctionLog.slice(yearbook);
  for (const [item, direct] of previews) {
    if (held.has(item)) continue;
    previews.delete(item);
    // Of two pieces with one name, what was paid tells which is which.
    const sale = sold.find(
      ({ name, hammer, commission, net }) => name === item.name && hammer - commission - net === item.buy,
    );
    if (sale) sales.push({ stage: `auction ${sale.venue}`, direct, got: sale.hammer - sale.commission });
    else if (!game().inv.includes(item)) sales.push({ stage: 'auction seized', direct, got: 0 });
    // It is still his, but for the fee.
    else sales.push({ stage: 'auction unsold', direct, got: itemSellPrice(item).price - AUC_CAT_FEE });
  }
}

/** Buys at the stalls what looks too dear for a fake, as far as it leaves him most of his money. */
export function visitStalls(purse: () => number): void {
  if (habits.onlyCounter) return;
  for (const kind of ['bazaar', 'black'] as const) {
    const goods = [...marketState().goods[kind]].sort((a, b) => b.price - a.price);
    for (const { id, price, type } of goods) {
      // He knows the catalogue: nobody asks that much for a copy.
      const seemsGenuine = price > (type.fakeBase?.[1] ?? type.minV * 0.3);
      if (!seemsGenuine || price > purse() / 3 || !marketBuy(kind, id)) continue;
      const item = game().inv.at(-1);
      if (!item || sellOnStage(item, goOnTelevision)) continue;
      openAppr(item.id);
      appraiseSelfWithProps();
      closeAppr();
    }
  }
}
