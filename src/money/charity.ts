import { state } from '../record/state';
import { WEALTH } from './wealth.table';

/** What the player has given to good causes in all; a cause counts each time. */
export function charityTotal(): number {
  const given: readonly string[] = state?.wealth?.charity ?? [];
  return given.reduce((sum, id) => sum + (WEALTH.charity.find((cause) => cause.id === id)?.price ?? 0), 0);
}
