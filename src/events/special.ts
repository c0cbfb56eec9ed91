import { state } from '../record/state';

/** Tells the story of the special guest who was served last. One without a story leaves nothing to tell. */
export function showSpecialEvent(): void {
  if (state) state.pendingSpecialEvent = null;
}
