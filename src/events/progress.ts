import { extendable } from '../core/extendable';

/** Looks, after anything the player did, whether a story beat, an ending or a quest has come. */
export const progressChecks = extendable((): void => {});
