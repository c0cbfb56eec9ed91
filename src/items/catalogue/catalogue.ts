import { pick } from '../../core/chance';
import type { ItemTemplate } from '../item';
import { ITEM_DB } from './catalogue.table';
import { isExclusiveItem } from './exclusive';

/** The catalogue without one-of-a-kind rows: the pool of every gift, drop and seller. */
export const ITEM_DB_NONXS = ITEM_DB.filter((row) => !isExclusiveItem(row));

const byName = new Map(ITEM_DB.map((row) => [row.name, row]));

/** The row of the catalogue with this name. */
export const itemDbByName = (name: string | undefined): ItemTemplate | undefined => byName.get(name ?? '');

/** A row of the catalogue that anybody may have on his stall or in his bag. */
export const inventoryTemplate = (): ItemTemplate =>
  pick(ITEM_DB_NONXS) ?? { name: '杂项', cat: '杂项', era: ['不详'], minV: 300, maxV: 3000 };
