import { settled } from '../../record/changed';
import { progressChecks } from '../../record/progress';

/** Ends every action of the player here, which may have brought a title. */
export function commit(): void {
  progressChecks('titles');
  settled();
}
