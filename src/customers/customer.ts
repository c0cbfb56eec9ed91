import type { AppraisalSession } from '../appraisal/fields';
import type { PersonaKey } from './bargain/personas.table';
import type { Move } from './bargain/voices';

/** The seller at the counter, including the item's appraisal (`AppraisalSession`) and the state of the bargain. */
export interface Customer extends AppraisalSession {
  name: string;
  sex: 'M' | 'F';
  portrait: string;
  /** Subtitle under the name; special guests have `spTitle` instead. */
  custTitle?: string;
  /** Text shown when the seller comes in. */
  story: string;
  /** How the seller behaves while bargaining; empty for special guests. */
  tell: string;
  quirk: string;
  /** The seller's last spoken line. */
  lastLine: string;

  /** Archetype tag, a Chinese label that keys the customer tables. */
  arch: string;
  /** The item is of unclear origin. */
  risky: boolean;
  /** If the item is a fake, the seller knows it. */
  scammer: boolean;
  /** Id of the recurring seller (`CustomerPerson`), and whether this is a repeat visit. */
  personId?: string;
  returning?: boolean;
  /** The item's value and the asking price aren't limited by the player's cash. */
  heavyGuest?: boolean;
  /** A collector invited by a party or a tour. */
  partyGuest?: boolean;
  /** Id of the week's rumour clue about this seller. */
  rumorId?: string;
  /** The swindler of a `trap` clue. */
  trap: boolean;
  /** A special guest, with a fixed name and story. */
  special?: boolean;
  specialId?: string;
  spTitle?: string;

  /** Asking price. */
  ask: number;
  /** Hidden reserve: the lowest price the seller accepts. `bottom` always has the same value. */
  psych: number;
  bottom: number;
  /** Current counter-offer, if any. */
  counter: number | null;
  /** Priced under the current rules, so loading a save leaves the prices alone. */
  econV2?: boolean;
  /** State kept by the archetype's own pricing rules (`Way`). */
  mechMeta?: MechMeta | null;
  patience: number;
  patienceMax: number;
  /** Number of offers made. */
  round: number;
  negoV183?: NegoSession;
  /** Price paid, set at the purchase. */
  lastPaidV183?: number;

  /** Left for the player by the shop manager, and already counted in `dayCustomers`. */
  _mgrHeld?: boolean;

  // Kept for save compatibility; no rule reads these.
  band: number;
  loophole?: boolean;
  haze?: boolean;
  actualPrice?: number;
  farReacted: boolean;
  hintBottom: boolean;
  customerV183?: boolean;
}

/** Speakers in the bargain's `history`. The last four label what an archetype's own pricing rules (`Way`) do. */
export type Speaker = '客人' | '你' | '让利' | '揭穿' | '喊价' | '变卦' | '改口' | '起身';

/** State of one bargain, from the greeting to the deal or the seller's departure. */
export interface NegoSession {
  version: 1;
  profile: PersonaKey;
  /** Turns used (the condition move and every offer cost one), and turns allowed. */
  turns: number;
  maxTurns: number;
  /** Trust, 0 to 90. */
  trust: number;
  /** The condition move used, at most one; `actions` holds it as a set. */
  actionUsed: Move | '';
  actions: Partial<Record<Move, true>>;
  history: { speaker: Speaker; text: string }[];
  /** Highest refused offer. */
  bestOffer: number;
  /** Evidence was shown, which makes later counter-offers lower. */
  evidenceBoost: boolean;
  ended: boolean;
  recorded: boolean;
}

/** State of an archetype's own pricing rules (`Way`): their name, their amounts, and which effects already happened. */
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

/** A seller who may come again. */
export interface CustomerPerson {
  id: string;
  name: string;
  sex: 'M' | 'F';
  portrait: string;
  /** Archetype tag; the same on every visit. */
  arch: string;
  visits: number;
  /** Number of purchases the player made from this seller. */
  deals: number;
  /** Goodwill towards the shop, 0 to 6. */
  rapport: number;
  /** Earliest week of the next visit. */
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
