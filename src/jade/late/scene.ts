import { perGame } from '../../record/state';
import type { Stone } from '../fields';

/** View state of the stall; not saved. */
export const scene = perGame(() => ({
  /** The stone being cut. It stays visible until its result card covers it. */
  cut: null as Stone | null,
  /** The stone just bought, with its position and rotation on the stall. */
  lifted: null as { id: string; from: DOMRect; turn: number } | null,
  /** Text in the bid fields, by lot id. */
  typed: {} as Record<string, string>,
}));
