// The rules of a running show. They don't touch the page: all that it displays is written to the `LiveShow`.
import { chance, clamp, pick, randInt } from '../../core/chance';
import { fmtMoney } from '../../core/money';
import type { Item } from '../../items/item';
import { game } from '../../record/state';
import { lr10 } from '../live-quote';
import { CHAT_EMOJI, LIVE_CFG, LIVE_PITCHES, type PitchKey } from './live.table';
import type { LiveEvent } from './live-events.table';
import { availableBidderKinds, seatBidder, seatJoiner, takeLead } from './live-floor';
import { getLovePartner, guestHeatProfile } from './live-guests';
import { resolveLiveEvent } from './live-incidents';
import { LIVE_NICKS, liveShuffle } from './live-names';
import { type LiveBidder, type LiveShow, liveComment } from './live-show';
import { liveItemValue, liveRq, reserveFor } from './live-value';
import {
  LIVE_CHATS,
  LIVE_GUEST_LINES,
  LIVE_GUEST_LINES_FALLBACK,
  LIVE_HOST_LINES,
  LIVE_HOST_LINES_FALLBACK,
  LIVE_HOST_LINES_YOUNG_JADE,
} from './live-words.table';

/** The opening price, as a share of the reserve. */
const OPENING_PRICE_SHARE = 0.55;

/** The length of a show with this heat, in seconds. */
const showLengthSeconds = (heat: number): number =>
  clamp(Math.round(LIVE_CFG.timeBase + LIVE_CFG.timePerHeat * heat), LIVE_CFG.timeBase, LIVE_CFG.timeMax);

const linesFor = (
  lines: Readonly<Record<string, readonly string[]>>,
  category: string,
  others: readonly string[],
): readonly string[] =>
  Object.keys(lines).includes(category) ? (lines[category] as readonly string[]) : others;

const hostLinesFor = ({ cat, era, dsJewel }: Item): readonly string[] =>
  dsJewel || (cat === '玉器' && era === '现代')
    ? LIVE_HOST_LINES_YOUNG_JADE
    : linesFor(LIVE_HOST_LINES, cat, LIVE_HOST_LINES_FALLBACK);

/** Starts the bidding: sets prices, guest, bidders and names for the selected item. */
export function liveInitBidding(show: LiveShow): void {
  const { item } = show;
  if (!item) return;
  const account = game().live;
  const { baseHeat, certHeat, trafficHeat } = LIVE_CFG;
  show.V = liveItemValue(item);
  show.rq = liveRq(item);
  show.reserve = reserveFor(show.V, show.rq);
  show.start = lr10(show.reserve * OPENING_PRICE_SHARE);
  show.heat = baseHeat + (account.certified ? certHeat : 0) + (account.trafficArmed ? trafficHeat : 0);
  account.trafficArmed = false;
  const guest = getLovePartner(show.guest);
  if (guest) {
    const { name, tier = '' } = guest;
    const guestProf = guestHeatProfile(guest);
    show.heat += guestProf.base;
    Object.assign(show, { guestProf, guestName: name, guestRole: tier });
  }
  show.viewers = 200 + Math.round(3 * show.heat) + randInt(0, 120) + (show.guestProf?.viewers ?? 0);

  const names = liveShuffle(LIVE_NICKS);
  for (const kind of availableBidderKinds()) seatBidder(show, kind, names.shift() ?? kind.tag);
  show.nickQueue = names;
  show.lurkers = names.slice(0, 64);
  show.shillLeft = account.shillMax || 0;
  show.maxTime = showLengthSeconds(show.heat);
  show.maxJoiners = Math.max(2, Math.floor(show.maxTime / 4));

  show.hostPool = hostLinesFor(item);
  show.guestPool = linesFor(LIVE_GUEST_LINES, item.cat, LIVE_GUEST_LINES_FALLBACK);
  show.scriptIdx = randInt(0, show.hostPool.length - 1);
  show.guestLine = show.guestName ? (pick(show.guestPool) ?? '') : '';
  show.phase = 'bidding';
  greet(show);
}

