import { now } from '../../core/clock';
import { rwG } from '../../money/realworld';
import { pushLog } from '../../record/journal';
import { isRecord } from '../../record/shape';
import { game, state } from '../../record/state';
import type { Phase, RogueRun, TombState } from '../fields';
import { TOMBS, type TombDef } from '../tombs.table';
import { clueState } from './map/clues';

/** Spins per week, in expeditions and classic runs together. */
export const WEEK_SPINS = 10;
/** Maximum number of finds kept in `vault`. */
const VAULT_KEPT = 300;

/** Minimum reputation and cash for entering the tombs. */
export const GATE = {
  rep: 25,
  get cash(): number {
    return rwG('tomb', 1_000_000);
  },
};

const fresh = () => ({
  version: 4,
  sound: true,
  music: true,
  effects: true,
  vault: [],
  pending: [],
  totalSpent: 0,
  totalFound: 0,
  run: null,
  selected: TOMBS[0].id,
  today: null,
  todayTomb: null,
  todaySpins: 0,
});

/** Returns the tombs' saved state, with missing fields filled in and the week updated; null if no game is loaded. */
export function stateOf(): TombState | null {
  if (!state) return null;
  if (!isRecord(state.tomb)) state.tomb = {};
  if (!isRecord(state.tomb.slot)) state.tomb.slot = {};
  const s = state.tomb.slot as unknown as TombState;
  if (!s.version) Object.assign(s, fresh());
  if (!Array.isArray(s.vault)) s.vault = [];
  if (!Array.isArray(s.pending)) s.pending = [];
  if (typeof s.sound !== 'boolean') s.sound = true;
  if (typeof s.music !== 'boolean') s.music = s.sound;
  if (typeof s.effects !== 'boolean') s.effects = s.sound;
  if (!Number.isFinite(s.todaySpins)) s.todaySpins = 0;
  if (!Number.isFinite(s.pity)) s.pity = 0;
  if (!isRecord(s.relics)) s.relics = {};
  if (s.vault.length > VAULT_KEPT) s.vault.length = VAULT_KEPT;
  clueState(s);
  return refreshDay(s);
}

const weekKey = (): string =>
  typeof state?.day === 'number' ? `game-${state.day}` : `real-${new Date(now()).toISOString().slice(0, 10)}`;

/** Resets the weekly counters if a new week has begun. A classic run ends with its week; its finds wait. */
export function refreshDay(s: TombState): TombState {
  const week = weekKey();
  if (s.today === week) return s;
  endClassicRun(s);
  return Object.assign(s, { today: week, todayTomb: null, todaySpins: 0 });
}

/** Ends the classic run. Its finds wait for room in the warehouse. */
export function endClassicRun(s: TombState): void {
  if (Array.isArray(s.run?.bag)) s.pending.push(...s.run.bag.splice(0));
  s.run = null;
}

/** Whether the player has the reputation and cash to enter the tombs. */
export const gateOK = (): boolean => {
  const { rep, cash } = game();
  return (rep || 0) >= GATE.rep && (cash || 0) >= GATE.cash;
};

/** Whether the player lacks the reputation or cash for this tomb. */
export const locked = (t: TombDef): boolean => {
  const { rep, cash } = game();
  return !((rep || 0) >= t.rep && (cash || 0) >= t.cash);
};

/** Returns the current expedition if it is in one of these phases. */
export function runInPhase(...phases: Phase[]): RogueRun | null {
  const run = stateOf()?.rg;
  return run && !run.over && phases.includes(run.phase) ? run : null;
}

export const log = (text: string): void => pushLog('盗墓', text);
