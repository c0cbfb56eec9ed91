import { attempt } from '../core/attempt';
import { netWorth } from '../items/price/net-worth';
import { isRealWorld, rwG } from '../money/realworld';
import { state } from '../record/state';
import { money } from './money';
import { heldTotal, run } from './record';

/** Minimum reputation for a formal match in the real-world economy. */
const RW_REP = 50;

/** Minimum net worth for a match. */
export const dbGateNW = (): number => rwG('doubao', 20_000_000_000);

/** The player's net worth; falls back to the cash if it can't be calculated. */
export const nwNow = (): number =>
  (state && (attempt('斗宝身家', () => netWorth(state as never)) ?? state.cash)) || 0;

export interface GateRefusal {
  nw: number;
  /** Net worth still missing. */
  need: number;
}

/** Why the player may not start a formal match; null if allowed. */
export function gateStrict(): GateRefusal | null {
  if (!state || state.ending) return null;
  const nw = nwNow();
  const gate = dbGateNW();
  if (nw >= gate && (!isRealWorld() || state.rep >= RW_REP)) return null;
  return { nw, need: Math.max(0, gate - nw) };
}

/** Why the player may not start a practice match; always allowed in the real-world economy. */
export const gatePractice = (): GateRefusal | null => (isRealWorld() ? null : gateStrict());

/** Why the player may not open the duel at all. An open match or items kept by opponents always allow it. */
export const gateEnter = (): GateRefusal | null => (run() || heldTotal() ? null : gatePractice());

/** The requirements for a formal match, as text. */
export const gateTerms = (): string =>
  `正式局需身家 ${money(dbGateNW())}${isRealWorld() ? '、声望 50；可先无损练习' : ''}`;

/** Text beside the duel's entry in the "更多" tray while no formal match is allowed; otherwise empty. */
export const doubaoLock = (): string => (gateStrict() ? gateTerms() : '');
