import { game } from '../record/state';
import { GOALS } from './goals.table';

/** The name of the next main-line goal, or a closing text once all are reached. */
export const nextGoal = (): string => GOALS[game().goalsDone]?.name ?? '博物馆建成';
