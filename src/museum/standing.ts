import { REP_MAX } from '../items/price/standing';
import type { GameState } from '../record/state';

/** Changes the shop's name by what the hall and its tours do for it: neither events nor patrons move that. */
export function changeFame(save: GameState, by: number): void {
  save.rep = Math.max(0, Math.min(REP_MAX, save.rep + by));
}
