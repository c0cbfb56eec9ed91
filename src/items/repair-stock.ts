import { dropNonTexts, fill, isRecord, only } from '../record/shape';
import type { GameState } from '../record/state';
import { ensureDimStruct } from './condition';
import type { Item } from './item';
import { itemsOfSave, type StoredItem } from './places';

/** Removes items with a duplicate id, keeping the first. Items without an id stay. */
export function unique(items: readonly Item[]): Item[] {
  const ids = new Set<unknown>();
  return items.filter((item) => !item?.id || (!ids.has(item.id) && ids.add(item.id)));
}

/** Fills in missing fields of warehouse items, and drops items without a template. */
export function repairInventory(save: GameState): void {
  save.inv = unique(save.inv.filter((item) => isRecord(item?.type)));
  for (const item of save.inv) {
    ensureDimStruct(item);
    fill(item, {
      clueUsed: {},
      soft: {},
      verdict: null,
      eraDetermined: null,
      endorsedBy: null,
      tags: [],
      traits: [],
      buy: 0,
      trueValue: 0,
      cat: item.type.cat || '杂项',
      name: item.type.name || '老物件',
      era: '不详',
      tourCount: 0,
      tourGilded: false,
    });
  }
}

/** Removes invalid tags, traits and texts from items everywhere: a damaged save may have anything there. */
export function repairWords(save: GameState): void {
  const offered = [save.customer, ...save.custHold].map((seller) => seller?.item);
  for (const item of [...itemsOfSave(save), ...only<StoredItem>(offered, isRecord)]) {
    if (item.tags !== undefined)
      item.tags = only(item.tags, (tag) => typeof tag === 'string' || isRecord(tag));
    if (item.traits !== undefined) item.traits = only(item.traits, isRecord);
    dropNonTexts(item, ['name', 'cat', 'era', 'endorsedBy', 'source', 'art']);
    if (isRecord(item.type)) fill(item, { name: item.type.name || '老物件', cat: item.type.cat || '杂项' });
  }
}

const hasTag = (item: Item, tag: string) => Array.isArray(item.tags) && item.tags.includes(tag);

/** Whether a relic was won in the duel or granted by a milestone. Those come appraised. */
const isCertified = (item: Item): boolean =>
  !!item.relic && (/^(?:斗宝|里程碑)/.test(String(item.source)) || hasTag(item, '传家宝'));

/** Marks certified relics as known, and resets other relics once: they used to be marked by mistake. */
export function repairRelicAppraisals(save: GameState): void {
  const consigned = save.consign.map((entry) => entry?.item);
  for (const item of [...save.inv, ...save.gallery.items, ...consigned]) {
    if (item && isCertified(item)) item.known = true;
  }
  if (save.relicAuthFlipDone) return;
  for (const item of save.inv) {
    if (!isCertified(item) && !item.dsDrained && (item.relic || hasTag(item, '稀世珍宝'))) item.known = false;
  }
  save.relicAuthFlipDone = true;
}
