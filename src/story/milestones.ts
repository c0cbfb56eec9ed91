import { extendable } from '../core/extendable';

/** Grants every milestone treasure that the shop has earned. */
export const checkMilestoneTreasure = extendable((_delay?: number): void => {});
