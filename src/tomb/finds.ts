// Ensures that a find keeps its name and picture when it becomes an item, in older saves too.
import { ITEM_DB_NONXS, inventoryTemplate } from '../items/catalogue/catalogue';
import type { Item, ItemTemplate } from '../items/item';
import { isRecord, objectsIn } from '../record/shape';
import type { GameState } from '../record/state';
import type { TombLoot } from './fields';

/** Pictures that replace those of three templates when the item comes from a tomb. */
const TOMB_ART_FIXES: Readonly<Record<string, string>> = {
  '铜权(秤砣)': 'assets/tomb_item_tongquan_161.webp',
  民国实寄封: 'assets/tomb_item_shijifeng_161.webp',
  火花烟标册: 'assets/tomb_item_huohua_161.webp',
};

/** Copies a template, with its tomb picture if it has one. */
const tombItemType = (base: ItemTemplate): ItemTemplate => ({
  ...base,
  art: TOMB_ART_FIXES[base.name] ?? base.art,
});

/** Picks the item template of an ordinary find and names the find after it. */
export function prepareTombLoot<T extends TombLoot | null | undefined>(loot: T): T {
  if (!loot || loot.relic) return loot;
  const known = loot.warehouseType?.name ? loot.warehouseType : undefined;
  const type = tombItemType(
    known ?? ITEM_DB_NONXS.find(({ name }) => name === loot.name) ?? inventoryTemplate(),
  );
  if (loot.name !== type.name) loot.tombOriginalLabel ??= loot.name;
  return Object.assign(loot, { warehouseType: type, name: type.name, detail: type.name });
}

/** Gives an item from a tomb its template's name and its tomb picture. A drained item's name says so and is kept. */
function repairTombItemDisplay(item: Partial<Item>): void {
  const { type } = item;
  if (!item.tombLoot || item.relic || !type?.name) return;
  if (item.name !== type.name && !item.dsDrained) {
    item.tombOriginalLabel ??= item.name;
    item.name = type.name;
  }
  if (TOMB_ART_FIXES[type.name]) item.type = tombItemType(type);
}

/** Repairs the names and pictures of all finds and tomb items in a save. */
export function repairTombVisuals(save: GameState): void {
  if (!isRecord(save.tomb)) return;
  for (const thing of objectsIn(save)) {
    if (thing.tombLoot) repairTombItemDisplay(thing);
    else if (thing.unknown && thing.risky && thing.tomb && thing.grade) {
      prepareTombLoot(thing as unknown as TombLoot);
    }
  }
}
