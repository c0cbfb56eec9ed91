import { extendable } from '../core/extendable';
import { state } from './state';

/**
 * Runs after every operation of the player, and keeps the highest cash ever reached. Whoever has to look after each
 * operation, such as the quests, adds a step.
 */
export const recordOp = extendable((_op: string, _payload?: unknown): void => {
  if (state?.story && state.cash > (state.story.cashPeak ?? 0)) state.story.cashPeak = state.cash;
});
