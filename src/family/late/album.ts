import { viewChanged } from '../../record/changed';

/** Draws the family's album anew, if it lies open. */
export const renderWealth = viewChanged;
