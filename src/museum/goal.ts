import { game } from '../record/state';
import { GOALS } from './goals.table';

/** The name of the next main-line goal, or empty after the last. */
export const nextGoal = (): string => GOALS[game().goalsDone]?.name ?? '';
