import { state } from '../record/state';

/** How many hidden omens the player has been granted. */
export const tianjiGotCount = (): number => Object.keys(state?.tianji?.got ?? {}).length;
