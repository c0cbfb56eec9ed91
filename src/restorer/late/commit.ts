import { settled } from '../../record/changed';
import { progressChecks } from '../../record/progress';

/** Ends every player action in this room: checks for new titles, and saves. */
export function commit(): void {
  progressChecks('titles');
  settled();
}
