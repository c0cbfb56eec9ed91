import { pick, rand, randInt } from '../../core/chance';
import { game } from '../../record/state';
import { lr10 } from '../live-quote';
import { JOINER_EMOJI, type LiveViewerType, VIEWERS } from './live.table';
import type { LiveBidder, LiveShow } from './live-show';
import { liveRepFactor } from './live-value';

/** The kinds of bidder that come, given the shop's reputation. */
export const availableBidderKinds = (): LiveViewerType[] =>
  VIEWERS.filter(({ repReq = 0 }) => game().rep >= repReq);

/** Adds a bidder of this kind to the show; `mood` scales the budget. */
export function seatBidder(show: LiveShow, kind: LiveViewerType, nick: string, mood = 1): LiveBidder {
  const { key, tag, emoji, pref, react, patience, budgetMul } = kind;
  const means = (show.V || show.reserve) * rand(...budgetMul) * mood;
  const budget = lr10(means * (0.85 + 0.3 * show.rq) * liveRepFactor());
  const bidder = { key, nick, tag, emoji, pref, react, patience, budget, bid: 0, boost: 0 };
  show.vstate.push(bidder);
  return bidder;
}

/** Adds a viewer who joins during the show. The unique key keeps rules for one kind of bidder from applying. */
export function seatJoiner(show: LiveShow, nick: string): LiveBidder {
  const kind = pick(VIEWERS) as LiveViewerType;
  const joiner = seatBidder(show, kind, nick, rand(0.9, 1.4));
  const key = `j${randInt(0, 999_999)}`;
  return Object.assign(joiner, { key, emoji: pick(JOINER_EMOJI), patience: rand(0.6, 0.9), joiner: true });
}

/** Adds a collector who has heard of the show. */
export function joinAsScout(show: LiveShow): undefined {
  const kind = pick(availableBidderKinds());
  if (kind) seatBidder(show, kind, '新来的藏家');
}

/** Sets the highest bid. The shill's bids don't count towards `realHigh`, on which the final price is based. */
export function takeLead(show: LiveShow, price: number, leader: string, holder: LiveBidder | null): void {
  Object.assign(show, { high: price, leader, holder });
  if (leader !== 'shill') Object.assign(show, { realHigh: price, realLeader: leader, realHolder: holder });
}

/** Raises the highest bid to at least this price; returns whether it was lower. */
export function raiseHighBidTo(
  show: LiveShow,
  price: number,
  leader: string,
  holder: LiveBidder | null = null,
): boolean {
  if (show.high >= price) return false;
  takeLead(show, Math.max(show.high, lr10(price)), leader, holder);
  return true;
}

/** The bidder of the kind `merchant`, if there is one. */
export const merchantOf = ({ vstate }: LiveShow): LiveBidder | undefined =>
  vstate.find(({ key }) => key === 'merchant');

/** A random bidder, among those who fit. */
export const randomBidder = (
  { vstate }: LiveShow,
  fits: (bidder: LiveBidder) => boolean = () => true,
): LiveBidder | undefined => pick(vstate.filter(fits));

/** The bidders who have made a bid, highest first; equal bids keep the order of the seats. */
export const ranking = ({ vstate }: LiveShow): LiveBidder[] =>
  vstate.filter(({ bid }) => bid > 0).sort((a, b) => b.bid - a.bid);

/** The displayed name of the highest bidder. */
export const leaderName = ({ leader, holder }: LiveShow): string =>
  leader === 'shill' ? '（神秘买家）' : (holder?.nick ?? '');
