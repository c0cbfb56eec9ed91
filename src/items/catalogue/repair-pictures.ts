import shipped from 'virtual:webp-pictures';
import { isRecord, objectsIn, own } from '../../record/shape';
import type { GameState, OpenRecord } from '../../record/state';
import { itemsOfSave, type StoredItem } from '../places';
import { ART_DEAD_SET, ART_KEEP_LIST } from './art-files.table';
import { itemDbByName } from './catalogue';
import { CAT_ART } from './categories.table';
import { isRareItem } from './exclusive';
import { jadeArt } from './jade-art';
import { isRelicDeep, relicArtByName } from './relics';
import { RUMOR_ART } from './rumorart.table';

const ART_KEEP_SET: ReadonlySet<string> = new Set(ART_KEEP_LIST);
const ART_WEBP_SET: ReadonlySet<string> = new Set(shipped.map((path) => `assets/${path}`));

/** Whether a value is the path of a picture that may have been converted or deleted. */
export const isOldImgPath = (value: unknown): value is string =>
  typeof value === 'string' &&
  value.length > 8 &&
  value.startsWith('assets/') &&
  (ART_DEAD_SET.has(value) || /\.(?:png|jpe?g)$/i.test(value));

/** Returns the current path of a picture: the value itself if nothing has changed, null if the picture was deleted. */
export function fixArtPath<T>(value: T): T | string | null {
  if (!isOldImgPath(value)) return value;
  const converted = value.replace(/\.(?:png|jpe?g)$/i, '.webp');
  if (ART_WEBP_SET.has(converted)) return converted;
  return ART_KEEP_SET.has(value) ? value : null;
}

/** Matches relative paths within the game, and the data URLs that an older version stored for carved jades. */
const VALID_PICTURE_PATH = /^(?:(?!\/)(?!.*\.\.)[\w./-]*|data:image\/(?:webp|png);base64,[A-Za-z\d+/]+=*)$/;

/** The picture of a carved jade, by its `artKey` whatever its path says; undefined for other items. */
function jadeArtOf({ dsOrigin, artKey }: OpenRecord): string | undefined {
  const key = isRecord(dsOrigin) ? dsOrigin.artKey : artKey;
  return typeof key === 'string' && /^[A-Za-z\d-]+$/.test(key) ? jadeArt(key) : undefined;
}

/** The current picture for an item of this name and category, or an empty string. */
export function currentArtFor(name: unknown, cat: unknown): string {
  if (typeof name !== 'string' || !name) return '';
  return itemDbByName(name)?.art || own(RUMOR_ART, name) || own(CAT_ART, String(cat)) || '';
}

const records = (list: unknown): StoredItem[] => (Array.isArray(list) ? list.filter(isRecord) : []);

/** Items on the live stream. Only older saves have this list. */
const oldStreamItems = (save: GameState): StoredItem[] => records(save.live?.items);

/** Items of the sellers at the counter, including those on hold. */
const counterItems = (save: GameState): StoredItem[] =>
  records([save.customer, ...records(save.custHold)]).flatMap(({ item }) => records([item]));

/** Sets the picture of every relic, on the item and on its template. */
export function migrateRelicArt(save: GameState): void {
  for (const item of [...itemsOfSave(save), ...oldStreamItems(save)]) {
    if (!isRareItem(item)) continue;
    const art = item.type?.art || item.art || relicArtByName(item.name);
    if (!art) continue;
    item.art = art;
    if (item.type) item.type.art = art;
  }
}

/** Updates picture, name and category of ordinary items to those in the catalogue. */
export function migrateItemArt(save: GameState): void {
  for (const item of [...itemsOfSave(save), ...oldStreamItems(save), ...counterItems(save)]) {
    if (!item.name || isRelicDeep(item)) continue;
    const own = itemDbByName(item.name);
    const row = own ?? itemDbByName(item.type?.name);
    if (!row) continue;
    const { art, name, cat } = row;
    if (item.type) Object.assign(item.type, { art, name, cat });
    // An item that was only found through its template keeps its own name.
    Object.assign(item, own ? { art, name, cat } : { art });
  }
}

/** Updates every outdated picture path in the object tree below `root`. Returns how many changed. */
export function migrateArtExt(root: object): number {
  let changed = 0;
  const replace = (holder: OpenRecord, field: string, path: unknown) => {
    if (!path || path === holder[field]) return;
    holder[field] = path;
    changed++;
  };
  for (const holder of objectsIn(root)) {
    const type = isRecord(holder.type) ? holder.type : holder;
    const carved = jadeArtOf(holder);
    for (const owner of [holder, type]) {
      // Older paths of carved jades have the dye colour after a "#".
      replace(owner, 'art', carved ?? (typeof owner.art === 'string' && owner.art.replace(/#.*/, '')));
      // Replaces a deleted or foreign picture with the item's current one.
      const { art } = owner;
      const foreign = typeof art === 'string' && !VALID_PICTURE_PATH.test(art);
      if (foreign) owner.art = '';
      if (foreign || (isOldImgPath(art) && fixArtPath(art) === null)) {
        replace(owner, 'art', currentArtFor(type.name ?? holder.name, type.cat ?? holder.cat));
      }
    }
    for (const field in holder) {
      if (typeof holder[field] === 'string') replace(holder, field, fixArtPath(holder[field]));
    }
  }
  return changed;
}
