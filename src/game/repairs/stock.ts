import { ensureDimStruct } from '../../items/condition';
import type { Item } from '../../items/item';
import { withdrawItems } from '../../museum/tour-return';
import { isRecord } from '../../record/shape';
import type { GameState, OpenRecord } from '../../record/state';
import { fill } from './defaults';

/** The oldest saves kept consignments as one record: its items come back to the warehouse. */
export function returnOldConsignments(save: GameState): void {
  const old: unknown = save.consign;
  if (!isRecord(old)) return;
  const items = Array.isArray(old.items) ? old.items.map((entry) => entry?.item ?? entry) : [];
  save.inv = [...(Array.isArray(save.inv) ? save.inv : []), ...items];
  save.consign = [];
}

/** Leaves the first of several items with the same id. Items without one stay. */
function unique(items: readonly Item[]): Item[] {
  const ids = new Set<unknown>();
  return items.filter((item) => !item?.id || (!ids.has(item.id) && ids.add(item.id)));
}

const hasTag = (item: Item, tag: string) => Array.isArray(item.tags) && item.tags.includes(tag);

/** Won in the duel or granted by a milestone: such relics come appraised. */
const isCertified = (item: Item): boolean =>
  !!item.relic &&
  (/^(?:斗宝|里程碑)/.test(String((item as { source?: unknown }).source)) || hasTag(item, '传家宝'));

/** Certified relics are known; other relics were once marked so by mistake. */
export function repairRelicAppraisals(save: GameState): void {
  const consigned = save.consign.map((entry) => entry?.item);
  for (const item of [...save.inv, ...save.gallery.items, ...consigned]) {
    if (item && isCertified(item)) item.known = true;
  }
  if (save.relicAuthFlipDone) return;
  for (const item of save.inv) {
    if (!isCertified(item) && (item.relic || hasTag(item, '稀世珍宝'))) item.known = false;
  }
  save.relicAuthFlipDone = true;
}

/** National treasures are not for sale at the stalls, which are then stocked afresh. */
export function purgeMarket(save: GameState): void {
  const { marketStore } = save;
  if (!isRecord(marketStore?.goods)) return;
  for (const stall of ['bazaar', 'black'] as const) {
    const goods = marketStore.goods[stall];
    if (!Array.isArray(goods)) continue;
    const allowed = goods.filter((good) => !isRecord(good?.type) || !good.type.xs);
    if (allowed.length === goods.length) continue;
    marketStore.goods[stall] = allowed;
    marketStore.day = null;
  }
}

/** Makes every item of the warehouse whole; what has no template is no item. */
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

/** An item on display is nowhere else, and there once. */
export function repairDisplay(save: GameState): void {
  const { gallery } = save;
  gallery.items = unique(gallery.items.filter((item) => isRecord(item?.type)));
  const shown = new Set(gallery.items.map(({ id }) => id));
  save.inv = save.inv.filter((item) => !item.id || !shown.has(item.id));

  save.galleryEverIds = save.galleryEverIds.filter((id) => typeof id === 'string' || typeof id === 'number');
  if (save.galleryEver || !gallery.items.length) return;
  // The save is older than these counters.
  save.galleryEver = gallery.items.length;
  save.galleryCatEver = {};
  for (const { cat } of gallery.items) save.galleryCatEver[cat] = (save.galleryCatEver[cat] ?? 0) + 1;
  if (!save.galleryEverIds.length) save.galleryEverIds = gallery.items.map(({ id }) => id);
}

/** Exhibits on the road are nowhere else. Those of a finished tour that came home already stay there. */
export function repairTours(save: GameState): void {
  const { tour, pendingTourResult: finished } = save;
  const away = [...(tour?.items ?? []), ...(finished && !finished.itemsReturned ? finished.items : [])];
  const ids = new Set(away.map((item) => item?.id).filter(Boolean));
  save.inv = save.inv.filter((item) => !ids.has(item.id));
  withdrawItems(save, ids);
}

/** The hall's centrepiece is on display, or there is none. */
export function repairThrone({ gallery }: GameState): void {
  if (!gallery.items.some(({ id }) => id === gallery.throneId)) gallery.throneId = null;
}

/** Makes every rough stone in hand whole. */
export function repairStones(save: GameState): void {
  save.gambleStake ||= 1;
  save.stones = save.stones.filter(isRecord) as typeof save.stones;
  for (const stone of save.stones as OpenRecord[]) {
    fill(stone, {
      cost: 500,
      cut: false,
      wiped: false,
      lit: false,
      windowed: false,
      cPython: false,
      value: 0,
      cSong: 0,
      cSand: 0,
      cMist: 0,
      cMoss: 0,
      grade: '',
      origin: '',
      originName: '',
      seen: {},
    });
    // Older saves counted these two otherwise.
    stone.tKind ??= Number(stone.trueIdx) || 0;
    stone.windowLocal ??= typeof stone.windowIdx === 'number' ? stone.windowIdx : -1;
    stone.tColor ??= 0;
    stone.tBase ??= 0;
    stone.tCrack ??= 0;
  }
}
