import type { Item } from '../../items/item';
import { LIVE, type LiveSession } from '../../items/live';
import { type GameState, game } from '../../record/state';
import type { GuestHeatProfile, PitchKey } from './live.table';

/** Somebody who bids in the live room. */
export interface LiveBidder {
  /** The kind of bidder; who drops in during the show has a key of his own. */
  key: string;
  nick: string;
  tag: string;
  emoji: string;
  pref: PitchKey;
  react: Readonly<Record<PitchKey, number>>;
  /** 0.1 to 1. */
  patience: number;
  /** The most he will bid, and his own bid; 0 is none yet. */
  budget: number;
  bid: number;
  /** Pitches that he still has to answer. */
  boost: number;
  joiner?: true;
}

/** A line of the chat: sign, speaker, words. */
export interface LiveLine {
  e: string;
  t: string;
  x: string;
  /** What the line tells: a bid, or a notice of the room itself. */
  kind?: 'bid' | 'system';
}

export interface LiveResult {
  /** It may have left the shop. */
  item: Item;
  type: 'sold' | 'fake' | 'caught' | 'pass';
  title: string;
  finalBid: number;
  /** The platform's rate. */
  fee: number;
  net: number;
  repDelta: number;
  rows: (readonly [label: string, value: string])[];
  note: string;
}

/** One item's show, from its choice to its result. No save keeps it. */
export interface LiveShow extends LiveSession {
  phase: 'prepare' | 'bidding' | 'ended' | 'result';
  /** The game it began in. */
  record: GameState;
  item: Item | null;
  /** The invited partner. */
  guest: string | null;

  guestProf: GuestHeatProfile | null;
  guestName: string;
  guestRole: string;
  /** The value that the bidders have in mind, the quality they see, and the prices that follow. */
  V: number;
  rq: number;
  reserve: number;
  start: number;
  /** The highest price with who holds it: a bidder's key, "shill", or a buyer without a seat. */
  high: number;
  leader: string | null;
  holder: LiveBidder | null;
  /** The same without the shill's bids: by this the item is sold. */
  realHigh: number;
  realLeader: string | null;
  realHolder: LiveBidder | null;

  heat: number;
  viewers: number;
  vstate: LiveBidder[];
  pitch: PitchKey | null;
  pitchUsed: { [key in PitchKey]?: true };
  /** Shill bids left, and made. */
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
  /** Names for those who drop in, and of those who only talk. */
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

/** The show in hand, of this game; nothing before the first. */
export function liveShow(): LiveShow | null {
  const show = LIVE.session as LiveShow | null;
  return show?.record === game() ? show : null;
}

/** Puts a fresh preparation in place of whatever was there. */
export function prepareShow(): LiveShow {
  const show: LiveShow = { ...BLANK, record: game(), vstate: [], pitchUsed: {}, comments: [] };
  LIVE.session = show;
  return show;
}

/** A line for the chat. */
export function liveComment(show: LiveShow, e: string, t: string, x: string, kind?: LiveLine['kind']): void {
  show.comments.push({ e, t, x, kind });
}
