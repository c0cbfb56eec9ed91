import { hideOverlay } from '../../page/overlay';
import { save } from '../../record/save';
import { view } from './desk';
import { leaveMusic } from './music';
import { stopFeedback } from './result-stage';

/** Closes the duel. An open match stays in the save. */
export function closeDoubao(): void {
  stopFeedback();
  leaveMusic();
  view.note = null;
  hideOverlay('dbOverlay');
  save();
}
