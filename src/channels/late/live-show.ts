import type { Item } from '../../items/item';
import { LIVE, type LiveSession } from '../../items/live';
import { type GameState, game } from '../../record/state';
import type { GuestHeatProfile, PitchKey } from './live.table';

/** A bidder in the live room. */
export interface LiveBidder {
  /** The kind of bidder; viewers who join during the show have a unique key. */
  key: string;
  nick: string;
  tag: string;
  emoji: string;
  pref: PitchKey;
  react: Readonly<Record<PitchKey, number>>;
  /** 0.1 to 1. */
  patience: number;
  /** The maximum bid, and the current one; 0 is none yet. */
  budget: number;
  bid: number;
  /** Pitches that still have an effect: each raises the chance to bid in one second. */
  boost: number;
  joiner?: true;
}

/** A line of the chat: emoji, speaker, text. */
export interface LiveLine {
  e: string;
  t: string;
  x: string;
  /** Set for bids and system messages. */
  kind?: 'bid' | 'system';
}

export interface LiveResult {
  /** It may no longer be in the shop. */
  item: Item;
  type: 'sold' | 'fake' | 'caught' | 'pass';
  title: string;
  finalBid: number;
  /** The platform's fee rate. */
  fee: number;
  net: number;
  repDelta: number;
  rows: (readonly [label: string, value: string])[];
  note: string;
}

/** The show of one item, from its selection to the result. It is never saved. */
export interface LiveShow extends LiveSession {
  phase: 'prepare' | 'bidding' | 'ended' | 'result';
  /** The game to which the show belongs. */
  record: GameState;
  item: Item | null;
  /** The id of the invited partner. */
  guest: string | null;

  guestProf: GuestHeatProfile | null;
  guestName: string;
  guestRole: string;
  /** The item's value (`V`) and quality (`rq`) as the bidders see them, and the prices that follow from these. */
  V: number;
  rq: number;
  reserve: number;
  start: number;
  /** The highest bid. */
  high: number;
  /** Who made it: a bidder's key, "shill", or the name of a buyer outside `vstate`. */
  leader: string | null;
  /** The bidder, if in `vstate`. */
  holder: LiveBidder | null;
  /** The same three without the shill's bids: the final price is based on `realHigh`. */
  realHigh: number;
  realLeader: string | null;
  realHolder: LiveBidder | null;

  heat: number;
  viewers: number;
  vstate: LiveBidder[];
  pitch: PitchKey | null;
  pitchUsed: { [key in PitchKey]?: true };
  /** The shill's bids: left, and made. */
  shillLeft: number;
  exposure: number;

  elapsed: number;
  maxTime: number;
  maxJoiners: number;
  joined: number;
  eventDone: boolean;
  eventDone2: boolean;
  eventName: string;
  eventNote: string;
  riskFlag: boolean;
  flagDoubt: boolean;
  flagRival: boolean;
  flagEvidence: boolean;

  comments: LiveLine[];
  /** Names for viewers who join, and of those who only chat. */
  nickQueue: string[];
  lurkers: string[];
  hostPool: readonly string[];
  guestPool: readonly string[];
  scriptIdx: number;
  guestLine: string;

  result: LiveResult | null;
}

const BLANK: Omit<LiveShow, 'record' | 'vstate' | 'pitchUsed' | 'comments'> = {
  phase: 'prepare',
  item: null,
  guest: null,
  guestProf: null,
  guestName: '',
  guestRole: '',
  V: 0,
  rq: 0,
  reserve: 0,
  start: 0,
  high: 0,
  leader: null,
  holder: null,
  realHigh: 0,
  realLeader: null,
  realHolder: null,
  heat: 0,
  viewers: 0,
  pitch: null,
  shillLeft: 0,
  exposure: 0,
  elapsed: 0,
  maxTime: 0,
  maxJoiners: 0,
  joined: 0,
  eventDone: false,
  eventDone2: false,
  eventName: '',
  eventNote: '',
  riskFlag: false,
  flagDoubt: false,
  flagRival: false,
  flagEvidence: false,
  nickQueue: [],
  lurkers: [],
  hostPool: [],
  guestPool: [],
  scriptIdx: 0,
  guestLine: '',
  result: null,
};

/** The show of the current game; null before the first. */
export function liveShow(): LiveShow | null {
  const show = LIVE.session as LiveShow | null;
  return show?.record === game() ? show : null;
}

/** Replaces the show with a new one in preparation. */
export function prepareShow(): LiveShow {
  const show: LiveShow = { ...BLANK, record: game(), vstate: [], pitchUsed: {}, comments: [] };
  LIVE.session = show;
  return show;
}

/** Adds a line to the chat. */
export function liveComment(show: LiveShow, e: string, t: string, x: string, kind?: LiveLine['kind']): void {
  show.comments.push({ e, t, x, kind });
}
