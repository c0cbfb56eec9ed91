import { extendable } from '../core/extendable';
import { state } from './state';

/** Called after an action that may open a quest: updates the highest cash so far. Extended to check the quests. */
export const recordOp = extendable((_op: string, _payload?: unknown): void => {
  if (state?.story && state.cash > (state.story.cashPeak ?? 0)) state.story.cashPeak = state.cash;
});
