import { extendable } from '../core/extendable';

/** Counts the day's play time and reminds the player to rest when nothing else is on show. */
export const breakTick = extendable((): void => {});
