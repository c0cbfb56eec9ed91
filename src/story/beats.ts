import { extendable } from '../core/extendable';

/** Tells the next beat of the shop's story once it has come. */
export const checkStory = extendable((): void => {});
