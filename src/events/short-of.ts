import { game } from '../record/state';

/** A note for a choice that costs more than the player has: the event's page doesn't show the cash. */
export const cashShortageNote = (cost = 0): string => (cost > Math.max(0, game().cash) ? '（钱不够）' : '');
