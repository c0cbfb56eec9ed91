// A find and the item that it becomes are called by the same name and show the same picture: also those of older saves.
import { ITEM_DB_NONXS, inventoryTemplate } from '../items/catalogue/catalogue';
import type { Item, ItemTemplate } from '../items/item';
import { isRecord, objectsIn } from '../record/shape';
import type { GameState } from '../record/state';
import type { TombLoot } from './fields';

/** Pictures that three pieces have when they come out of a tomb. */
const TOMB_ART_FIXES: Readonly<Record<string, string>> = {
  '铜权(秤砣)': 'assets/tomb_item_tongquan_161.webp',
  民国实寄封: 'assets/tomb_item_shijifeng_161.webp',
  火花烟标册: 'assets/tomb_item_huohua_161.webp',
};

/** A copy of a template as a tomb gives it. */
const tombItemType = (base: ItemTemplate): ItemTemplate => ({
  ...base,
  art: TOMB_ART_FIXES[base.name] ?? base.art,
});

/** Settles which piece of the catalogue an ordinary find is, and calls it so. */
export function prepareTombLoot<T extends TombLoot | null | undefined>(loot: T): T {
  if (!loot || loot.relic) return loot;
  const known = loot.warehouseType?.name ? loot.warehouseType : undefined;
  const type = tombItemType(
    known ?? ITEM_DB_NONXS.find(({ name }) => name === loot.name) ?? inventoryTemplate(),
  );
  if (loot.name !== type.name) loot.tombOriginalLabel ??= loot.name;
  return Object.assign(loot, { warehouseType: type, name: type.name, detail: type.name });
}

/** Calls an item from a tomb by its template's name. One that was drained keeps the name that says so. */
function repairTombItemDisplay(item: Partial<Item>): void {
  const { type } = item;
  if (!item.tombLoot || item.relic || !type?.name) return;
  if (item.name !== type.name && !item.dsDrained) {
    item.tombOriginalLabel ??= item.name;
    item.name = type.name;
  }
  if (TOMB_ART_FIXES[type.name]) item.type = tombItemType(type);
}

/** Does both for everything in a save that came out of a tomb. */
export function repairTombVisuals(save: GameState): void {
  if (!isRecord(save.tomb)) return;
  for (const thing of objectsIn(save)) {
    if (thing.tombLoot) repairTombItemDisplay(thing);
    else if (thing.unknown && thing.risky && thing.tomb && thing.grade) {
      prepareTombLoot(thing as unknown as TombLoot);
    }
  }
}
