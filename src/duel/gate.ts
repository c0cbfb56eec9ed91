import { attempt } from '../core/attempt';
import { netWorth } from '../items/price/net-worth';
import { isRealWorld, rwG } from '../money/realworld';
import { state } from '../record/state';
import { money } from './money';
import { heldTotal, run } from './record';

/** The reputation that the real-world tables ask for. */
const RW_REP = 50;

/** Who sits down at a table is worth this much. */
export const dbGateNW = (): number => rwG('doubao', 20_000_000_000);

/** The player's net worth; his cash where it can't be told. */
export const nwNow = (): number =>
  (state && (attempt('斗宝身家', () => netWorth(state as never)) ?? state.cash)) || 0;

export interface GateRefusal {
  nw: number;
  /** How much is missing. */
  need: number;
}

/** Why the player may not sit down to a match, or nothing. */
export function gateStrict(): GateRefusal | null {
  if (!state || state.ending) return null;
  const nw = nwNow();
  const gate = dbGateNW();
  if (nw >= gate && (!isRealWorld() || state.rep >= RW_REP)) return null;
  return { nw, need: Math.max(0, gate - nw) };
}

/** Why he may not play for practice: in the real-world economy everybody may. */
export const gatePractice = (): GateRefusal | null => (isRealWorld() ? null : gateStrict());

/** Why the player may not even come in. What he has begun he can always finish, and what is kept from him fetch. */
export const gateEnter = (): GateRefusal | null => (run() || heldTotal() ? null : gatePractice());

/** What a formal match asks for. */
export const gateTerms = (): string =>
  `正式局需身家 ${money(dbGateNW())}${isRealWorld() ? '、声望 50；可先无损练习' : ''}`;

/** What the tray "更多" shows on the duel's entry; empty when it is open. */
export const doubaoLock = (): string => (gateStrict() ? gateTerms() : '');
