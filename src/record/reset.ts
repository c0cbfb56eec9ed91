import { extendable } from '../core/extendable';

/** Deletes the game being played and goes back to the title page. Whatever runs on its own stops before that. */
export const hardReset = extendable((): void => {});
