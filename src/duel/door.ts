import { latePart } from '../page/late';
import { run } from './record';

/** The tables of the treasure duel; they come while the player stands at his counter. */
export const inDuel = latePart(() => import('./late/duel-part'));

/** Opens the treasure duel. */
export const openDoubao = (): void => inDuel((part) => part.openDoubao());

/** While a match is open the week stays open: leads the player back to it. */
export function doubaoBlockWeek(): boolean {
  if (!run()) return false;
  inDuel((part) => part.backToMatch());
  return true;
}
