/**
 * The one saved record. Each room declares its own fields of it in its `fields.ts`:
 *
 *     declare module '../record/state' { interface GameState { debt: number } }
 *
 * Saves know the fields by these names: whoever changes one translates it in `game/migrate.ts`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the rooms fill it
export interface GameState {}

/** A record of which another room defines the fields. */
export type OpenRecord = Record<string, unknown>;

/** The game being played, or null on the title page of a fresh start. */
export let state: GameState | null = null;

const memories: (() => void)[] = [];

/** What the page remembers of the game being played and no save keeps: the next game begins without it. */
export function perGame<Memory extends object>(fresh: () => Memory): Memory {
  const memory = fresh();
  memories.push(() => void Object.assign(memory, fresh()));
  return memory;
}

/** Puts another record in place. Only a new game, a load and a reset do this. */
export function setState(next: GameState | null): void {
  state = next;
  for (const renew of memories) renew();
}

/** The game being played, for code that only runs while there is one. */
export function game(): GameState {
  if (!state) throw new Error('没有正在进行的游戏');
  return state;
}
