import { extendable } from '../core/extendable';

/** Counts today's play time, and reminds the player to take a break when no dialog is open. */
export const breakTick = extendable((): void => {});
