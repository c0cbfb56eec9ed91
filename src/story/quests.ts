import { extendable } from '../core/extendable';

/** Opens every quest of the origin whose time has come. */
export const checkStoryQuests = extendable((): void => {});
