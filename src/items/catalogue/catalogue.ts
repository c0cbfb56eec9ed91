import { pick } from '../../core/chance';
import type { ItemTemplate } from '../item';
import { ITEM_DB } from './catalogue.table';
import { isExclusiveItem } from './exclusive';

/** The catalogue without one-of-a-kind rows. All gifts, drops and sellers draw from it. */
export const ITEM_DB_NONXS = ITEM_DB.filter((row) => !isExclusiveItem(row));

const byName = new Map(ITEM_DB.map((row) => [row.name, row]));

/** The catalogue row with this name. */
export const itemDbByName = (name: string | undefined): ItemTemplate | undefined => byName.get(name ?? '');

/** Picks a random ordinary row of the catalogue. */
export const inventoryTemplate = (): ItemTemplate =>
  pick(ITEM_DB_NONXS) ?? { name: '杂项', cat: '杂项', era: ['不详'], minV: 300, maxV: 3000 };
