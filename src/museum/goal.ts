import { extendable } from '../core/extendable';
import { game } from '../record/state';
import { GOALS } from './goals.table';

/** The name of the next main-line goal, or what the player has built once all are reached. */
export const nextGoal = (): string => GOALS[game().goalsDone]?.name ?? '博物馆建成';

/** What the business can grow by next, as the room that knows its books sees it; may be nothing. */
export const businessAdvice = extendable((): string => '');
