import { extendable } from '../core/extendable';

/** Looks whether the game has come to one of its ends. */
export const checkEndings = extendable((): void => {});
