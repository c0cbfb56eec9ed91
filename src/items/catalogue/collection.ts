import type { GameState } from '../../record/state';

const marked = (names: Record<string, boolean> | undefined): number =>
  Object.values(names ?? {}).filter(Boolean).length;

/** How many different catalogue items were ever acquired. */
export const ownedCount = (save: GameState): number => marked(save.owned);

/** The catalogue score: how many different items were acquired in perfect condition. */
export const codexScore = (save: GameState): number => marked(save.ownedPerfect);
