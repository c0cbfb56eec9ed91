import { extendable } from '../core/extendable';

/** What the visitors of the private museum pay this week. */
export const calcHallTicket = extendable((): number => 0);
