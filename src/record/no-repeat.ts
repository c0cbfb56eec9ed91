import { pick } from '../core/chance';
import { isRecord } from './shape';
import { state } from './state';

/** The recent draws under a key, oldest first. Without a game the list isn't kept. */
export function recentMem(key: string): string[] {
  if (!state) return [];
  if (!isRecord(state.recent)) state.recent = {};
  const memory = state.recent[key];
  if (Array.isArray(memory)) return memory;
  state.recent[key] = [];
  return state.recent[key];
}

/** Identifies an element: its id, name or title, else its text. */
function identity(element: unknown): string {
  const { id, name, title } = Object(element) as { id?: string; name?: string; title?: string };
  return id || name || title || String(element);
}

/**
 * A random element that wasn't drawn recently under the same key; null from an empty list. Remembers the last `cap`
 * draws, always fewer than there are elements.
 */
export function pickNoRepeat<T>(
  list: readonly T[] | undefined,
  key: string,
  cap?: number,
  idOf: (element: T) => string = identity,
): T | null {
  if (!list?.length) return null;
  if (!state) return pick(list) as T;
  const memory = recentMem(key);
  const known = new Set(memory);
  let pool = list.filter((element) => !known.has(idOf(element)));
  if (!pool.length) {
    memory.length = 0;
    pool = [...list];
  }
  const drawn = pick(pool) as T;
  memory.push(idOf(drawn));
  const limit = Math.max(1, Math.min(cap || 6, list.length - 1));
  memory.splice(0, memory.length - limit);
  return drawn;
}

/** A random line of text that wasn't drawn recently under the same key. */
export const lineNoRepeat = (
  lines: readonly string[] | undefined,
  key: string,
  cap = Math.min(5, (lines?.length ?? 0) - 1),
): string | null => pickNoRepeat(lines, `ln_${key}`, cap, (line) => line);
