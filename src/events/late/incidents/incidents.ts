import type { Incident } from '../../incidents';
import { SPECIAL_GUESTS } from '../visitors/guests.table';
import { STAKED_INCIDENTS } from './dark-cards.table';
import { ORDINARY_INCIDENTS } from './incidents.table';

export { SPECIAL_GUESTS };

/** Every incident there is. */
export const INCIDENTS: readonly Incident[] = [...ORDINARY_INCIDENTS, ...STAKED_INCIDENTS];
