import { rwDeepSums } from '../money/money-tables';
import { rwMoney } from '../money/realworld';
import { SCAM_EVENTS, SCAM_EVENTS_V2, SCAM_EVENTS_V3, type ScamScript } from './scams.table';

/** Every scam that can come: the very rows of the tables. */
export const SCAM_EVENTS_ALL: readonly ScamScript[] = [...SCAM_EVENTS, ...SCAM_EVENTS_V2, ...SCAM_EVENTS_V3];

rwDeepSums(SCAM_EVENTS_ALL, ['cash', 'worth'], rwMoney);
