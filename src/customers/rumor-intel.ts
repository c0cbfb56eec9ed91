import { extendable } from '../core/extendable';

/** Draws the week's clue rumour, which may take the place of the plain one in `rumor`. */
export const genRumorIntel = extendable((): void => {});
