import { extendable } from '../core/extendable';

/** Takes the main-line goals that the shop has reached. */
export const checkGoals = extendable((): void => {});

/** Takes the achievements that the shop has earned, and celebrates them. */
export const checkAch = extendable((): void => {});
