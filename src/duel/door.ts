import { openPart } from '../page/late';
import { run } from './record';

type Duel = typeof import('./late/duel-part');

let duel: Duel | undefined;

/** Fetches the tables. */
export async function loadDuel(): Promise<Duel> {
  duel ??= await import('./late/duel-part');
  return duel;
}

const inDuel = (then: (duel: Duel) => void): void => (duel ? then(duel) : openPart(loadDuel, then));

/** Opens the treasure duel. */
export const openDoubao = (): void => inDuel((part) => part.openDoubao());

/** While a match is open the week stays open: leads the player back to it. */
export function doubaoBlockWeek(): boolean {
  if (!run()) return false;
  inDuel((part) => part.backToMatch());
  return true;
}
