import type { GameState } from '../record/state';

/** How many people of the trade the player has befriended. */
export const countContacts = ({ contacts }: GameState): number =>
  Object.values(contacts).filter((bond) => bond?.friend >= 1).length;
