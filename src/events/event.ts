import { extendable } from '../core/extendable';

/** Shows the week's event that waits for the player's choice. */
export const showEvent = extendable((): void => {});
