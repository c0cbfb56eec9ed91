import { viewChanged } from '../../record/changed';

/** Redraws the family album if it is open. */
export const renderWealth = viewChanged;
