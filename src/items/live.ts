import { fmtMoney } from '../core/money';
import { rwG } from '../money/realworld';
import { perGame, state } from '../record/state';
import type { Item } from './item';

export interface LiveSession {
  /** What is being sold. */
  item: Item | null;
  /** "prepare", one of the bidding phases, "result" or "idle". */
  phase: string;
}

/** The live stream on air, if there is one. */
export const LIVE = perGame((): { session: LiveSession | null } => ({ session: null }));

/** Why the player may not enter the live room, or nothing. Who has an object on show, or hasn't seen what it brought, always may. */
export function liveRefusal(): string | undefined {
  if (LIVE.session?.item || LIVE.session?.phase === 'ended') return undefined;
  const cash = state?.cash || 0;
  const rep = state?.rep || 0;
  const gate = rwG('liveGate', 10_000);
  if (cash < gate) return `进入直播间需要至少 ${fmtMoney(gate)} 本钱（当前 ${fmtMoney(cash)}）`;
  if (rep < 10) return `进入直播间需要声望 ≥10（当前 ${rep}）`;
  return undefined;
}

/** Forgets a stream that is over or has not begun; a running one goes on. */
export function dropIdleStream(): void {
  if (['result', 'idle'].includes(LIVE.session?.phase ?? '')) LIVE.session = null;
}
