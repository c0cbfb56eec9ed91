import type { Incident } from '../incidents';
import { DARK_CARDS } from './dark-cards.table';
import { SPECIAL_GUESTS } from './guests.table';
import { ORDINARY } from './incidents.table';

export { SPECIAL_GUESTS };

/** Every incident there is. */
export const INCIDENTS: readonly Incident[] = [...ORDINARY, ...DARK_CARDS];
