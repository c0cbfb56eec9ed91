import { state } from './state';

/** Keeps the highest cash ever reached. */
export function noteCash(): void {
  if (state?.story && state.cash > (state.story.cashPeak ?? 0)) state.story.cashPeak = state.cash;
}
