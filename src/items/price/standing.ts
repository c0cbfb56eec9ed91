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

/** How much of a gain in reputation there is still room for. */
export const repRoom = ({ rep }: GameState, gain: number): number => clamp(REP_MAX - rep, 0, gain);

/** The same for whoever is about to pay for it. */
export function repOffered(save: GameState, gain: number): string {
  const room = repRoom(save, gain);
  return room ? `声望+${room}` : '声望已满';
}

/** Adds reputation that was bought, all of it up to the cap, and tells how much it was. What events and sales bring goes through `addRep`. */
export function raiseRep(save: GameState, gain: number): number {
  const gained = repRoom(save, gain);
  save.rep += gained;
  return gained;
}
