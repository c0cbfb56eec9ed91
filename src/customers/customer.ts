import type { AppraisalSession } from '../appraisal/fields';
import type { PersonaKey } from './bargain/personas.table';
import type { Move } from './bargain/voices';

/** The seller at the counter. He is also what is being appraised there, and carries his bargain. */
export interface Customer extends AppraisalSession {
  name: string;
  sex: 'M' | 'F';
  portrait: string;
  /** The line under his name; a special guest has `spTitle` instead. */
  custTitle?: string;
  /** What is told of him as he comes in. */
  story: string;
  /** How he behaves while the price is open; empty for a special guest. */
  tell: string;
  quirk: string;
  /** What he said last. */
  lastLine: string;

  /** The kind of seller, a Chinese label that keys the customer tables. */
  arch: string;
  /** His goods are of unclear origin. */
  risky: boolean;
  /** He knows that his object is a fake. */
  scammer: boolean;
  /** Whose visit this is, and whether he was here before. */
  personId?: string;
  returning?: boolean;
  /** What he brings and asks doesn't go by the player's cash. */
  heavyGuest?: boolean;
  /** A collector whom a party or a tour invited. */
  partyGuest?: boolean;
  /** The week's clue rumour that speaks of him. */
  rumorId?: string;
  /** The swindler of such a rumour. */
  trap: boolean;
  /** A named guest. */
  special?: boolean;
  specialId?: string;
  spTitle?: string;

  /** The public price. */
  ask: number;
  /** The hidden reserve, the lowest price he takes; `bottom` is always the same. */
  psych: number;
  bottom: number;
  /** His standing counter-offer. */
  counter: number | null;
  /** Made under today's prices; a load then leaves them alone. */
  econV2?: boolean;
  /** What his own way of pricing has to remember. */
  mechMeta?: MechMeta | null;
  patience: number;
  patienceMax: number;
  /** Offers made. */
  round: number;
  negoV183?: NegoSession;
  /** The price paid, from the moment of the purchase. */
  lastPaidV183?: number;

  /** The shop manager left him to the player and has counted him already. */
  _mgrHeld?: boolean;

  // Kept for saves and read by no rule.
  band: number;
  loophole?: boolean;
  haze?: boolean;
  actualPrice?: number;
  farReacted: boolean;
  hintBottom: boolean;
  customerV183?: boolean;
}

/** Who speaks in the record of a bargain; the last four stand for the turns that a seller's own way takes. */
export type Speaker = '客人' | '你' | '让利' | '揭穿' | '喊价' | '变卦' | '改口' | '起身';

/** One bargain, from the greeting to the deal or the departure. */
export interface NegoSession {
  version: 1;
  profile: PersonaKey;
  /** Turns used, by the condition move and every offer, and turns allowed. */
  turns: number;
  maxTurns: number;
  /** 0 to 90. */
  trust: number;
  /** The one condition move taken, also as a set. */
  actionUsed: Move | '';
  actions: Partial<Record<Move, true>>;
  history: { speaker: Speaker; text: string }[];
  /** The highest refused offer. */
  bestOffer: number;
  /** Evidence was shown: later counter-offers give way further. */
  evidenceBoost: boolean;
  ended: boolean;
  recorded: boolean;
}

/** The notes of a seller's own way of pricing: its name, the sums it works with, and what it did already. */
export interface MechMeta {
  kind?: string;
  fee?: number;
  add?: number;
  lie?: boolean;
  ref?: number;
  base?: number;
  real?: number;
  feeWaived?: boolean;
  addWaived?: boolean;
  rushDone?: boolean;
  cashDone?: boolean;
  memDone?: boolean;
  vanDone?: boolean;
  fateDone?: boolean;
  feintDone?: boolean;
  timeUp?: boolean;
  eviDone?: boolean;
  peerDone?: boolean;
  asked?: boolean;
  fameDone?: boolean;
  divDone?: boolean;
}

/** A seller who comes again. */
export interface CustomerPerson {
  id: string;
  name: string;
  sex: 'M' | 'F';
  portrait: string;
  /** He only ever comes back as this kind of seller. */
  arch: string;
  visits: number;
  /** What the player bought from him, in number. */
  deals: number;
  /** Goodwill towards the shop, 0 to 6. */
  rapport: number;
  /** The earliest week in which he may come again. */
  nextWeek: number;
}

/** How one bargain ended. */
export interface TradeLogEntry {
  week: number;
  profile: PersonaKey;
  bought: boolean;
  turns: number;
  actions: Move[];
  ask: number;
  /** 0 when nothing was bought. */
  price: number;
}
