import type { GameState } from '../record/state';
import type { Item } from './item';

/** What the duel keeps of the player's: the stakes of an open match, and what opponents hold for ransom. */
interface Stakes {
  run?: { practice?: boolean; bank?: number[]; bets?: number[]; originals?: Item[] } | null;
  held?: Record<string, { item?: Item }[]>;
}

const stakesOf = (save: GameState): Stakes => (save.doubao as Stakes | undefined) ?? {};

/** The match being played for stakes, if there is one. */
const formalMatch = (save: GameState) => {
  const { run } = stakesOf(save);
  return run && !run.practice ? run : null;
};

/** The item is in escrow of an open match. */
export const doubaoBusy = (id: string, save: GameState): boolean =>
  !!formalMatch(save)?.originals?.some((item) => item?.id === id);

/** The worth of everything the duel keeps outside the warehouse. */
export function doubaoHeldValue(save: GameState): number {
  const match = formalMatch(save);
  const chips = match ? (match.bank?.[0] ?? 0) + (match.bets?.[0] ?? 0) : 0;
  const ransomed = Object.values(stakesOf(save).held ?? {}).flatMap((list) =>
    list.map((entry) => entry.item),
  );
  const worth = (item: Item) =>
    item.authentic ? Math.round(item.trueValue * save.market * (1 + save.rep * 0.004)) : 20;
  return [...(match?.originals ?? []), ...ransomed].reduce(
    (sum, item) => (item ? sum + worth(item) : sum),
    chips,
  );
}
