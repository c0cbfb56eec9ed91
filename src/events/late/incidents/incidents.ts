import type { Incident } from '../../incidents';
import { SPECIAL_GUESTS } from '../visitors/guests.table';
import { DARK_CARDS } from './dark-cards.table';
import { ORDINARY } from './incidents.table';

export { SPECIAL_GUESTS };

/** Every incident there is. */
export const INCIDENTS: readonly Incident[] = [...ORDINARY, ...DARK_CARDS];
