import { clamp } from '../core/chance';
import { dimStateTone } from '../items/condition';
import { DIMS } from '../items/dims.table';
import type { Item } from '../items/item';
import { RW_CHANNEL_BAND } from '../items/price/bands';
import { itemSellPrice } from '../items/price/sell-price';
import { isRealWorld } from '../money/realworld';
import { own } from '../record/shape';
import { state } from '../record/state';
import { AUCTION_VENUES, type AuctionVenue } from './auction-venues.table';

/** The hammer price up to which the full commission rate applies. */
const FULL_RATE_UP_TO = 20_000;

/** The reduced commission rate on the part above `FULL_RATE_UP_TO`. */
const lowRate = (rate: number): number => Math.max(rate - 0.06, 0.08);

/** The factor on the hammer price for the item's true condition, as a pair of equal numbers. */
function auctionGradeRange(item: Pick<Item, 'dims'>): [number, number] {
  const tones = DIMS.map((dim) => dimStateTone(dim, item.dims?.[dim]?.trueState));
  const good = tones.filter((tone) => tone === 'good').length;
  const bad = tones.filter((tone) => tone === 'bad').length;
  const factor = isRealWorld()
    ? clamp(0.95 + 0.07 * good - 0.04 * bad, 0.65, 1.5)
    : Math.max(1, 1 + 0.375 * good - 0.225 * bad);
  return [factor, factor];
}

/** The base commission rate by friendship with the auction house's manager. */
const COMMISSION = [0.22, 0.18, 0.14, 0.1];

/** The friendship level with the auction house's manager, 0 to 3. */
export const managerFriendship = (): number => clamp(Math.floor(state?.contacts?.wang?.friend ?? 0), 0, 3);

/** The base commission rate at this friendship level; by default the current one. */
export const auctionCommission = (friend = managerFriendship()): number => COMMISSION[friend] ?? 0.1;

/** The venue with this key from a save; `fine` if the key is unknown. */
export const venueOf = (key: string): AuctionVenue => own(AUCTION_VENUES, key) ?? AUCTION_VENUES.fine;

/** The venue's commission rate on the part of the hammer price up to `FULL_RATE_UP_TO`. */
export const venueRate = ({ commAdd }: AuctionVenue): number =>
  clamp(auctionCommission() + commAdd, 0.08, 0.5);

/** The commission on a hammer price. */
export const gradedCommission = (hammer: number, rate: number): number =>
  Math.round(
    hammer <= FULL_RATE_UP_TO
      ? hammer * rate
      : FULL_RATE_UP_TO * rate + (hammer - FULL_RATE_UP_TO) * lowRate(rate),
  );

export interface AuctionQuote {
  hammer: number;
  fee: number;
  /** What the player gets. */
  net: number;
  /** The direct sale price, on which the hammer price is based. */
  ref: number;
}

/** Quotes an item at a venue. `buzz` is the collectors' interest in it, `jitter` the bidders' mood. */
export function auctionQuote258(item: Item, venueKey: string, buzz: number, jitter: number): AuctionQuote {
  const venue = venueOf(venueKey);
  const rate = venueRate(venue);
  const ref = itemSellPrice(item).price;
  let hammer = Math.round(ref * auctionGradeRange(item)[0] * venue.ceil * jitter * (1 + (buzz || 0)));
  if (item.auctionCap) hammer = Math.min(hammer, item.auctionCap);
  if (isRealWorld())
    hammer = Math.min(hammer, maxHammerForNet(Math.round(ref * RW_CHANNEL_BAND.auction[1]), rate));
  const fee = gradedCommission(hammer, rate);
  return { hammer, fee, net: hammer - fee, ref };
}

/** The highest hammer price that leaves the player no more than `net`. */
function maxHammerForNet(net: number, rate: number): number {
  const hammer = Math.floor(net / (1 - rate));
  if (hammer <= FULL_RATE_UP_TO) return hammer;
  const low = lowRate(rate);
  return Math.floor((net + FULL_RATE_UP_TO * (rate - low)) / (1 - low));
}
