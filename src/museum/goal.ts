import { game } from '../record/state';
import { GOALS } from './goals.table';

/** The name of the next main-line goal, or what the player has built once all are reached. */
export const nextGoal = (): string => GOALS[game().goalsDone]?.name ?? '博物馆建成';
