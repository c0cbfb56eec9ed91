import { game } from '../record/state';

/** The page of an event hides the purse: an answer that the cash doesn't cover says so itself. */
export const shortOf = (cost = 0): string => (cost > game().cash ? '（钱不够）' : '');
