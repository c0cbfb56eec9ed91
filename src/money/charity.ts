import { state } from '../record/state';
import { WEALTH } from './wealth.table';

/** Total of the player's donations; a cause counts once per donation. */
export function charityTotal(): number {
  const given: readonly string[] = state?.wealth?.charity ?? [];
  return given.reduce((sum, id) => sum + (WEALTH.charity.find((cause) => cause.id === id)?.price ?? 0), 0);
}