function greet(show: LiveShow): void {
  liveComment(show, '📣', '主播', '「欢迎来到直播间，今天给大家带来一件硬通货，走过路过别错过！」');
  if (show.guestName) {
    liveComment(show, '🎤', `嘉宾·${show.guestName}`, '「这件宝贝我也在留意，今天就帮主播撑个场！」');
  }
  for (const name of show.lurkers.slice(0, 3)) liveComment(show, '💬', name, pick(LIVE_CHATS) ?? '');
}

/** Runs one second of a show. Returns the incidents that occurred, and whether the show is over. */
export function runLiveSecond(show: LiveShow): { events: LiveEvent[]; over: boolean } {
  const events: LiveEvent[] = [];
  show.elapsed++;
  if (show.elapsed % 8 === 0) rotateScript(show);
  if (show.guestProf) show.heat = Math.min(999, show.heat + show.guestProf.rate);
  const length = showLengthSeconds(show.heat);
  if (length > show.maxTime) {
    show.maxTime = length;
    liveComment(show, '⏱', '系统', `🔥 热度上涨，直播加时至 ${length}s！`, 'system');
  }
  if (!show.eventDone && show.elapsed >= Math.floor(show.maxTime / 3)) {
    show.eventDone = true;
    events.push(resolveLiveEvent(show));
  }
  if (!show.eventDone2 && show.elapsed >= Math.floor((2 * show.maxTime) / 3)) {
    show.eventDone2 = true;
    events.push(resolveLiveEvent(show));
  }
  maybeJoin(show);
  chatter(show);
  for (const bidder of show.vstate) maybeBid(show, bidder);
  if (show.elapsed >= show.maxTime - 2) for (const bidder of show.vstate) maybeRaiseAtEnd(show, bidder);
  return { events, over: show.elapsed >= show.maxTime };
}

function rotateScript(show: LiveShow): void {
  show.scriptIdx = (show.scriptIdx + 1) % show.hostPool.length;
  if (show.guestName) show.guestLine = pick(show.guestPool) ?? '';
}

function maybeJoin(show: LiveShow): void {
  if (show.joined >= show.maxJoiners) return;
  const step = Math.max(1, Math.floor(show.maxTime / (show.maxJoiners + 1)));
  if (show.elapsed < step * (show.joined + 1)) return;
  show.joined++;
  const { nick } = seatJoiner(show, show.nickQueue.shift() ?? pick(LIVE_NICKS) ?? '');
  show.viewers += randInt(18, 55);
  liveComment(show, '👋', nick, '（新观众）挤进直播间，准备举牌。');
}

function chatter(show: LiveShow): void {
  if (!show.lurkers.length || !chance(0.75)) return;
  liveComment(show, pick(CHAT_EMOJI) as string, pick(show.lurkers) as string, pick(LIVE_CHATS) as string);
}

const reducePatience = (bidder: LiveBidder, by: number): void => {
  bidder.patience = Math.max(0.1, bidder.patience - by);
};

/** How much a bidder adds to his own last bid, before the quality factor. */
const bidIncrement = ({ reserve, pitch }: LiveShow, { react }: LiveBidder): number =>
  (0.16 * reserve + 70) * (pitch ? react[pitch] : 1);

function maybeBid(show: LiveShow, bidder: LiveBidder): void {
  const { budget, bid } = bidder;
  if (bid >= budget * 0.97) {
    reducePatience(bidder, 0.02);
    return;
  }
  if (!chance(clamp(willingness(show, bidder), 0.1, 0.86))) {
    reducePatience(bidder, 0.005);
    return;
  }
  const step = Math.max(
    lr10(bidIncrement(show, bidder) * (0.85 + 0.3 * show.rq)),
    lr10(0.04 * show.reserve + 20),
  );
  if (raise(show, bidder, step, '出价')) reducePatience(bidder, 0.01);
}

