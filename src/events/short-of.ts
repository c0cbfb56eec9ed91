import { game } from '../record/state';

/** The page of an event hides the purse: an answer that costs more than is in it says so itself. */
export const cashShortageNote = (cost = 0): string => (cost > Math.max(0, game().cash) ? '（钱不够）' : '');
