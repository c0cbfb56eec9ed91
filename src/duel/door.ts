import { latePart } from '../page/late';
import { run } from './record';

/** The lazy-loaded chunk of the treasure duel; `main.ts` prefetches it if a formal match is allowed. */
export const inDuel = latePart(() => import('./late/duel-part'));

/** Opens the treasure duel. */
export const openDoubao = (): void => inDuel((part) => part.openDoubao());

/** Whether an open match keeps the week from ending; if so, shows that match. */
export function doubaoBlockWeek(): boolean {
  if (!run()) return false;
  inDuel((part) => part.backToMatch());
  return true;
}
