import { extendable } from '../../core/extendable';

/** Draws the family's album anew, if it lies open; the album says how. */
export const renderWealth = extendable((): void => {});
