import { ITEM_DB } from './catalogue.table';
import { isExclusiveItem } from './exclusive';

/** The catalogue without one-of-a-kind rows: the pool of every gift, drop and seller. */
export const ITEM_DB_NONXS = ITEM_DB.filter((row) => !isExclusiveItem(row));
