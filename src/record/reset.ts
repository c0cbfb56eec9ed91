import { extendable } from '../core/extendable';

/** Deletes the game being played and shows the title page: added in `boot.ts`. The tombs stop their sound first. */
export const hardReset = extendable((): void => {});
