import { clamp } from '../../core/chance';
import { type GameState, state } from '../../record/state';

export const REP_MAX = 200;
/** Reputation above this has no further effect on prices and street traffic. */
export const REP_BONUS_CAP = 100;
export const MERIT_MAX = 100;

/** Reputation for economic formulas, clamped to 0–100. Thresholds compare the raw `rep`. */
export const repEff = (save: GameState | null = state): number => clamp(save?.rep || 0, 0, REP_BONUS_CAP);

/** Merit, clamped to 0–100. */
export const meritOf = (save: GameState | null | undefined): number =>
  clamp(Number(save?.merit) || 0, 0, MERIT_MAX);

/** Changes reputation, clamped to its range. Unlike `addRep`, it never halves the change, and checks no quest. */
export function addFullRep(save: GameState, by: number): void {
  save.rep = clamp((Number(save.rep) || 0) + by, 0, REP_MAX);
}
