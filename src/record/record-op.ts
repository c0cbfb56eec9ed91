import { extendable } from '../core/extendable';
import { state } from './state';

/**
 * Told what the player has just done, where a quest may ask for it, and keeps the highest cash seen then. The quests add
 * the step that looks at them.
 */
export const recordOp = extendable((_op: string, _payload?: unknown): void => {
  if (state?.story && state.cash > (state.story.cashPeak ?? 0)) state.story.cashPeak = state.cash;
});
