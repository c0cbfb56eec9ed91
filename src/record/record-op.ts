import { extendable } from '../core/extendable';
import { noteCash } from './cash-peak';

/** Runs after every operation of the player. Whoever has to look after each operation, such as the quests, adds a step. */
export const recordOp = extendable((_op: string, _payload?: unknown): void => noteCash());
