/**
 * The one saved record. Each room declares its own fields in its `fields.ts`:
 *
 *     declare module '../record/state' { interface GameState { debt: number } }
 *
 * Saves contain these names: renaming a field needs a migration in `game/migrate.ts`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: the rooms fill it
export interface GameState {}

/** A record whose fields another room defines. */
export type OpenRecord = Record<string, unknown>;

/** The game being played, or null on the title page of a fresh start. */
export let state: GameState | null = null;

const memories: (() => void)[] = [];

/** State of the running game that no save keeps: it is reset to `fresh()` when another game begins or is loaded. */
export function perGame<Memory extends object>(fresh: () => Memory): Memory {
  const memory = fresh();
  memories.push(() => void Object.assign(memory, fresh()));
  return memory;
}

/** Replaces the current record. Only a new game, a load and a reset do this. */
export function setState(next: GameState | null): void {
  state = next;
  for (const renew of memories) renew();
}

/** The game being played, for code that only runs while there is one. */
export function game(): GameState {
  if (!state) throw new Error('没有正在进行的游戏');
  return state;
}
