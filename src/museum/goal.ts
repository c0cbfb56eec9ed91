import { extendable } from '../core/extendable';

/** The name of the next main-line goal, or empty while there are none. */
export const nextGoal = extendable((): string => '');
