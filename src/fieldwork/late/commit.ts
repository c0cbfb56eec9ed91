import { progressChecks } from '../../record/progress';
import { save } from '../../record/save';

/** How the open page is drawn anew: the page itself says what that means. */
export const page = { redraw: (): void => {} };

/** Ends every action of the player here: new titles, the save, the page. */
export function commit(): void {
  progressChecks('titles');
  save();
  page.redraw();
}
