import { clamp } from '../../core/chance';
import { type GameState, state } from '../../record/state';

export const REP_MAX = 200;
/** The most reputation that prices and street traffic see. */
export const REP_BONUS_CAP = 100;
export const MERIT_MAX = 100;

/** Reputation as the economic curves see it, 0 to 100; thresholds compare the raw `rep`. */
export const repEff = (save: GameState | null = state): number => clamp(save?.rep || 0, 0, REP_BONUS_CAP);

/** Merit held to 0 to 100. */
export const meritOf = (save: GameState | null | undefined): number =>
  clamp(Number(save?.merit) || 0, 0, MERIT_MAX);

/** Moves reputation by the whole amount, within its bounds. What events and sales bring goes through `addRep`. */
export function addFullRep(save: GameState, by: number): void {
  save.rep = clamp((Number(save.rep) || 0) + by, 0, REP_MAX);
}