/** The chance that a bidder raises in this second. Uses up one `boost`. */
function willingness(show: LiveShow, bidder: LiveBidder): number {
  const { key, pref, budget, bid, patience } = bidder;
  let p = 0.22 + (show.pitch === pref ? 0.26 : -0.08) + Math.min(0.1, (0.02 * show.heat) / 100);
  if (bidder.boost > 0) {
    bidder.boost--;
    p += 0.15;
  }
  if (show.high < budget * 0.8) p += 0.08;
  const spent = show.high ? bid / budget : 0;
  if (spent > 0.75) p -= 0.18;
  if (spent > 0.9) p -= 0.4;
  p -= 0.2 * (1 - patience);
  if (key === 'connoisseur') p += (show.flagDoubt ? -0.2 : 0) + (show.flagEvidence ? 0.12 : 0);
  if (show.flagRival && (key === 'bargainHunter' || key === 'merchant')) p += 0.1;
  return p;
}

/** In the last seconds, bidders with budget left get an extra chance to raise. */
function maybeRaiseAtEnd(show: LiveShow, bidder: LiveBidder): void {
  if (bidder.bid >= bidder.budget * 0.85) return;
  const hurried = bidder.key === 'bargainHunter' && show.pitch === 'urgency' ? 0.12 : 0;
  if (chance((show.pitch === bidder.pref ? 0.38 : 0.14) + hurried)) {
    raise(show, bidder, lr10(bidIncrement(show, bidder)), '压轴加价');
  }
}

/** Raises a bidder's bid by a step, up to his budget; returns whether it rose. */
function raise(show: LiveShow, bidder: LiveBidder, step: number, words: string): boolean {
  const bid = Math.min(bidder.bid + step, bidder.budget);
  if (bid <= bidder.bid) return false;
  bidder.bid = bid;
  if (bid > show.high) takeLead(show, bid, bidder.key, bidder);
  liveComment(show, bidder.emoji, bidder.nick, `${words} ${fmtMoney(bid)}`, 'bid');
  return true;
}

/** Uses one of the host's sales pitches; each works once per show. */
export function pitchBoost(show: LiveShow, key: PitchKey): boolean {
  const pitch = LIVE_PITCHES.find((row) => row.key === key);
  if (show.phase !== 'bidding' || !pitch || show.pitchUsed[key]) return false;
  show.pitchUsed = { ...show.pitchUsed, [key]: true };
  show.pitch = key;
  show.heat += LIVE_CFG.heatPerPitch;
  const listener = show.vstate.find(({ pref }) => pref === key);
  if (listener) listener.boost++;
  liveComment(show, '📣', '主播', pitch.line);
  liveComment(show, '💬', pick(show.lurkers) ?? '弹幕', pitch.offTag || '有人点点头。');
  return true;
}

/** The shill bids. Returns the platform's reaction, if there is one. */
export function shillBid(show: LiveShow): string | undefined {
  if (show.phase !== 'bidding' || show.shillLeft <= 0) return undefined;
  if (show.riskFlag) return '已被风控，本场不能再用小号';
  show.shillLeft--;
  show.exposure++;
  takeLead(show, lr10((show.high || show.start) * (1 + LIVE_CFG.shillStep)), 'shill', null);
  show.heat += LIVE_CFG.shillHeat;
  liveComment(show, '🤝', '神秘买家', `（小号）出价 ${fmtMoney(show.high)}`, 'bid');
  if (show.exposure < LIVE_CFG.exposureMax) return undefined;
  show.riskFlag = true;
  const { realHigh, realLeader, realHolder } = show;
  Object.assign(show, { high: realHigh, leader: realLeader, holder: realHolder });
  show.heat -= LIVE_CFG.shillHeat;
  liveComment(show, '⚠', '系统', '检测到异常竞价，已取消并记录。', 'system');
  return '⚠ 平台风控：异常竞价已取消，本场禁用小号';
}
