import { extendable } from '../core/extendable';

/** The week's roll: the event of the times with its prices, the weather, the rumours and the forecast. */
export const rollEvent = extendable((): void => {});

/** Works out how many visitors the week brings. */
export const computeDayMax = extendable((): void => {});
