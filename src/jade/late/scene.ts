import { perGame } from '../../record/state';
import type { Stone } from '../fields';

/** What the stall remembers while it is on show. */
export const scene = perGame(() => ({
  /** The stone that is being cut: it stays before the player until its card covers it. */
  cut: null as Stone | null,
  /** The stone that was just lifted off the stall: where it lay, and how. */
  lifted: null as { id: string; from: DOMRect; turn: number } | null,
  /** What is typed into the bid fields, by the lots' ids. */
  typed: {} as Record<string, string>,
}));
