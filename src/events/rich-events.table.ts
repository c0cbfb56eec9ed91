import { rwDeepSums } from '../money/money-tables';
import { rwMoney } from '../money/realworld';
import type { EventDef } from './fields';

/** Chances to show off with money. A title names its event in saves, so no two share one. */
export const RICH_EVENTS: EventDef[] = [];

rwDeepSums(RICH_EVENTS, ['cost'], rwMoney);
