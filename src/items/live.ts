import { fmtMoney } from '../core/money';
import { rwG } from '../money/realworld';
import { perGame, state } from '../record/state';
import type { Item } from './item';

export interface LiveSession {
  /** The item being sold. */
  item: Item | null;
  /** "prepare", "bidding", "ended" (result not seen yet) or "result". */
  phase: string;
}

/** The current live stream, if there is one. */
export const LIVE = perGame((): { session: LiveSession | null } => ({ session: null }));

/** Why the player can't enter the live room, if so. An item on show or an unseen result always allows it. */
export function liveRefusal(): string | undefined {
  if (LIVE.session?.item || LIVE.session?.phase === 'ended') return undefined;
  const cash = state?.cash || 0;
  const rep = state?.rep || 0;
  const gate = rwG('liveGate', 10_000);
  if (cash < gate) return `进入直播间需要至少 ${fmtMoney(gate)} 本钱（当前 ${fmtMoney(cash)}）`;
  if (rep < 10) return `进入直播间需要声望 ≥10（当前 ${rep}）`;
  return undefined;
}

/** Drops a stream whose result has been shown; any other one continues. */
export function dropIdleStream(): void {
  if (['result', 'idle'].includes(LIVE.session?.phase ?? '')) LIVE.session = null;
}
