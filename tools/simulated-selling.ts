// How the simulated players sell, and what they buy at the market stalls.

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

/** One sale: where, the price over the counter, and the amount received. */
export interface Sale {
  stage: string;
  direct: number;
  got: number;
}

/** The kind of player: whether to sell only over the counter, and whether to buy carefully. */
export const habits = { onlyCounter: false, careful: false };

/** Sales since the last call of `takeSales`. */
let sales: Sale[] = [];
/** Price over the counter of the items that wait for their auction. */
const previews = new Map<Item, number>();

export function takeSales(): Sale[] {
  const past = sales;
  sales = [];
  return past;
}

/** Forgets all sales and waiting auctions, because another shop begins. */
export function forgetSales(): void {
  sales = [];
  previews.clear();
}

/** Runs a sale, and records what it brought. */
function noting(stage: string, item: Item, sell: () => void): void {
  const { price } = itemSellPrice(item);
  const before = game().cash;
  sell();
  sales.push({ stage, direct: price, got: game().cash - before });
}

/** Minimum ratio of the auction price to the counter price for which waiting three weeks is worthwhile. */
const MIN_AUCTION_PRICE_RATIO = 1.2;

/** The auction house that promises most for an item, among those open at the player's reputation. */
function bestAuctionHouse(item: Item): { key: string; net: number } {
  const open = Object.keys(AUCTION_VENUES).filter((key) => game().rep >= venueOf(key).repReq);
  const offers = open.map((key) => {
    const { net, ref } = auctionQuote258(item, key, 0, MEAN_JITTER);
    return { key, net: bandClamp(net, 'auction', ref) };
  });
  return offers.reduce((best, one) => (one.net > best.net ? one : best));
}

/** Sends an item to auction if that is worth the wait, and the cash lasts until then. */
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
 * Sells what seems genuine wherever it brings most, and destroys the rest. `spare` returns the cash that isn't needed
 * for some weeks.
 */
export function sellStock(spare: () => number): void {
  for (const item of [...game().inv]) {
    if (item.known && !item.authentic && !item.forged) destroyItem(item.id);
    else if (!consign(item, spare()) && !sellOnStage(item, sellLive)) sellNow(item);
  }
}

/** Tries to sell an item live or on television, and records what it brought. Returns whether the item is gone. */
function sellOnStage(item: Item, go: typeof sellLive): boolean {
  if (habits.onlyCounter) return false;
  const { price } = itemSellPrice(item);
  const outcome = go(item);
  if (outcome) sales.push({ direct: price, ...outcome });
  return !game().inv.includes(item);
}

/** Sells an item at once: over the counter or, if its origin is risky, on the black market. */
function sellNow(item: Item): void {
  if (!item.risky || habits.onlyCounter) noting('counter', item, () => sellItemCore(item.id));
  else if (dayActLeft('black')) noting('alley', item, () => fenceItem(item.id));
}

/** Records the auctions of the week that was just closed. */
export function noteAuctions(yearbook: number): void {
  const { auctionLog, consign } = game();
  const held = new Set(consign.map((lot) => lot.item));
  const sold = auctionLog.slice(yearbook);
  for (const [item, direct] of previews) {
    if (held.has(item)) continue;
    previews.delete(item);
    // Two items can have the same name: the price paid tells them apart.
    const sale = sold.find(
      ({ name, hammer, commission, net }) => name === item.name && hammer - commission - net === item.buy,
    );
    if (sale) sales.push({ stage: `auction ${sale.venue}`, direct, got: sale.hammer - sale.commission });
    else if (!game().inv.includes(item)) sales.push({ stage: 'auction seized', direct, got: 0 });
    // Unsold: the player still owns it, minus the fee.
    else sales.push({ stage: 'auction unsold', direct, got: itemSellPrice(item).price - AUC_CAT_FEE });
  }
}

/** Buys items at the stalls that are too expensive for a fake, for at most a third of the cash that can be spent. */
export function visitStalls(purse: () => number): void {
  if (habits.onlyCounter) return;
  for (const kind of ['bazaar', 'black'] as const) {
    const goods = [...marketState().goods[kind]].sort((a, b) => b.price - a.price);
    for (const { id, price, type } of goods) {
      // The catalogue is known to players: nobody asks that much for a fake.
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
