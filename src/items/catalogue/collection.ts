import type { GameState } from '../../record/state';

const marked = (names: Record<string, boolean> | undefined): number =>
  Object.values(names ?? {}).filter(Boolean).length;

/** How many names of the catalogue were ever acquired. */
export const ownedCount = (save: GameState): number => marked(save.owned);

/** The catalogue score: names of which a perfect example was acquired. */
export const codexScore = (save: GameState): number => marked(save.ownedPerfect);
