import { pick, rand, randInt } from '../../core/chance';
import { game } from '../../record/state';
import { lr10 } from '../live-quote';
import { JOINER_EMOJI, type LiveViewerType, VIEWERS } from './live.table';
import type { LiveBidder, LiveShow } from './live-show';
import { liveRepFactor } from './live-value';

/** The kinds of bidder who come for a shop of this name. */
export const availableBidderKinds = (): LiveViewerType[] =>
  VIEWERS.filter(({ repReq = 0 }) => game().rep >= repReq);

/** Somebody of this kind takes a seat; `mood` moves how much he has on him. */
export function seatBidder(show: LiveShow, kind: LiveViewerType, nick: string, mood = 1): LiveBidder {
  const { key, tag, emoji, pref, react, patience, budgetMul } = kind;
  const means = (show.V || show.reserve) * rand(...budgetMul) * mood;
  const budget = lr10(means * (0.85 + 0.3 * show.rq) * liveRepFactor());
  const bidder = { key, nick, tag, emoji, pref, react, patience, budget, bid: 0, boost: 0 };
  show.vstate.push(bidder);
  return bidder;
}

/** Somebody drops in. His key is his own, so that no rule for one kind of bidder finds him. */
export function seatJoiner(show: LiveShow, nick: string): LiveBidder {
  const kind = pick(VIEWERS) as LiveViewerType;
  const joiner = seatBidder(show, kind, nick, rand(0.9, 1.4));
  const key = `j${randInt(0, 999_999)}`;
  return Object.assign(joiner, { key, emoji: pick(JOINER_EMOJI), patience: rand(0.6, 0.9), joiner: true });
}

/** A collector has heard of it. */
export function joinAsScout(show: LiveShow): undefined {
  const kind = pick(availableBidderKinds());
  if (kind) seatBidder(show, kind, '新来的藏家');
}

/** A bid takes the lead; what the shill bids sells nothing. */
export function takeLead(show: LiveShow, price: number, leader: string, holder: LiveBidder | null): void {
  Object.assign(show, { high: price, leader, holder });
  if (leader !== 'shill') Object.assign(show, { realHigh: price, realLeader: leader, realHolder: holder });
}

/** Somebody sees to it that the price doesn't stay below this. Answers whether he had to. */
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

/** The shopkeeper among the bidders, if one is there. */
export const merchantOf = ({ vstate }: LiveShow): LiveBidder | undefined =>
  vstate.find(({ key }) => key === 'merchant');

/** One bidder, whoever it is. */
export const randomBidder = (
  { vstate }: LiveShow,
  fits: (bidder: LiveBidder) => boolean = () => true,
): LiveBidder | undefined => pick(vstate.filter(fits));

/** Who bids, the highest bid first; of equal ones the earlier guest. */
export const ranking = ({ vstate }: LiveShow): LiveBidder[] =>
  vstate.filter(({ bid }) => bid > 0).sort((a, b) => b.bid - a.bid);

/** What the room calls the holder of the highest bid. */
export const leaderName = ({ leader, holder }: LiveShow): string =>
  leader === 'shill' ? '（神秘买家）' : (holder?.nick ?? '');
