import { extendable } from '../core/extendable';

/** Whether the treasure duel is still closed to the player, and what it asks for. */
export const doubaoGate = extendable((): { locked: boolean; text: string } => ({ locked: false, text: '' }));

/** Whether an open match keeps the week from being closed; it then shows itself and says so. */
export const doubaoBlockWeek = extendable((): boolean => false);

/** Takes out of the warehouse what a duel's opponent holds; answers how many things that were. */
export const doubaoSyncHeld = extendable((): number => 0);
