import { clamp } from '../core/chance';
import { EVENTS } from '../economy/market-events.table';
import { dayActLeft } from '../events/quotas';
import type { Item } from '../items/item';
import { bandClamp } from '../items/price/caps';
import { sellMulBase } from '../items/price/modifiers';
import { itemSellPrice } from '../items/price/sell-price';
import { caughtChance } from '../people/origins';
import { own } from '../record/shape';
import { game } from '../record/state';
import { auctionCommission, auctionQuote258 } from './auction-quote';
import { AUCTION_VENUES, type AuctionVenue } from './auction-venues.table';

/** Weekly closes between the order and the sale. */
export const PREVIEW_WEEKS = 3;

/** What the house takes of one seller at a time. */
export const MOST_LOTS = 5;

/** The bidders' mood: a factor on every hammer price, from and to. */
export const AUC_BID_JITTER = [0.8, 1.06] as const;
export const MEAN_JITTER = 0.93;

/** What is said of a sale of which the whole town talks. */
export const SENSATION_TEXT = '　·　天价成交，全城轰动！';

/** What the house takes for the catalogue when a lot isn't sold. */
export const AUC_CAT_FEE = 200;

/** A venue by the key that a save holds. */
export const venueOf = (key: string): AuctionVenue => own(AUCTION_VENUES, key) ?? AUCTION_VENUES.fine;

/** The commission rate on the first part of a hammer price at this venue. */
export const venueRate = ({ commAdd }: AuctionVenue): number =>
  clamp(auctionCommission() + commAdd, 0.08, 0.5);

/** The hammer price to be expected. */
export const estAuction = (item: Item, venueKey: string, buzz: number): number =>
  auctionQuote258(item, venueKey, buzz, MEAN_JITTER).hammer;

/** What is left of a price when the gavel falls in a week with such a market: it may be worse than today's. */
const leftIn = (item: Item, market: number): number =>
  item.fixedSell ? 1 : Math.min(1, sellMulBase(item, market) / sellMulBase(item));

const ORDINARY_MARKET = 1;
const WEAKEST_MARKET = Math.min(...EVENTS.map(({ fx }) => fx.market ?? ORDINARY_MARKET));

const openVenues = (): string[] =>
  Object.keys(AUCTION_VENUES).filter((key) => game().rep >= venueOf(key).repReq);

/** What a piece sent there likely leaves the player. */
export function likelyNet(item: Item, venueKey: string): number {
  const { net, ref } = auctionQuote258(item, venueKey, 0, MEAN_JITTER);
  return bandClamp(net, 'auction', ref);
}

/** Of the halls that the player may use, the one that likely leaves him most; of equal ones the finest. */
export const bestVenue = (item: Item): { key: string; net: number } =>
  openVenues()
    .map((key) => ({ key, net: likelyNet(item, key) }))
    .reduce((best, one) => (one.net >= best.net ? one : best));

/** A hall, and how much more than the counter it likely pays. */
export interface AuctionGain {
  key: string;
  venue: string;
  gain: number;
}

/**
 * Where the house would pay more than the counter for a piece sent there today. It doesn't say so of a gain that a
 * single lot without a buyer would cost, nor of what the house may have seized.
 */
export function auctionGain(item: Item): AuctionGain | undefined {
  if (!item.known || !item.authentic || item.risky) return undefined;
  if (game().consign.length >= MOST_LOTS || !dayActLeft('auction')) return undefined;
  const { price } = itemSellPrice(item);
  const { key, net } = bestVenue(item);
  const gain = Math.round(net * leftIn(item, ORDINARY_MARKET)) - price;
  return gain > AUC_CAT_FEE ? { key, venue: venueOf(key).name, gain } : undefined;
}

/** The reserve that the house proposes; never more than the item fetches there on a bad day of a bad week. */
export function proposedReserve(item: Item, venueKey: string): number {
  const reserve = Math.round(Math.max(Number(item.buy) || 0, estAuction(item, venueKey, 0) * 0.5));
  const { hammer } = auctionQuote258(item, venueKey, 0, AUC_BID_JITTER[0]);
  return Math.min(reserve, Math.floor(hammer * leftIn(item, WEAKEST_MARKET)));
}

/** How likely the house hands goods of unclear origin over to the police, in a week of raids or in any other. */
export const seizureChance = (raid: boolean): number => caughtChance(raid ? 0.5 : 0.12);

/** How likely experts see through a forgery at the night sale. */
export function exposureChance(item: Item): number {
  const level = item.forgeLv || game().forge || 1;
  return clamp(0.32 - 0.02 * level, 0.15, 0.32);
}
